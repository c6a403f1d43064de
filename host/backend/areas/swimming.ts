/*
 * Answers the swim desk's requests for pools, sessions and reservations. Reservations are not
 * stored: each request draws them anew from a random generator seeded with the date, the pool and
 * the session. Only what the staff change is kept, in the desk table, and laid over the drawn
 * values. A change therefore first draws the reservation's whole day to find it, then saves the
 * changed fields under its id, where the next request picks them up.
 */
import dayjs from 'dayjs';
import type { SwimSession } from '#apps/store_daily/swim_desk/store/records.ts';
import type { Area, Call, Db } from '../area.ts';
import { refuse } from '../area.ts';
import { day, now, plainDate } from '../dates.ts';
import { seededRandom } from '../random.ts';

/**
 * Taken from the front, so a shop with two pools has the first two names.
 */
const POOL_NAMES = ['小海豚婴儿泳池', '小企鹅幼儿泳池', '亲子互动泳池'];
/**
 * The position in this list is the session's index, which goes into session ids, closed slots,
 * reservation ids and random seeds. Inserting a time shifts the meaning of saved ids.
 */
const BEGINS = ['09:00', '10:00', '11:00', '13:30', '14:30', '15:30', '16:30', '17:30', '18:30'];
/** Only the first shops have pools. */
const SHOPS_WITH_POOLS = 3;

/**
 * Shop 2 gets the session ids 200 to 208. The fixed date serves only to add the 45 minutes: 09:00
 * ends at 09:45.
 */
const sessionsOf = (shopId: number): SwimSession[] =>
  BEGINS.map((begin_time, index) => ({
    id: shopId * 100 + index,
    begin_time,
    end_time: dayjs(`2024-01-01T${begin_time}`).add(45, 'minute').format('HH:mm'),
  }));

/**
 * Shops with an odd id have three pools, the others two. Shop 3 has the pools 30, 31 and 32 with
 * `seq` 1, 2 and 3.
 */
const poolsOf = (shopId: number) =>
  POOL_NAMES.slice(0, shopId % 2 ? 3 : 2).map((name, index) => ({
    id: shopId * 10 + index,
    seq: index + 1,
    name,
  }));

interface Reservation extends Record<string, unknown> {
  id: string;
  state: string;
  finish_time?: string;
  contacted_by: { name: string; time: string } | null;
}

/** What the staff have changed at the desk. */
interface Desk {
  /** The weekdays on which a shop's pools are closed, by shop. */
  holidays: Record<string, number[]>;
  /** Sessions that can't be booked, as "shop-pool-session". */
  closed: string[];
  /** Changed fields of reservations, by the id of the reservation. */
  changes: Record<string, Partial<Reservation>>;
}

/**
 * Handlers change the returned object in place. At first the first shop has two closed slots:
 * session 8 (18:30) in pool 1 and session 0 (09:00) in pool 2.
 */
export const deskOf = (db: Db): Desk =>
  db.table('swimming', ({ shops }) => ({
    holidays: { [shops[0]!.id]: [1], [shops[1]!.id]: [2, 4] },
    closed: [`${shops[0]!.id}-1-8`, `${shops[0]!.id}-2-0`],
    changes: {},
  }));

/** The reservation of a pool for a session on a day. The same arguments always give the same one. */
function reservationOf(
  { db, user }: Call,
  shopId: number,
  pool: { id: number; seq: number },
  session: SwimSession,
  index: number,
  date: string,
): Reservation | null {
  // The draws below depend on their order. Adding, removing or moving a call of `next` or
  // `between` changes the results of those after it.
  const { between, next } = seededRandom(`swim ${date} ${pool.id} ${index}`);
  // The day after tomorrow still counts as near. From three days ahead on, fewer slots are taken.
  const isFar = dayjs(date).diff(dayjs().startOf('day'), 'day') > 2;
  if (next() > (isFar ? 0.25 : 0.65)) return null;
  // The shop needs at least one member, because the index below is a remainder of the division by
  // this length.
  const own = db.world.members.filter(({ shop_id }) => shop_id === shopId);
  // The choice depends on the pool too, so that no member is in two pools at the same time.
  const member = own[(5 * index + 3 * pool.seq + dayjs(date).date()) % own.length]!;
  const isDeposit = next() < 0.4;
  const begins = dayjs(`${date}T${session.begin_time}`);
  // The last three sessions never count as over, so that there is something to do at any hour.
  const isOver = begins.isBefore(dayjs().subtract(30, 'minute')) && index < BEGINS.length - 3;
  // On 2024-05-01, pool 10 and index 3 give "20240501103". `requestedReservation` reads the day
  // back from the first eight characters.
  const id = `${plainDate(date)}${pool.id}${index}`;
  // These two are functions so that only the chosen one makes a draw.
  const pastState = () => (next() < 0.85 ? 'finished' : 'canceled');
  const openState = () => (next() < 0.1 ? 'reserving' : 'reserved');
  const state = isOver ? pastState() : openState();
  const isCalled = !isOver && next() < 0.3;
  // The staff's changes are spread last, so they win over the drawn state and contact.
  return {
    id,
    state,
    member: { name: member.name, phone: between(1, 12) === 1 ? '' : member.phone },
    session: { begin_time: session.begin_time, end_time: session.end_time },
    session_id: session.id,
    pool,
    type_tip: isDeposit ? '押金预约' : '会员次卡',
    reservation_type: isDeposit ? 'deposit' : 'card',
    contacted_by: isCalled
      ? { name: user.staff.name, time: dayjs().subtract(2, 'hour').format('YYYY-MM-DD HH:mm:ss') }
      : null,
    ...deskOf(db).changes[id],
  };
}

