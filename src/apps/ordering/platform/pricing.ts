import {
  type Cart,
  type CartItem,
  type CreditAccount,
  type EosProduct,
  type Id,
  type Limits,
  type OrderDraft,
  type OrderItem,
  type PartnerSetting,
  type PaymentMethod,
  PaymentTypes,
  PricePolicies,
  type ShopCart,
  type Stock,
} from './records';

// Every price, step, minimum and deferral of the platform is worked out here, and the screens show the result.
// Amounts are in whole fen.

/** Nobody knows it where one of the amounts wasn't told. */
export const sum = <T>(rows: T[], amount: (row: T) => number | undefined) =>
  rows.reduce((total, row) => total + Number(amount(row)), 0);

export const isSame = (one: unknown, other: unknown) =>
  one != null && other != null && String(one) === String(other);

// Quantities

export interface Steps {
  min?: number;
  max?: number;
  step?: number;
  packSize?: number;
}

const USUAL_PACK = 6;

/** In which steps something is ordered. */
export function stepsOf(goods: Limits): Steps {
  const multiple = (goods.is_limit_minimum_quantity && goods.minimum_quantity) || 0;
  const step = multiple || 1;
  return {
    min: step,
    step,
    packSize: multiple || USUAL_PACK,
    max: goods.stock ?? 0,
  };
}

/** The nearest quantity that can be ordered. Whole packs go before the upper bound; a bound of 0 is none. */
export function validQuantity(wanted: number, { min, max, step = 1 }: Steps): number {
  let quantity = Number.isFinite(wanted) ? wanted : 0;
  if (min) quantity = Math.max(min, quantity);
  if (max) quantity = Math.min(max, quantity);
  return Math.ceil(quantity / step) * step;
}

// Products

/** Whether each combination of options has a price of its own. */
export const hasOwnPrices = ({ price_policy }: EosProduct) =>
  price_policy !== PricePolicies.UNIFIED && price_policy !== PricePolicies.BRAND_GRADE;

const optionsOf = (choice: string) => (choice ? choice.split(' ') : []);

/** The first spec of which nothing is chosen. */
export const openSpec = ({ specs }: Pick<EosProduct, 'specs'>, choice: string) =>
  specs.find((_, index) => !optionsOf(choice)[index]);

/** The other choice that a press on an option makes. */
export function toggledChoice(specs: unknown[], choice: string, spec: number, option: Id): string {
  const chosen = specs.map((_, index) => optionsOf(choice)[index] ?? '');
  chosen[spec] = chosen[spec] === String(option) ? '' : String(option);
  return chosen.join(' ');
}

const matching = ({ stocks }: EosProduct, choice: string) =>
  stocks.find(({ option_ids }) => String(option_ids) === choice);

/** What a complete choice buys. */
export const stockOf = (product: EosProduct, choice: string): Stock | undefined =>
  product.stocks.length === 1 ? product.stocks[0] : matching(product, choice);

/** In fen. */
export type PriceRange = [lowest?: number, highest?: number];

/** The lowest and the highest price under this choice. */
export function priceRange(product: EosProduct, choice = ''): PriceRange {
  const stock = choice ? matching(product, choice) : undefined;
  return stock ? [stock.price, stock.price] : [product.min_price, product.max_price];
}

// The cart

export interface Counted {
  id: Id;
  quantity?: number;
}

export interface QuantityChange extends Counted {
  key: string;
  quantity: number;
  /** The line as the back-end told it when the user changed it. */
  before?: Counted;
}

/** Lines that are drawn with another quantity than the back-end knows, and what it knows. */
const known = new WeakMap<Counted, Counted>();

function withQuantity<Line extends Counted>(line: Line, quantity: number): Line {
  const changed = { ...line, quantity };
  known.set(changed, known.get(line) ?? line);
  return changed;
}

export const quantityChange = (line: Counted, quantity: number): QuantityChange => ({
  key: `quantity ${line.id}`,
  id: line.id,
  quantity,
  before: known.get(line) ?? line,
});

export type CartChange =
  | QuantityChange
  | { key: string; id: Id; selected: boolean }
  | { key: string; partnerCode: string; selected: boolean };

export const amountOf = (price?: number, quantity?: number) =>
  Math.round(Number(price) * Number(quantity));

function changedLine(line: CartItem, shop: ShopCart, change: CartChange): CartItem {
  if ('partnerCode' in change) {
    return shop.partner_code === change.partnerCode && line.selected !== change.selected
      ? { ...line, selected: change.selected }
      : line;
  }
  if (!isSame(line.id, change.id)) return line;
  if ('selected' in change) return { ...line, selected: change.selected };
  const { quantity } = change;
  const deal_amount = amountOf(line.deal_price ?? line.sale_price, quantity);
  return Object.assign(withQuantity(line, quantity), { deal_amount });
}

/** The cart as it will be. Lines that don't change stay the same records. */
export function changedCart(shops: ShopCart[], changes: CartChange[]): ShopCart[] {
  if (!changes.length) return shops;
  return shops.map((shop) => {
    const items = shop.items.map((line) =>
      changes.reduce((changed, change) => changedLine(changed, shop, change), line),
    );
    if (items.every((line, index) => line === shop.items[index])) return shop;
    const isWhole = items.every(({ selected, forbidden }) => selected || forbidden);
    return { ...shop, items, selected: isWhole };
  });
}

const isOrdered = ({ selected, forbidden }: CartItem) => selected && !forbidden;

