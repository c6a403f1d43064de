import { ShopAction } from '#apps/cashier/current_shop.ts';
import { PayAction } from '#apps/cashier/trades/payments.ts';
import { yuanToFen } from '#shell/common/money.ts';
import { actionGroup, none } from '#store/actions.ts';
import { slice } from '#store/slices.ts';
import { type KeyType, processKey } from './keypad';
import type { CashierIdentity } from './signed_request';

export const CashierAction = actionGroup({
  signIn: (identity: Partial<CashierIdentity>) => ({ identity }),
  typeKey: (keyType: KeyType, keyValue: string) => ({ keyType, keyValue }),
  /** It is to be collected, whether that succeeds or is given up, or something else was opened meanwhile. */
  endAmount: none,
});

interface CashierState {
  /** The amount in yuan, as typed. */
  displayText: string;
  identity: CashierIdentity;
  /** The payment of this very amount, until another key is pressed. */
  collected: string | null;
  /** It was to be collected, or typed before the keypad was left, until another key is pressed. */
  isEnded: boolean;
}

const initial: CashierState = {
  displayText: '',
  identity: {} as CashierIdentity,
  collected: null,
  isEnded: false,
};

const collects = ({ displayText }: CashierState, payment: string, amount: number) =>
  yuanToFen(displayText) === amount ? { collected: payment } : {};

/** Nothing is left to collect of it. A refused amount stays. */
const settled = ({ collected }: CashierState, payment: string) =>
  collected === payment ? { displayText: '', collected: null } : {};

/** The keypad's amount, and who collects it. */
export const cashier = slice({ ...CashierAction, ...ShopAction, ...PayAction }, initial, {
  SET_CURRENT_SHOP: ({ identity }, { shop }) => ({
    identity: { ...identity, shop_code: shop.code, shop_name: shop.name },
  }),
  SIGN_IN: (state, { identity }) => ({
    identity: { ...state.identity, ...identity },
    isEnded: true,
  }),
  // A digit after an amount that was collected, given up or left belongs to the next buyer's. A point goes on with it.
  TYPE_KEY: ({ displayText, collected, isEnded }, { keyType, keyValue }) => {
    const begins = keyType === 'number' && (keyValue !== '.' || displayText.includes('.'));
    const text = (collected || isEnded) && begins ? '' : displayText;
    return { displayText: processKey(text, keyType, keyValue), collected: null, isEnded: false };
  },
  END_AMOUNT: () => ({ isEnded: true }),
  CREATE_TRADE: (state, { payment, collection }) => collects(state, payment, collection.amount),
  SHOW_PAYMENT: (state, { payment, amount }) => collects(state, payment, amount),
  END_TRADE: (state, { payment, state: end }) =>
    end === 'TRADE_SUCCESS' ? settled(state, payment) : {},
  // He may have typed it once more before he looked.
  READ_PAID: (state, { payment }) => settled(state, payment),
  CANCEL_PAY_DONE: (state, { payment }) => settled(state, payment),
});
