/*
 * Joins two sources that load apart: the list of to-dos from `useTodos`, and their counts from
 * `statistics`. Whatever refreshes one has to refresh the other, or the summary would disagree
 * with the list. The chosen `catalog` decides which label and count the summary shows, and
 * `choose` changes it. The button of a row passes its to-do to `handle`, whose `popup` has to be
 * drawn by this component.
 */
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { BackHeaderBar } from '#components/bars/BackHeaderBar.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { Text } from '#components/text/Text.tsx';
import { backlog, statistics, type Todo } from '#features/boss_home/todos.ts';
import { DrawerButton } from '#features/workbench/RoleHeader.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter, useSceneReturn } from '#shell/router/hooks.tsx';
import { useLoaded } from '#store/hooks.ts';
import { todoHistoryScene } from './TodoHistoryScreen';
import { TodoRow } from './TodoRow';
import { useTodoHandling } from './todo_handling';
import { NoTodos, TodoSummary, useTodos } from './todo_list';

/** The boss's open to-dos, each with a button that opens the page where it is done. */
export function BossTodoTab() {
  const router = useRouter();
  const { staff: user } = useLaunch();
  const [handle, popup] = useTodoHandling();
  const { catalog, choose, store } = useTodos(backlog);
  // The lists of options must have the same order, because `choices` joins them by index: the text
  // at index 0, such as "全部5", gets the value of `options[0]`.
  const counts = useLoaded(statistics, { user });
  // The same options three times: with counts of 0, with the loaded counts, and as texts such as "全部5".
  const {
    options,
    tranOptions: countedOptions = options,
    newOptions: textsWithCounts = [],
  } = counts;
  // The summary reads this entry in the first render already, which is why `countedOptions` falls
  // back to `options`. The `!` holds as long as `catalog` is the value of one of the options.
  const chosen = countedOptions.find(({ value }) => value === catalog)!;
  // Empty until the counts are loaded. If that has failed, opening the choices tries again.
  const choices = textsWithCounts.map((name, index) => ({ name, value: options[index]!.value }));
  // Kept the same between renders, so that the list doesn't get a new `itemView` each time. It
  // changes only with `handle`.
  const drawRow = useCallback(
    ({ item }: { item: Todo }) => (
      <TodoRow todo={item}>
        <Touchable hitSlop={12} onPress={() => handle(item)}>
          <Text style={local.handle}>去处理</Text>
        </Touchable>
      </TodoRow>
    ),
    [handle],
  );
  // The list gets this function rather than the store's own `refresh`, which would leave the
  // counts as they were.
  const refresh = () => {
    store.refresh();
    counts.reload();
  };
  // The user may have done a to-do in another mini app.
  useSceneReturn(() => {
    // Nothing tells this page what was done elsewhere, so both the list and the counts are asked
    // for again on each return.
    store.refreshInPlace();
    counts.reload();
  });
  // Serves both the icon in the bar and the button shown when the list is empty.
  const openHistory = () => router.open(todoHistoryScene);
  return (
    <View style={styles.fullScreen}>
      <BackHeaderBar
        backgroundColor={Theme.CORVAN_PRIMARY_COLOR}
        pageTitle="待办"
        leftNavBar={<DrawerButton />}
        rightNavBar={
          <Touchable accessibilityLabel="历史待办" onPress={openHistory} style={local.icon}>
            <Glyph name="history" color={Theme.WHITE} />
          </Touchable>
        }
      />
      <View style={local.summary}>
        <TodoSummary
          total={counts.result.total}
          text="项待办需要处理"
          label={`${chosen.label} ${chosen.number}`}
          choices={choices}
          onChoose={choose}
          onOpen={() => counts.error && counts.reload()}
        />
      </View>
      <SimplePagedList
        store={store}
        refresh={refresh}
        itemView={drawRow}
        empty={
          <NoTodos text="当前无任何待办">
            <Button
              round
              color={Theme.CORVAN_DEPUTY_COLOR}
              text="查看历史记录"
              onPress={openHistory}
            />
          </NoTodos>
        }
      />
      {popup}
    </View>
  );
}

/**
 * `icon` gives the history button a pressable area of 44 by 44, whatever the size of its glyph.
 */
const local = StyleSheet.create({
  icon: { width: 44, height: 44, ...styles.layoutCenterCenter },
  summary: { paddingHorizontal: Theme.PADDING_MD, backgroundColor: Theme.WHITE },
  handle: {
    fontSize: Theme.BASE_FONT_SIZE,
    lineHeight: Theme.LINE_HEIGHT_MD,
    color: Theme.CORVAN_DEPUTY_COLOR,
  },
});
