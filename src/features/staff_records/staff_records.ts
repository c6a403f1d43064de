import type { Paging } from '#shell/common/page.ts';
import { type Answer, id, page, record, required, rows, text } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';

const staffListRow = record({
  id: required(id),
  nick_name: text,
  /** Staff number. */
  no: text,
  phone: text,
  /** "active", or any other value for a disabled account. */
  status: text,
  auth_backend_roles: rows(record({ code: text, name: text })),
  /** Names of the shops. */
  shops: rows(text),
});
export type StaffListRow = Answer<typeof staffListRow>;

interface StaffFilter {
  keywords?: string | null;
  /** Code of a role; empty for all. */
  role?: string;
  state?: 'active' | 'unactive';
  /** Whether the person has signed in to the host app yet. */
  loginState?: 'init' | 'finished';
}

const queryStaffs = endpoint<StaffFilter & Paging>(null, 'GET /staffs/index_with_roles.json', {
  query: ({ page, limit, keywords, role, state, loginState }) => ({
    page,
    limit,
    keywords,
    role,
    status: state,
    login_state: loginState,
  }),
}).answers(page(staffListRow));

/** The staff, to list or to choose from: `useLoaded(staffs, { keywords, state: 'active' })`. */
export const staffs = loadsList('Staffs', queryStaffs, { toast: '加载中...' });
/** The number of staff who have signed in. */
export const signedInCount = loadsRecord('SignedInCount', async (filter: StaffFilter) => {
  const answer = await queryStaffs({ ...filter, loginState: 'finished', page: 1, limit: 9999 });
  return { finishedTotal: answer.total };
});

/** The `parts` of a mini app that lists an organisation's staff. */
export const staffRecordsPart: StorePart = { parts: [staffs, signedInCount] };
