/*
 * Shows the members behind one path, under a title and an explanation that come with the path in
 * the scene's parameters. It loads the shared `members` slice without search parameters and passes
 * the slice on to `MemberCardList`, which handles refreshes and further pages.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import { members } from '#features/member_profiles/member_list.ts';
import { styles } from '#shell/common/styles.ts';
import { useLaunch } from '#shell/launch.ts';
import { useSceneBar } from '#shell/router/hooks.tsx';
import type { Scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { MemberCardList } from './MemberCardList';

interface MemberLabelListScreenProps {
  params: MemberLabelListParams;
}

interface MemberLabelListParams {
  title?: string;
  /** Explains above the list which members it holds. */
  desc?: string;
  /** The list's path. */
  url: string;
}

/** The guide's members who have a certain tag. */
export function MemberLabelListScreen({
  params: { title, desc, url },
}: MemberLabelListScreenProps) {
  const { staff } = useLaunch();
  // This path and the `searchUrl` given to the list below must be the same, or the first page and
  // the later ones would come from different lists.
  const list = useLoaded(members, { url, params: {}, user: staff });
  // `||` puts the general title in place of an empty one too, not just a missing one.
  useSceneBar({ title: title || '会员列表' });
  return (
    <View style={styles.navBodyStyle}>
      {!!desc && <Text style={local.tip}>{desc}</Text>}
      <MemberCardList members={list} searchUrl={url} />
    </View>
  );
}

export const memberLabelListScene: Scene<MemberLabelListScreenProps> = {
  key: 'memberLabelList',
  screen: MemberLabelListScreen,
};

const local = StyleSheet.create({
  tip: {
    paddingVertical: 8,
    paddingHorizontal: 16,
    fontSize: 13,
    lineHeight: 20,
    color: '#8A5A00',
    backgroundColor: '#FFF7E0',
  },
});
