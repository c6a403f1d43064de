/*
 * Collects the details of a refund for the member passed in, and cancels the membership after a
 * confirmation. The amount lives in plain state and the other entries in a draft kept per member
 * id; `askToConfirm` joins both with the member and hands the whole to the popup. The popup
 * returns it with the time added, and only then does `cancelPlus` run. The consequences are worked
 * out once and shown both on the form and in the popup, so the two texts agree.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { useDraft } from '#components/form/use_draft.ts';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { formatExactYuan } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { scene } from '#shell/router/router.ts';
import { useSaving } from '#store/use_saving.ts';
import type { PlusMemberInfo } from '../records';
import { recedePlusMember } from '../store/refunds';
import { Panel } from './parts';
import {
  NumberedLines,
  REFUND_WARNINGS,
  RefundConfirmPopup,
  type RefundConfirmPopupRef,
} from './RefundConfirmPopup';
import { emptyRefund, RefundFields } from './RefundFields';

interface PlusRefundFormScreenProps {
  params: { plusMember: PlusMemberInfo };
}

/** Records a refund, and cancels the member's PLUS. */
export function PlusRefundFormScreen({
  params: { plusMember: member },
}: PlusRefundFormScreenProps) {
  // The popup is opened through this ref with the refund as its subject, so the form needs no
  // state for whether it is open.
  const popup = useRef<RefundConfirmPopupRef>(null);
  // Not part of the draft, because the phone must not store amounts.
  const [refundAmount, setRefundAmount] = useState('');
  // The form is shown empty until its draft has been read.
  const [form = emptyRefund, changeForm] = useDraft('plus-refund', member.id, emptyRefund);
  const { refundReason, reasonDetail, refundDesc, image } = form;
  const [cancelPlus] = useSaving(recedePlusMember);

  const consequences = consequencesOf(member);
  // The member comes first in the spread, so the refund fields entered here win over fields of the
  // same name in the record. An empty `image` becomes undefined, meaning no picture. `recede_time`
  // is left to the popup, as it is the moment of confirming, not of pressing this button.
  const askToConfirm = () =>
    popup.current?.show({
      ...member,
      recede_total: refundAmount,
      recede_type: refundReason,
      recede_other_type: reasonDetail,
      recede_desc: refundDesc,
      recede_image: image || undefined,
    });
  return (
    <View style={styles.fullScreen}>
      <ScrollView>
        <Panel title="退订权益后系统将做如下处理">
          <View style={local.lines}>
            <NumberedLines lines={consequences} />
          </View>
        </Panel>
        <Panel title="请注意">
          <View style={local.lines}>
            <NumberedLines lines={REFUND_WARNINGS} />
          </View>
        </Panel>
        <RefundFields
          amount={refundAmount}
          onAmount={setRefundAmount}
          form={form}
          change={changeForm}
        />
      </ScrollView>
      <ActionBar border>
        <Button
          color={Theme.DEPUTY_COLOR}
          text="确定退订"
          disabled={!isAmount(refundAmount)}
          onPress={askToConfirm}
        />
      </ActionBar>
      <RefundConfirmPopup
        ref={popup}
        consequences={consequences}
        onConfirm={(plusMember) => cancelPlus({ memberId: member.id, plusMember })}
      />
    </View>
  );
}

/**
 * Wants digits, optionally followed by a point and more digits: "12" and "0.50" pass, while "",
 * ".5", "12." and "-1" keep the button disabled. The text itself is passed on, so "0.50" keeps its
 * last zero.
 */
const isAmount = (text: string) => /^\d+(\.\d+)?$/.test(text);

/** Formats a number or an amount: "3张", "12.5元". Returns an empty text if the record lacks the figure. */
const figureWithUnit = (figure: number | null | undefined, unit: string) =>
  figure == null ? '' : `${formatExactYuan(figure)}${unit}`;

/**
 * Takes the unused benefits from the record as it was loaded. With 3 coupons and 1 voucher unused,
 * the third line reads "收回没有使用的3张优惠券和1张兑换券". The beans get an empty unit because "豆" already
 * follows in the template. A missing level or figure leaves a gap in its sentence instead of
 * "undefined".
 */
function consequencesOf(member: PlusMemberInfo): string[] {
  const { coupons_count, ticket_count } = member.plus_coupon_unused_count ?? {};
  return [
    `会员身份退回到${member.back_level ?? ''}`,
    `撤回拼团2级网红身份,并收回${figureWithUnit(member.plus_group_unused_sum, '元')}没有提现的分销奖励`,
    `收回没有使用的${figureWithUnit(coupons_count, '张')}优惠券和${figureWithUnit(ticket_count, '张')}兑换券`,
    `回收${figureWithUnit(member.plus_bean_unused_sum, '')}豆`,
  ];
}

export const plusRefundScene = scene({
  key: 'plusRefund',
  title: '退款',
  screen: PlusRefundFormScreen,
});

const local = StyleSheet.create({
  lines: { paddingHorizontal: Theme.PADDING_MD, paddingBottom: Theme.PADDING_XS },
});
