/*
 * Shows the refund once more with its consequences and warnings, and passes it on when the clerk
 * confirms. The form opens the popup with `show(...)`, which makes the member with the refund
 * fields its subject. Confirming stamps the time and calls `onConfirm`; 取消 just hides the popup,
 * so the form keeps what was entered.
 */
import dayjs from 'dayjs';
import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { SlideUpPopup } from '#components/popups/SlideUpPopup.tsx';
import { type SubjectPopupRef, usePopupSubject } from '#components/popups/use_popup_subject.ts';
import { Text } from '#components/text/Text.tsx';
import { formatYuan } from '#shell/common/money.ts';
import { Theme } from '#shell/common/theme.ts';
import type { MemberWithRefund } from '../store/refunds';
import { numberAndName } from './parts';

/**
 * Shared with the refund form. The popup adds a third warning of its own, which the form does not
 * show.
 */
export const REFUND_WARNINGS = [
  '退权益是以会员年退的，优先退续费权益，再次退订才退首通权益',
  '退订操作不支持撤回，如会员有需求，请引导再次购买',
];

/**
 * The time is left out of the type, so a caller of `show` does not have to supply one that would
 * be replaced on confirming.
 */
export type RefundConfirmPopupRef = SubjectPopupRef<Omit<MemberWithRefund, 'recede_time'>>;

interface RefundConfirmPopupProps {
  ref?: Ref<RefundConfirmPopupRef>;
  /** What the cancellation takes from the member. */
  consequences: string[];
  onConfirm: (member: MemberWithRefund) => void;
}

/** Asks for a last confirmation before a membership is cancelled. */
export function RefundConfirmPopup({ ref, consequences, onConfirm }: RefundConfirmPopupProps) {
  const [member, popup] = usePopupSubject(ref);
  const hide = () => popup.current?.hide();

  // Without a subject there is nothing to cancel, so the press is ignored. The popup is told to
  // hide before `onConfirm` starts the cancellation, so it does not wait for the outcome.
  const confirm = () => {
    if (!member) return;
    hide();
    // The time is read at the press, from the device's clock and in its time zone, in 24-hour form
    // with leading zeros, such as 09:05:00 for the time of day.
    onConfirm({ ...member, recede_time: dayjs().format('YYYY-MM-DD HH:mm:ss') });
  };
  return (
    <SlideUpPopup ref={popup} title="提交退订会员权益?">
      <ScrollView style={local.fitting} contentContainerStyle={local.content}>
        {member && (
          <>
            <Text style={local.head}>会员号：{numberAndName(member)}</Text>
            <Text style={local.head}>退款金额：{formatYuan(member.recede_total)}</Text>
          </>
        )}
        <Text style={[local.head, local.next]}>提交后系统将：</Text>
        <NumberedLines lines={consequences} />
        <Text style={[local.head, local.next]}>请注意</Text>
        <NumberedLines lines={[...REFUND_WARNINGS, '退订后，线上不自动退款，请联系后台财务退款']} />
      </ScrollView>
      <View style={local.buttons}>
        <Button text="取消" color={Theme.GRAY_6} style={local.button} onPress={hide} />
        <Button text="确认退订" color={Theme.DEPUTY_COLOR} style={local.button} onPress={confirm} />
      </View>
    </SlideUpPopup>
  );
}

/**
 * Numbers the lines from 1, so "a" and "b" become "1.a" and "2.b". The text of a line is its React
 * key, so one list must not hold the same line twice.
 */
export const NumberedLines = ({ lines }: { lines: string[] }) =>
  lines.map((line, index) => (
    <Text key={line} style={local.line}>
      {`${index + 1}.${line}`}
    </Text>
  ));

/**
 * `fitting` makes the scrolling part as tall as its content, and lets it shrink when the popup
 * runs out of room, so that the buttons below stay visible.
 */
const local = StyleSheet.create({
  fitting: { flexGrow: 0, flexShrink: 1 },
  content: { paddingHorizontal: Theme.PADDING_LG, paddingBottom: Theme.PADDING_MD },
  head: { fontSize: Theme.BASE_FONT_SIZE, fontWeight: '500', color: Theme.TEXT_COLOR },
  next: { marginTop: Theme.PADDING_MD },
  line: {
    marginTop: Theme.PADDING_XS,
    fontSize: Theme.BASE_FONT_SIZE,
    lineHeight: Theme.LINE_HEIGHT_MD,
    color: Theme.PARAGRAPH_TEXT_COLOR,
  },
  buttons: { flexDirection: 'row', gap: Theme.PADDING_MD, padding: Theme.PADDING_MD },
  button: { flex: 1 },
});
