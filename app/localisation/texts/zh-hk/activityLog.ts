export const activityLog = {
  log_toady: '今天',
  log_yesterday: '昨天',
};
