import { StyleSheet, View } from 'react-native';
import { useEdits } from '#apps/contests/use_edits.ts';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { hasLongText, useConfirmLeave } from '#components/form/use_confirm_leave.ts';
import { NewKeyboardAwareFlatList } from '#components/list/NewKeyboardAwareFlatList.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useFormScene, useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { Notification } from '#shell/services/notification.ts';
import { type Reloads, useLoaded } from '#store/hooks.ts';
import { useSaving } from '#store/use_saving.ts';
import { BLUE, blueBar } from '../blue_bar';
import { useContestLaunch } from '../launch';
import { saveSplit, type TargetSplit, targetSplit } from '../store/contests';
import { contestFigure, nameOf, targetLabel, targetUnit } from '../store/metric';
import { evenRows, faultOf, rowsOf, type SplitRow, splitCrowds, sumOf } from '../store/split';
import { SplitRowView, splitTable } from './SplitRowView';

/** Splits a legion's target over its shops, or a shop's over its guides. */
function SplitScreen() {
  const { role, id, shopId } = useContestLaunch();
  const store = useLoaded(targetSplit, { role, id, shopId });
  const name = store.result.activity_name;
  useSceneBar({ title: name ? `${name}指标拆分` : '' });
  return (
    <LoadedView store={store}>{(split) => <SplitForm split={split} store={store} />}</LoadedView>
  );
}

export const splitScene = scene({ key: 'SplittingPKMain', screen: SplitScreen, ...blueBar });

interface SplitFormProps {
  split: TargetSplit;
  store: Reloads & { refreshing: boolean };
}

const asLoaded = (split: TargetSplit) => ({ rows: rowsOf(split), isEditing: false });

function SplitForm({ split, store }: SplitFormProps) {
  const { role, id, splitStatus = 0 } = useContestLaunch();
  const [{ rows, isEditing }, change] = useEdits(split, asLoaded);
  const ofGuides = role !== 0;
  const [save] = useSaving(saveSplit, { stay: true, onSaved: store.reload });
  const isOpen = !store.refreshing && (split.split_status !== 1 || isEditing);
  useFormScene();
  const targetsOf = (rows: SplitRow[]) => rows.map(({ target }) => target);
  useConfirmLeave(isOpen && hasLongText(targetsOf(rows), targetsOf(rowsOf(split))));
  const { target_name: name } = split;

  const edit = (rows: SplitRow[]) => change(() => ({ rows, isEditing: split.split_status === 1 }));
  const changeRow = (index: number, row: Partial<SplitRow>) =>
    change((old) => ({
      ...old,
      rows: old.rows.map((one, place) => (place === index ? { ...one, ...row } : one)),
    }));
  const submit = () => {
    const message = faultOf(split, rows);
    if (message) return Notification.alert({ message, okText: '确认' });
    save({
      role,
      activity_id: id,
      mobile_crowd_dtos: splitCrowds(split, rows, ofGuides),
      crowd_id: split.crowd_id,
    });
  };
  const sent = ofGuides ? '指标已发到导购' : splitStatus >= 2 ? '已拆分' : '已下发，等待门店拆分';
  const head = (
    <View style={local.head}>
      {ofGuides && split.split_status === 1 && (
        <View style={local.tools}>
          {isEditing ? (
            <Tool text="取消" onPress={() => change(() => asLoaded(split))} />
          ) : (
            <>
              <Tool text="重置" onPress={() => edit(evenRows(split))} />
              <Tool text="修改" onPress={() => edit(rows)} />
            </>
          )}
        </View>
      )}
      <Text style={local.title}>
        {nameOf(split.crowd_name)}
        {targetLabel(name) || '--'}指标：{contestFigure(split.target_num)}
        {targetUnit(name)}
      </Text>
      <View style={splitTable.row}>
        <Text style={[splitTable.name, splitTable.caption]}>名称</Text>
        <Text style={[splitTable.target, splitTable.caption]}>目标</Text>
        {(isOpen || !ofGuides) && (
          <Text style={[splitTable.state, splitTable.caption]}>
            {isEditing ? '操作' : '拆分情况'}
          </Text>
        )}
      </View>
    </View>
  );
  return (
    <View style={styles.navBodyStyle}>
      <NewKeyboardAwareFlatList
        data={rows}
        keyExtractor={(_, index) => String(split.crowds[index]?.id)}
        refreshControl={pullToRefresh(store)}
        ListHeaderComponent={head}
        renderItem={({ item, index }) => (
          <SplitRowView
            row={item}
            crowd={split.crowds[index]!}
            contest={id}
            ofGuides={ofGuides}
            onChange={isOpen ? (row) => changeRow(index, row) : undefined}
          />
        )}
      />
      <ActionBar border>
        <Text style={local.total}>
          门店目标总计：
          <Text style={local.sum}>
            {contestFigure(sumOf(rows))}
            {targetUnit(name) || '元'}
          </Text>
        </Text>
        <Button
          text={isOpen ? '保存并下发指标' : sent}
          color={isOpen ? BLUE : Theme.GRAY_5}
          disabled={!isOpen}
          style={local.save}
          onPress={submit}
        />
      </ActionBar>
    </View>
  );
}

const Tool = (button: { text: string; onPress: () => void }) => (
  <Button plain size="mini" color={BLUE} {...button} />
);

const local = StyleSheet.create({
  head: { paddingTop: Theme.PADDING_MD, backgroundColor: Theme.WHITE },
  tools: { ...styles.layoutRowEndCenter, gap: 10, paddingHorizontal: Theme.PADDING_MD },
  title: { padding: Theme.PADDING_MD, fontSize: 15, fontWeight: '600', color: Theme.TEXT_COLOR },
  total: { fontSize: 13, color: Theme.TEXT_COLOR },
  sum: { ...styles.number, color: BLUE },
  // Wide enough for "已下发，等待门店拆分" on narrow phones.
  save: { flex: 1.8, paddingHorizontal: 4 },
});
