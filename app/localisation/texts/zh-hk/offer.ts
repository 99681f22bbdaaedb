export const offer = {
  latest: '最新',
};
