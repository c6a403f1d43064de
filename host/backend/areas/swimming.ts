import dayjs from 'dayjs';
import type { SwimSession } from '#apps/store_daily/swim_desk/store/records.ts';
import type { Area, Call, Db } from '../area.ts';
import { refuse } from '../area.ts';
import { day, now, plainDate } from '../dates.ts';
import { seededRandom } from '../random.ts';

const POOL_NAMES = ['小海豚婴儿泳池', '小企鹅幼儿泳池', '亲子互动泳池'];
const BEGINS = ['09:00', '10:00', '11:00', '13:30', '14:30', '15:30', '16:30', '17:30', '18:30'];
/** Number of shops with pools. The first shop is one of them. */
const SHOPS_WITH_POOLS = 3;

const sessionsOf = (shopId: number): SwimSession[] =>
  BEGINS.map((begin_time, index) => ({
    id: shopId * 100 + index,
    begin_time,
    end_time: dayjs(`2024-01-01T${begin_time}`).add(45, 'minute').format('HH:mm'),
  }));

interface Reservation extends Record<string, unknown> {
  id: string;
  state: string;
  finish_time?: string;
  contacted_by: { name: string; time: string } | null;
}

interface Desk {
  holidays: Record<string, number[]>;
  /** Ids of the pool's sessions that can't be booked. */
  closed: string[];
  /** Changes made at the desk, by reservation. */
  changes: Record<string, Partial<Reservation>>;
}
const deskOf = (db: Db): Desk =>
  db.table('swimming', ({ shops }) => ({
    holidays: { [shops[0]!.id]: [1], [shops[1]!.id]: [2, 4] },
    closed: [`${shops[0]!.id}-1-8`, `${shops[0]!.id}-2-0`],
    changes: {},
  }));

/** The member who has booked a session of a pool on a day. Always the same for the same session. */
function reservationOf(
  { db, user }: Call,
  shopId: number,
  pool: { id: number; seq: number },
  session: SwimSession,
  index: number,
  date: string,
): Reservation | null {
  const { between, next } = seededRandom(`swim ${date} ${pool.id} ${index}`);
  const isFar = dayjs(date).diff(dayjs().startOf('day'), 'day') > 2;
  if (next() > (isFar ? 0.25 : 0.65)) return null;
  const own = db.world.members.filter(({ shop_id }) => shop_id === shopId);
  // Never in two pools at the same time.
  const member = own[(5 * index + 3 * pool.seq + dayjs(date).date()) % own.length]!;
  const isDeposit = next() < 0.4;
  const begins = dayjs(`${date}T${session.begin_time}`);
  // The last sessions are always open, so that there is work at any hour.
  const isOver = begins.isBefore(dayjs().subtract(30, 'minute')) && index < BEGINS.length - 3;
  const id = `${plainDate(date)}${pool.id}${index}`;
  const state = isOver
    ? next() < 0.85
      ? 'finished'
      : 'canceled'
    : next() < 0.1
      ? 'reserving'
      : 'reserved';
  const isCalled = !isOver && next() < 0.3;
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

function poolsOn(call: Call, shopId: number, date: string) {
  const { closed } = deskOf(call.db);
  const sessions = sessionsOf(shopId);
  return POOL_NAMES.slice(0, shopId % 2 ? 3 : 2).map((name, at) => {
    const pool = { id: shopId * 10 + at, seq: at + 1 };
    const slots = sessions.map((session, index) => {
      const id = `${shopId}-${at + 1}-${index}`;
      const reservation = reservationOf(call, shopId, pool, session, index, date);
      const isFree = !reservation || reservation.state === 'canceled';
      const state = closed.includes(id) ? 'closed' : 'idle';
      return {
        id,
        begin_time: session.begin_time,
        active: !closed.includes(id),
        state: isFree ? state : reservation.state === 'finished' ? 'footprint' : 'reserved',
        reservation: isFree ? null : reservation,
      };
    });
    const reserved = slots.filter(({ reservation }) => reservation).length;
    return { ...pool, name, total: sessions.length, reserved, sessions: slots };
  });
}

const shopOf = ({ params }: Call) => Number(params.shop);

function bookedFor(call: Call): Reservation[] {
  const shopId = shopOf(call);
  const index = sessionsOf(shopId).findIndex(({ id }) => String(id) === call.params.session);
  return poolsOn(call, shopId, day()).flatMap(({ id, seq }) => {
    const session = sessionsOf(shopId)[index];
    const pool = { id: Number(id), seq: Number(seq) };
    return (session && reservationOf(call, shopId, pool, session, index, day())) || [];
  });
}

/** Finds a reservation of any day, because the desk also calls people for the next days. */
function find(call: Call): Reservation {
  const id = call.params.reservation!;
  const date = dayjs(id.slice(0, 8)).format('YYYY-MM-DD');
  const all = poolsOn(call, shopOf(call), date).flatMap(({ sessions }) =>
    sessions.flatMap(({ reservation }) => reservation ?? []),
  );
  return all.find((one) => one.id === id) ?? refuse(404, '该预约已取消');
}

function change(call: Call, changes: Desk['changes'][string]): Reservation {
  const found = find(call);
  if (changes.state && found.state !== 'reserved') refuse(422, '该预约的状态已变更，请刷新后再试');
  const desk = deskOf(call.db);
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
  'GET /swim_reservation/shops/:shop/sessions.json': (call) => sessionsOf(shopOf(call)),
  'GET /swim_reservation/shops/:shop/sessions/:session/reservations.json': bookedFor,
  'PUT /swim_reservation/shops/:shop/sessions/:session/reservations/:reservation/finish.json': (
    call,
  ) => change(call, { state: 'finished', finish_time: now() }),
  'PUT /swim_reservation/shops/:shop/sessions/:session/reservations/:reservation/cancel.json': (
    call,
  ) => change(call, { state: 'canceled' }),
  'GET /swim_reservation/shops/:shop/sessions/:session/reservations/:reservation/check_contacted.json':
    find,
  'POST /swim_reservation/shops/:shop/sessions/:session/reservations/:reservation/contacted.json': (
    call,
  ) => change(call, { contacted_by: { name: call.user.staff.name, time: now() } }),
  'GET /swim_reservation/shops/:shop/pools.json': (call) => poolsOn(call, shopOf(call), day()),
  'GET /swim_reservation/shops/:shop/pools/by_date.json': (call) =>
    poolsOn(call, shopOf(call), call.query.date!),
  'PUT /swim_reservation/shops/:shop.json': (call) => {
    const desk = deskOf(call.db);
    const { holidays, inactive_session_ids } = call.body.shop;
    const list = (text: string) => text.split(',').filter(Boolean);
    const shopId = shopOf(call);
    desk.holidays[shopId] = list(holidays).map(Number);
    const others = desk.closed.filter((id) => !id.startsWith(`${shopId}-`));
    desk.closed = [...others, ...list(inactive_session_ids)];
    return { success: true };
  },
};
