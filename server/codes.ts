import { communities } from './communityRecords.ts';
import { staffCodes } from './rewards.ts';
import { registrationCodes } from './scanner.ts';

/** Codes that a member would find on a card or a poster, or get from the staff. The phone simulator lists them. */
export const codes: Record<string, string> = {
  'Octopus card': '12345678 (6)',
  ...Object.fromEntries(communities.map(({ name, code }) => [`Community: ${name[0]}`, code])),
  ...Object.fromEntries(staffCodes.map(([coupon, code]) => [`Staff PIN for “${coupon}”`, code])),
  ...Object.fromEntries(
    Object.entries(registrationCodes).map(([code, { description }]) => [`Registration code: ${description}`, code]),
  ),
};
