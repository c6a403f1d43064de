import {
  type Answer,
  blankIfMissing,
  figure,
  flag,
  id,
  record,
  required,
  rows,
  text,
  withDefault,
} from '#store/answer.ts';

const shop = record({
  id: required(id),
  code: text,
  nickname: text,
  /** A shop without pools can't be chosen. */
  has_pools: flag,
  /** Rest days, from 0 for Sunday to 6 for Saturday. */
  holidays: rows(figure),
});
export type SwimShop = Answer<typeof shop>;

export const configuration = record({ is_manager: flag, shops: required(rows(shop)) });
export type SwimConfiguration = Answer<typeof configuration>;

/** A time slot of a shop's day, as "09:45". */
const times = { begin_time: text, end_time: text };
export const session = record({ id: required(id), ...times });
export type SwimSession = Answer<typeof session>;

export const reservation = record({
  id: required(id),
  /** "reserving", "reserved", "finished" or "canceled". */
  state: required(text),
  member: record({ name: text, phone: text }),
  session: blankIfMissing(record(times)),
  session_id: id,
  pool: record({ seq: id }),
  /** When the customer came. */
  finish_time: text,
  /** What kind of reservation it is, in words. */
  type_tip: text,
  /** "deposit" if a no-show costs the deposit. */
  reservation_type: text,
  /** The colleague who called the customer, and when. */
  contacted_by: record({ name: text, time: text }),
});
export type SwimReservationRecord = Answer<typeof reservation>;

const poolSession = record({
  id: required(id),
  begin_time: text,
  /** False for a session that is kept for walk-in customers. */
  active: withDefault(flag, undefined),
  /** On one day: "idle", "reserved", "closed" or "footprint". */
  state: text,
  reservation,
});
export const pool = record({
  id: required(id),
  name: text,
  /** Its number in the shop. */
  seq: id,
  total: figure,
  /** Number of booked sessions. */
  reserved: figure,
  sessions: rows(poolSession),
});
export type SwimPool = Answer<typeof pool>;
