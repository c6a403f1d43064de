import type { Id } from '#store/answer.ts';

export interface SwimShop {
  id: Id;
  code: string;
  nickname: string;
  /** Without any it can't be chosen. */
  has_pools: boolean;
  /** Weekdays on which it rests: 0 for Sunday up to 6 for Saturday. */
  holidays?: number[];
}

export interface SwimConfiguration {
  is_manager?: boolean;
  shops: SwimShop[];
}

/** A time slot of a shop's day, as "09:45". */
export interface SwimSession {
  id: Id;
  begin_time: string;
  end_time: string;
}

export interface SwimReservationRecord {
  id: Id;
  /** "reserving", "reserved", "finished" or "canceled". */
  state: string;
  member?: { name?: string; phone?: string };
  session?: Pick<SwimSession, 'begin_time' | 'end_time'>;
  session_id: Id;
  pool?: { id: Id; seq: Id };
  /** When the customer came. */
  finish_time?: string;
  /** What kind of reservation it is, in words. */
  type_tip?: string;
  /** "deposit": who doesn't come loses it. */
  reservation_type?: string;
  /** Who called the customer, and when. */
  contacted_by?: { name: string; time: string } | null;
}

export interface SwimPool {
  id: Id;
  name: string;
  /** Its number in the shop. */
  seq: Id;
  total: number;
  sessions: {
    id: Id;
    begin_time: string;
    /** False for those held back for walk-in customers. */
    active?: boolean;
    /** "idle", "reserved", "closed" or "footprint", on one day. */
    state?: string;
    reservation?: SwimReservationRecord | null;
  }[];
}
