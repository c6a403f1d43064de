import { Notification } from '#shell/services/notification.ts';
import { actionGroup } from '#store/actions.ts';
import { allowEmpty, type Id, isSameId, record, rows } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import type { SagaSteps } from '#store/listener.ts';
import { loadsRecord, reloadIfLoaded } from '#store/loads.ts';
import { saves } from '#store/saves.ts';
import { sendMerged, withSwitched } from '#store/send_merged.ts';
import { on, slice } from '#store/slices.ts';
import {
  caller,
  configuration,
  pool,
  reservation,
  type SwimPool,
  type SwimReservationRecord,
  type SwimShop,
  session,
} from './records';

const queryConfiguration = endpoint<object>(
  null,
  'GET /swim_reservation/configuration.json',
).answers(configuration);
const querySessions = endpoint<{ shopId: Id }>(
  null,
  'GET /swim_reservation/shops/{shopId}/sessions.json',
).answers(rows(session));
const queryPools = endpoint<{ shopId: Id }>(
  null,
  'GET /swim_reservation/shops/{shopId}/pools.json',
).answers(rows(pool));
const queryPoolsByDate = endpoint<{ shopId: Id; date: string }>(
  null,
  'GET /swim_reservation/shops/{shopId}/pools/by_date.json',
  { query: ['date'] },
).answers(rows(pool));

const RESERVATIONS = '/swim_reservation/shops/{shopId}/sessions/{sessionId}/reservations' as const;
interface SessionIds {
  shopId: Id;
  /** Today, whose reservations are loaded. */
  day?: string;
  sessionId?: Id;
}
interface ReservationIds extends SessionIds {
  reservationId: Id;
}
const queryReservations = endpoint<SessionIds>(null, `GET ${RESERVATIONS}.json`).answers(
  rows(reservation),
);
const sendFinish = endpoint<ReservationIds>(
  null,
  `PUT ${RESERVATIONS}/{reservationId}/finish.json`,
);
const sendCancel = endpoint<ReservationIds>(
  null,
  `PUT ${RESERVATIONS}/{reservationId}/cancel.json`,
);
const sendContacted = endpoint<ReservationIds>(
  null,
  `POST ${RESERVATIONS}/{reservationId}/contacted.json`,
  // Sends no body. By default, an empty object is sent.
  { body: () => null },
).answers(allowEmpty(record({ contacted_by: caller }), {}));
/** Asks whether someone has called the customer already. */
export const checkContacted = endpoint<ReservationIds>(
  null,
  `GET ${RESERVATIONS}/{reservationId}/check_contacted.json`,
).answers(record({ contacted_by: record({}) }));

export interface Settings {
  /** Rest days, from 0 for Sunday to 6 for Saturday. */
  holidays: number[];
  /** The sessions that are kept for walk-in customers. */
  inactiveSessionIds: Id[];
}
/** The values that the user has added to the settings (true) or taken out (false). */
interface SettingsChange {
  shopId: Id;
  holidays: Map<number, boolean>;
  inactiveSessionIds: Map<Id, boolean>;
}
/** Sends each list as one text, such as "1,6,0". */
const putSettings = endpoint<Settings & { shopId: Id }>(
  null,
  'PUT /swim_reservation/shops/{shopId}.json',
  {
    body: ({ inactiveSessionIds, holidays }) => ({
      shop: { holidays: holidays.join(), inactive_session_ids: inactiveSessionIds.join() },
    }),
  },
);

const showMessage = (message: string) => void Notification.alert({ message, okText: '确定' });
/** Loads the lists again. After a lost answer the server may have changed the reservation. */
function* reloadReservations(): SagaSteps {
  yield* reloadIfLoaded(reservations);
  yield* reloadIfLoaded(poolsByDate);
}

/** Records that a customer has come. */
export const finishReservation = saves('finishReservation', sendFinish, {
  running: '提交中',
  failure: '确认到店失败',
  onFailure: reloadReservations,
  showError: showMessage,
  onSuccess: () => showMessage('已确认到店'),
});
/** Records that a customer doesn't come. */
export const cancelReservation = saves('cancelReservation', sendCancel, {
  running: '提交中',
  failure: '确认不来失败',
  onFailure: reloadReservations,
  showError: showMessage,
  onSuccess: () => showMessage('已确认不来'),
});
/** Records that a customer was called. */
export const contact = saves('contact', sendContacted, {
  failure: '提交失败',
  // Without the caller in the answer, the lists are loaded again.
  onSuccess: ({ contacted_by }) => (contacted_by ? undefined : reloadReservations()),
  onFailure: reloadReservations,
});
const { finishReservationDone } = finishReservation.actions;
const { cancelReservationDone } = cancelReservation.actions;
const { contactDone } = contact.actions;

