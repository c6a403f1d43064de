/*
 * Shows the instalments of a loan as a table in a popup, with a notice on penalty interest above
 * it. A parent opens it through the ref and passes the plans at that moment, so the same popup can
 * show a loan already taken or one still on offer. The content goes through usePopupSubject, and
 * isLoanTaken decides on the state column and the heading of the dates.
 */
import type { Ref } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { SvgIcon } from '#components/icon/SvgIcon.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { Table } from '#components/list/Table.tsx';
import { Popup } from '#components/popups/Popup.tsx';
import { type SubjectPopupRef, usePopupSubject } from '#components/popups/use_popup_subject.ts';
import { Text } from '#components/text/Text.tsx';
import { formatPlainMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Notification } from '#shell/services/notification.ts';
import type { RepaymentPlan } from '../order_records';

interface RepaymentPlanContent {
  /** One for each instalment. */
  plans: RepaymentPlan[];
  /** If so, each instalment shows its state. */
  isLoanTaken?: boolean;
  /**
   * Falls back to 还款计划 when left out.
   */
  title?: string;
}

export type RepaymentPlanPopupRef = SubjectPopupRef<RepaymentPlanContent>;

/** The table is this much narrower than the screen. */
const SIDE_ROOM = 10;

/**
 * A state that isn't listed gives undefined, and its cell stays empty. The Record type hides this
 * from the compiler.
 */
const stateLabels: Record<string, string> = {
  repaid: '已还清',
  billed: '已出账',
  draft: '未出账',
  expired: '已逾期',
};

/**
 * The rate is only told here, not used in a calculation. At 0.033% a day, 1000 yuan that is 10
 * days late costs 3.3 yuan.
 */
const explainInterest = () =>
  Notification.alert({
    title: '罚息说明',
    message: '若您未按期还款造成逾期，将罚息日利率0.033%每日计收罚息。',
  });

/** The instalments of a loan, in a table. */
export function RepaymentPlanPopup({ ref }: { ref?: Ref<RepaymentPlanPopupRef> }) {
  // Until the popup is first shown there is no content, so the outer default supplies an empty
  // list and the table can still be drawn.
  const [{ plans, isLoanTaken, title = '还款计划' } = { plans: [] }, popup] = usePopupSubject(ref);
  // The hook renders anew when the window changes size, so the table follows a turned device. A
  // width of 375 gives a table of 365.
  const { width } = useWindowDimensions();
  // The id of a plan serves as the number of its instalment, so id 3 reads 第3期. The state column
  // uses renderItem because it needs a coloured Text, where the other columns return plain
  // strings.
  return (
    <Popup ref={popup} round closeIcon safeAreaInsetBottom title={title} style={local.sheet}>
      <Touchable onPress={explainInterest} style={local.notice}>
        <Text style={local.noticeText}>按期还款无利息，未按期还款将收取罚息</Text>
        <SvgIcon.AlertCircle size={16} color={Theme.PRIMARY_TEXT_COLOR} />
      </Touchable>
      <Text style={local.note}>
        以下还款日参考当天完成支付为准，实际还款日将从支付完成时间开始计算。
      </Text>
      <ScrollView>
        <Table data={plans} width={width - SIDE_ROOM}>
          <Table.Column
            title="期数"
            width={56}
            renderText={({ id: instalment }: RepaymentPlan) => `第${instalment}期`}
          />
          <Table.Column
            title="还款金额"
            width={80}
            renderText={({ amount }: RepaymentPlan) => formatPlainMoney(amount)}
          />
          <Table.Column
            title={isLoanTaken ? '还款日' : '最后还款日'}
            width={84}
            renderText={({ last_repay_date }: RepaymentPlan) => last_repay_date}
          />
          {isLoanTaken && (
            <Table.Column
              title="状态"
              width={52}
              renderItem={({ state }: RepaymentPlan) => (
                <Text style={[local.state, state === 'repaid' && { color: Theme.SUCCESS_COLOR }]}>
                  {stateLabels[state]}
                </Text>
              )}
            />
          )}
        </Table>
      </ScrollView>
    </Popup>
  );
}

/**
 * The sheet has a fixed height, so a long plan scrolls inside the ScrollView while the notice and
 * the note stay in view.
 */
const local = StyleSheet.create({
  sheet: { height: 360 },
  notice: {
    ...styles.layoutRowSpaceBetweenCenter,
    paddingHorizontal: Theme.PADDING_MD,
    paddingVertical: Theme.PADDING_SM,
    backgroundColor: Theme.PRIMARY_COLOR,
  },
  noticeText: { fontSize: Theme.FONT_SIZE_SM, color: Theme.PRIMARY_TEXT_COLOR },
  note: {
    padding: Theme.PADDING_MD,
    fontSize: Theme.FONT_SIZE_SM,
    lineHeight: Theme.LINE_HEIGHT_SM,
    color: Theme.CAPTION_TEXT_COLOR,
  },
  state: { fontSize: Theme.TABLE_FONT_SIZE, color: Theme.TEXT_COLOR },
});
