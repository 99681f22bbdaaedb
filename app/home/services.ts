import { APIHelper, path } from '@/core/requests';

type Uid = string | null | undefined;

export const getWhatToDoNext = () => APIHelper.getList({ link: '/customers/what_to_do_next' });
export const postViewWhatToDoNext = ({ uid, input }: { uid: Uid; input: { id: number } }) =>
  APIHelper.post({ link: path`/customers/${uid}/view_what_to_do_next`, input });
export const postCustomWhatToDoNext = ({ uid, input }: { uid: Uid; input: { ids: number[] } }) =>
  APIHelper.post({ link: path`/customers/${uid}/custom_what_to_do_next`, input });
