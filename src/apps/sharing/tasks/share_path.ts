import { VireonBackendApiPath } from '#shell/common/api_paths.ts';
import type { Paging } from '#shell/common/page.ts';
import { urlAppend } from '#shell/common/url.ts';
import type { StaffRecord } from '#shell/launch.ts';
import { endpoint } from '#store/endpoint.ts';
import type { SortChoice } from './actions';

type Fields = Record<string, unknown>;
interface PageAndSort extends Partial<Paging> {
  sort?: SortChoice;
}

function shareQuery(query: Fields, { page, limit, sort = {} }: PageAndSort): Fields {
  const [column, direction] = Object.entries(sort)[0] ?? [];
  const order = column ? { [`sort[${column}]`]: direction } : {};
  if (!page || !limit) return { ...query, ...order };
  // `pagination` asks for the total in the body of the answer, beside the rows.
  return { page, limit, ...query, pagination: 'body', ...order };
}

const withExtension = (path: string) => (/\.(json|xls)$/.test(path) ? path : `${path}.json`);

/** Builds an address below an organisation's share tasks, such as that of a spreadsheet. */
export const completeSharePath = (
  staff: Pick<StaffRecord, 'retailer'>,
  path: string,
  query: Fields = {},
  page?: number,
  limit?: number,
  sort?: SortChoice,
): string =>
  urlAppend(
    VireonBackendApiPath(`${encodeURIComponent(staff.retailer.code)}/share/${withExtension(path)}`),
    shareQuery(query, { page, limit, sort }),
  );

type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';

interface ShareCallOptions<Query> {
  query?: (query: Query) => object;
  body?: (query: Query) => object;
  /** Sends `page`, `limit` and `sort` too. */
  paged?: boolean;
}

/** Declares a call on an organisation's share tasks: `shareCall('GET tasks/{id}').answers(task)`. */
export function shareCall<Query extends object>(
  call: `${Method} ${string}`,
  { query = () => ({}), paged, ...options }: ShareCallOptions<Query> = {},
) {
  const [method, path] = call.split(' ') as [Method, string];
  return endpoint<Query & { staff: Pick<StaffRecord, 'retailer'> }>(
    VireonBackendApiPath,
    `${method} {staff.retailer.code}/share/${withExtension(path)}`,
    { ...options, query: (fields: Query) => shareQuery({ ...query(fields) }, paged ? fields : {}) },
  );
}
