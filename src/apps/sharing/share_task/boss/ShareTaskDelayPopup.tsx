/*
 * Lets the boss choose a later last day for a task, by three shortcuts or a wheel picker. The
 * parent opens it with a task through the ref, and `usePopupSubject` keeps that task and presets
 * the day after its current end. Shortcuts and picker both write to `newEnd`, and nothing is saved
 * before 确认延期 runs `confirm`, which checks the distance and hands the day to `save`.
 */
import dayjs from 'dayjs';
import { type Ref, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { trackedPress } from '#components/buttons/tracked_press.ts';
import { Glyph } from '#components/icon/Glyph.tsx';
import type { PickerRef } from '#components/picker/PickerSheet.tsx';
import { dateOf, WheelDatePicker } from '#components/picker/WheelDatePicker.tsx';
import { Popup } from '#components/popups/Popup.tsx';
import { usePopupSubject } from '#components/popups/use_popup_subject.ts';
import { Text } from '#components/text/Text.tsx';
import type { ManagedTask } from '#features/share_tasks/records.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Notification } from '#shell/services/notification.ts';
import { dialog } from './dialog';
import type { TaskPopupRef } from './ShareTaskMorePopup';

/**
 * Counted from the task's current end and not from today. Exactly 30 days are accepted: with an
 * end on 1 March, 31 March passes and 1 April is refused.
 */
const MAX_DELAY_DAYS = 30;
/**
 * dayjs reads this form back as local midnight, so the difference between two such days has no
 * part of a day in it.
 */
const formatDay = (date: dayjs.Dayjs) => date.format('YYYY-MM-DD');

interface ShareTaskDelayPopupProps {
  ref: Ref<TaskPopupRef>;
  /** Saves the new end date, and returns whether that succeeded. */
  save: (task: ManagedTask, date: string) => Promise<boolean>;
}

/** Asks for a later end date of a task. */
export function ShareTaskDelayPopup({ ref, save }: ShareTaskDelayPopupProps) {
  const picker = useRef<PickerRef>(null);
  const [newEnd, setNewEnd] = useState('');
  // `add` carries over the end of a month: a task that ends on 31 January starts with 1 February.
  const [task, popup] = usePopupSubject(ref, ({ end_date }) =>
    setNewEnd(formatDay(dayjs(end_date).add(1, 'day'))),
  );
  // Before a task is shown this is the current time, as dayjs takes undefined for now.
  const end = dayjs(task?.end_date);

  const tracked = (event: string, onPress: () => void) =>
    trackedPress({
      event: `share_task_management_${event}`,
      properties: { task_id: task?.id },
      onPress,
    });
  const confirm = async () => {
    const isTooLate = dayjs(newEnd).diff(end, 'day') > MAX_DELAY_DAYS;
    if (isTooLate) {
      // A day too far ahead is not shortened to the limit. The popup closes without saving once
      // the alert is done.
      await Notification.alert({ message: `${MAX_DELAY_DAYS}天内可延期`, okText: '确认' });
      popup.current?.hide();
      return;
    }
    // The button is inside the popup, which opens with a task, hence the `!`. If saving fails, the
    // popup stays open with the chosen day, and the boss can try again.
    const isSaved = await save(task!, newEnd);
    if (isSaved) popup.current?.hide();
  };
  const openPicker = () => {
    const date = dayjs(newEnd);
    // dayjs counts months from 0 and the picker from 1, so a day in March goes in as month 3.
    picker.current?.show([date.year(), date.month() + 1, date.date()]);
  };
  // The shortcuts add to the current end and not to the day chosen so far: pressing 延3天 twice
  // still means three days, and 延1天 after 延7天 means one.
  return (
    <>
      <Popup ref={popup} round position="center" title="任务延期" closeIcon style={dialog.box}>
        <View style={local.line}>
          <Text style={local.label}>当前结束时间</Text>
          <Text style={local.date}>{task?.end_date}</Text>
        </View>
        <View style={local.quick}>
          {[1, 3, 7].map((days) => (
            <Button
              key={days}
              plain
              round
              size="small"
              color={Theme.CORVAN_DEPUTY_COLOR}
              text={`延${days}天`}
              style={local.quickButton}
              onPress={tracked('quick_postpone', () => setNewEnd(formatDay(end.add(days, 'day'))))}
            />
          ))}
        </View>
        <Touchable accessibilityLabel={`延期至${newEnd}`} onPress={openPicker} style={local.line}>
          <Text style={local.label}>延期至</Text>
          <Text style={local.date}>{newEnd}</Text>
          <Glyph name="chevron-down" size={20} color={Theme.GRAY_5} />
        </Touchable>
        <Button
          round
          color={Theme.CORVAN_DEPUTY_COLOR}
          text="确认延期"
          style={dialog.button}
          onPress={tracked('postpone', confirm)}
        />
      </Popup>
      <WheelDatePicker
        ref={picker}
        title="选择日期"
        onConfirm={({ selectedValues }) => setNewEnd(formatDay(dayjs(dateOf(selectedValues))))}
      />
    </>
  );
}

const local = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  label: { flex: 1, fontSize: 14, color: Theme.CAPTION_TEXT_COLOR },
  date: { ...styles.number, fontSize: 15, color: Theme.TEXT_COLOR },
  quick: { flexDirection: 'row', gap: Theme.PADDING_SM, marginVertical: Theme.PADDING_XS },
  quickButton: { flex: 1, paddingHorizontal: 0 },
});
