/*
 * Lists the finished to-dos under a header that shows how many there are and lets the user pick a
 * catalogue. A choice goes to `useTodos`, which loads the list for that catalogue, and the
 * resulting `store` feeds both the number and the list. The labels of the choices come from the
 * `statistics` slice.
 */
import { StyleSheet, View } from 'react-native';
import { BackButton } from '#components/bars/BackButton.tsx';
import { StatusBarColor } from '#components/layout/StatusBarColor.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { Text } from '#components/text/Text.tsx';
import { history, statistics, type Todo } from '#features/boss_home/todos.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { scene } from '#shell/router/router.ts';
import { useSlice } from '#store/hooks.ts';
import { TodoRow } from './TodoRow';
import { NoTodos, TodoSummary, useTodos } from './todo_list';

/** The to-dos that the boss has dealt with. */
export function TodoHistoryScreen() {
  // These are the four fixed choices. The counts are kept apart in `tranOptions`, so the names
  // here carry no number.
  const { options } = useSlice(statistics);
  // `catalog` starts as "total" and later takes values from the `options` choices, so the `find`
  // below has a match and its `!` holds. Choosing the current catalogue again reloads the list.
  const { catalog, choose, store } = useTodos(history);
  return (
    <View style={styles.fullScreen}>
      <StatusBarColor color={Theme.WHITE} />
      <View style={[local.head, styles.safeAreaInsetTop]}>
        <BackButton color={Theme.TEXT_COLOR} />
        <View style={local.summary}>
          <TodoSummary
            total={store.loaded ? store.total : undefined}
            text="项待办已处理"
            label={options.find(({ value }) => value === catalog)!.label}
            choices={options.map(({ label: name, value }) => ({ name, value }))}
            onChoose={choose}
          />
        </View>
      </View>
      <SimplePagedList
        store={store}
        itemView={drawRow}
        empty={<NoTodos text="当前无任何历史待办" />}
      />
    </View>
  );
}

// The details of a system to-do, such as how many text messages remain, are out of date when it is done.
const drawRow = ({ item }: { item: Todo }) => (
  <TodoRow todo={item} showsWholeText hideDetails={item.catalog === 'system'}>
    <Text style={local.done}>处理完成</Text>
  </TodoRow>
);

export const todoHistoryScene = scene({
  key: 'history',
  screen: TodoHistoryScreen,
  hideNavBar: true,
});

const local = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: Theme.PADDING_MD,
    backgroundColor: Theme.WHITE,
  },
  summary: { flex: 1 },
  done: {
    fontSize: Theme.FONT_SIZE_SM,
    lineHeight: Theme.LINE_HEIGHT_MD,
    color: Theme.SUCCESS_COLOR,
  },
});
