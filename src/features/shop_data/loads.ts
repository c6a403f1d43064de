import type { Reducer } from 'redux';
import type { ActionGroup, ActionOf, AnyCreator } from '#store/actions.ts';
import {
  type Feature,
  type FeatureWorkers,
  type RequestKinds,
  requestKinds,
  requestWorkers,
} from '#store/requests.ts';
import { clearedBy, type RecordSlice, recordSlice } from '#store/slices.ts';

type AnyAction = { type: string; [field: string]: any };
type Made<Group, Name> = Name extends keyof Group ? ActionOf<Pick<Group, Name>> : never;
export type Flags = Omit<RecordSlice, 'result'>;

interface Options<Asked, Done, Read> {
  /** What the slice holds of the Done action; without it the fields of the same names. */
  read?: (done: Done) => Read;
  /** Puts the slice back to its start. */
  clearedBy?: AnyCreator;
  /** A load that asks for the same again leaves the data in place until the answer comes. */
  keepOnLoad?: boolean;
  /** Requests that don't compete with each other. */
  keyOf?: (asked: Asked) => string;
  /** Creators whose names don't follow the feature. */
  kinds?: Partial<RequestKinds>;
  /** What the Done and Fail creators take, several arguments as a list. */
  done?: (answer: any, asked: Asked) => unknown;
  fail?: (error: { message: string }, asked: Asked) => unknown;
}

/** What a store holds, and where it comes from. */
export interface Loads<State = any> {
  reducer: Reducer<State, AnyAction>;
  listeners: FeatureWorkers[];
}

/**
 * One row of a store's table: the feature of an action group, what the slice holds before an answer (and
 * again when something else is asked for), and the request.
 */
export function loads<
  Group extends ActionGroup,
  const F extends Feature<Group> & string,
  Holds extends object,
  Read = unknown,
>(
  group: Group,
  feature: F,
  holds: Holds,
  call: (asked: Made<Group, `load${F}`>) => Promise<unknown>,
  options: Options<Made<Group, `load${F}`>, Made<Group, `load${F}Done`>, Read> = {},
): Loads<
  Flags & {
    [Field in keyof Holds]:
      | (Holds[Field] extends null | undefined ? Holds[Field] : never)
      | (unknown extends Read
          ? Field extends keyof Made<Group, `load${F}Done`>
            ? Made<Group, `load${F}Done`>[Field]
            : never
          : Field extends keyof Read
            ? Read[Field]
            : never);
  }
> {
  const { read = (done: any) => done, clearedBy: clear, keepOnLoad, ...requests } = options;
  const [field = '', ...others] = Object.keys(holds);
  const kinds = requestKinds(group, feature, options.kinds) as Record<
    'load' | 'loadDone',
    AnyCreator
  >;
  const pick = (from: any) => Object.fromEntries(others.map((name) => [name, from[name]]));
  const record: Reducer<any, AnyAction> = (recordSlice as any)(group, feature, {
    field,
    empty: (holds as any)[field],
    read: (done: any) => (read(done) as any)[field],
    more: pick(holds),
    keepOnLoad,
    kinds: options.kinds,
    handlers: {
      [kinds.load.type]: () => pick(holds),
      [kinds.loadDone.type]: (_: unknown, done: any) => pick(read(done)),
    },
  });
  const workers = (requestWorkers as any)(group, feature, {
    call,
    done: (answer: unknown) => answer,
    ...requests,
  });
  return {
    reducer: clear ? clearedBy(clear, record) : record,
    listeners: [workers],
  };
}

/** The reducers of a table's rows by their names. */
export const reducersOf = <Table extends Record<string, Loads>>(
  table: Table,
): { [Name in keyof Table]: Table[Name]['reducer'] } =>
  Object.fromEntries(Object.entries(table).map(([name, { reducer }]) => [name, reducer])) as any;
