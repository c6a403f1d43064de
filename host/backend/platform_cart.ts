/*
 * Keeps the retailer's cart as lists of lines keyed by distributor code, starting with sample
 * lines built from the offered products. Additions look the product up among all offers and then
 * raise an existing line or append a new one. Quantity changes edit a line in place, while removal
 * replaces the lists. The grouped view is computed from these lists on each call.
 */
import { type Call, type Db, refuse } from './area.ts';
import { offeredBy, type Product, partnerOf, type Variant } from './platform_goods.ts';

export type Line = ReturnType<typeof newLine>;

export function newLine(product: Product, variant: Variant, quantity: number, id: number) {
  return {
    id,
    product_id: product.id,
    product_code: product.code,
    stock_id: variant.id,
    product_name: product.name,
    spec_name: variant.options?.map(({ name }) => name).join(',') || null,
    images: product.images,
    unit: product.unit,
    package_unit: product.package_unit,
    sale_price: variant.price,
    deal_price: variant.price,
    quantity,
    deal_amount: variant.price * quantity,
    selected: true,
    forbidden: false,
    is_support_finance: product.is_support_finance,
    period: product.period,
    is_limit_minimum_quantity: product.is_limit_minimum_quantity,
    minimum_quantity: product.minimum_quantity,
    stock: Number(product.stock),
  };
}

/** The retailer's cart: the lines by the code of their distributor. */
export const cartOf = (db: Db) =>
  db.table('eos_cart', (world) => {
    const lines = new Map<string, Line[]>();
    world.partners.forEach(({ code }, partnerIndex) => {
      const products = offeredBy(world, code);
      const chosen = [0, 3, 5 + partnerIndex].map((index) => products[index]!);
      const partnerLines = chosen.map((product, index) => {
        // Multiples of the minimum keep boxes whole: a minimum of 6 gives 12, 18 and 24, no
        // minimum gives 2, 3 and 4.
        const quantity = (product.minimum_quantity ?? 1) * (index + 2);
        // Gives 100 to 102 for the first distributor and 200 to 202 for the second, below
        // `nextId`, so later lines get unused ids.
        const id = 100 * (partnerIndex + 1) + index;
        const line = newLine(product, product.stocks![0]!, quantity, id);
        return { ...line, selected: partnerIndex === 0 };
      });
      lines.set(code, partnerLines);
    });
    const soldOut = lines.get(world.partners[2]!.code)!.at(-1)!;
    Object.assign(soldOut, { forbidden: true, noStock: true, selected: false, stock: 0 });
    return { lines, nextId: 1000 };
  });

export const allLines = (db: Db) => [...cartOf(db).lines.values()].flat();

/** The cart as it is shown: one group for each distributor. */
export function cartGroups(db: Db) {
  // Removal can leave an empty list, for which `every` would be true, so those groups are dropped
  // first.
  return [...cartOf(db).lines]
    .filter(([, items]) => items.length > 0)
    .map(([code, items]) => ({
      partner_code: code,
      partner_name: partnerOf(db.world, code).name,
      selected: items.every(({ selected, forbidden }) => selected || forbidden),
      forbidden: items.every(({ forbidden }) => forbidden),
      items,
    }));
}

export function putIntoCart(db: Db, productId: unknown, stockId: unknown, quantity: number) {
  const products = db.world.partners.flatMap(({ code }) => offeredBy(db.world, code));
  const product = products.find(({ id }) => id === Number(productId));
  const variant = product?.stocks?.find(({ id }) => id === Number(stockId));
  if (!product || !variant) refuse(422, '该商品已下架');
  // Written as a negation so that NaN is refused too.
  if (!(quantity > 0)) refuse(422, '请填写数量');
  const cart = cartOf(db);
  const lines = cart.lines.get(product.partner_code) ?? [];
  const line = lines.find(({ stock_id }) => stock_id === variant.id);
  // The sum is checked, not just the addition: with 1200 in stock, 12 plus 1190 is refused.
  if (line) setQuantity(line, line.quantity + quantity);
  else {
    const added = newLine(product, variant, quantity, cart.nextId++);
    cart.lines.set(product.partner_code, [...lines, added]);
  }
}

/**
 * Refuses before assigning, so a refused line keeps its old quantity and amount.
 */
export function setQuantity(line: Line, quantity: number) {
  if (quantity > line.stock) refuse(422, `库存不足，最多可订${line.stock}${line.unit}`);
  line.quantity = quantity;
  line.deal_amount = quantity * line.sale_price;
}

export function removeFromCart(db: Db, ids: unknown[]) {
  const { lines } = cartOf(db);
  const removed = ids.map(Number);
  for (const [code, items] of lines) {
    const remaining = items.filter(({ id }) => !removed.includes(id));
    // Keeps the key even when nothing remains, so the distributor keeps its place in the order of
    // groups.
    lines.set(code, remaining);
  }
}

export const requestedLine = ({ params, db }: Call) =>
  allLines(db).find(({ id }) => String(id) === params.id) ?? refuse(404, '购物车中没有该商品');
