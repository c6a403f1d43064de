import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type KeptDraft, useDraft } from '#apps/contests/use_draft.ts';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { type TypedDrafts, useTypedDrafts } from '#components/form/use_typed.ts';
import { useUnsaved } from '#components/form/use_unsaved.ts';
import { NewKeyboardAwareFlatList } from '#components/list/NewKeyboardAwareFlatList.tsx';
import { drawRefresh, LoadedView } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { sameContent } from '#shell/common/same_content.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { Notification } from '#shell/services/notification.ts';
import { type Asking, useLoaded } from '#store/hooks.ts';
import { isTakenBack } from '#store/old_merged.ts';
import { useSaving } from '#store/use_saving.ts';
import { BLUE, blueBar } from '../blue_bar';
import { useContestLaunch } from '../launch';
import { partsOf, saveSplit, type TargetSplit, targetSplit } from '../store/contests';
import { contestFigure, nameOf, targetLabel, targetUnit } from '../store/metric';
import { evenRows, faultOf, rowsOf, type SplitRow, splitCrowds, sumOf } from '../store/split';
import { SplitRowView, splitTable } from './SplitRowView';

type SplitDraft = KeptDraft<TargetSplit, SplitRow[]>;

/** Splits a legion's target over its shops, or a shop's over its guides. */
function SplitScreen() {
  const { role, id, shopId = '' } = useContestLaunch();
  const store = useLoaded(targetSplit, { role, id, shopId });
  const name = store.result.activity_name;
  useSceneBar({ title: name ? `${name}指标拆分` : '' });
  const drafts = useTypedDrafts<SplitDraft>('typed_contest_split', [id, role, shopId]);
  return (
    drafts && (
      <LoadedView store={store}>
        {(split) => <SplitForm split={split} store={store} drafts={drafts} />}
      </LoadedView>
    )
  );
}

export const splitScene = scene({ key: 'SplittingPKMain', screen: SplitScreen, ...blueBar });

interface SplitFormProps {
  split: TargetSplit;
  store: Asking & { refreshing: boolean };
  drafts: TypedDrafts<SplitDraft>;
}

function SplitForm({ split: loaded, store, drafts }: SplitFormProps) {
  const { role, id, shopId = '', splitStatus = 0 } = useContestLaunch();
  const typing = useDraft(loaded, rowsOf, drafts);
  const { draft: rows, source: split, isTouched, change, release } = typing;
  const isEditing = isTouched && split.split_status === 1;
  const before = useMemo(() => partsOf(split), [split]);
  const ofGuides = role !== 0;
  const [saved, setSaved] = useState<TargetSplit>();
  const [save] = useSaving(saveSplit, {
    stay: true,
    saved() {
      setSaved(loaded);
      release();
    },
  });
  // What is saved comes back as another record; until then a change would be lost.
  const isSent = saved === loaded;
  const isOpen = !isSent && (split.split_status !== 1 || isEditing);
  useUnsaved(isOpen && (!sameContent(rows, rowsOf(split)) || isTakenBack(before)));
  const { target_name: name } = split;

  const cancel = () => {
    change(() => rowsOf(split));
    release();
  };
  const edit = (next: SplitRow[]) => change(() => next);
  const changeRow = (index: number, row: Partial<SplitRow>) =>
    change((rows) => rows.map((old, place) => (place === index ? { ...old, ...row } : old)));
  const submit = () => {
    const message = faultOf(split, rows);
    if (message) return Notification.alert({ message, okText: '确认' });
    save({
      before,
      shopId,
      role,
      activity_id: id,
      mobile_crowd_dtos: splitCrowds(split, rows, ofGuides),
      crowd_id: split.crowd_id,
    });
  };
  const sent = ofGuides ? '指标已发到导购' : splitStatus >= 2 ? '已拆分' : '已下发，等待门店拆分';
  const head = (
    <View style={local.head}>
      {ofGuides && !isSent && (isEditing || !isOpen) && (
        <View style={local.tools}>
          {isEditing ? (
            <Tool text="取消" onPress={cancel} />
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
        refreshControl={drawRefresh(store)}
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
  // "已下发，等待门店拆分" fits in on narrow phones too.
  save: { flex: 1.8, paddingHorizontal: 4 },
});
