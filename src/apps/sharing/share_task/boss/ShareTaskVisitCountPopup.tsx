/*
 * Shows a task's visitors, those of the task it is compared with, and the ratio of the two, as
 * three lines in a popup. The task arrives through the ref's `show`; `usePopupSubject` hands it
 * over together with the ref for the popup itself. While there is no task, the lines are built
 * from fallbacks.
 */
import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Popup } from '#components/popups/Popup.tsx';
import { usePopupSubject } from '#components/popups/use_popup_subject.ts';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';
import { dialog } from './dialog';
import { rateText } from './ShareTaskLevelTag';
import type { TaskPopupRef } from './ShareTaskMorePopup';

/** Compares the number of a task's visitors with that of an earlier task. */
export function ShareTaskVisitCountPopup({ ref }: { ref: Ref<TaskPopupRef> }) {
  const [task, popup] = usePopupSubject(ref);
  const visitors = task?.shared_num ?? 0;
  // Missing if there is no earlier task to compare with.
  const earlierVisitors = task?.compare_visit_num;
  // 9 visitors against 10 end the last line in "9 / 10 = 90.0%". Without an earlier number the
  // second line says 0人, but the third leaves the divisor blank and `rateText` gives "-".
  const lines = [
    `当前活动访问人数：${visitors}人`,
    `对比活动（活动结束时间在当前活动开始时间往前的30天内，且访问人数最多的活动）访问人数：${earlierVisitors ?? 0}人`,
    `对比：${visitors} / ${earlierVisitors ?? ''} = ${rateText(visitors, earlierVisitors)}`,
  ];
  // Each line begins with words of its own, so its text can serve as the key even if the numbers
  // are equal.
  return (
    <Popup ref={popup} round position="center" title="访问人数" style={dialog.box}>
      {lines.map((line) => (
        <View key={line} style={local.line}>
          <View style={local.bullet} />
          <Text style={local.text}>{line}</Text>
        </View>
      ))}
      <Text style={local.hint}>让导购多次分享，增加曝光，可提升任务访问人数</Text>
      <Button
        round
        color={Theme.CORVAN_DEPUTY_COLOR}
        text="知道了"
        style={dialog.button}
        onPress={() => popup.current?.hide()}
      />
    </Popup>
  );
}

const local = StyleSheet.create({
  line: { flexDirection: 'row', marginBottom: Theme.PADDING_SM },
  bullet: {
    width: 5,
    height: 5,
    marginTop: 8,
    marginRight: Theme.PADDING_SM,
    borderRadius: 3,
    backgroundColor: Theme.CORVAN_DEPUTY_COLOR,
  },
  text: { flex: 1, fontSize: 14, lineHeight: 21, color: Theme.TEXT_COLOR },
  hint: {
    marginTop: Theme.PADDING_XS,
    fontSize: 12,
    lineHeight: 18,
    color: Theme.CAPTION_TEXT_COLOR,
  },
});