/** By distributor, what can be ordered of the selected lines. */
export const orderedShops = (shops: ShopCart[]): ShopCart[] =>
  shops
    .map((shop) => ({ ...shop, items: shop.items.filter(isOrdered) }))
    .filter(({ items }) => items.length > 0);

export function cartTotals(shops: ShopCart[]) {
  const lines = orderedShops(shops).flatMap(({ items }) => items);
  return {
    amount: sum(lines, ({ deal_amount }) => deal_amount),
    quantity: sum(lines, ({ quantity }) => quantity),
  };
}

/** How many of a product the cart holds. */
export const quantityInCart = (shops: ShopCart[], product: EosProduct): number =>
  sum(
    shops
      .filter(({ partner_code }) => partner_code === product.partner_code)
      .flatMap(({ items }) => items)
      .filter((line) => isOrdered(line) && line.product_code === product.code),
    ({ quantity }) => quantity,
  );

/** Whether goods of earlier orders can be deferred with what is selected. */
export function canDefer({ items, settings }: Cart): boolean {
  const selected = items.flatMap((shop) =>
    shop.items.filter((line) => line.selected).map((line) => ({ ...line, shop })),
  );
  if (selected.some((line) => !line.is_support_finance)) return false;
  const partners = new Set(selected.map(({ shop }) => shop.partner_code));
  if (partners.size !== 1) return false;
  const setting: PartnerSetting | undefined = settings.find(({ partner_code }) =>
    partners.has(partner_code),
  );
  return !!setting?.proxy_enabled && setting.defer_enabled;
}

// The checkout

/** The order as it will be. */
export function changedDraft(draft: OrderDraft, changes: QuantityChange[]): OrderDraft {
  if (!changes.length) return draft;
  let { total_amount } = draft;
  const items = draft.items.map((item) => {
    const change = changes.findLast(({ id }) => isSame(id, item.id));
    if (!change) return item;
    const { quantity } = change;
    total_amount += amountOf(item.deal_price, quantity) - amountOf(item.deal_price, item.quantity);
    return withQuantity(item, quantity);
  });
  return { ...draft, items, total_amount };
}

export interface CheckoutAccount extends CreditAccount {
  /** It can't pay this order. */
  disabled: boolean;
  /** It can, once a deposit has activated the rest of it. */
  margin: boolean;
}

const GRANTED = 3;

function marked(account: CreditAccount, total: number): CheckoutAccount {
  const { state, available_amount, inactive_amount, activation_available_after_amount } = account;
  // A credit of which nobody knows what is left pays nothing.
  const pays = (amount?: number) => amount !== undefined && amount >= total;
  const isShort = state === GRANTED && !pays(available_amount);
  const canGrow = inactive_amount > 0 && pays(activation_available_after_amount);
  return {
    ...account,
    disabled: state === 0 || (isShort && !canGrow),
    margin: isShort && canGrow,
  };
}

/** Whether a press on the account makes it the borrower. */
export const isUsable = ({ state, disabled, margin, quota_activation_state }: CheckoutAccount) =>
  state === GRANTED && !disabled && !margin && !quota_activation_state;

export interface CheckoutInfo {
  accounts: CheckoutAccount[];
  supportFinance: boolean;
  supportUnipay: boolean;
  /** What stands there until the buyer chooses. */
  defaultMethod: PaymentMethod;
}

/** With what an order can be paid. */
export function checkoutInfo(
  { items, total_amount }: OrderDraft,
  credit: CreditAccount[],
  isDefer: boolean,
): CheckoutInfo {
  const accounts = credit
    .map((account) => marked(account, total_amount))
    .sort((one, other) => (other.available_amount ?? 0) - (one.available_amount ?? 0));
  const supportFinance = items.every((item) => item.is_support_finance);
  const supportUnipay = items.every((item) => item.is_support_unipay);
  const creditAccount = accounts.find(isUsable);
  const isLoan = isDefer || (supportFinance && creditAccount);
  const atOnce = supportUnipay ? PaymentTypes.UNIPAY : PaymentTypes.OFFLINE_PAY;
  // The order names the account also where it isn't paid by a loan.
  const defaultMethod = { type: isLoan ? PaymentTypes.FINANCE_PAY : atOnce, creditAccount };
  return { accounts, supportFinance, supportUnipay, defaultMethod };
}

/**
 * The buyer's way of paying under what holds by now. Where it isn't possible any more there is none: nobody else
 * becomes the borrower, and nothing else the way of paying, without the buyer's hand.
 */
export function keptMethod(
  chosen: PaymentMethod,
  { accounts, supportFinance, supportUnipay }: CheckoutInfo,
): PaymentMethod | null {
  if (chosen.type === PaymentTypes.OFFLINE_PAY) return chosen;
  if (chosen.type === PaymentTypes.UNIPAY) return supportUnipay ? chosen : null;
  const account = accounts.find(({ id }) => isSame(id, chosen.creditAccount?.id));
  return supportFinance && account && isUsable(account)
    ? { ...chosen, creditAccount: account }
    : null;
}

/** Over how many instalments the order is paid; 0 when at once. */
export const instalmentsOf = ({ items }: OrderDraft, method: PaymentMethod | null): number =>
  method?.type === PaymentTypes.FINANCE_PAY ? Math.max(0, ...items.map(({ period }) => period)) : 0;

// Orders

/** How much a line's amount was changed by hand; 0 when it wasn't. */
export const priceChange = ({ deal_amount, sale_price, quantity }: OrderItem) =>
  Number(deal_amount) - amountOf(sale_price, quantity) || 0;

/** The deposit that activates a part of a credit. */
export const depositFor = (inactive: number) => Math.round(inactive * 0.2);
