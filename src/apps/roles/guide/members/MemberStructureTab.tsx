/*
 * Draws a card for each entry of `MemberTagGroups`, with the number of members for each tag in it.
 * The groups, labels and paths are fixed in the code; the `memberLabel` slice brings only the
 * numbers, which are looked up by the `key` of the tag. A tag without a number shows 0. A press
 * passes the label, explanation and path of the tag to the member list scene.
 */
import { StyleSheet } from 'react-native';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { useRouter } from '#shell/router/hooks.tsx';
import { useLoaded } from '#store/hooks.ts';
import { FigureGrid } from '../FigureGrid';
import { GuideFiguresCard } from '../GuideFiguresCard';
import { memberLabelListScene } from './MemberLabelListScreen';
import { memberLabel } from './member_label';
import { MemberTagGroups } from './tag_groups';

/** Counts the guide's members by tag. A press on a tag lists its members. */
export function MemberStructureTab() {
  const router = useRouter();
  // The same state feeds the pull to refresh and the `LoadedView`, so both follow one load.
  const counts = useLoaded(memberLabel, {});
  return (
    <ScrollView contentContainerStyle={local.page} refreshControl={pullToRefresh(counts)}>
      <LoadedView store={counts}>
        {MemberTagGroups.map(({ label, items }, index) => (
          <GuideFiguresCard
            key={label}
            title={label}
            helperId={index === 0 ? 'HUIYUAN11' : undefined}
          >
            <FigureGrid
              figures={items.map((item) => ({
                ...item,
                value: counts.data[item.key] ?? 0,
                unit: '人',
              }))}
              onOpen={({ label: title, desc, url }) =>
                router.open(memberLabelListScene, { params: { title, desc, url } })
              }
            />
          </GuideFiguresCard>
        ))}
      </LoadedView>
    </ScrollView>
  );
}

const local = StyleSheet.create({ page: { flexGrow: 1 } });
