/** Periods (`DAY` is today), keys of tabs, and scopes of rankings in the apps for shopping guides. */
export const GuideConstants = {
  DAY: 'today',
  YESTERDAY: 'yesterday',
  CURRENT_MONTH: 'this_month',
  LAST_MONTH: 'last_month',
  MEMBER_LABEL: 'MEMBER_LABEL',
  MEMBER_FILTER: 'MEMBER_FILTER',
  MINE_SHARE: 'MINE_SHARE',
  MINE_DISTRIBUTION: 'MINE_DISTRIBUTION',
  SHOP: 'SHOP',
  COMPANY: 'COMPANY',
} as const;
