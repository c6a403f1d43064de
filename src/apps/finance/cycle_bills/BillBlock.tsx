/*
 * Draws one bill as a heading and a row for each plan that `listedPlans` returns. The data has
 * three levels, the bill, its repayment plans and the persons' shares, and each level chooses its
 * labels by its own `state`. The heading shows the bill's `left_amount`, while plans and shares
 * get their debt from `remainingAmount`. Whether a row is expanded is kept in that row; opening a
 * plan is left to the caller through `onOpen`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { formatPlainMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import {
  type BillRepayPlan,
  type CycleBill,
  isSettling,
  listedPlans,
  type PersonRepayPlan,
  remainingAmount,
} from './records';

/**
 * Affects only the title side of a row, which folds for "company" and is plain text for "owner".
 * The amounts side works the same for both.
 */
type Debtor = 'company' | 'owner';

interface BillBlockProps {
  bill: CycleBill;
  /**
   * Whose bill it is: the company's, or that of a legal person. A company's repayment days can be expanded to show the
   * shares of the legal persons.
   */
  debtor: Debtor;
  /**
   * Receives the pressed plan, not the bill. It is not called for a plan that `isSettling`
   * accepts.
   */
  onOpen: (plan: BillRepayPlan) => void;
}

/** A bill with its repayment days. */
export const BillBlock = ({ bill, debtor, onOpen }: BillBlockProps) => (
  <View style={local.bill}>
    <View style={local.head}>
      <View style={styles.fill}>
        <Text style={local.title}>{bill.title}</Text>
        <Text style={local.caption}>账单金额{formatPlainMoney(bill.total_ship_amount, '￥')}</Text>
      </View>
      {bill.state === 'draft' && <Text style={local.caption}>未出账</Text>}
      {bill.state === 'published' && <DebtLabel amount={bill.left_amount} />}
      {bill.state === 'repaid' && <Text style={[local.caption, local.settled]}>已结清</Text>}
    </View>
    {listedPlans(bill).map((plan) => (
      <PlanRow key={plan.id} item={plan} debtor={debtor} onOpen={onOpen} />
    ))}
  </View>
);

/**
 * The inner text inherits size and line height from the caption around it, so `owed` only needs to
 * set the number style and the colour.
 */
const DebtLabel = ({ amount }: { amount?: number }) => (
  <Text style={local.caption}>
    剩余应还<Text style={local.owed}>{formatPlainMoney(amount, '￥')}</Text>
  </Text>
);

interface PlanRowProps {
  item: BillRepayPlan;
  debtor: Debtor;
  onOpen: (plan: BillRepayPlan) => void;
}

/**
 * The title and the amounts are two separate touch targets side by side, so that expanding a row
 * never opens the plan. The title element is built once and used in both branches.
 */
function PlanRow({ item, debtor, onOpen }: PlanRowProps) {
  // Each row starts folded and keeps its own state, tied to `plan.id` by the key in `BillBlock`.
  // For an "owner" nothing can set it, so the shares stay hidden there.
  const [isExpanded, setExpanded] = useState(false);
  // A settling plan loses the press, the button role and the chevron together. A blank of the
  // chevron's width takes its place, which keeps the amounts of all rows aligned.
  const isOpenable = !isSettling(item);
  const title = <Text style={local.planTitle}>{item.title}</Text>;
  return (
    <View style={local.plan}>
      <View style={local.planLine}>
        {debtor === 'company' ? (
          <Touchable
            accessibilityState={{ expanded: isExpanded }}
            onPress={() => setExpanded(!isExpanded)}
            style={local.toggle}
          >
            <FoldArrow isExpanded={isExpanded} />
            {title}
          </Touchable>
        ) : (
          <View style={local.toggle}>{title}</View>
        )}
        <Touchable
          accessibilityRole={isOpenable ? 'button' : undefined}
          disabled={!isOpenable}
          onPress={() => onOpen(item)}
          style={local.amounts}
        >
          <View style={local.figures}>
            <Text style={local.amount}>{formatPlainMoney(item.total_ship_amount, '￥')}</Text>
            <PlanState {...item} />
          </View>
          {isOpenable ? (
            <Glyph name="chevron-right" size={20} color={Theme.GRAY_5} />
          ) : (
            <View style={local.noChevron} />
          )}
        </Touchable>
      </View>
      {isExpanded &&
        item.person_repay_plans.map((person, index) => <PersonShare key={index} person={person} />)}
    </View>
  );
}

/**
 * Folded, the downward glyph is turned by -90 degrees and points right. The surrounding box stays
 * 24 wide for both glyph sizes, so the title does not shift when the row is toggled.
 */
export const FoldArrow = ({ isExpanded }: { isExpanded: boolean }) => (
  <View style={[local.arrow, !isExpanded && local.folded]}>
    <Glyph name="menu-down" size={isExpanded ? 24 : 20} color={Theme.GRAY_6} />
  </View>
);

/**
 * The overdue label is independent of the state label, so both can appear. A published plan that
 * is breaching by 3 days reads "已逾期3天" followed by the remaining debt; once repaid, it reads
 * "逾期3天" and "已结清". With 0 or no days, the number is left out. After the minimum repayment, the
 * plan shows that fact in place of the remaining amount.
 */
