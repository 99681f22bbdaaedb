import { FOREST } from '../../app/kit/look/colours.ts';
import { lineIcon, picture, put, emoji } from '../svg.ts';
import { coupon } from '../things.ts';

const small = (name: string) => () => picture(24, 24, put(emoji(name), 0, 0, { scale: 0.75 }));

/** The icons of the different records in the points history. */
export const pictures = {
  checkIn: small('round-pushpin'),
  scan: () => lineIcon('qr-code', 24, FOREST),
  referral: small('busts-in-silhouette'),
  photoTaking: small('camera'),
  newMember: small('waving-hand'),
  birthday: small('birthday-cake'),
  habit: small('spiral-calendar'),
  firstTry: small('sparkles'),
  carbonSavingImprove: small('chart-decreasing'),
  activityTracking: small('running-shoe'),
  activationCode: small('key'),
  adminEdit: small('memo'),
  zidRedemption: small('handshake'),
  octopusTransaction: small('credit-card'),
  scanBarcode: () => lineIcon('scan-barcode', 24, FOREST),
  TramexRides: small('metro'),
  mission: small('bullseye'),
  couponRedemption: () => picture(24, 24, put(coupon(), 12, 12, { scale: 0.23 })),
  pointsExpired: small('hourglass-done'),
};
