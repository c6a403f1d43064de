import { useDispatch } from 'react-redux';
import { SimplePagedList, type SimplePagedListProps } from '#components/list/SimplePagedList.tsx';
import { useSceneBar } from '#shell/router/hooks.tsx';
import { useSlice } from '#store/hooks.ts';
import { CommerceJourneyMemberAction } from './journey_actions';
import { commerceJourneyMember } from './journey_members';
import type { JourneyMember, JourneyMemberParams } from './journey_records';
import { useGuideQuery } from './use_guide_query';

/** The properties of the screens that show a `MemberRecordList`. */
export interface MemberRecordsScreenProps {
  params: JourneyMemberParams & { title?: string };
}

interface MemberRecordListProps<Row>
  extends MemberRecordsScreenProps,
    Pick<SimplePagedListProps<Row>, 'itemView' | 'empty'> {
  /** The title of the scene, unless `params` has one. */
  title: string;
  rowsOf: (member: JourneyMember) => Row[];
}

/**
 * Lists one kind of a member's records, such as coupons. The screen with the member's details has loaded them already.
 * Pulling the list down loads the member again.
 */
export function MemberRecordList<Row>({
  params,
  title,
  rowsOf,
  ...list
}: MemberRecordListProps<Row>) {
  const { journeyId, tlId, memberNo } = params;
  const dispatch = useDispatch();
  useSceneBar({ title: params.title || title });
  const query = { ...useGuideQuery(), journeyId, tlId, memberNo };
  const { member, refreshing, error } = useSlice(commerceJourneyMember);
  const records = member ? rowsOf(member) : [];
  const store = {
    records,
    total: records.length,
    loading: false,
    loaded: !!member,
    refreshing,
    error,
  };
  const load = () => dispatch(CommerceJourneyMemberAction.refreshCommerceJourneyMember(query));
  return (
    <SimplePagedList
      {...list}
      store={store}
      load={load}
      refresh={load}
      ListFooterComponent={null}
    />
  );
}
