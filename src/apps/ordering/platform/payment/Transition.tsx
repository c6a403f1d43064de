/*
 * Shows a full-screen explanation in three steps before the first loan, and starts the payment
 * when the steps are finished. The state `order` is both the content and the switch: the overlay
 * is visible as long as it is set. Going back clears it without paying.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { markFirstLoan } from '#apps/ordering/credit_payment/first_loans.ts';
import { StepGuideMask } from '#apps/ordering/credit_payment/StepGuideMask.tsx';
import { NavBar } from '#components/bars/NavBar.tsx';
import { Overlay } from '#components/overlay/Overlay.tsx';
import { styles } from '#shell/common/styles.ts';
import type { EosOrder } from '../order_records';

export interface TransitionRef {
  /** Shows the explanation before the first loan on this phone. Later orders are paid at once. */
  showIfNeeded(order: EosOrder): Promise<void>;
  /**
   * Shows the explanation in any case, without checking whether this is the first loan.
   */
  show(order: EosOrder): void;
  /** Closes the explanation without paying. */
  hide(): void;
}

interface TransitionProps {
  ref?: Ref<TransitionRef>;
  /** Starts the payment after the explanation. */
  pay: (order: EosOrder) => void;
}

/**
 * The highest period is the number of instalments, so periods 1, 2 and 3 give 3. The leading 1
 * covers an order without payments, for which `Math.max` would return `-Infinity`.
 */
const instalmentCount = ({ payments }: EosOrder) =>
  Math.max(1, ...payments.map(({ period }) => period));

/** Explains in three steps how a loan pays an order. */
export function Transition({ ref, pay }: TransitionProps) {
  const [order, setOrder] = useState<EosOrder | null>(null);
  const { width, height } = useWindowDimensions();
  const hide = () => setOrder(null);
  useImperativeHandle(ref, () => ({
    async showIfNeeded(next) {
      // Runs before the steps are shown, so it can't depend on whether the user finishes them or
      // pays.
      const isFirstLoan = await markFirstLoan('eos_loan');
      if (isFirstLoan) setOrder(next);
      else pay(next);
    },
    show: setOrder,
    hide,
  }));
  return (
    <Overlay visible={!!order} onBackKey={hide}>
      {order && (
        <View style={[local.page, { width, height }]}>
          <NavBar onBack={hide} />
          <View style={styles.fill}>
            <StepGuideMask
              helpContentStep1="岚拓平台与澄川银行合作为您提供贷款业务。本次借款用于支付您在采货台上的订单。"
              helpContentStep2="本次借款由经销商贴息，请按账单还款，账单逾期所产生的利息需由您承担。"
              helpContentStep3={`按照您在采货台所下的商品订单，本次借款需分${instalmentCount(order)}期还清。超期未还，银行将会降低您的额度并限制后续用款。6个月后未完成还款，则会在您的个人征信中增加逾期记录。`}
              finish={() => {
                // Clearing the state doesn't affect `order` in this closure, so the next line
                // still passes on the order that was explained.
                hide();
                pay(order);
              }}
            />
          </View>
        </View>
      )}
    </Overlay>
  );
}

const local = StyleSheet.create({ page: { flexShrink: 1 } });
