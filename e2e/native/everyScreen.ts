import assert from 'node:assert/strict';
import { screens } from '../../tools/openings.ts';
import { openNativePhone, type System } from './phone.ts';

/** Opens every screen as a member, and fails with what would be wrong on a phone. */
export const openEveryScreen = async (system: System) => {
  const { screen, errors, backToTop, tell, settled } = await openNativePhone(system, 'sso-heavy');
  const found: string[] = [];
  // The pages beneath stay: what is wrong with them is told once.
  const known = new Set<string>();
  let before = 0;
  for (const { name, open } of screens) {
    await open({ tell });
    // Some pages show for a second that they load.
    await settled(12);
    const { faults, newest } = screen.look();
    if (newest <= before) found.push(`${name}: nothing is drawn`);
    for (const fault of [...errors.splice(0), ...faults]) {
      if (!known.has(fault)) found.push(`${name}: ${fault}`);
      known.add(fault);
    }
    backToTop();
    await settled(3);
    before = screen.look().newest;
  }
  assert.ok(!found.length, `\n${found.join('\n')}`);
};