type Reservations = { result: SwimReservationRecord[] };
/** Changes a reservation in the list of its session. */
const changeReservation = (
  { result }: Reservations,
  { reservationId }: ReservationIds,
  changes: Partial<SwimReservationRecord>,
) => ({
  result: result.map((one) => (isSameId(one.id, reservationId) ? { ...one, ...changes } : one)),
});

type PoolsOfDay = { result: SwimPool[] };
/** Changes the session of a pool for which the reservation was made. */
const changePoolSession = (
  { result }: PoolsOfDay,
  { reservationId }: ReservationIds,
  change: (booked: SwimReservationRecord) => Partial<SwimPool['sessions'][number]>,
) => ({
  result: result.map((pool) => ({
    ...pool,
    sessions: pool.sessions.map((session) => {
      const booked = session.reservation;
      const isChanged = booked && isSameId(booked.id, reservationId);
      return isChanged ? { ...session, ...change(booked) } : session;
    }),
  })),
});

/** The user's shops, and whether the user is a manager of the desk. */
export const scopes = loadsRecord('Scopes', async (query: object) => {
  const configuration = await queryConfiguration(query);
  if (!configuration.shops.some(({ has_pools }) => has_pools)) throw { message: '暂无泳池信息' };
  return configuration;
});
export const sessions = loadsRecord('Sessions', querySessions, { empty: [] });
export const reservations = loadsRecord('Reservations', queryReservations, {
  empty: [],
  keepOnLoad: true,
  handlers: [
    on(finishReservationDone, (state: Reservations, { request }) =>
      changeReservation(state, request, { state: 'finished' }),
    ),
    on(cancelReservationDone, (state: Reservations, { request }) =>
      changeReservation(state, request, { state: 'canceled' }),
    ),
    on(contactDone, (state: Reservations, { request, result: { contacted_by } }) =>
      changeReservation(state, request, { contacted_by }),
    ),
  ],
});
export const pools = loadsRecord('Pools', queryPools, { empty: [] });
export const poolsByDate = loadsRecord('PoolsByDate', queryPoolsByDate, {
  empty: [],
  keepOnLoad: true,
  handlers: [
    on(finishReservationDone, (state: PoolsOfDay, { request }) =>
      changePoolSession(state, request, (booked) => ({
        state: 'footprint',
        reservation: { ...booked, state: 'finished' },
      })),
    ),
    on(cancelReservationDone, (state: PoolsOfDay, { request }) =>
      changePoolSession(state, request, () => ({ state: 'idle', reservation: undefined })),
    ),
    on(contactDone, (state: PoolsOfDay, { request, result: { contacted_by } }) =>
      changePoolSession(state, request, (booked) => ({ reservation: { ...booked, contacted_by } })),
    ),
  ],
});

export function settingsOf(shop: SwimShop | undefined, pools: SwimPool[]): Settings {
  const sessions = pools.flatMap((pool) => pool.sessions);
  const inactiveIds = sessions.filter(({ active }) => active === false).map(({ id }) => id);
  // Several pools can have the same session.
  return { holidays: shop?.holidays ?? [], inactiveSessionIds: [...new Set(inactiveIds)] };
}

const changeSettings = ({
  shopId,
  holidays: changedDays,
  inactiveSessionIds: changedSessions,
}: SettingsChange) =>
  sendMerged({
    async read() {
      const [{ shops }, latestPools] = await Promise.all([
        queryConfiguration({}),
        queryPools({ shopId }),
      ]);
      const shop = shops.find(({ id }) => isSameId(id, shopId));
      return settingsOf(shop, latestPools);
    },
    change: (current) => ({
      holidays: withSwitched(current.holidays, changedDays),
      inactiveSessionIds: withSwitched(current.inactiveSessionIds, changedSessions),
    }),
    send: (settings) => putSettings({ ...settings, shopId }),
  });

/** Saves the rest days and the sessions that are kept for walk-in customers. */
export const changeSessionsState = saves('changeSessionsState', changeSettings, {
  running: '正在修改',
  failure: '修改失败',
  reloads: [scopes],
  onSuccess: () => void Notification.alert({ message: '修改成功', okText: '确认' }),
});

export const ScopeAction = actionGroup({ setCurrentShop: (shop: SwimShop) => ({ shop }) });

/** The id of the chosen shop, or null before the user has chosen one. */
export const currentShop = slice(
  ScopeAction,
  { id: null as Id | null },
  { SET_CURRENT_SHOP: (_, { shop }) => ({ id: shop.id }) },
);

export const swimDeskPart: StorePart = {
  parts: [
    scopes,
    sessions,
    pools,
    poolsByDate,
    reservations,
    finishReservation,
    cancelReservation,
    contact,
    changeSessionsState,
  ],
  reducers: { currentShop },
};
