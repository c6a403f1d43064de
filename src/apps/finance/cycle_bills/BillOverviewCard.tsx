/*
 * Draws the head of a bill: two pickers, a state label, and the sums of the bill and of the chosen
 * repayment day. Picking a month reports a choice made from that bill, while picking a day keeps
 * the current choice and replaces only its `planId`. The card has no state, so the picked plan is
 * looked up again on each render.
 */
import { StyleSheet, View } from 'react-native';
import { ChoiceButton } from '#components/picker/ChoiceButton.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { isSameId } from '#store/answer.ts';
import {
  type BillChoice,
  type CycleBill,
  choiceOf,
  dayLabel,
  isSettling,
  listedPlans,
  remainingAmount,
} from './records';
import { Sum } from './Sum';

/** The labels of a bill or a repayment day by its `state`. */
const stateLabels: Record<string, string> = {
  draft: '未出账',
  published: '未结清',
  min_repayment: '未结清',
  repaid: '已结清',
};

interface BillOverviewCardProps {
  /** The shown bill. */
  overviewData: CycleBill;
  /** The bills to choose from. */
  bills: CycleBill[];
  /**
   * `planId` selects the repayment day, and `month` fills the first picker as long as it has no
   * chosen label.
   */
  current: BillChoice;
  onChoose: (choice: BillChoice) => void;
  /** Loads the shown bill again. */
  refresh: () => void;
}

/** The totals of a bill. The user can choose another month or repayment day. */
export function BillOverviewCard({
  overviewData: bill,
  bills,
  current,
  onChoose,
  refresh,
}: BillOverviewCardProps) {
  // Plans that are still settling are removed before the lookup below, so they can neither be
  // picked nor be shown as the current day.
  const plans = listedPlans(bill).filter((plan) => !isSettling(plan));
  // Undefined if no remaining plan matches. The card then shows only the sums of the whole bill.
  const plan = plans.find(({ id }) => isSameId(id, current.planId));
  // `bills` may lack the shown bill, because it holds only the loaded pages.
  const choosableBills = onePerMonth([bill, ...bills]);
  // The state of the plan goes before that of the bill: a `repaid` plan on a `published` bill
  // shows 已结清. An unlisted state gives no label at all.
  const stateLabel = stateLabels[(plan ?? bill).state];
  return (
    <View style={local.card}>
      <View style={local.choices}>
        <ChoiceButton
          onWhite
          options={choosableBills.map((one) => ({ label: one.bill_month, value: one }))}
          chosen={bill}
          placeholder={current.month}
          onChoose={(one) => onChoose(choiceOf(one))}
          onRepeat={refresh}
        />
        <ChoiceButton
          onWhite
          options={plans.map((one) => ({ label: dayLabel(one), value: one.id }))}
          chosen={plan?.id}
          placeholder="全部回款日"
          onChoose={(id) => onChoose({ ...current, planId: id })}
          onRepeat={refresh}
        />
        {!!stateLabel && <Text style={local.state}>{stateLabel}</Text>}
      </View>
      {!!plan && (
        <View style={local.figures}>
          <Sum centered title={`${dayLabel(plan)}金额`} amount={plan.total_ship_amount} />
          <Sum centered title="剩余应还" amount={remainingAmount(plan)} />
        </View>
      )}
      <View style={local.figures}>
        <Sum centered title="本期账单金额" amount={bill.total_ship_amount} />
        <Sum centered title="本期剩余应还" amount={bill.left_amount} />
      </View>
    </View>
  );
}

/** Keeps the first bill of each month. The latest month comes first. */
function onePerMonth(bills: CycleBill[]) {
  // The order of the input matters. The shown bill is passed first, so it is kept for its month
  // and the picker's option is the same object as its `chosen` value.
  const byMonth = new Map<string, CycleBill>();
  for (const bill of bills) {
    // A bill without a month is skipped, since it would be an option without a label.
    if (bill.bill_month && !byMonth.has(bill.bill_month)) byMonth.set(bill.bill_month, bill);
  }
  // The months are compared as text, which matches the order in time only if they all have the
  // same width: "2024-11" comes before "2024-03" here, but "2024-9" would come before "2024-10".
  return [...byMonth.values()].sort((one, other) => other.bill_month.localeCompare(one.bill_month));
}

/**
 * The automatic left margin of `state` pushes the label to the far end of the row of pickers.
 */
const local = StyleSheet.create({
  card: {
    gap: Theme.PADDING_MD,
    marginBottom: Theme.PADDING_SM,
    padding: Theme.PADDING_LG,
    borderBottomLeftRadius: 12,
    borderBottomRightRadius: 12,
    backgroundColor: Theme.WHITE,
  },
  choices: { ...styles.layoutRowStartCenter, gap: Theme.PADDING_SM },
  state: {
    marginLeft: 'auto',
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: Theme.GRAY_5,
    fontSize: 12,
    lineHeight: 22,
    color: Theme.CAPTION_TEXT_COLOR,
  },
  figures: { flexDirection: 'row' },
});
