import { getAFCConfig } from '@/account/services';
import { isSuccess } from '@/core/outcomes';
import { createAction, dispatch } from '@/core/store';

/** What the levels of the railway rides ask for and give. Says whether it has come. */
export const fetchLevels = async (): Promise<boolean> => {
  const reply = await getAFCConfig();
  if (isSuccess(reply)) dispatch(createAction('users/fetchAFCConfig')(undefined, reply.data));
  return isSuccess(reply);
};
