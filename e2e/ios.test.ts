import test from 'node:test';
import { openEveryScreen } from './native/everyScreen.ts';

test('An iPhone draws every screen', () => openEveryScreen('ios'));
