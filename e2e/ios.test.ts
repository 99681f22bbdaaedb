import test from 'node:test';
import { openEveryScreen } from './native/everyScreen.ts';

test('iOS renders every screen for a member', () => openEveryScreen('ios', 'sso-heavy'));
test('iOS renders every screen for a guest, in Chinese', () => openEveryScreen('ios'));
