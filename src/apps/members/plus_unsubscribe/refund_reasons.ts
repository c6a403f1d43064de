export const RefundFormConstants = {
  RIGHTS_NO_WORTH: 'inappropriate',
  RIGHTS_USELESS: 'useless',
  OTHER_REASON: 'other',
} as const;
export type RefundReason = (typeof RefundFormConstants)[keyof typeof RefundFormConstants];

export const RefundReasonOptions: { value: RefundReason; name: string }[] = [
  { value: RefundFormConstants.RIGHTS_NO_WORTH, name: '权益不合算' },
  { value: RefundFormConstants.RIGHTS_USELESS, name: '权益对我无用' },
  { value: RefundFormConstants.OTHER_REASON, name: '其他' },
];

const reasonName = (reason?: string) =>
  RefundReasonOptions.find(({ value }) => value === reason)?.name ?? '';

/** The text shown for the reason of a refund. `other` is what the clerk typed for the reason "其他". */
export const dealReason = (reason?: string, other?: string | null) =>
  reason === RefundFormConstants.OTHER_REASON ? other || '暂无' : reasonName(reason);
