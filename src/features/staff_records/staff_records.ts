import { type Paging, toPage } from '#shell/common/page.ts';
import type { Id } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';

export interface Named {
  code: string;
  name: string;
}

export interface StaffListRow {
  id: Id;
  nick_name: string;
  /** Staff number. */
  no: string;
  phone: string;
  /** "active"; anything else is disabled. */
  status: string;
  auth_backend_roles: Named[];
  /** Their names. */
  shops?: string[];
}

interface StaffFilter {
  keywords?: string | null;
  /** Code of a role; empty for all. */
  role?: string;
  state?: 'active' | 'unactive';
  /** Whether they have signed in to the host app yet. */
  loginState?: 'init' | 'finished';
}

export const queryStaffs = endpoint<
  StaffFilter & Paging,
  { records: StaffListRow[]; total: number }
>(null, 'GET /staffs/index_with_roles.json', {
  query: ({ page, limit, keywords, role, state, loginState }) => ({
    page,
    limit,
    keywords,
    role,
    status: state,
    login_state: loginState,
  }),
  needs: ['records'],
});
export const staffs = loadsList('Staffs', queryStaffs);
/** How many of them have signed in. */
export const signedInStaffs = loadsRecord('SignedInStaffs', async (filter: StaffFilter) => {
  const answer = await queryStaffs({ ...filter, loginState: 'finished', page: 1, limit: 9999 });
  return { finishedTotal: toPage(answer).total };
});

/** An organisation's staff. */
export const staffRecordsPart: StorePart = { parts: [staffs, signedInStaffs] };
