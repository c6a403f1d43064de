import { put } from 'redux-saga/effects';
import { ERROR_WITHOUT_MESSAGE } from '#shell/failure_text.ts';
import type { StaffRecord } from '#shell/launch.ts';
import { actionGroup, args, failure, noFields, withType } from '#store/actions.ts';
import { allowEmpty, asReceived, figure } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';
import { requestListener } from '#store/requests.ts';

type DashboardUser = Pick<StaffRecord, 'id' | 'org'>;

/** A shopping guide's figures. Each key is the code of a period, "_" and the code of a figure: "SS_DD". */
export type PeriodFigures = Record<string, number | string | null | undefined>;
export const periodFigures = asReceived<PeriodFigures>();

export const DashboardAction = actionGroup({
  loadDashboard: (user: DashboardUser) => ({ user }),
  loadDashboardDone: (data: PeriodFigures) => ({ data }),
  loadDashboardFail: failure,
  loadUnreadCount: (user: DashboardUser) => ({ user }),
  loadUnreadCountDone: (data: number) => ({ data }),
  loadUnreadCountFail: failure,
});

const userQuery = ({ id, org }: DashboardUser) => ({ org_code: org.code, user_id: id });

/** The answer also has the figures of earlier periods, although only those of "today" are asked for. */
const queryFigures = endpoint<DashboardUser>(null, 'GET /api/rodoz_areru/first_page', {
  query: (user) => ({ date_type: 'today', ...userQuery(user) }),
}).answers(periodFigures);
const queryUnreadCount = endpoint<DashboardUser>(
  null,
  'GET /messaging/topics/personal/unread_messages_count.json',
  { query: userQuery },
).answers(allowEmpty(figure, 0));

/** The QR codes that a guide shows to customers, loaded after the figures. */
export const QrcodeAction = actionGroup({
  loadQRCodes: withType('LOAD_QRCODES', noFields),
  loadQRCodesDone: withType('LOAD_QRCODES_DONE', args('records')),
  loadQRCodesFail: withType('LOAD_QRCODES_FAIL', args('error')),
});

export const watchLoadUnreadCount = requestListener(DashboardAction, 'loadUnreadCount', {
  async call({ user }) {
    const count = await queryUnreadCount(user);
    if (!Number.isInteger(count)) throw ERROR_WITHOUT_MESSAGE;
    return count;
  },
});

/** A shopping guide's figures of today and the periods before, and the user's unread messages. */
export const dashboard = loadsRecord(
  DashboardAction,
  'Dashboard',
  ({ user }) => queryFigures(user),
  {
    field: 'data',
    empty: {},
    keepOnLoad: true,
    initialFields: {
      /** The number of unread messages; null after a failed load. */
      unreadCount: 0 as number | null,
    },
    handlers: {
      LOAD_UNREAD_COUNT_DONE: (_, { data }) => ({ unreadCount: data }),
      LOAD_UNREAD_COUNT_FAIL: () => ({ unreadCount: null }),
    },
    *onSuccess() {
      yield put(QrcodeAction.loadQRCodes());
    },
  },
);

/** The number of unread messages, which the slice of the dashboard holds. */
export const unreadCountPart: StorePart = {
  reducers: dashboard.reducers,
  listeners: [watchLoadUnreadCount],
};
