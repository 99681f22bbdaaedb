import assert from 'node:assert/strict';
import { screens } from '../../tools/screens.ts';
import { openNativePhone, type System } from './phone.ts';

/**
 * Opens every screen, presses each of its buttons, and fails with a list of everything that would be wrong on a phone.
 */
export const openEveryScreen = async (system: System, member?: string) => {
  let phone = await openNativePhone(system, member);
  const user = phone.user();
  const problems: string[] = [];
  // Pages beneath the top one stay mounted and many buttons do the same, so each fault is reported only once.
  const reported = new Set<string>();
  const pressed = new Set<string>();
  // Tabs stay mounted, so they render nothing new when they are opened again.
  const visited = new Set<string | undefined>();
  const collectProblems = (place: string) => {
    const { faults, newest } = phone.screen.inspect();
    for (const problem of [...phone.errors.splice(0), ...faults]) {
      if (!reported.has(problem)) problems.push(`${place}: ${problem}`);
      reported.add(problem);
    }
    return newest;
  };
  for (const { name, open } of screens) {
    const newestBefore = phone.screen.inspect().newest;
    const placeBefore = phone.place();
    await open(phone);
    // Some pages show a loading indicator for a second.
    await phone.settled(12);
    // For a guest, a screen that needs a member does not open, which is no fault.
    const isNew = !visited.has(phone.place()) && (member || phone.place() !== placeBefore);
    if (collectProblems(name) <= newestBefore && isNew) problems.push(`${name}: nothing is rendered`);
    for (;;) {
      const button = phone.screen.buttons(newestBefore).find(({ handlers }) => !pressed.has(handlers));
      if (!button) break;
      pressed.add(button.handlers);
      const place = phone.place();
      button.press();
      await phone.settled(3);
      visited.add(phone.place());
      collectProblems(`${name}, after a press on "${button.name}"`);
      // If the press has changed the language or signed the member out, the next screens need a new phone.
      if (phone.user() !== user) phone = await openNativePhone(system, member);
      else if (phone.place() === place) continue;
      phone.backToTop();
      await open(phone);
      await phone.settled(3);
    }
    phone.backToTop();
    await phone.settled(3);
  }
  assert.ok(!problems.length, `\n${problems.join('\n')}`);
};
