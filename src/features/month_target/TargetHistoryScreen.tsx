/*
 * Shows the operation log of month targets as a paged list of cards. The first page is requested
 * when the screen loads, and later pages are dispatched as the user nears the end of the list.
 * Both go through `request`, and their answers meet in the `monthTargetHistory` slice, from which
 * the list draws.
 */
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { StatusBarColor } from '#components/layout/StatusBarColor.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { MonthTargetAction, monthTargetHistory, type TargetOperateLog } from './month_target';

/**
 * `action` follows the name without a space, so the two read as one sentence.
 */
export function TargetLogEntry({ updated_at, updated_by, action }: TargetOperateLog) {
  const time = Formatter.formatMinute(updated_at);
  return <Text style={local.change}>{`${time}  ${updated_by}${action}`}</Text>;
}

/** Lists who has changed month targets, and when. */
export function TargetHistoryScreen() {
  const org_code = useLaunch().staff.org.code;
  const dispatch = useDispatch();
  // The page size has to be the same for all pages, because it decides where a page begins: with
  // 20 entries each, page 2 starts at entry 21. Another size for later pages would repeat or skip
  // entries.
  const request = (page = 1) => ({ params: { org_code, page, limit: 20 } });
  const log = useLoaded(monthTargetHistory, request());

  return (
    <View style={styles.fullScreen}>
      <StatusBarColor color={Theme.CORVAN_PRIMARY_COLOR} />
      <SimplePagedList
        store={log}
        loadMore={() => dispatch(MonthTargetAction.loadMoreTargetHistory(request(log.page + 1)))}
        onEndReachedThreshold={2}
        ListFooterComponent={null}
        empty="暂无记录"
        itemView={drawEntry}
      />
    </View>
  );
}

export const targetHistoryScene = scene({
  key: 'targetHistory',
  title: '指标设置记录',
  screen: TargetHistoryScreen,
  navBarStyle: styles.newNavBarStyle,
});

/**
 * Standing outside the component, it keeps its identity between renders. It may be declared below
 * the screen because it is only read when the screen renders, after the module has been evaluated.
 */
const drawEntry = ({ item }: { item: TargetOperateLog }) => (
  <View style={local.card}>
    <TargetLogEntry {...item} />
  </View>
);

const local = StyleSheet.create({
  card: {
    marginTop: Theme.V_SPACING_MD,
    marginHorizontal: Theme.H_SPACING_MD,
    padding: Theme.PADDING_MD,
    borderRadius: Theme.RADIUS_SM,
    backgroundColor: Theme.WHITE,
  },
  change: { fontSize: 13, lineHeight: 20, color: Theme.PARAGRAPH_TEXT_COLOR },
});
