/*
 * Draws the short line at the right of an order's heading, in the list and on the detail screen.
 * The viewing side picks one of two components, and both receive the same order and font size.
 * Both color their line by the order's state.
 */
import { StyleSheet, View } from 'react-native';
import { Tag } from '#components/layout/Tag.tsx';
import { Text } from '#components/text/Text.tsx';
import { PurchaseOrderConstants } from '#features/purchase_orders/constants.ts';
import type { PurchaseOrder } from '#features/purchase_orders/records.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import type { OrderView } from '../store/order_side';
import { stateColor } from '../store/order_texts';

interface StateTagProps {
  scene: OrderView;
  item: PurchaseOrder;
  /**
   * The line height follows from it by a factor of 1.4: a size of 20 gives 28, and 13 gives 18.2.
   */
  fontSize: number;
}

/** For a retailer: who pays the order. For a distributor: the state of the order. */
export const DistributionStateTag = ({ scene: view, ...tag }: StateTagProps) =>
  view === 'retailer' ? <PayerLine {...tag} /> : <StateLine {...tag} />;

type LineProps = Omit<StateTagProps, 'scene'>;

function PayerLine({ item, fontSize }: LineProps) {
  const { state, person_names, promissory_person_name } = item;
  // An order without `person_names` shows no line in any state.
  if (!person_names) return null;
  // An order that is being delivered waits for the person who has promised to pay.
  const isWaiting = state === PurchaseOrderConstants.DELIVERING;
  // During delivery the line reads "等待", the promised payer and "付款". In other states it starts
  // with "由" and names `person_names`.
  const name = isWaiting ? promissory_person_name : person_names;
  return (
    <Text style={[local.line, { fontSize, lineHeight: fontSize * 1.4, color: stateColor(item) }]}>
      {isWaiting ? '等待' : '由'}
      <Text style={[local.name, { fontSize }]}>{name}</Text>
      付款
    </Text>
  );
}

/** Tells whether the sales goal was reached. The index is the order's `goal_state`. */
const goals = [
  { text: '未达标', color: '#FF5D5D', background: 'rgba(255, 93, 93, 0.1)' },
  { text: '达标', color: '#48ACBA', background: 'rgba(72, 172, 186, 0.1)' },
];

function StateLine({ item, fontSize }: LineProps) {
  const goalState = item.configuration?.goal_state;
  // The check has to be against undefined, because 0 is a valid index and means that the goal was
  // missed. A missing configuration, or a number with no entry in `goals`, leaves the tag out.
  const goal = goalState !== undefined && goals[goalState];
  return (
    <View style={local.state}>
      <Text style={[local.line, { fontSize, lineHeight: fontSize * 1.4, color: stateColor(item) }]}>
        {PurchaseOrderConstants.PURCHASE_ORDER_STATES[item.state]?.label}
      </Text>
      {goal && (
        <Tag color={goal.background} textColor={goal.color} style={local.goal}>
          {goal.text}
        </Tag>
      )}
    </View>
  );
}

/**
 * Both lines may shrink, so a long text wraps to the right edge instead of pushing its neighbors
 * out of the row.
 */
const local = StyleSheet.create({
  line: { flexShrink: 1, fontWeight: '600', textAlign: 'right' },
  name: { fontWeight: '600', color: '#FF5D5D' },
  goal: { alignSelf: 'center' },
  state: { ...styles.layoutRowEndCenter, gap: Theme.PADDING_XS },
});
