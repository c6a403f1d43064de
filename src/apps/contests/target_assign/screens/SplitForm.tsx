/*
 * Shows the month target of a shop and lets the user split it over the guides. `target` is the
 * loaded record, while `split` holds the mode and the guides' goals as edited here. Choosing a
 * mode recomputes the split through `splitBy`, and only the custom mode lets the user type goals.
 * Confirming checks the goals, asks the user, saves both together and reloads the store.
 */
import { StyleSheet, View } from 'react-native';
import { useEdits } from '#apps/contests/use_edits.ts';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { RadioButtonGroup } from '#components/form/RadioButtonGroup.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Card } from '#components/layout/Card.tsx';
import { NewKeyboardAwareFlatList } from '#components/list/NewKeyboardAwareFlatList.tsx';
import { pullToRefresh } from '#components/loading/LoadedView.tsx';
import type { Shop } from '#components/picker/ShopPickerModal.tsx';
import { Text } from '#components/text/Text.tsx';
import { questionWithDetails } from '#shell/common/question_with_details.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useFormScene } from '#shell/router/hooks.tsx';
import { Notification } from '#shell/services/notification.ts';
import type { Id } from '#store/answer.ts';
import type { Reloads } from '#store/hooks.ts';
import { useSaving } from '#store/use_saving.ts';
import { saveTarget } from '../store/month_target';
import {
  type Goals,
  goalNames,
  initialSplit,
  type MonthTarget,
  type SplitMode,
  splitBy,
} from '../store/split';
import { GuideRows, ShopGoals, saleTotalText } from './GuideRows';

const statusTexts = {
  cannot_assigned: '本月门店目标还未分到该门店, 请耐心等待。',
  not_assigned: '本月门店目标已分到门店, 请店长拆分到各导购。',
  assigned: '本月门店目标已拆分到各导购。',
};

/**
 * The values go to `splitBy` as they are. Only "custom" also unlocks the cells of the table.
 */
const modes: { label: string; value: SplitMode }[] = [
  { label: '均拆', value: 'average' },
  { label: '环比', value: 'last_month' },
  { label: '自定义', value: 'custom' },
];

interface SplitFormProps {
  shop: Shop;
  target: MonthTarget;
  /** The shop and the month of the targets. */
  query: { shop_id: Id; year_month: string };
  /**
   * Used in three ways: to pull to refresh, to reload after saving, and to disable the button
   * during a refresh.
   */
  store: Reloads & { refreshing: boolean };
}

export function SplitForm({ shop, target, query, store }: SplitFormProps) {
  const [split, change] = useEdits(target, initialSplit);
  // The reload after saving fetches the record again. A first split needs this, as its `id`
  // decides whether the next question speaks of splitting or of updating.
  const [save] = useSaving(saveTarget, { stay: true, onSaved: store.reload });
  // The guides' goals may be missing. The empty list then hides both the table and the button
  // through `canSplit`.
  const { mode, guide_targets: guides = [] } = split;
  const hasShopGoals = target.status !== 'cannot_assigned';
  const canSplit = hasShopGoals && guides.length > 0;
  useFormScene();

  // Works on the current split rather than the one last drawn, so quick changes don't undo each
  // other. Typing a sales goal for the second guide arrives as index 1 with only `sale_goal`,
  // which leaves that guide's other goals and name alone.
  const changeGoals = (changedIndex: number, goals: Goals) =>
    change((current) => ({
      ...current,
      guide_targets: current.guide_targets?.map((guide, index) =>
        index === changedIndex ? { ...guide, ...goals } : guide,
      ),
    }));
  const confirmAndSave = async () => {
    // Only an emptied field counts as missing. A goal of 0 passes.
    const hasEmptyGoal = guides.some((guide) => goalNames.some((name) => guide[name] === ''));
    if (hasEmptyGoal) {
      return Notification.alert({ message: '导购目标不能为空!', okText: '确认' });
    }
    const question = target.id == null ? '确定要拆分吗?' : '确定要更新吗?';
    // Names the shop and the sum of the guides' sales goals, so that the user can compare it with
    // the shop's goal before confirming.
    const message = questionWithDetails(question, shop.name, saleTotalText(guides));
    const isConfirmed = await Notification.confirm({ message, okText: '确定' });
    // The order of the spreads matters: the edits replace the loaded mode and goals, and the query
    // comes last, so the shop and month on the screen win. If the user declines, the edits stay in
    // the form.
    if (isConfirmed) save({ ...target, ...split, ...query });
  };
  // Built ahead as one element because the list below takes it as its only item. Without shop
  // goals, only the status shows. With them but without guides, the goals show but no split.
  const card = (
    <Card title="指标拆分" bodyStyle={local.body}>
      <View style={local.status}>
        <Glyph name="volume-high" size={18} color={Theme.DEPUTY_COLOR} />
        <Text style={local.statusText}>{statusTexts[target.status]}</Text>
      </View>
      {hasShopGoals && (
        <>
          <Text style={local.heading}>当月总目标</Text>
          <ShopGoals target={target} />
        </>
      )}
      {canSplit && (
        <>
          <RadioButtonGroup
            title="拆分到导购"
            titleStyle={local.heading}
            radioButtonStyle={local.mode}
            options={modes}
            value={mode}
            onSelect={(next: SplitMode) => change((current) => splitBy(next, target, current))}
          />
          {mode === 'custom' && (
            <Text style={local.hint}>提示: '自定义'模式时, 可以手动填写指标。</Text>
          )}
          <GuideRows
            target={target}
            guides={guides}
            onChange={mode === 'custom' ? changeGoals : undefined}
          />
        </>
      )}
    </Card>
  );
  // The button stands outside the list, so it stays in view while the guides scroll.
  return (
    <View style={styles.navBodyStyle}>
      {/* The list has only one row. It keeps the focused input above the keyboard. */}
      <NewKeyboardAwareFlatList
        data={[card]}
        renderItem={({ item }) => item}
        refreshControl={pullToRefresh(store)}
      />
      {canSplit && (
        <ActionBar>
          <Button
            type="primary"
            round
            text="确认"
            // A new split can't be saved again before its `id` is loaded.
            disabled={store.refreshing || (target.status === 'assigned' && target.id == null)}
            style={styles.fill}
            onPress={confirmAndSave}
          />
        </ActionBar>
      )}
    </View>
  );
}

/**
 * The gap of `body` spaces the blocks of the card. The fragments around the optional blocks add no
 * view of their own, so those blocks are spaced like the rest.
 */
const local = StyleSheet.create({
  body: { minHeight: 80, padding: Theme.PADDING_MD, gap: Theme.V_SPACING_MD },
  status: { flexDirection: 'row', alignItems: 'center', gap: Theme.H_SPACING_SM },
  statusText: { flex: 1, fontSize: 13, lineHeight: 18, color: Theme.PARAGRAPH_TEXT_COLOR },
  heading: { fontSize: 15, fontWeight: '600', color: Theme.TEXT_COLOR },
  // Narrow enough for all three modes to fit beside the title on the smallest phone.
  mode: { marginRight: 0, paddingHorizontal: 5 },
  hint: { fontSize: 12, color: Theme.IMPORTANT_COLOR },
});
