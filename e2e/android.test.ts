import test from 'node:test';
import { openEveryScreen } from './native/everyScreen.ts';

test('Android draws every screen for a member', () => openEveryScreen('android', 'sso-heavy'));
test('Android draws every screen for a guest, in Chinese', () => openEveryScreen('android'));
