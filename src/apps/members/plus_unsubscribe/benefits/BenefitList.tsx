/*
 * Works out whose records a list should show, and shows them in a paged list. `benefitsOf` turns
 * the opening parameters into a member id and a scope. `BenefitList` builds the load action from
 * these and gives it to `useLoaded`, whose store then supplies the rows and the reload.
 */
import type { ComponentProps } from 'react';
import { useDispatch } from 'react-redux';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { useLoaded } from '#store/hooks.ts';
import type { ListSlice } from '#store/slices.ts';
import { type BenefitListProps, PlusScopeTypes, type UnsubscribeRecord } from '../records';
import type { BenefitsOf } from './benefit_actions';

type Opened = BenefitListProps['params'];
type Action = { type: string };

const { MEMBER_INFO, MEMBER_UNSUBSCRIBE } = PlusScopeTypes;

/** Only a membership that was taken back sums its benefits up like this. */
const sums = ['coupon_info', 'bean_info', 'referrer_info', 'group_info'] as const;

/**
 * A given `scopeType` decides alone. Without one, a truthy value in one of the `sums` fields is
 * enough: a member with just `bean_info` counts as unsubscribed, one with none of the four does
 * not.
 */
export const isUnsubscribed = ({ member, scopeType }: Opened): boolean =>
  scopeType
    ? scopeType === MEMBER_UNSUBSCRIBE
    : sums.some((name) => (member as UnsubscribeRecord)[name]);

export const benefitsOf = (opened: Opened): BenefitsOf => ({
  memberId: opened.member.id,
  scopeType: isUnsubscribed(opened) ? MEMBER_UNSUBSCRIBE : MEMBER_INFO,
});

interface BenefitListOptions<Row>
  extends Pick<
    ComponentProps<typeof SimplePagedList<Row>>,
    'itemView' | 'empty' | 'ListHeaderComponent'
  > {
  of: Opened;
  slice: Parameters<typeof useLoaded<ListSlice<Row>>>[0];
  load: (benefits: BenefitsOf) => Action;
  /** Without it the list comes whole. */
  loadMore?: (next: BenefitsOf & { page: number }) => Action;
}

/** The records behind one benefit of a member. */
export function BenefitList<Row>({ of, slice, load, loadMore, ...list }: BenefitListOptions<Row>) {
  const dispatch = useDispatch();
  const benefits = benefitsOf(of);
  // The first load and `loadMore` share `benefits`, so later pages belong to the same membership.
  // With page 1 in the store, page 2 is asked for.
  const store = useLoaded(slice, load(benefits));
  return (
    <SimplePagedList
      store={store}
      refresh={store.reload}
      loadMore={loadMore && (() => dispatch(loadMore({ ...benefits, page: store.page + 1 })))}
      {...list}
    />
  );
}
