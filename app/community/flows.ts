import { logContentItem } from '@/core/analytics';
import { shareReferer } from '@/core/share';
import { readState } from '@/core/store';

/** Shares the member's code with a friend. A guest has none. */
export const referFriend = (isByCodeRow = false): void => {
  logContentItem('alert_prompt', 'my_account_refer_a_friend');
  if (isByCodeRow) logContentItem('user_click', 'friends_referral_share_button');
  const { memberShipID } = readState().users.userInfo;
  if (memberShipID) shareReferer(memberShipID);
};
