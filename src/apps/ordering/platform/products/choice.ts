import type { Id } from '#store/answer.ts';
import { type EosProduct, PricePolicies, type Spec, type Stock } from '../product_records';

// A choice holds the ids of the chosen options, in the order of the specs and with blanks between them: "11 21". A spec
// without a chosen option has an empty id: " 21". Before the first option is chosen, the choice is "".

/** Whether each combination of options has its own price. */
export const hasPricePerOption = ({ price_policy }: EosProduct) =>
  price_policy !== PricePolicies.UNIFIED && price_policy !== PricePolicies.BRAND_GRADE;

/** The first spec without a chosen option. */
export function unchosenSpec(specs: Spec[], choice: string) {
  const optionIds = choice.split(' ');
  return specs.find((_, index) => !optionIds[index]);
}

/** Chooses an option of a spec, or removes it if it is already chosen. */
export function toggleOption(
  specs: unknown[],
  choice: string,
  specIndex: number,
  optionId: Id,
): string {
  const chosenIds = choice.split(' ');
  const optionIds = specs.map((_, index) => chosenIds[index] ?? '');
  optionIds[specIndex] = optionIds[specIndex] === String(optionId) ? '' : String(optionId);
  return optionIds.join(' ');
}

/** The stock with exactly the chosen options. `option_ids` looks like a choice, but a single id can be a number. */
const stockWithOptions = ({ stocks }: EosProduct, choice: string) =>
  stocks.find(({ option_ids }) => String(option_ids) === choice);

/** The product's only stock, whatever is chosen, or else the stock with the chosen options. */
export const chosenStock = (product: EosProduct, choice: string): Stock | undefined =>
  product.stocks.length === 1 ? product.stocks[0] : stockWithOptions(product, choice);

/** In fen. */
export type PriceRange = [lowest?: number, highest?: number];

/** The price of the chosen options, or the range of all prices while no stock has these options. */
export function priceRange(product: EosProduct, choice = ''): PriceRange {
  const stock = choice ? stockWithOptions(product, choice) : undefined;
  return stock ? [stock.price, stock.price] : [product.min_price, product.max_price];
}