/** The pools of a shop on a day, with their sessions and reservations. Cancelled reservations are left out. */
function poolsOn(call: Call, shopId: number, date: string) {
  const { closed } = deskOf(call.db);
  const sessions = sessionsOf(shopId);
  return poolsOf(shopId).map((pool) => {
    const slots = sessions.map((session, index) => {
      // Built from the pool's `seq` and the session's index, not from their ids, to match the
      // entries in `closed`: "1-2-0" is the first session of pool 2 in shop 1.
      const id = `${shopId}-${pool.seq}-${index}`;
      const isClosed = closed.includes(id);
      const slot = { id, begin_time: session.begin_time, active: !isClosed };
      const reservation = reservationOf(call, shopId, pool, session, index, date);
      // A cancelled reservation frees its slot. "closed" appears only on a slot without a
      // reservation; a taken one keeps its own state and shows the closing in `active` alone.
      if (!reservation || reservation.state === 'canceled') {
        return { ...slot, state: isClosed ? 'closed' : 'idle', reservation: null };
      }
      // A reservation that is still "reserving" shows as "reserved" here too.
      const isFinished = reservation.state === 'finished';
      return { ...slot, state: isFinished ? 'footprint' : 'reserved', reservation };
    });
    // Finished reservations count as well, cancelled ones don't.
    const reserved = slots.filter(({ reservation }) => reservation).length;
    return { ...pool, total: sessions.length, reserved, sessions: slots };
  });
}

const shopIdOf = ({ params }: Call) => Number(params.shop);

/** Today's reservations of all pools for the requested session, including the cancelled ones. */
function sessionReservations(call: Call): Reservation[] {
  const shopId = shopIdOf(call);
  const sessions = sessionsOf(shopId);
  // An unknown session gives index -1, hence no session and an empty list.
  const index = sessions.findIndex(({ id }) => String(id) === call.params.session);
  const session = sessions[index];
  if (!session) return [];
  return poolsOf(shopId).flatMap(
    (pool) => reservationOf(call, shopId, pool, session, index, day()) ?? [],
  );
}

/** The requested reservation. Its id begins with its day. */
function requestedReservation(call: Call): Reservation {
  const id = call.params.reservation!;
  const date = dayjs(id.slice(0, 8)).format('YYYY-MM-DD');
  // Since `poolsOn` drops cancelled reservations, a cancelled one ends in the 404 like an unknown
  // id.
  const all = poolsOn(call, shopIdOf(call), date).flatMap(({ sessions }) =>
    sessions.flatMap(({ reservation }) => reservation ?? []),
  );
  return all.find((one) => one.id === id) ?? refuse(404, '该预约已取消');
}

/**
 * The routes also name a session, but the shop and the reservation id are enough to find the
 * reservation.
 */
function changeReservation(call: Call, changes: Desk['changes'][string]): Reservation {
  const found = requestedReservation(call);
  // Finishing and cancelling need the state "reserved", so neither can happen twice. Noting a
  // contact sets no state and skips this check.
  if (changes.state && found.state !== 'reserved') refuse(422, '该预约的状态已变更，请刷新后再试');
  const desk = deskOf(call.db);
  // Merging with earlier changes keeps a noted contact when the reservation is finished later.
  desk.changes[found.id] = { ...desk.changes[found.id], ...changes };
  return { ...found, ...changes };
}

export const swimming: Area = {
  'GET /swim_reservation/configuration.json': ({ db, user }) => ({
    is_manager: user.role !== 'shopping_consultant',
    reminder_duration: 30,
    shops: db.world.shops.map(({ id, code, nickname }, index) => ({
      id,
      code,
      nickname,
      has_pools: index < SHOPS_WITH_POOLS,
      holidays: deskOf(db).holidays[id],
    })),
  }),
  'GET /swim_reservation/shops/:shop/sessions.json': (call) => sessionsOf(shopIdOf(call)),
  'GET /swim_reservation/shops/:shop/sessions/:session/reservations.json': sessionReservations,
  'PUT /swim_reservation/shops/:shop/sessions/:session/reservations/:reservation/finish.json': (
    call,
  ) => changeReservation(call, { state: 'finished', finish_time: now() }),
  'PUT /swim_reservation/shops/:shop/sessions/:session/reservations/:reservation/cancel.json': (
    call,
  ) => changeReservation(call, { state: 'canceled' }),
  'GET /swim_reservation/shops/:shop/sessions/:session/reservations/:reservation/check_contacted.json':
    requestedReservation,
  'POST /swim_reservation/shops/:shop/sessions/:session/reservations/:reservation/contacted.json': (
    call,
  ) => changeReservation(call, { contacted_by: { name: call.user.staff.name, time: now() } }),
  'GET /swim_reservation/shops/:shop/pools.json': (call) => poolsOn(call, shopIdOf(call), day()),
  'GET /swim_reservation/shops/:shop/pools/by_date.json': (call) =>
    poolsOn(call, shopIdOf(call), call.query.date!),
  'PUT /swim_reservation/shops/:shop.json': (call) => {
    const desk = deskOf(call.db);
    const { holidays, inactive_session_ids } = call.body.shop;
    // Splitting an empty text gives one empty item. The filter drops it, so an empty text clears
    // the list instead of adding weekday 0.
    const list = (text: string) => text.split(',').filter(Boolean);
    const shopId = shopIdOf(call);
    desk.holidays[shopId] = list(holidays).map(Number);
    // The hyphen keeps shop 1 from also matching the slots of shop 11. The sent list replaces this
    // shop's closed slots and leaves those of other shops.
    const others = desk.closed.filter((id) => !id.startsWith(`${shopId}-`));
    desk.closed = [...others, ...list(inactive_session_ids)];
    return { success: true };
  },
};
