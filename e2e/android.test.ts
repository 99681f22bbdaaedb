import test from 'node:test';
import { openEveryScreen } from './native/everyScreen.ts';

test('Android draws every screen', () => openEveryScreen('android'));
