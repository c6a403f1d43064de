import type { Id } from '#store/answer.ts';
import { type EosProduct, PricePolicies, type Stock } from '../product_records';

/** Whether each combination of options has a price of its own. */
export const hasOwnPrices = ({ price_policy }: EosProduct) =>
  price_policy !== PricePolicies.UNIFIED && price_policy !== PricePolicies.BRAND_GRADE;

const optionsOf = (choice: string) => (choice ? choice.split(' ') : []);

/** The first spec of which nothing is chosen. */
export const openSpec = ({ specs }: Pick<EosProduct, 'specs'>, choice: string) =>
  specs.find((_, index) => !optionsOf(choice)[index]);

/** The choice after a press on an option. */
export function toggledChoice(specs: unknown[], choice: string, spec: number, option: Id): string {
  const chosen = specs.map((_, index) => optionsOf(choice)[index] ?? '');
  chosen[spec] = chosen[spec] === String(option) ? '' : String(option);
  return chosen.join(' ');
}

const matching = ({ stocks }: EosProduct, choice: string) =>
  stocks.find(({ option_ids }) => String(option_ids) === choice);

/** The stock that a complete choice stands for. */
export const stockOf = (product: EosProduct, choice: string): Stock | undefined =>
  product.stocks.length === 1 ? product.stocks[0] : matching(product, choice);

/** In fen. */
export type PriceRange = [lowest?: number, highest?: number];

/** The lowest and the highest price under this choice. */
export function priceRange(product: EosProduct, choice = ''): PriceRange {
  const stock = choice ? matching(product, choice) : undefined;
  return stock ? [stock.price, stock.price] : [product.min_price, product.max_price];
}
