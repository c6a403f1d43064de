/*
 * Draws the choice between a proposed split of an order and a single payer picked by hand. It
 * holds no state: the current choice comes in as a prop, `readChoice` interprets it against the
 * allocation, and a press hands a new choice to `onChoose`. The parent has to store that choice
 * and pass it back, or the marks on the screen won't move. The manual part appears only if there
 * are at least two payers to choose from.
 */
import { StyleSheet, View } from 'react-native';
import { overTotalBand } from '#apps/ordering/credit_payment/TotalBand.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import type { Payer, PayerAllocation } from '#features/purchase_orders/records.ts';
import { formatPlainMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { type PayerChoice, pickPayer, readChoice, takeProposal } from '../store/payer_choice';

/**
 * The two belong together, because `readChoice` needs both. A row shows as picked only if the
 * selection contains the very same object as `allocation.choose`, since `includes` compares
 * objects by identity.
 */
export interface AllocationProps {
  allocation: PayerAllocation;
  choice: PayerChoice;
}

/**
 * `onChoose` gets the complete next choice, not a change that the parent has to merge.
 */
interface PayerOptionsProps extends AllocationProps {
  onChoose: (choice: PayerChoice) => void;
}

/** Offers to split an order as proposed, or to choose the one legal person who pays it. */
export function PayerOptions({ allocation, choice, onChoose }: PayerOptionsProps) {
  // In the proposal, `amount` is what a payer has available and `lock_amount` is the proposed
  // share. With 500 available and a share of 300, the row shows both figures. A missing share
  // counts as 0 and leaves only the 500. In the manual list, one payer has to cover the whole
  // order: for a total of 1000, a payer with 800 is disabled, and one with exactly 1000 isn't.
  // `Number` makes that comparison numeric even if the amounts are strings, where '800' would rank
  // above '1000'.
  const { choose: payers, acquiescence: proposal, total_amount } = allocation;
  // One option gets `takesProposal` and the other its negation, so exactly one radio button is on.
  // A press on the manual option changes only that flag and carries over the rest of `choice`.
  const { takesProposal, selected } = readChoice(allocation, choice);
  return (
    <View style={[local.box, overTotalBand]}>
      <Option
        label="系统为您推荐"
        isChosen={takesProposal}
        onPress={() => onChoose(takeProposal(choice))}
      />
      {proposal.map(({ owner_name, amount: available, lock_amount: share = 0 }, index) => (
        <View key={index} style={local.payer}>
          <View style={styles.fill}>
            <Text style={local.name}>{owner_name}</Text>
            <Text style={local.small}>{formatPlainMoney(available, '￥')}</Text>
          </View>
          {share > 0 && <Text style={local.share}>{formatPlainMoney(share, '￥')}</Text>}
        </View>
      ))}
      {payers.length > 1 && (
        <>
          <Option
            label="选择付款人"
            isChosen={!takesProposal}
            onPress={() => onChoose({ ...choice, takesProposal: false })}
          />
          {payers.map((payer) => (
            <PayerRow
              key={payer.financial_account_id}
              payer={payer}
              isPicked={selected.includes(payer)}
              disabled={Number(payer.amount) < Number(total_amount)}
              onPress={() => onChoose(pickPayer(payer))}
            />
          ))}
        </>
      )}
    </View>
  );
}

interface OptionProps {
  label: string;
  isChosen: boolean;
  onPress: () => void;
}

const Option = ({ label, isChosen, onPress }: OptionProps) => (
  <Touchable
    accessibilityRole="radio"
    accessibilityState={{ checked: isChosen }}
    onPress={onPress}
    style={local.option}
  >
    <View style={[local.radio, isChosen && local.radioOn]}>
      {isChosen && <View style={local.dot} />}
    </View>
    <Text style={local.label}>{label}</Text>
  </Touchable>
);

interface PayerRowProps {
  payer: Payer;
  isPicked: boolean;
  disabled: boolean;
  onPress: () => void;
}

/**
 * `disabled` is passed twice: the prop blocks the press, and the accessibility state announces it
 * to screen readers. The available amount stays readable on a disabled row, which shows the user
 * why this payer can't be picked.
 */
const PayerRow = ({ payer, isPicked, disabled, onPress }: PayerRowProps) => (
  <Touchable
    accessibilityRole="checkbox"
    accessibilityState={{ checked: isPicked, disabled }}
    disabled={disabled}
    onPress={onPress}
    style={[local.payer, disabled && local.disabled]}
  >
    <Glyph
      name={isPicked ? 'check-circle' : 'check-circle-outline'}
      size={20}
      color={isPicked ? Theme.CORVAN_DEPUTY_COLOR : Theme.GRAY_4}
    />
    <Text style={[local.name, styles.fill]}>
      {payer.owner_name}
      <Text style={local.small}>{`（可用额度${formatPlainMoney(payer.amount, '￥')}）`}</Text>
    </Text>
  </Touchable>
);

/**
 * The circles depend on a radius of half the width, 10 for 20 and 6 for 12, so change these sizes
 * in pairs. The left margin of `payer` sets the payers in beneath their option.
 */
const local = StyleSheet.create({
  box: {
    marginHorizontal: Theme.PADDING_MD,
    marginBottom: Theme.PADDING_MD,
    paddingHorizontal: Theme.PADDING_LG,
    paddingVertical: Theme.PADDING_SM,
    borderRadius: 10,
    backgroundColor: Theme.WHITE,
  },
  option: { ...styles.layoutRowStartCenter, gap: Theme.PADDING_SM, minHeight: 44 },
  radio: {
    ...styles.layoutCenterCenter,
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: Theme.GRAY_5,
  },
  radioOn: { borderColor: Theme.CORVAN_DEPUTY_COLOR },
  dot: { width: 12, height: 12, borderRadius: 6, backgroundColor: Theme.CORVAN_DEPUTY_COLOR },
  label: { fontSize: 15, lineHeight: 22, fontWeight: '500', color: Theme.TEXT_COLOR },
  payer: {
    ...styles.layoutRowStartCenter,
    gap: Theme.PADDING_SM,
    minHeight: 48,
    marginLeft: 28,
    paddingVertical: Theme.PADDING_XS,
  },
  disabled: { opacity: Theme.DISABLED_OPACITY },
  name: { fontSize: 14, lineHeight: 20, color: Theme.TEXT_COLOR },
  small: { fontSize: 12, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
  share: { ...styles.number, fontSize: 18, lineHeight: 24, color: Theme.TEXT_COLOR },
});
