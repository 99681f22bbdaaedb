// The status of a receipt that the member has submitted for points.
export const record = {
  record_approval: 'Approved',
  record_rejected: 'Rejected',
  record_pending: 'Pending',
  create_failed: 'This receipt has already been applied before, please change to another receipt.',
  create_confirm: 'OK',
};
