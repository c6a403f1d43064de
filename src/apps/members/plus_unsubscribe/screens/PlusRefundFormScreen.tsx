import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { useDraft } from '#components/form/use_draft.ts';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Card } from '#components/layout/Card.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { ChoiceButton } from '#components/picker/ChoiceButton.tsx';
import { Text, TextInput } from '#components/text/Text.tsx';
import { formatGiven } from '#shell/common/money.ts';
import { Regex } from '#shell/common/regex.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { scene } from '#shell/router/router.ts';
import { useSaving } from '#store/use_saving.ts';
import type { PlusMemberInfo } from '../records';
import { RefundFormConstants, type RefundReason, RefundReasonOptions } from '../refund_reasons';
import { recedePlusMember } from '../store/refunds';
import { Panel } from './parts';
import { ReceiptPicturePicker } from './ReceiptPicture';
import {
  Numbered,
  REFUND_WARNINGS,
  RefundConfirmPopup,
  type RefundConfirmPopupRef,
} from './RefundConfirmPopup';

interface PlusRefundFormScreenProps {
  params: { plusMember: PlusMemberInfo };
}

/** Takes down a refund, and cancels the member's PLUS. */
export function PlusRefundFormScreen({
  params: { plusMember: member },
}: PlusRefundFormScreenProps) {
  const popup = useRef<RefundConfirmPopupRef>(null);
  const [refundAmount, setRefundAmount] = useState('');
  const [form = unexplained, change] = useDraft('plus-refund', member.id, unexplained);
  const { refundReason, reasonDetail, refundDesc, image } = form;
  const [recede] = useSaving(recedePlusMember);

  const contents = consequencesOf(member);
  const confirm = () =>
    popup.current?.show({
      ...member,
      recede_total: refundAmount,
      recede_type: refundReason,
      recede_other_type: reasonDetail,
      recede_desc: refundDesc,
      ...(image && { recede_image: image }),
    });
  return (
    <View style={styles.fullScreen}>
      <ScrollView>
        <Panel title="退订权益后系统将做如下处理">
          <View style={local.lines}>
            <Numbered lines={contents} />
          </View>
        </Panel>
        <Panel title="请注意">
          <View style={local.lines}>
            <Numbered lines={REFUND_WARNINGS} />
          </View>
        </Panel>
        <Card hideTitle>
          <Row label="退款金额*">
            <TextInput
              value={refundAmount}
              onChangeText={(text) => setRefundAmount(typedAmount(text))}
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
              caret={<Glyph name="caret-down" size={20} color={Theme.GRAY_6} />}
            />
          </Row>
          {refundReason === RefundFormConstants.OTHER_REASON && (
            <View style={local.detail}>
              <LongText
                placeholder="请输入退订原因"
                longest={25}
                value={reasonDetail}
                onChange={(reasonDetail) => change({ reasonDetail })}
              />
            </View>
          )}
          <Row label="退款说明" below>
            <LongText
              placeholder="请输入退款说明"
              longest={150}
              value={refundDesc}
              onChange={(refundDesc) => change({ refundDesc })}
            />
          </Row>
        </Card>
      </ScrollView>
      <ActionBar border>
        <Button
          color={Theme.DEPUTY_COLOR}
          text="确定退订"
          disabled={!isAmount(refundAmount)}
          onPress={confirm}
        />
      </ActionBar>
      <RefundConfirmPopup
        ref={popup}
        contents={contents}
        onConfirm={(plusMember) => recede({ memberId: member.id, plusMember })}
      />
    </View>
  );
}

const unexplained = {
  refundReason: RefundFormConstants.RIGHTS_NO_WORTH as RefundReason,
  reasonDetail: null as string | null,
  refundDesc: null as string | null,
  image: '',
};

const reasons = RefundReasonOptions.map(({ name: label, value }) => ({ label, value }));

const isAmount = (text: string) => /^\d+(\.\d+)?$/.test(text);

/** Keeps two decimals. A text that is no amount stays as typed: "-5" must not become a refund of 5. */
const typedAmount = (text: string) => (/^\d*\.?\d*$/.test(text) ? Regex.formatAmount(text) : text);

/** Writes how much the member loses, or nothing if the record doesn't have the figure. */
const lost = (count: number | null | undefined, unit: string) =>
  count == null ? '' : `${formatGiven(count)}${unit}`;

function consequencesOf(member: PlusMemberInfo): string[] {
  const { coupons_count, ticket_count } = member.plus_coupon_unused_count ?? {};
  return [
    `会员身份退回到${member.back_level ?? ''}`,
    `撤回拼团2级网红身份,并收回${lost(member.plus_group_unused_sum, '元')}没有提现的分销奖励`,
    `收回没有使用的${lost(coupons_count, '张')}优惠券和${lost(ticket_count, '张')}兑换券`,
    `回收${lost(member.plus_bean_unused_sum, '')}豆`,
  ];
}

interface RowProps {
  label: string;
  /** The content stands under the label. */
  below?: boolean;
  children: ReactNode;
}

const Row = ({ label, below, children }: RowProps) => (
  <View style={[local.row, below && local.column]}>
    <Text style={[local.text, !below && local.label]}>{label}</Text>
    {children}
  </View>
);

interface LongTextProps {
  placeholder: string;
  longest: number;
  value: string | null;
  onChange: (text: string) => void;
}

const LongText = ({ placeholder, longest, value, onChange }: LongTextProps) => (
  <View style={local.long}>
    <TextInput
      multiline
      value={value ?? ''}
      onChangeText={onChange}
      maxLength={longest}
      placeholder={placeholder}
      placeholderTextColor={Theme.CAPTION_TEXT_COLOR}
      accessibilityLabel={placeholder}
      underlineColorAndroid={Theme.TRANSPARENT}
      textAlignVertical="top"
      style={[local.text, local.longText]}
    />
    <Text style={local.count}>{`${value?.length ?? 0}/${longest}`}</Text>
  </View>
);

export const plusRefundScene = scene({
  key: 'plusRefund',
  title: '退款',
  screen: PlusRefundFormScreen,
});

const local = StyleSheet.create({
  lines: { paddingHorizontal: Theme.PADDING_MD, paddingBottom: Theme.PADDING_XS },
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
