/*
 * Divides one target over the crowds directly below it and sends the parts out. The outer screen
 * takes role, contest and shop from the launch parameters and loads the split, and the form then
 * works on a separate list of edited rows. A row carries no id: it belongs to the crowd at the
 * same index of `split.crowds`, so neither list may be sorted or filtered alone. Nothing reaches
 * the back-end until the rows pass the check on submit, and a successful save reloads the store.
 */
import { StyleSheet, View } from 'react-native';
import { useEdits } from '#apps/contests/use_edits.ts';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { NewKeyboardAwareFlatList } from '#components/list/NewKeyboardAwareFlatList.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { Role } from '#features/contests/contest_role.ts';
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
import { contestFigure, nameOrDashes, targetLabel, targetUnit } from '../store/metric';
import {
  checkSplit,
  crowdsToSave,
  evenRows,
  type SplitRow,
  savedRows,
  sumOfRows,
} from '../store/split';
import { SplitRowView, splitTable } from './SplitRowView';

/** Splits the target of a legion over its shops, or that of a shop over its guides. */
function SplitScreen() {
  const { role, id, shopId } = useContestLaunch();
  // The role decides the request behind this. A district manager's split is looked up by contest
  // id alone, while the other roles also send role and shop.
  const store = useLoaded(targetSplit, { role, id, shopId });
  const name = store.result.activity_name;
  // Without a name the title stays blank, so the bare suffix is not shown on its own.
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

/** `isReopened` means that a saved split is being changed. */
const withoutEdits = (split: TargetSplit) => ({ rows: savedRows(split), isReopened: false });

function SplitForm({ split, store }: SplitFormProps) {
  const { role, id, splitStatus: statusInLink = 0 } = useContestLaunch();
  // Editing starts from the saved targets. A crowd with a target of 120 starts as included, one
  // with 0 or no target as not included.
  const [{ rows, isReopened }, change] = useEdits(split, withoutEdits);
  const [save] = useSaving(saveSplit, { stay: true, onSaved: store.reload });
  // This must agree with `getSplit`, which also singles out the district manager: that role gets
  // shops, the others get guides.
  const isForGuides = role !== Role.districtManager;
  const isSplit = split.split_status === 1;
  // A split that was not made yet is open at once. One that was made opens only through the reset
  // or change button, which set `isReopened`. A running refresh locks both.
  const canEdit = !store.refreshing && (!isSplit || isReopened);
  useFormScene();

  // Builds on the latest edits and copies only the row at the given index, so `isReopened` and the
  // other rows stay as they are.
  const changeRow = (changedIndex: number, changes: Partial<SplitRow>) =>
    change((edits) => ({
      ...edits,
      rows: edits.rows.map((row, index) => (index === changedIndex ? { ...row, ...changes } : row)),
    }));
  const submit = () => {
    // For a target of 100, a sum of 90 is refused, sums from 100 to 300 pass and 301 is refused.
    // Blank or non-numeric targets count as 0.
    const message = checkSplit(split, rows);
    if (message) return Notification.alert({ message, okText: '确认' });
    // The crowds go back with the fields they came with, and only `target_num` is replaced. For
    // guides a `status` is added, taken from the old target and not from the edited one.
    save({
      role,
      activity_id: id,
      mobile_crowd_dtos: crowdsToSave(split, rows, isForGuides),
      crowd_id: split.crowd_id,
    });
  };

  const metric = split.target_name;
  // This status comes from the launch parameters and not from the loaded split, so reloading the
  // split does not update it. It affects only the text of the locked button.
  const haveShopsSplit = statusInLink >= 2;
  const shopsText = haveShopsSplit ? '已拆分' : '已下发，等待门店拆分';
  const savedText = isForGuides ? '指标已发到导购' : shopsText;
  // The tools appear only for a guide split that was already made. Reset fills in even parts, so
  // 100 over 3 guides gives 34 each and 102 in all. Change keeps the current rows, and cancel goes
  // back to the loaded ones.
  const header = (
    <View style={local.header}>
      {isForGuides && isSplit && (
        <View style={local.tools}>
          {isReopened ? (
            <Tool text="取消" onPress={() => change(() => withoutEdits(split))} />
          ) : (
            <>
              <Tool
                text="重置"
                onPress={() => change(() => ({ rows: evenRows(split), isReopened: true }))}
              />
              <Tool text="修改" onPress={() => change(() => ({ rows, isReopened: true }))} />
            </>
          )}
        </View>
      )}
      <Text style={local.title}>
        {nameOrDashes(split.crowd_name)}
        {targetLabel(metric) || '--'}指标：{contestFigure(split.target_num)}
        {targetUnit(metric)}
      </Text>
      <View style={splitTable.row}>
        <Text style={[splitTable.name, splitTable.caption]}>名称</Text>
        <Text style={[splitTable.target, splitTable.caption]}>目标</Text>
        {(canEdit || !isForGuides) && (
          <Text style={[splitTable.state, splitTable.caption]}>
            {isReopened ? '操作' : '拆分情况'}
          </Text>
        )}
      </View>
    </View>
  );
  // The key is read from the crowd because the row has no id. Rows receive `onChange` only while
  // editing is allowed. The total falls back to 元 when the metric names no unit, whereas the title
  // then shows none.
  return (
    <View style={styles.navBodyStyle}>
      <NewKeyboardAwareFlatList
        data={rows}
        keyExtractor={(_, index) => String(split.crowds[index]?.id)}
        refreshControl={pullToRefresh(store)}
        ListHeaderComponent={header}
        renderItem={({ item, index }) => (
          <SplitRowView
            row={item}
            crowd={split.crowds[index]!}
            contestId={id}
            isGuide={isForGuides}
            onChange={canEdit ? (changes) => changeRow(index, changes) : undefined}
          />
        )}
      />
      <ActionBar border>
        <Text style={local.total}>
          门店目标总计：
          <Text style={local.sum}>
            {contestFigure(sumOfRows(rows))}
            {targetUnit(metric) || '元'}
          </Text>
        </Text>
        <Button
          text={canEdit ? '保存并下发指标' : savedText}
          color={canEdit ? BLUE : Theme.GRAY_5}
          disabled={!canEdit}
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
  header: { paddingTop: Theme.PADDING_MD, backgroundColor: Theme.WHITE },
  tools: { ...styles.layoutRowEndCenter, gap: 10, paddingHorizontal: Theme.PADDING_MD },
  title: { padding: Theme.PADDING_MD, fontSize: 15, fontWeight: '600', color: Theme.TEXT_COLOR },
  total: { fontSize: 13, color: Theme.TEXT_COLOR },
  sum: { ...styles.number, color: BLUE },
  // Wide enough for "已下发，等待门店拆分" on narrow phones.
  save: { flex: 1.8, paddingHorizontal: 4 },
});
