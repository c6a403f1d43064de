/*
 * Renders the input fields of a refund: amount, receipt picture, reason and explanation. The
 * component holds no state; the parent passes in `amount` and `form` and gets each edit back
 * through `onAmount` or `change`. The amount travels on its own path and passes through
 * `typedAmount` first, while the other fields report just the part that changed. `emptyRefund`
 * gives the starting values and, through its type, the shape of the form.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Card } from '#components/layout/Card.tsx';
import { ChoiceButton } from '#components/picker/ChoiceButton.tsx';
import { Text, TextInput } from '#components/text/Text.tsx';
import { Regex } from '#shell/common/regex.ts';
import { Theme } from '#shell/common/theme.ts';
import { RefundFormConstants, type RefundReason, RefundReasonOptions } from '../refund_reasons';
import { ReceiptPicturePicker } from './ReceiptPicture';

/**
 * The empty refund form. Texts that the user hasn't typed are sent as null. The amount is kept apart, because drafts on
 * the phone must not hold amounts.
 */
export const emptyRefund = {
  refundReason: RefundFormConstants.RIGHTS_NO_WORTH as RefundReason,
  reasonDetail: null as string | null,
  refundDesc: null as string | null,
  image: '',
};

/**
 * `ChoiceButton` is given pairs of label and value, so `name` is renamed. Built once outside the
 * component, the array stays the same from one render to the next.
 */
const reasons = RefundReasonOptions.map(({ name: label, value }) => ({ label, value }));

interface RefundFieldsProps {
  /**
   * The text in the field, not a checked number. It can be empty or something like "-5", which
   * `typedAmount` passes through on purpose, so the parent has to validate it before use.
   */
  amount: string;
  onAmount: (amount: string) => void;
  form: typeof emptyRefund;
  /**
   * Receives only the changed fields, for example `{ image }`. The parent must merge them into the
   * form, or the other fields would be lost.
   */
  change: (part: Partial<typeof emptyRefund>) => void;
}

export function RefundFields({ amount, onAmount, form, change }: RefundFieldsProps) {
  // Choosing another reason hides the detail field but reports only `refundReason`. The text in
  // `reasonDetail` is not cleared here, so it can still be in the form while its field is hidden.
  const { refundReason, reasonDetail, refundDesc, image } = form;
  return (
    <Card hideTitle>
      <Row label="退款金额*">
        <TextInput
          value={amount}
          onChangeText={(text) => onAmount(typedAmount(text))}
          keyboardType="numeric"
          accessibilityLabel="退款金额"
          underlineColorAndroid={Theme.TRANSPARENT}
          style={[local.text, local.amount]}
        />
        <Text style={local.text}>元</Text>
      </Row>
      <Row label="上传小票" below>
        <ReceiptPicturePicker image={image} onChange={(image) => change({ image })} />
      </Row>
      <Row label="退订原因*">
        <ChoiceButton
          plain
          options={reasons}
          chosen={refundReason}
          onChoose={(refundReason) => change({ refundReason })}
          style={local.reason}
          caret={<Glyph name="menu-down" size={20} color={Theme.GRAY_6} />}
        />
      </Row>
      {refundReason === RefundFormConstants.OTHER_REASON && (
        <View style={local.detail}>
          <LongText
            placeholder="请输入退订原因"
            maxLength={25}
            value={reasonDetail}
            onChange={(reasonDetail) => change({ reasonDetail })}
          />
        </View>
      )}
      <Row label="退款说明" below>
        <LongText
          placeholder="请输入退款说明"
          maxLength={150}
          value={refundDesc}
          onChange={(refundDesc) => change({ refundDesc })}
        />
      </Row>
    </Card>
  );
}

/** Cuts an amount to two decimals. Other texts stay as typed: "-5" must not become a refund of 5. */
const typedAmount = (text: string) => (/^\d*\.?\d*$/.test(text) ? Regex.formatAmount(text) : text);

interface RowProps {
  label: string;
  /** Places the content under the label, not beside it. */
  below?: boolean;
  children: ReactNode;
}

/**
 * Beside its content, the label has a fixed width, so the contents of such rows start at the same
 * place. With `below`, that width is dropped and `local.column` comes after `local.row` in the
 * array to override its direction and alignment.
 */
const Row = ({ label, below, children }: RowProps) => (
  <View style={[local.row, below && local.column]}>
    <Text style={[local.text, !below && local.label]}>{label}</Text>
    {children}
  </View>
);

interface LongTextProps {
  placeholder: string;
  /**
   * Limits the typing and is also the second number of the counter: 5 characters of 25 show as
   * "5/25".
   */
  maxLength: number;
  /**
   * Null means that nothing has been typed yet; it shows as an empty field with a count of 0.
   * Clearing a typed text reports an empty string, not null.
   */
  value: string | null;
  onChange: (text: string) => void;
}

const LongText = ({ placeholder, maxLength, value, onChange }: LongTextProps) => (
  <View style={local.long}>
    <TextInput
      multiline
      value={value ?? ''}
      onChangeText={onChange}
      maxLength={maxLength}
      placeholder={placeholder}
      placeholderTextColor={Theme.CAPTION_TEXT_COLOR}
      accessibilityLabel={placeholder}
      underlineColorAndroid={Theme.TRANSPARENT}
      textAlignVertical="top"
      style={[local.text, local.longText]}
    />
    <Text style={local.count}>{`${value?.length ?? 0}/${maxLength}`}</Text>
  </View>
);

/**
 * `long` stretches itself because `column` aligns its children to the start; without that, the
 * text box would not fill the width of a row with `below`.
 */
const local = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    paddingHorizontal: Theme.PADDING_MD,
  },
  column: {
    flexDirection: 'column',
    alignItems: 'flex-start',
    gap: Theme.PADDING_SM,
    paddingVertical: Theme.PADDING_MD,
  },
  text: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.TEXT_COLOR },
  label: { width: 84 },
  amount: {
    flex: 1,
    height: 36,
    marginRight: Theme.PADDING_SM,
    paddingVertical: 0,
    paddingHorizontal: Theme.PADDING_SM,
    borderRadius: Theme.RADIUS_SM,
    backgroundColor: Theme.GRAY_1,
  },
  detail: { paddingHorizontal: Theme.PADDING_MD },
  reason: { height: Theme.BUTTON_HEIGHT, gap: Theme.PADDING_BASE },
  long: {
    alignSelf: 'stretch',
    padding: Theme.PADDING_SM,
    borderRadius: Theme.RADIUS_SM,
    backgroundColor: Theme.GRAY_1,
  },
  longText: { height: 64, padding: 0, lineHeight: Theme.LINE_HEIGHT_MD },
  count: {
    alignSelf: 'flex-end',
    fontSize: Theme.FONT_SIZE_SM,
    color: Theme.CAPTION_TEXT_COLOR,
  },
});
