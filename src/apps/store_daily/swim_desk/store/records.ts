import { type Answer, figure, flag, id, needed, or, record, rows, text } from '#store/answer.ts';

const shop = record({
  id: needed(id),
  code: text,
  nickname: text,
  /** Without any it can't be chosen. */
  has_pools: flag,
  /** Weekdays on which it rests: 0 for Sunday up to 6 for Saturday. */
  holidays: rows(figure),
});
export type SwimShop = Answer<typeof shop>;

export const configuration = record({ is_manager: flag, shops: needed(rows(shop)) });
export type SwimConfiguration = Answer<typeof configuration>;

/** A time slot of a shop's day, as "09:45". */
const times = { begin_time: text, end_time: text };
export const session = record({ id: needed(id), ...times });
export type SwimSession = Answer<typeof session>;

export const reservation = record({
  id: needed(id),
  /** "reserving", "reserved", "finished" or "canceled". */
  state: needed(text),
  member: record({ name: text, phone: text }),
  session: record(times),
  session_id: id,
  pool: record({ seq: id }),
  /** When the customer came. */
  finish_time: text,
  /** What kind of reservation it is, in words. */
  type_tip: text,
  /** "deposit": who doesn't come loses it. */
  reservation_type: text,
  /** Who called the customer, and when. */
  contacted_by: record({ name: text, time: text }),
});
export type SwimReservationRecord = Answer<typeof reservation>;

const poolSession = record({
  id: needed(id),
  begin_time: text,
  /** False for those held back for walk-in customers. */
  active: or(flag, undefined),
  /** "idle", "reserved", "closed" or "footprint", on one day. */
  state: text,
  reservation,
});
export const pool = record({
  id: needed(id),
  name: text,
  /** Its number in the shop. */
  seq: id,
  total: figure,
  /** How many of its sessions are booked. */
  reserved: figure,
  sessions: or(rows(poolSession), undefined),
});
export type SwimPool = Answer<typeof pool> & { sessions: Answer<typeof poolSession>[] };
