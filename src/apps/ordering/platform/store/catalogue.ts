import { CommerceBackendJavaPathV3 } from '#shell/common/api_paths.ts';
import { currentLaunch } from '#shell/current_launch.ts';
import { type Id, isSameId, page, record, required, rows, type Shape } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord, reloadIfLoaded } from '#store/loads.ts';
import {
  coded,
  type EosProduct,
  eosProduct,
  listedPolicy,
  partner,
  policy,
  wholeProduct,
} from '../product_records';
import { hasOwnPrices } from '../products/choice';
import { cart } from './cart';
import { paging } from './paging';

type Path = `GET ${string}`;

/** One call with two addresses: one for shops, and one for distributors, who see their own goods. */
function sided<Params, Described extends Shape>(
  shop: Path,
  distributor: Path,
  answer: Described,
  query?: (params: Params) => object,
) {
  const callOf = (path: Path) =>
    endpoint<Params>(CommerceBackendJavaPathV3, path, { query }).answers(answer);
  const [callAsShop, callAsDistributor] = [callOf(shop), callOf(distributor)];
  return (params: Params) => (currentLaunch()?.isCorvan ? callAsDistributor : callAsShop)(params);
}

type OfPartner = { partnerCode?: string };
type OfCategory = OfPartner & { categoryCode?: string };
const ofPartner = ({ partnerCode }: OfPartner) => ({ partner_code: partnerCode });

const getPartners = endpoint<object>(
  CommerceBackendJavaPathV3,
  'GET /:orgCode/eos/partners.json',
).answers(page(partner));
const getOwnPartner = endpoint<object>(
  CommerceBackendJavaPathV3,
  'GET /:orgCode/eos/configurations/current.json',
).answers(record({ partner: required(partner) }));
const queryPartners = async (_: object) =>
  currentLaunch()?.isCorvan ? [(await getOwnPartner({})).partner] : (await getPartners({})).records;

const queryCategories = sided(
  'GET /:orgCode/eos/product_categories.json',
  'GET /:orgCode/eos/products/category_for_retailer',
  rows(coded),
  ofPartner,
);
const queryBulletins = sided(
  'GET /eos/:orgCode/partners/{partnerCode}/bulletins',
  'GET /:orgCode/eos/bulletins/preview',
  rows(listedPolicy),
);
const queryBrands = sided(
  'GET /:orgCode/eos/brands.json',
  'GET /:orgCode/eos/products/brand_for_retailer',
  rows(coded),
  ({ partnerCode, categoryCode }: OfCategory) => ({
    partner_code: partnerCode,
    category_code: categoryCode,
  }),
);

/** All brands of a distributor, whatever category they belong to. */
export const queryPartnerBrands = endpoint<OfPartner>(
  CommerceBackendJavaPathV3,
  'GET /:orgCode/eos/brands.json',
  { query: ofPartner },
).answers(rows(coded));

/** Leaves the first spec one option for each stock, where each stock has a price of its own. */
export function withOfferedOptions(product: EosProduct): EosProduct {
  const { specs, stocks } = product;
  const [spec] = specs;
  if (!spec || specs.length > 1 || !hasOwnPrices(product)) return product;
  const options = stocks.flatMap(
    ({ option_ids }) => spec.options.find(({ id }) => isSameId(id, option_ids)) ?? [],
  );
  return { ...product, specs: [{ ...spec, options }] };
}

interface ProductQuery {
  page: number;
  limit: number;
  partnerCode?: string;
  categoryCode?: string;
  brandCode?: string;
  keywords?: string;
}
const getProducts = sided(
  'GET /:orgCode/eos/products.json',
  'GET /:orgCode/eos/products/preview',
  page(eosProduct),
  ({ page, limit, partnerCode, categoryCode, brandCode, keywords = '' }: ProductQuery) => ({
    keywords,
    category_code: categoryCode,
    brand_code: brandCode,
    ...paging({ page, limit }),
    partner_code: partnerCode,
  }),
);
async function queryProducts(query: ProductQuery) {
  const { records, total } = await getProducts(query);
  return { records: records.map(withOfferedOptions), total };
}

const getProduct = sided<{ id: Id }, typeof wholeProduct>(
  'GET /:orgCode/eos/products/{id}.json',
  'GET /:orgCode/eos/products/{id}/preview',
  wholeProduct,
);
const getBulletin = sided<OfPartner & { id: Id }, typeof policy>(
  'GET /eos/:orgCode/partners/{partnerCode}/bulletins/{id}',
  'GET /:orgCode/eos/bulletins/{id}',
  policy,
);

const PRODUCT_NUM_PER_PAGE = 10;
const products = {
  pageSize: PRODUCT_NUM_PER_PAGE,
  // The product cards show the quantity in the cart.
  onSuccess: () => reloadIfLoaded(cart),
};

export const partners = loadsRecord('Partners', queryPartners, { empty: [] });
/** The categories of a distributor, and its announcements. */
export const shelves = loadsRecord('Shelves', async (partner: OfPartner) => {
  const categories = await queryCategories(partner);
  return { categories, bulletins: await queryBulletins(partner) };
});
export const brands = loadsRecord('Brands', queryBrands, { empty: [] });
export const shelfProducts = loadsList('ShelfProducts', queryProducts, products);
export const foundProducts = loadsList('FoundProducts', queryProducts, products);
export const product = loadsRecord('Product', async (query: { id: Id }) =>
  withOfferedOptions(await getProduct(query)),
);
export const bulletin = loadsRecord('Bulletin', getBulletin);

export const cataloguePart: StorePart = {
  parts: [partners, shelves, brands, shelfProducts, foundProducts, product, bulletin],
};
