import { contestSummary as answer } from '#features/shop_data/records.ts';
import { contestPath } from '#shell/common/pk_config.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';

const querySummary = endpoint<object>(contestPath, 'POST /queryBossActivity').answers(answer);

/** The contests of the whole company. */
export const contestSummary = loadsRecord('PkTarget', querySummary, {
  // The slice's name really has no final "t".
  sliceName: 'pkTarge',
  keepOnLoad: true,
});
