export const ShopDataConstants = {
  /** The view of a shop keeper: figures of one shop. */
  SHOP: 'SHOP',
  /** The view of a district manager: figures of a district, or of one shop in it. */
  GLOBAL: 'GLOBAL',
  /** For figures that are updated once a day, or while the time of the last sale is unknown. */
  LAST_SALES_TIME_DEFAULT: '统计数据截止昨日',
  /** Lists the group purchases (拼团) by guide instead of by shop. */
  GUIDER: 'GUIDER',
  // No screen uses these.
  ALL: 'ALL',
  FAILED: 'FAILED',
} as const;

/** The kinds of appraisals of guides and shops. */
export const AppraisalTypes = {
  COMMUNICATION: 'communication',
  /** The gifts that members get with their orders. */
  DDYL: 'ddyl',
  NEW_CUSTOMER_REGULARIZATION: 'new_customer',
  CUSTOMER_UPGRADING: 'upgrade',
} as const;
export type AppraisalType = (typeof AppraisalTypes)[keyof typeof AppraisalTypes];
