import { type Call, refuse } from './area.ts';
import type { Goods, World } from './world.ts';

export type Partner = World['partners'][number];
/** A size or scent of a product, or the product itself if it has none. */
export interface Variant {
  id: number;
  price: number;
  option_ids: string;
  options?: { name: string }[];
}
export type Product = ReturnType<typeof productOf>;

/** The brands of each distributor, in the order of the distributors. */
const brandsOfPartners = [
  ['安朵', '小羽'],
  ['晨芽', '贝舒'],
  ['安朵', '晨芽', '贝舒'],
];
/** Number of items in a box, for categories that are sold only in boxes. */
export const boxSizes: Record<string, number> = { 奶粉: 6, 纸尿裤: 4 };
/** The sizes or scents that can be chosen, by category. */
const variants: Record<string, string[]> = {
  纸尿裤: ['标准装', '量贩装', '试用装'],
  洗护: ['无香', '洋甘菊'],
};
/** The price of the first, second and third variant, as a multiple of the cost. */
const priceFactors = [1, 1.8, 0.4];

function productOf(partner: Partner, goods: Goods) {
  const id = partner.id * 10_000 + goods.id;
  const box = boxSizes[goods.category];
  const options = (variants[goods.category] ?? []).map((name, index) => ({ id: index + 1, name }));
  const stocks: Variant[] = options.length
    ? options.map(({ id: option, name }, index) => ({
        id: id * 10 + option,
        price: Math.round(goods.cost * priceFactors[index]!),
        option_ids: String(option),
        options: [{ name }],
      }))
    : [{ id: id * 10, price: goods.cost, option_ids: '' }];
  const prices = stocks.map((stock) => stock.price);
  return {
    id,
    code: goods.code,
    name: goods.name,
    category: goods.category,
    brand: goods.brand,
    images: [{ image: goods.picture }, { image: `${goods.picture}0` }],
    min_price: Math.min(...prices),
    max_price: Math.max(...prices),
    unit: goods.unit,
    package_unit: '箱',
    serial_name: `${goods.brand}系列`,
    is_support_finance: goods.category !== '玩具',
    // Number of months without interest.
    period: goods.category === '奶粉' ? 6 : 3,
    partner: {
      code: partner.code,
      real_name: partner.name,
      city_full_names: '浙江省杭州市,浙江省嘉兴市',
    },
    partner_code: partner.code,
    price_policy: options.length ? 'mixed' : 'unified',
    is_limit_minimum_quantity: !!box,
    minimum_quantity: box ?? null,
    stock: 1200,
    specs: options.length ? [{ id: 1, name: '规格', options }] : [],
    stocks,
  };
}

export const partnerOf = ({ partners }: World, code?: string) =>
  partners.find((partner) => partner.code === code) ?? refuse(404, '经销商不存在');

/** The products that a distributor offers. */
export function offeredBy(world: World, code?: string) {
  const partner = partnerOf(world, code);
  const brands = brandsOfPartners[world.partners.indexOf(partner)]!;
  return world.goods
    .filter(({ brand }) => brands.includes(brand))
    .map((goods) => productOf(partner, goods));
}

/** The code of the distributor whose products are requested. Distributors see their own. */
export const sellerOf = ({ params, query, user }: Call) =>
  user.hostApp === 'corvan' ? params.org : (query.partner_code ?? params.partner);
