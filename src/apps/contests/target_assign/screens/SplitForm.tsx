import dayjs from 'dayjs';
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type KeptDraft, useDraft } from '#apps/contests/use_draft.ts';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { useOnce } from '#components/buttons/use_once.ts';
import { RadioButtonGroup } from '#components/form/RadioButtonGroup.tsx';
import type { TypedDrafts } from '#components/form/use_typed.ts';
import { useUnsaved } from '#components/form/use_unsaved.ts';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Card } from '#components/layout/Card.tsx';
import { NewKeyboardAwareFlatList } from '#components/list/NewKeyboardAwareFlatList.tsx';
import { drawRefresh } from '#components/loading/LoadedView.tsx';
import type { Shop } from '#components/picker/ShopPickerModal.tsx';
import { Text } from '#components/text/Text.tsx';
import { questionAbout } from '#shell/common/question_about.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Notification } from '#shell/services/notification.ts';
import type { Id } from '#store/answer.ts';
import type { Asking } from '#store/hooks.ts';
import { isTakenBack } from '#store/old_merged.ts';
import { useSaving } from '#store/use_saving.ts';
import { saveTarget, splitOf } from '../store/month_target';
import {
  firstSplit,
  goalNames,
  hasTyped,
  type MonthTarget,
  type Split,
  type SplitMode,
  splitBy,
} from '../store/split';
import { GoalRow, GuideRows, saleTotalText } from './GuideRows';

const statusTexts = {
  cannot_assigned: '门店目标还未分到该门店, 请耐心等待。',
  not_assigned: '门店目标已分到门店, 请店长拆分到各导购。',
  assigned: '门店目标已拆分到各导购。',
};

const modes: { label: string; value: SplitMode }[] = [
  { label: '均拆', value: 'average' },
  { label: '环比', value: 'last_month' },
  { label: '自定义', value: 'custom' },
];

export type SplitDrafts = TypedDrafts<KeptDraft<MonthTarget, Split>>;

interface SplitFormProps {
  shop: Shop;
  target: MonthTarget;
  /** The shop and the month that they are for. */
  asked: { shop_id: Id; year_month: string };
  store: Asking & { refreshing: boolean };
  drafts: SplitDrafts;
}

export function SplitForm({ shop, target: loaded, asked, store, drafts }: SplitFormProps) {
  const typing = useDraft(loaded, firstSplit, drafts, String(shop.id));
  const { draft: split, source: target, change, release } = typing;
  const before = useMemo(() => splitOf(target), [target]);
  const [saved, setSaved] = useState<MonthTarget>();
  const [save, isSaving] = useSaving(saveTarget, {
    stay: true,
    saved() {
      setSaved(loaded);
      release();
    },
  });
  // What is saved comes back as another record; until then a change would be lost, or saved as a second split.
  const isOpen = !isSaving && saved !== loaded;
  const { mode, guide_targets: guides = [] } = split;
  const hasGoals = target.status !== 'cannot_assigned';
  const canSplit = hasGoals && guides.length > 0;

  const isTyped = hasTyped(guides, target);
  // On another day he may be asked as he comes back, or go on, and the month may have ended.
  const month = `${Number(asked.year_month.slice(4))}月`;
  const isOver = asked.year_month !== dayjs().format('YYYYMM');
  useUnsaved(
    isOpen && (isTyped || isTakenBack(before)),
    `${shop.name ?? shop.nickname ?? '门店'}${month}的指标`,
  );
  const [choose] = useOnce(async (next: SplitMode) => {
    const question = { message: '您填写的导购目标将被替换，是否继续？', okText: '替换' };
    const isReplaced = isTyped && next !== 'custom';
    if (isReplaced && !(await Notification.confirm(question))) return;
    change((present) => splitBy(next, target, present));
  });

  const confirm = async () => {
    if (guides.some((guide) => goalNames.some((name) => guide[name] === ''))) {
      return Notification.alert({ message: '导购目标不能为空!', okText: '确认' });
    }
    const question = target.id == null ? '确定要拆分吗?' : '确定要更新吗?';
    const message = questionAbout(question, shop.name, month, saleTotalText(guides));
    const isSure = await Notification.confirm({ message, okText: '确定' });
    if (isSure) save({ ...target, ...split, ...asked, before });
  };
  const card = (
    <Card title="指标拆分" bodyStyle={local.body}>
      <View style={local.status}>
        <Glyph name="volume-high" size={18} color={Theme.DEPUTY_COLOR} />
        <Text style={local.statusText}>
          {isOver ? month : '本月'}
          {statusTexts[target.status]}
        </Text>
      </View>
      {hasGoals && (
        <>
          <Text style={local.heading}>当月总目标</Text>
          <GoalRow target={target} />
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
            onSelect={(next: SplitMode) => isOpen && choose(next)}
          />
          {mode === 'custom' && (
            <Text style={local.hint}>提示: '自定义'模式时, 可以手动填写指标。</Text>
          )}
          <GuideRows
            target={target}
            guides={guides}
            onChange={
              isOpen && mode === 'custom'
                ? (index, goals) =>
                    change((present) => ({
                      ...present,
                      guide_targets: present.guide_targets?.map((guide, place) =>
                        place === index ? { ...guide, ...goals } : guide,
                      ),
                    }))
                : undefined
            }
          />
        </>
      )}
    </Card>
  );
  return (
    <View style={styles.navBodyStyle}>
      <NewKeyboardAwareFlatList
        data={[card]}
        renderItem={({ item }) => item}
        refreshControl={drawRefresh(store)}
      />
      {canSplit && (
        <ActionBar>
          <Button
            type="primary"
            round
            text="确认"
            disabled={!isOpen}
            style={styles.fill}
            onPress={confirm}
          />
        </ActionBar>
      )}
    </View>
  );
}

const local = StyleSheet.create({
  body: { minHeight: 80, padding: Theme.PADDING_MD, gap: Theme.V_SPACING_MD },
  status: { flexDirection: 'row', alignItems: 'center', gap: Theme.H_SPACING_SM },
  statusText: { flex: 1, fontSize: 13, lineHeight: 18, color: Theme.PARAGRAPH_TEXT_COLOR },
  heading: { fontSize: 15, fontWeight: '600', color: Theme.TEXT_COLOR },
  // All three beside the title, also on the smallest phone.
  mode: { marginRight: 0, paddingHorizontal: 5 },
  hint: { fontSize: 12, color: Theme.IMPORTANT_COLOR },
});
