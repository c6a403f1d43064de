import { VeloraGlobalBackendApiPath } from '#shell/common/api_paths.ts';
import { type Answer, figure, id, record, rows, text } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';

/** The documents of one legal person. */
const collectTask = record({
  id,
  owner_name: text,
  credit_status: text,
  /** State of the additional documents: 0 incomplete, 1 in review, 2 accepted, 3 refused. */
  state: figure,
  main_shop_name: text,
  business_licence_quantity: figure,
});
export type CollectTask = Answer<typeof collectTask>;

interface OrgQuery {
  org_code: string;
}

const queryTasks = endpoint<OrgQuery>(
  VeloraGlobalBackendApiPath,
  'GET collect/collect_tasks/{org_code}.json',
).answers(rows(collectTask));
/** Asks what the user can do with the documents now, such as "edit_main". */
const getOperation = endpoint<OrgQuery>(
  VeloraGlobalBackendApiPath,
  'GET collect/collect_tasks/{org_code}/operate_type.json',
).answers(record({ operate_type: text }));

export const materials = loadsRecord('Materials', async (query: OrgQuery) => {
  const records = await queryTasks(query);
  const { operate_type } = await getOperation(query);
  return { records, operate_type };
});