function PlanState(plan: BillRepayPlan) {
  const { state, overdue_days } = plan;
  return (
    <View style={local.labels}>
      <OverdueLabel {...plan} days={overdue_days ? `${overdue_days}天` : ''} />
      {(state === 'published' || state === 'draft') && <DebtLabel amount={remainingAmount(plan)} />}
      {state === 'repaid' && <Text style={[local.caption, local.settled]}>已结清</Text>}
      {state === 'min_repayment' && (
        <Text style={[local.caption, local.minimum]}>已还最低还款</Text>
      )}
    </View>
  );
}

/**
 * Only these two fields decide the label, so a whole plan and a person's share can both be spread
 * into it.
 */
interface OverdueLabelProps extends Pick<PersonRepayPlan, 'state' | 'overdue_state'> {
  /**
   * The number with its unit, as "3天", or "" to show the word alone.
   */
  days: string;
}

/**
 * Nothing is shown unless the state is "breaching". "已" is dropped after repayment, as the delay
 * is then over.
 */
const OverdueLabel = ({ state, overdue_state, days }: OverdueLabelProps) =>
  overdue_state === 'breaching' ? (
    <Text style={local.overdue}>
      {state === 'repaid' ? '' : '已'}逾期{days}
    </Text>
  ) : null;

/**
 * One person's part of a plan, shown under the expanded row. It keeps no state, which is why
 * `PlanRow` can use the index as its key. Unlike `PlanState`, it words a published debt as "剩余…待还"
 * without the currency sign, and it has no label for "min_repayment".
 */
function PersonShare({ person }: { person: PersonRepayPlan }) {
  const { state, overdue_days } = person;
  return (
    <View style={local.person}>
      <Text style={[local.caption, local.name]}>{person.person_name}</Text>
      <View style={local.figures}>
        <Text style={local.share}>{formatPlainMoney(person.total_ship_amount, '￥')}</Text>
        <View style={local.labels}>
          <OverdueLabel {...person} days={`${overdue_days}天`} />
          {state === 'published' && (
            <Text style={local.caption}>
              剩余
              <Text style={local.owed}>{formatPlainMoney(remainingAmount(person))}</Text>
              待还
            </Text>
          )}
          {state === 'draft' && <DebtLabel amount={remainingAmount(person)} />}
          {state === 'repaid' && <Text style={[local.caption, local.settled]}>已结清</Text>}
        </View>
      </View>
    </View>
  );
}

/**
 * Some widths depend on each other. `noChevron` is 20 wide like the chevron it replaces, and the
 * right padding of `person` is also 20, so that the shares end at the same edge as the plan
 * amounts above them. Change the three together.
 */
const local = StyleSheet.create({
  bill: {
    paddingHorizontal: Theme.PADDING_LG,
    paddingVertical: Theme.PADDING_MD,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
    backgroundColor: Theme.WHITE,
  },
  head: { ...styles.layoutRowSpaceBetweenCenter, gap: Theme.PADDING_SM },
  title: { fontSize: 16, fontWeight: '600', lineHeight: 24, color: Theme.TEXT_COLOR },
  caption: { fontSize: 12, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
  owed: { ...styles.number, color: Theme.DANGER_COLOR },
  settled: { color: Theme.SUCCESS_COLOR },
  minimum: { color: Theme.WARNING_COLOR },
  plan: {
    marginTop: Theme.PADDING_SM,
    paddingHorizontal: Theme.PADDING_SM,
    borderRadius: 6,
    backgroundColor: Theme.GRAY_1,
  },
  planLine: { ...styles.layoutRowSpaceBetweenCenter, minHeight: 56 },
  // Leaves room for the amounts beside a long title.
  toggle: {
    ...styles.layoutRowStartCenter,
    maxWidth: '40%',
    minHeight: 44,
    paddingRight: Theme.PADDING_SM,
  },
  arrow: { ...styles.layoutCenterCenter, width: 24, height: 24 },
  folded: { transform: [{ rotate: '-90deg' }] },
  planTitle: { flexShrink: 1, fontSize: 14, color: Theme.TEXT_COLOR },
  amounts: { ...styles.layoutRowEndCenter, flex: 1, paddingVertical: Theme.PADDING_SM },
  figures: { flexShrink: 1, alignItems: 'flex-end' },
  noChevron: { width: 20 },
  amount: { ...styles.number, fontSize: 15, lineHeight: 22, color: Theme.TEXT_COLOR },
  share: { ...styles.number, fontSize: 13, lineHeight: 20, color: Theme.TEXT_COLOR },
  labels: {
    ...styles.layoutRowEndCenter,
    flexWrap: 'wrap',
    columnGap: 6,
    rowGap: 2,
  },
  overdue: {
    paddingHorizontal: 4,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Theme.DANGER_COLOR,
    borderRadius: 2,
    fontSize: 11,
    lineHeight: 16,
    color: Theme.DANGER_COLOR,
  },
  name: { flexShrink: 1 },
  person: {
    ...styles.layoutRowSpaceBetweenCenter,
    ...styles.bt,
    gap: Theme.PADDING_SM,
    paddingVertical: Theme.PADDING_SM,
    paddingLeft: 20,
    paddingRight: 20,
  },
});
