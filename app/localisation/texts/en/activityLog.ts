export const activityLog = {
  log_toady: 'Today',
  log_yesterday: 'Yesterday',
};
