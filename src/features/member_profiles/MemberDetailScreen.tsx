/*
 * Loads one member by number, and shows the profile or a notice that the member has none. The
 * number comes from the route, or from the launch parameters if a link opened the app. The loaded
 * member lives in the store, so the screen clears it when it unmounts.
 */
import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { LoadEmptyView } from '#components/loading/LoadEmptyView.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { useLaunch } from '#shell/launch.ts';
import { scene } from '#shell/router/router.ts';
import { Notification } from '#shell/services/notification.ts';
import { useLoaded } from '#store/hooks.ts';
import { MemberProfileView } from './MemberProfileView';
import { member } from './member';
import { MemberAction } from './member_actions';

interface MemberDetailScreenProps {
  /** Missing if a link opened the mini app for one member. */
  params?: { memberNo?: string };
}

/** Loads and shows the profile of a member. */
export function MemberDetailScreen({ params }: MemberDetailScreenProps) {
  const launch = useLaunch();
  const dispatch = useDispatch();
  const profile = useLoaded(member, String(params?.memberNo ?? launch.params.memberNo));
  // The effect itself does nothing; it just returns the cleanup. With the empty list that runs on
  // unmount, not between renders.
  useEffect(() => () => void dispatch(MemberAction.clearMember()), []);

  // The `!` on the record relies on `isEmpty`, which sends a profile without a record to
  // `NoProfile` instead.
  return (
    <LoadedView store={profile} isEmpty={!profile.record} empty={<NoProfile />}>
      {() => <MemberProfileView {...profile} record={profile.record!} />}
    </LoadedView>
  );
}

const NO_PROFILE = '当前会员不是全渠道会员，所以相关详情信息无法显示';

function NoProfile() {
  // Run from an effect with an empty list, so the dialog opens once per mount and not again with
  // each render. The same message stays on the screen behind it.
  useEffect(() => {
    // Both buttons only close the dialog.
    void Notification.confirm({ message: NO_PROFILE, cancelText: 'Cancel', okText: 'OK' });
  }, []);
  return <LoadEmptyView message={NO_PROFILE} />;
}

export const memberScene = scene({
  key: 'member',
  title: '会员详情',
  screen: MemberDetailScreen,
});
