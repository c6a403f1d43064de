import dayjs from 'dayjs';
import { presentRetailer } from '#shell/present_launch.ts';
import { Notification } from '#shell/services/notification.ts';
import { actionGroup } from '#store/actions.ts';
import { type Answer, type Id, id, isSameId, needed, record, rows, text } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';
import { sendMerged } from '#store/old_merged.ts';
import { once } from '#store/old_once.ts';
import { saves } from '#store/saves.ts';
import { slice } from '#store/slices.ts';
import {
  configuration,
  pool,
  reservation,
  type SwimConfiguration,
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

const SESSION = '/swim_reservation/shops/{shopId}/sessions/{sessionId}/reservations' as const;
const queryReservations = endpoint<Omit<ReservationPlace, 'reservationId'>>(
  null,
  `GET ${SESSION}.json`,
).answers(rows(reservation));

/** Each with its day: the desk may stay open overnight. */
async function queryToday(place: Omit<ReservationPlace, 'reservationId'>) {
  const date = dayjs().format('YYYY-MM-DD');
  return (await queryReservations(place)).map((reservation) => ({ ...reservation, date }));
}

/** One reservation, where it stands. */
interface ReservationPlace {
  shopId: Id;
  sessionId?: Id;
  reservationId: Id;
}
/** It goes into what shows: what the answer leaves out stays there. */
const changed = record({ id: needed(id), state: needed(text) });
const sendFinish = endpoint<ReservationPlace>(null, `PUT ${SESSION}/{reservationId}/finish.json`, {
  body: () => ({}),
}).answers(changed);
const sendCancel = endpoint<ReservationPlace>(null, `PUT ${SESSION}/{reservationId}/cancel.json`, {
  body: () => ({}),
}).answers(changed);
const sendContacted = endpoint<ReservationPlace>(
  null,
  `POST ${SESSION}/{reservationId}/contacted.json`,
  { body: () => null },
).answers(changed);
export const checkContacted = endpoint<ReservationPlace>(
  null,
  `GET ${SESSION}/{reservationId}/check_contacted.json`,
).answers(record({ contacted_by: record({}) }));

export interface Settings {
  /** Sessions that are kept for who walks in. */
  inactiveSessionIds: Id[];
  /** Weekdays on which the pools rest. */
  holidays: number[];
}
interface OfShop {
  shopId: Id;
}
/** Both lists go out as one text each: "1,6,0". */
const putSettings = endpoint<Settings & OfShop>(null, 'PUT /swim_reservation/shops/{shopId}.json', {
  body: ({ inactiveSessionIds, holidays }) => ({
    shop: { holidays: holidays.join(), inactive_session_ids: inactiveSessionIds.join() },
  }),
});

/** Until it is renewed the settings open with what was just saved, not with what that has replaced. */
const showSettings = (
  { result }: { result: SwimConfiguration },
  { request: { shopId }, result: { holidays } }: { request: OfShop; result: Settings },
) => ({
  result: {
    ...result,
    shops: result.shops.map((shop) => (isSameId(shop.id, shopId) ? { ...shop, holidays } : shop)),
  },
});
export const scopes = loadsRecord(
  'Scopes',
  async (query: object) => {
    const configuration = await queryConfiguration(query);
    if (!configuration.shops.some(({ has_pools }) => has_pools)) throw { message: '暂无泳池信息' };
    return configuration;
  },
  { handlers: { CHANGE_SESSIONS_STATE_DONE: showSettings } },
);
export const sessions = loadsRecord('Sessions', querySessions, { empty: [] });
/** Without its sessions a pool would read as free, and saving the settings would open what is held back. */
const withSessions =
  <Query>(query: (asked: Query) => Promise<Answer<typeof pool>[]>) =>
  async (asked: Query) => {
    const found = await query(asked);
    if (found.some(({ sessions }) => !sessions)) throw { message: '' };
    return found as SwimPool[];
  };
export const pools = loadsRecord('Pools', withSessions(queryPools), {
  handlers: {
    CHANGE_SESSIONS_STATE_DONE: (
      { result }: { result: SwimPool[] },
      { result: { inactiveSessionIds } }: { result: Settings },
    ) => ({
      result: result.map((pool) => ({
        ...pool,
        sessions: pool.sessions.map((session) => ({
          ...session,
          active: !inactiveSessionIds.includes(session.id),
        })),
      })),
    }),
  },
});

type PoolSession = SwimPool['sessions'][number];
/** Until they are renewed the pools, too, show what the desk has just done. */
const changesSession =
  (change: (session: PoolSession, answer: SwimReservationRecord) => Partial<PoolSession>) =>
  ({ result }: { result: SwimPool[] }, { result: answer }: { result: SwimReservationRecord }) => ({
    result: result.map((pool) => ({
      ...pool,
      sessions: pool.sessions.map((session) =>
        isSameId(session.reservation?.id, answer.id)
          ? { ...session, ...change(session, answer) }
          : session,
      ),
    })),
  });
const queryDay = withSessions(queryPoolsByDate);
export const poolsByDate = loadsRecord('PoolsByDate', queryDay, {
  empty: [],
  handlers: {
    FINISH_RESERVATION_DONE: changesSession(({ reservation }, { finish_time }) => ({
      state: 'footprint',
      reservation: { ...reservation!, finish_time, state: 'finished' },
    })),
    CANCEL_RESERVATION_DONE: changesSession(() => ({ state: 'idle', reservation: undefined })),
    CONTACT_DONE: changesSession(({ reservation }, answer) => ({
      reservation: { ...reservation!, ...answer },
    })),
  },
});

export const settingsOf = (shop: SwimShop | undefined, pools: SwimPool[]): Settings => ({
  holidays: shop?.holidays ?? [],
  inactiveSessionIds: [
    ...new Set(
      pools.flatMap(({ sessions }) =>
        sessions.filter(({ active }) => active === false).map(({ id }) => id),
      ),
    ),
  ],
});

interface SettingsChange extends OfShop {
  before: Settings;
  settings: Settings;
}
/** Answers with the settings as they stand now. */
const changeSettings = ({ shopId, before, settings }: SettingsChange) =>
  sendMerged({
    before,
    mine: settings,
    async read() {
      const [{ shops }, present] = await Promise.all([
        queryConfiguration({}),
        withSessions(queryPools)({ shopId }),
      ]);
      return settingsOf(
        shops.find(({ id }) => isSameId(id, shopId)),
        present,
      );
    },
    async send(merged) {
      await putSettings({ ...merged, shopId });
      return merged;
    },
  });

interface Settlement extends ReservationPlace {
  /** The day of the reservation. */
  date: string;
  isComing: boolean;
}
type Settled = Pick<SwimReservationRecord, 'id' | 'state'>;

/** A customer has come or not, one way or the other: a deposit may be lost by it. */
const sendSettlement = once<Settlement, Settled>({
  name: 'swim_settlement',
  send: (request) => (request.isComing ? sendFinish : sendCancel)(request),
  async find({ request: { date, isComing, ...place } }, isHis) {
    const isIt = ({ id }: SwimReservationRecord) => isSameId(id, place.reservationId);
    const pools = await queryDay({ shopId: place.shopId, date });
    const ofDay = pools.flatMap(({ sessions }) => sessions.flatMap((one) => one.reservation ?? []));
    // The list names who was cancelled, but only of today.
    const found = ofDay.find(isIt) ?? (await queryReservations(place)).find(isIt);
    if (found) return ['finished', 'canceled'].includes(found.state) ? found : undefined;
    // A free session alone tells nothing: the customer may have moved to another day.
    const isCancelled =
      !isComing &&
      (await isHis(
        place.reservationId,
        `${date}的这个预约已不在原来的时段，可能已取消，也可能改到了其他时间`,
      ));
    return isCancelled ? { id: place.reservationId, state: 'canceled' } : undefined;
  },
  keyOf: ({ reservationId }) => reservationId,
  ownerOf: presentRetailer,
  // Who has come isn't cancelled after that, nor the other way round.
  arrived: (settled) => settled,
});

async function settle(request: Settlement): Promise<Settled> {
  const settled = await sendSettlement(request);
  const { isComing } = request;
  if (isComing === (settled.state !== 'canceled')) return settled;
  const message = isComing ? '该预约已取消，没有确认到店' : '该客户已确认到店，没有确认不来';
  throw { message, isOutdated: true };
}

/** Until it is renewed the list shows what the desk has just done. */
const showChanged = (
  { result }: { result: (SwimReservationRecord & { date: string })[] },
  { result: changed }: { result: Settled },
) => ({
  result: result.map((record) =>
    isSameId(record.id, changed.id) ? { ...record, ...changed } : record,
  ),
});
export const reservations = loadsRecord('Reservations', queryToday, {
  empty: [],
  handlers: {
    FINISH_RESERVATION_DONE: showChanged,
    CANCEL_RESERVATION_DONE: showChanged,
    CONTACT_DONE: showChanged,
  },
});

const comes = (isComing: boolean) => (reservation: Omit<Settlement, 'isComing'>) =>
  settle({ ...reservation, isComing });

const tell = (message: string) => () => void Notification.alert({ message, okText: '确定' });
const renews = [reservations, poolsByDate];

/** The customer has come. */
export const finishReservation = saves('finishReservation', comes(true), {
  running: '提交中',
  failure: '确认到店失败',
  renews,
  after: tell('已确认到店'),
});
/** The customer doesn't come. */
export const cancelReservation = saves('cancelReservation', comes(false), {
  running: '提交中',
  failure: '确认不来失败',
  renews,
  after: tell('已确认不来'),
});
/** The customer was called. Whoever has called him is asked whether to send it again. */
export const contact = saves('contact', sendContacted, {
  failure: '提交失败',
  refused: ({ isUnknown }) => !!isUnknown,
  renews,
});
export const changeSessionsState = saves('changeSessionsState', changeSettings, {
  running: '正在修改',
  failure: '修改失败',
  renews: [scopes, pools],
  after: () => void Notification.alert({ message: '修改成功', okText: '确认' }),
});

export const ScopeAction = actionGroup({ setCurrentShop: (shop: SwimShop) => ({ shop }) });

/** The shop at whose desk the user stands. */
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
