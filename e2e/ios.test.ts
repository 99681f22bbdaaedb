import test from 'node:test';
import { openEveryScreen } from './native/everyScreen.ts';

test('An iPhone draws every screen for a member', () => openEveryScreen('ios', 'sso-heavy'));
test('An iPhone draws every screen for a guest, in Chinese', () => openEveryScreen('ios'));
