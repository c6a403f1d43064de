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

const stamps: Record<string, string> = {
  draft: '未出账',
  published: '未结清',
  min_repayment: '未结清',
  repaid: '已结清',
};

interface BillOverviewCardProps {
  /** The shown bill. */
  overviewData: CycleBill;
  /** The other bills that can be chosen. */
  bills: CycleBill[];
  current: BillChoice;
  onChoose: (choice: BillChoice) => void;
  /** Loads the shown bill again. */
  onRepeat: () => void;
}

/** The head of a bill, where another month or day can be chosen. */
export function BillOverviewCard({
  overviewData,
  bills,
  current,
  onChoose,
  onRepeat,
}: BillOverviewCardProps) {
  const plans = listedPlans(overviewData).filter((plan) => !isSettling(plan));
  const plan = plans.find(({ id }) => isSameId(id, current.planId));
  const months = [overviewData, ...bills]
    .filter(
      ({ bill_month }, index, all) =>
        bill_month && all.findIndex((bill) => bill.bill_month === bill_month) === index,
    )
    .sort((one, other) => other.bill_month.localeCompare(one.bill_month));
  const stamp = stamps[(plan ?? overviewData).state];
  return (
    <View style={local.card}>
      <View style={local.choices}>
        <ChoiceButton
          onWhite
          options={months.map((bill) => ({ label: bill.bill_month, value: bill.id }))}
          chosen={overviewData.id}
          placeholder={current.month}
          onChoose={(id) => onChoose(choiceOf(months.find((bill) => bill.id === id)!))}
          onRepeat={onRepeat}
        />
        <ChoiceButton
          onWhite
          options={plans.map((one) => ({ label: dayLabel(one), value: one.id }))}
          chosen={plan?.id}
          placeholder="全部回款日"
          onChoose={(id) => onChoose({ ...current, planId: id })}
          onRepeat={onRepeat}
        />
        {!!stamp && <Text style={local.stamp}>{stamp}</Text>}
      </View>
      {!!plan && (
        <View style={local.figures}>
          <Sum centered title={`${dayLabel(plan)}金额`} amount={plan.total_ship_amount} />
          <Sum centered title="剩余应还" amount={remainingAmount(plan)} />
        </View>
      )}
      <View style={local.figures}>
        <Sum centered title="本期账单金额" amount={overviewData.total_ship_amount} />
        <Sum centered title="本期剩余应还" amount={overviewData.left_amount} />
      </View>
    </View>
  );
}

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
  stamp: {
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
