/*
 * Shows the to-dos already dealt with, page by page, under a summary that also chooses the
 * catalogue. `useTodos` ties the history slice to the three requests below and hands back the
 * chosen catalogue, its setter and the props of the list. The names of the catalogues come from
 * the statistics slice.
 */
import { StyleSheet, View } from 'react-native';
import { BackButton } from '../components/BackButton';
import { SimplePagedList } from '../components/SimplePagedList';
import { StatusBarOn } from '../components/StatusBarOn';
import { Text } from '../components/Text';
import { styles } from '../shell/common/styles';
import { Theme } from '../shell/common/theme';
import { scene } from '../shell/router/router';
import { useSlice } from '../store/hooks';
import { HistoryAction } from './boss_groups';
import { TodoRow } from './TodoRow';
import { NoTodos, TodoSummary, useTodos } from './todo_list';
import { history, statistics, type Todo } from './todos';

const asks = {
  load: HistoryAction.loadHistory,
  refresh: HistoryAction.refreshHistory,
  loadMore: HistoryAction.loadMoreHistory,
};

/** What the boss has dealt with. */
export function TodoHistoryScreen() {
  // `options` must hold an entry for the current catalogue from the first drawing on, because the
  // label is looked up with `find` and read without a check.
  const { options } = useSlice({ statistics });
  // The total is handed on only once the list is loaded; until then the summary gets undefined,
  // not a misleading number.
  const { catalog, choose, list } = useTodos({ history }, asks);
  return (
    <View style={styles.fullScreen}>
      <StatusBarOn color={Theme.WHITE} />
      <View style={[local.head, styles.safeAreaInsetTop]}>
        <BackButton color={Theme.TEXT_COLOR} />
        <View style={local.summary}>
          <TodoSummary
            total={list.store.loaded ? list.store.total : undefined}
            text="项待办已处理"
            label={options.find(({ value }) => value === catalog)!.label}
            choices={options.map(({ label: name, value }) => ({ name, value }))}
            onChoose={choose}
          />
        </View>
      </View>
      <SimplePagedList {...list} itemView={drawRow} empty={<NoTodos text="当前无任何历史待办" />} />
    </View>
  );
}

/**
 * Stands outside the component, so the list gets the same function at each drawing.
 */
const drawRow = ({ item }: { item: Todo }) => (
  <TodoRow todo={item} isWhole hideDetails={item.catalog === 'system'}>
    <Text style={local.done}>处理完成</Text>
  </TodoRow>
);

/**
 * The navigation bar is off because the screen draws its own back button and pads its head by the
 * upper inset.
 */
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
