import { contestSummary as contests } from '#features/shop_data/records.ts';
import { contestPath } from '#shell/common/pk_config.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';

const querySummary = endpoint<object>(contestPath, 'POST /queryBossActivity').answers(contests);

/** The contests of the whole company. */
export const contestSummary = loadsRecord('PkTarget', querySummary, {
  // The name has no final "t".
  sliceName: 'pkTarge',
  keepOnLoad: true,
});
