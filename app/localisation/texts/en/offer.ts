export const offer = {
  latest: 'Latest',
};
