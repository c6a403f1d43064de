/*
 * Draws a slice of members as a paged list of cards and turns the list's load, refresh and
 * load-more calls into dispatched member actions. The path, the search parameters and the staff go
 * into all three actions alike, so a later page belongs to the same search as the first.
 */
import { useDispatch } from 'react-redux';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { MemberCard } from '#features/member_profiles/MemberCard.tsx';
import { MemberAction } from '#features/member_profiles/member_actions.ts';
import { type MemberFilter, memberSearchParams } from '#features/member_profiles/member_filter.ts';
import type { members } from '#features/member_profiles/member_list.ts';
import type { MemberListRow } from '#features/member_profiles/member_records.ts';
import { Formatter } from '#shell/common/formatter.ts';
import { useLaunch } from '#shell/launch.ts';
import type { StateOf } from '#store/load_types.ts';

export interface MemberCardListProps {
  /** The slice with the members. The parent screen sends the first search. */
  members: StateOf<typeof members>;
  /** The path of the list, or its name as a `MemberListKind`. */
  searchUrl: string;
  /**
   * Left out by `MemberLabelListScreen`, whose path alone picks the members.
   */
  searchParams?: MemberFilter;
}

/** The members that a search has found. */
export function MemberCardList({ members, searchUrl, searchParams }: MemberCardListProps) {
  const { staff } = useLaunch();
  const dispatch = useDispatch();
  // Worked out on each render, so a filter that has changed in the props goes into the next load.
  const params = memberSearchParams(searchParams);
  return (
    <SimplePagedList
      store={members}
      load={() => dispatch(MemberAction.loadMembers(searchUrl, params, staff))}
      refresh={() => dispatch(MemberAction.refreshMembers(searchUrl, params, staff))}
      loadMore={() =>
        dispatch(MemberAction.loadMoreMembers(searchUrl, members.page + 1, params, staff))
      }
      empty="没有找到符合条件的会员"
      itemView={drawMember}
    />
  );
}

/**
 * Stands outside the component, so the list gets the same function on each render.
 */
const drawMember = ({ item }: { item: MemberListRow }) => {
  // With 3 the card is marked 还差3单. With 0 or no number the comparison is false, and the card gets
  // `false` in place of a mark.
  const missingOrders = item.maturity_remained_order_num;
  const deadline = Formatter.formatDay(item.maturity_exp_date);
  return (
    <MemberCard
      member={item}
      mark={missingOrders > 0 && `还差${missingOrders}单`}
      deadline={!!deadline && `熟化任务截止时间: ${deadline}`}
    />
  );
};
