import { GuideStoreActions } from '../../../../guide/guide_actions';
import type { StorePart } from '../../../../store/create_store';
import { listSlice, recordSlice } from '../../../../store/slices';

const { DistributionAction, DistributionOrderAction, DistributionProductAction } =
  GuideStoreActions;

/** What the guide earned by sharing group purchases. */
export const distribution = recordSlice(DistributionAction, 'Distribution', {
  field: 'item',
  read: ({ data }) => data,
  empty: null,
});

/** Group purchases of one period that came by the guide. */
export const distributionOrders = listSlice(DistributionOrderAction, 'DistributionOrder', {
  read: ({ result: { records, total } }) => ({ rows: records, total }),
});

/** What there is to share in one channel. */
export const distributionProducts = listSlice(DistributionProductAction, 'DistributionProduct', {
  read: ({ result: { records, total } }) => ({ rows: records, total }),
});

export const distributionPart: StorePart = {
  reducers: { distribution, distributionOrders, distributionProducts },
  listeners: [],
};
