import { expect, test } from 'vitest';
import { type ActionOf, actionGroup, allFields, args, fields, withType } from './actions';

const MemoActions = actionGroup({
  loadMemos: (shopId: string, state: 'open' | 'done') => ({ shopId, state }),
  loadMemosDone: fields('records', 'total'),
  getStaffsLogo: withType('GETSTAFFSLOGO', fields('phone')),
  loadRank: args('rankType', 'rankRange'),
  loadBacklog: allFields<{ user: string; page?: number }>(),
  resetMemos: () => ({}),
});

test('a creator takes plain arguments or a record', () => {
  expect(MemoActions.loadMemos('s1', 'open')).toEqual({
    type: 'LOAD_MEMOS',
    shopId: 's1',
    state: 'open',
  });
  expect(MemoActions.getStaffsLogo({ phone: '1' })).toEqual({ type: 'GETSTAFFSLOGO', phone: '1' });
  // The action also holds `rankRange: undefined`, since `args` sets each name even without a
  // value. `toEqual` ignores such a key.
  expect(MemoActions.loadRank('day')).toEqual({ type: 'LOAD_RANK', rankType: 'day' });
  expect(MemoActions.loadBacklog({ user: 'u', page: 2 })).toMatchObject({ user: 'u', page: 2 });
});

test('an action holds only the named fields, and only those that the record has', () => {
  const action = MemoActions.loadMemosDone({ records: [], extra: 1 } as object);
  // Compares the keys, because `toEqual` on the action couldn't tell an absent `total` from one
  // that is undefined.
  expect(Object.keys(action).sort()).toEqual(['records', 'type']);
});

test('the payload cannot replace the type', () => {
  // `actionGroup` spreads the payload before it sets `type`, so the received 'X' is overwritten.
  expect(MemoActions.loadBacklog({ user: 'u', type: 'X' } as any).type).toBe('LOAD_BACKLOG');
});

test('a reducer narrows an action by its type', () => {
  const reducer = (action: ActionOf<typeof MemoActions>): 'open' | 'done' | undefined => {
    // @ts-expect-error the group has no such type
    if (action.type === 'LOAD_MEMO') return undefined;
    return action.type === 'LOAD_MEMOS' ? action.state : undefined;
  };
  expect(reducer(MemoActions.loadMemos('s1', 'done'))).toBe('done');
});
