/*
 * Shows a row of small notes that explain the credit: one on when the quota recovers, and one on
 * the platform balance if that needs attention. The recovery note is always there. Pressing it or
 * the arrears note opens a popup with an explanation, and each has its own ref. The balance comes
 * from the parent, which also supplies the retry, so nothing is loaded here.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { JumpPopup, type JumpPopupRef } from '#components/popups/JumpPopup.tsx';
import { Text } from '#components/text/Text.tsx';
import { formatMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface QuotaNotesProps {
  /** The balance of the platform account. Undefined if it failed to load. */
  platformBalance?: number;
  /** Loads the balance again. */
  onRetry: () => void;
}

/** Short notes on the quota and on the arrears. */
export function QuotaNotes({ platformBalance, onRetry }: QuotaNotesProps) {
  const recoveryPopup = useRef<JumpPopupRef>(null);
  const arrearsPopup = useRef<JumpPopupRef>(null);
  // The balance has three cases. Undefined gives the note that retries, a negative value gives the
  // arrears note, and zero or more gives no second note. The sign is turned for display: a balance
  // of -12.5 is formatted as 12.5 after 已欠费. Testing for undefined instead of falsiness keeps a
  // balance of 0 from looking like a failed load.
  return (
    <View style={local.notes}>
      <Note text="额度将要恢复" onPress={() => recoveryPopup.current?.show()} />
      {platformBalance === undefined && (
        <Note text="平台账户余额加载失败，点此重试" isWarning onPress={onRetry} />
      )}
      {platformBalance !== undefined && platformBalance < 0 && (
        <Note
          text={`已欠费${formatMoney(-platformBalance)}`}
          isWarning
          onPress={() => arrearsPopup.current?.show()}
        />
      )}
      <JumpPopup
        ref={recoveryPopup}
        title="“额度将要恢复”是什么意思？"
        content="银行并非每天都做还款结算。在银行结算前，您的还款金额会暂存在银行为您开设的还款账号中。结算时，暂存的金额被扣除，可用额度也随之恢复。"
      />
      <JumpPopup
        ref={arrearsPopup}
        title="“已欠费”是什么意思？"
        content="当前您的平台账户余额不足，通常是由于您未按订单约定进行还款，账单逾期后借款所需利息已超出了经销商的贴息范围，系统自动从您的平台账户扣费所导致。请及时前往充值，欠费将影响您的后续用款和保证金的退还。"
        confirmText="前往充值"
        confirm={() =>
          arrearsPopup.current?.hide({ url: '/rn.html?app=RetailerServiceFeeAccounts' })
        }
      />
    </View>
  );
}

interface NoteProps {
  text: string;
  isWarning?: boolean;
  onPress: () => void;
}

/**
 * `hitSlop` widens the touch area by 8 on each side, so a note with the minimum height of 28 can
 * be pressed over a height of 44. The warning style comes last in the list so that its colour
 * wins.
 */
const Note = ({ text, isWarning, onPress }: NoteProps) => (
  <Touchable hitSlop={8} onPress={onPress} style={local.note}>
    <Text style={[local.text, isWarning && local.warning]}>{text}</Text>
    <Glyph name="help-circle-outline" size={16} color={Theme.GRAY_6} />
  </Touchable>
);

/**
 * The notes wrap, because the arrears note grows with its amount and may not fit beside the first
 * one on a narrow screen.
 */
const local = StyleSheet.create({
  notes: {
    ...styles.layoutRowSpaceBetweenCenter,
    flexWrap: 'wrap',
    gap: Theme.PADDING_SM,
    paddingHorizontal: Theme.PADDING_LG,
    paddingVertical: Theme.PADDING_SM,
    backgroundColor: Theme.WHITE,
  },
  note: { ...styles.layoutRowStartCenter, gap: 4, minHeight: 28 },
  text: { fontSize: 13, color: Theme.PARAGRAPH_TEXT_COLOR },
  warning: { color: Theme.DANGER_COLOR },
});
