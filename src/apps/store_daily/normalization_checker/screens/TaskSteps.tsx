/*
 * Draws the steps of one task as a checklist. `TaskSteps` gives each step to a `Step`, which
 * counts its finished items, decides on the icon and draws its items below. Whether remarks show
 * is kept separately in each `Step` and handed down to its items, so hiding them in one step
 * leaves the others as they are.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { ItemRemark } from '#features/routine_tasks/ItemRemark.tsx';
import { hasRemark, type TaskItem, type TaskStep } from '#features/routine_tasks/task_record.ts';
import { Theme } from '#shell/common/theme.ts';

/** The steps of a task, with the state of each item. */
export function TaskSteps({ steps }: { steps: TaskStep[] }) {
  return (
    <View style={local.box}>
      <Text style={local.heading}>执行情况:</Text>
      {steps.map((step) => (
        <Step key={step.id} step={step} />
      ))}
    </View>
  );
}

/**
 * The key in `TaskSteps` is the step's id, so a `Step` stays mounted when a reload brings the same
 * id, and its state survives. That is why the state holds a step object and not a plain true or
 * false.
 */
function Step({ step }: { step: TaskStep }) {
  // Reloading the task creates a new `step`, which shows its remarks again.
  const [stepWithHiddenRemarks, setStepWithHiddenRemarks] = useState<TaskStep | null>(null);
  // Compares by reference. After a press the state holds this very object and the remarks are
  // hidden; a reloaded step with the same content is another object, so the comparison fails and
  // they show.
  const hidesRemarks = stepWithHiddenRemarks === step;
  const { name, items } = step;
  // Only "finished" counts. A step with three finished items and one skipped item shows 3/4 and
  // keeps the grey minus icon, although nothing may be left to do.
  const finishedCount = items.filter(({ state }) => state === 'finished').length;
  // A step without items compares 0 with 0, so it shows as done with 0/0.
  const isDone = finishedCount === items.length;
  return (
    <View>
      <View style={local.step}>
        <Glyph
          name={isDone ? 'check-circle' : 'minus-circle'}
          size={21}
          color={isDone ? Theme.SUCCESS_COLOR : Theme.GRAY_5}
        />
        <Text style={local.name}>{name}</Text>
        <Text style={local.count}>
          {finishedCount}/{items.length}
        </Text>
        {items.some(hasRemark) && (
          <Touchable
            hitSlop={10}
            onPress={() => setStepWithHiddenRemarks(hidesRemarks ? null : step)}
            style={local.toggle}
          >
            <Text style={local.toggleText}>{hidesRemarks ? '显示备注' : '隐藏备注'}</Text>
          </Touchable>
        )}
      </View>
      {items.map((item) => (
        <Item key={item.id} item={item} showsRemark={!hidesRemarks} />
      ))}
    </View>
  );
}

/**
 * Label and colour for each item state. Skipped and expired items share the danger colour, so that
 * work which was not done stands out.
 */
const states: Record<string, { label: string; color: string }> = {
  init: { label: '待执行', color: Theme.CAPTION_TEXT_COLOR },
  expired: { label: '未执行', color: Theme.DANGER_COLOR },
  finished: { label: '已完成', color: Theme.DEPUTY_COLOR },
  skipped: { label: '确认不做', color: Theme.DANGER_COLOR },
};

function Item({ item, showsRemark }: { item: TaskItem; showsRemark: boolean }) {
  // `item.state` comes from the backend and may have no entry above. The fallback then shows the
  // raw state in the danger colour; without it, taking `label` from undefined would throw.
  const { label, color } = states[item.state] ?? { label: item.state, color: Theme.DANGER_COLOR };
  return (
    <View style={local.item}>
      <View style={local.itemHead}>
        <Text style={local.itemName}>{item.name}</Text>
        <Text style={[local.itemState, { color }]}>{label}</Text>
      </View>
      {showsRemark && <ItemRemark hidesEmptyText stepItem={item} />}
    </View>
  );
}

const local = StyleSheet.create({
  box: { padding: Theme.PADDING_MD, backgroundColor: Theme.WHITE },
  heading: { fontSize: 16, color: '#636363', paddingBottom: Theme.PADDING_SM },
  step: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.PADDING_SM,
    minHeight: 44,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: '#dadada',
  },
  name: { flex: 1, fontSize: 14, fontWeight: '500', color: '#636363' },
  count: { fontSize: 14, color: Theme.DEPUTY_COLOR },
  toggle: {
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: Theme.DEPUTY_COLOR,
  },
  toggleText: { fontSize: 12, color: Theme.DEPUTY_COLOR },
  item: {
    marginLeft: 29,
    paddingVertical: Theme.PADDING_SM,
    gap: 6,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: '#dcdcdc',
  },
  itemHead: { flexDirection: 'row', alignItems: 'center', gap: Theme.PADDING_SM },
  itemName: { flex: 1, fontSize: 13, color: '#636363' },
  itemState: { fontSize: 12 },
});
