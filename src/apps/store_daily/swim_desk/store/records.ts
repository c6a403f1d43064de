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

/** Times of day, such as "09:45". */
const times = { begin_time: text, end_time: text };
/** A time slot that customers can book. */
export const session = record({ id: required(id), ...times });
export type SwimSession = Answer<typeof session>;

/** The colleague who called a customer, and when. */
export const caller = record({ name: text, time: text });

export const reservation = record({
  id: required(id),
  /** "reserving", "reserved", "finished" or "canceled". */
  state: required(text),
  member: record({ name: text, phone: text }),
  session: blankIfMissing(record(times)),
  session_id: id,
  pool: record({ seq: id }),
  /** The kind of reservation, as a text to show. */
  type_tip: text,
  /** "deposit" if the customer loses a deposit by not coming. */
  reservation_type: text,
  contacted_by: caller,
});
export type SwimReservationRecord = Answer<typeof reservation>;

const poolSession = record({
  id: required(id),
  begin_time: text,
  /** False if the session is kept for walk-in customers. Missing if the pools were requested for one day. */
  active: withDefault(flag, undefined),
  /** "idle", "reserved", "closed" (kept for walk-in customers) or "footprint" (the customer came). */
  state: text,
  reservation,
});
export const pool = record({
  id: required(id),
  name: text,
  /** The pool's number in the shop. */
  seq: id,
  /** Number of all sessions. */
  total: figure,
  /** Number of booked sessions. */
  reserved: figure,
  sessions: rows(poolSession),
});
export type SwimPool = Answer<typeof pool>;
