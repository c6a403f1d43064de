/*
 * Lists the loaded plans as radio rows and stores the one that is pressed. The component holds no
 * choice itself: a press dispatches the plan, and the new choice comes back from the parent as
 * `chosen`. `LoadedView` receives the load state together with `reload`, and a separate text
 * stands in for an empty list. The hint to choose a plan appears only if there are plans and none
 * is chosen.
 */
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Checkbox } from '#components/form/Checkbox.tsx';
import { CellGroup } from '#components/layout/CellGroup.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { Price } from '#components/text/Price.tsx';
import { Text } from '#components/text/Text.tsx';
import { fenToYuanText } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import type { StateOf } from '#store/load_types.ts';
import { PlusMemberOpenAction } from '../store/actions';
import type { plusMemberConfigs } from '../store/customer';
import type { PlusBuyPlan } from '../store/plans';

interface PlanChoiceProps {
  plans: StateOf<typeof plusMemberConfigs> & { reload: () => void };
  /**
   * Has to be the very object from `plans.result`: the rows compare with `===`, so a copy with the
   * same ids would leave them all unchecked.
   */
  chosen?: PlusBuyPlan;
}

/** Lists the PLUS plans, of which the guide chooses one. */
export function PlanChoice({ plans, chosen }: PlanChoiceProps) {
  // Each row's key joins two ids with a space, so that the pairs 1, 23 and 12, 3 don't both become
  // "123".
  const dispatch = useDispatch();
  // `result` is used without a null check, so it must be an array even before the plans have
  // loaded.
  const { result } = plans;
  return (
    <CellGroup inset>
      <View style={local.heading}>
        <Text style={local.title}>选择PLUS套餐</Text>
        {!chosen && !!result.length && <Text style={local.fault}>请选择套餐</Text>}
      </View>
      <LoadedView
        store={plans}
        isEmpty={!result.length}
        empty={<Text style={local.none}>暂无可开通的套餐</Text>}
        style={local.state}
      >
        {result.map((plan) => (
          <PlanRow
            key={`${plan.config_id} ${plan.id}`}
            plan={plan}
            isChosen={plan === chosen}
            onChoose={() => dispatch(PlusMemberOpenAction.setSelectedPlusMemberConfig(plan))}
          />
        ))}
      </LoadedView>
    </CellGroup>
  );
}

interface PlanRowProps {
  plan: PlusBuyPlan;
  isChosen: boolean;
  onChoose: () => void;
}

/**
 * The chosen row is disabled, so a plan can be replaced by another but not deselected. The
 * checkbox isn't touchable itself, which leaves the press to the row. Fees are in fen and shown in
 * yuan: 9900 becomes 99. `Number` also accepts a fee that arrives as text.
 */
const PlanRow = ({ plan, isChosen, onChoose }: PlanRowProps) => (
  <Touchable
    accessibilityRole="radio"
    accessibilityState={{ checked: isChosen }}
    disabled={isChosen}
    onPress={onChoose}
    style={local.plan}
  >
    <Checkbox touchable={false} value={isChosen} />
    <Text style={local.name}>{plan.name}</Text>
    <Price value={Number(plan.open_fee) / 100} />
    <Text style={local.original}>¥{fenToYuanText(plan.original_fee)}</Text>
  </Touchable>
);

const local = StyleSheet.create({
  heading: { ...styles.layoutRowStartCenter, gap: 8, paddingTop: 12, paddingHorizontal: 16 },
  title: { fontSize: 16, lineHeight: 24, fontWeight: '500', color: Theme.TEXT_COLOR },
  fault: { fontSize: 12, color: Theme.DANGER_COLOR },
  state: { minHeight: 96, paddingVertical: 16 },
  none: { padding: 16, color: Theme.CAPTION_TEXT_COLOR },
  plan: {
    ...styles.layoutRowStartCenter,
    gap: 8,
    minHeight: 48,
    paddingVertical: 6,
    paddingHorizontal: 16,
  },
  name: { flex: 1, fontSize: 14, lineHeight: 20, color: Theme.TEXT_COLOR },
  original: {
    fontSize: 12,
    color: Theme.CAPTION_TEXT_COLOR,
    textDecorationLine: 'line-through',
  },
});
