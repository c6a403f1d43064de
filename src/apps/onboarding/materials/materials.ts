import { VeloraGlobalBackendApiPath } from '#shell/common/api_paths.ts';
import type { Id } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';

/** The documents of one legal person. */
export interface CollectTask {
  id: Id;
  owner_name: string;
  credit_status: string;
  /** How far the further documents have come, from 0 to 3. */
  state: number;
  main_shop_name?: string;
  business_licence_quantity?: number;
}

interface OrgQuery {
  org_code: string;
}

const queryTasks = endpoint<OrgQuery, CollectTask[]>(
  VeloraGlobalBackendApiPath,
  'GET collect/collect_tasks/{org_code}.json',
  { needs: 'list' },
);
/** What can be done with the documents now. */
const getOperation = endpoint<OrgQuery, { operate_type?: string }>(
  VeloraGlobalBackendApiPath,
  'GET collect/collect_tasks/{org_code}/operate_type.json',
  { needs: [] },
);

export const materials = loadsRecord('Materials', async (query: OrgQuery) => {
  const records = await queryTasks(query);
  const { operate_type = '' } = await getOperation(query);
  return { records, operate_type };
});
