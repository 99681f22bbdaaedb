// The status of a receipt that the member has submitted for points.
export const record = {
  record_approval: '已批核',
  record_rejected: '不獲批核',
  record_pending: '審核中',
  create_failed: '此收據較早前已提交申請，請使用另一張收據。',
  create_confirm: '確定',
};
