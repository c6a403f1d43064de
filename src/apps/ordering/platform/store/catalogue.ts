import { CommerceBackendJavaPathV3 } from '#shell/common/api_paths.ts';
import { currentLaunch } from '#shell/current_launch.ts';
import { type Id, isSameId, page, record, required, rows, type Shape } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord, reloadIfLoaded } from '#store/loads.ts';
import {
  categoryOrBrand,
  type EosProduct,
  eosProduct,
  fullBulletin,
  listedBulletin,
  partner,
  wholeProduct,
} from '../product_records';
import { hasPricePerOption } from '../products/choice';
import { cart } from './cart';
import { paging } from './paging';

type Path = `GET ${string}`;

/** Declares an endpoint with one path for shops, and another one for distributors, who preview their own goods. */
function endpointBySide<Params, Described extends Shape>(
  shopPath: Path,
  distributorPath: Path,
  answer: Described,
  query?: (params: Params) => object,
) {
  const callTo = (path: Path) =>
    endpoint<Params>(CommerceBackendJavaPathV3, path, { query }).answers(answer);
  const askAsShop = callTo(shopPath);
  const askAsDistributor = callTo(distributorPath);
  return (params: Params) =>
    currentLaunch()?.isCorvan ? askAsDistributor(params) : askAsShop(params);
}

type PartnerQuery = { partnerCode?: string };
type CategoryQuery = PartnerQuery & { categoryCode?: string };
const partnerParameter = ({ partnerCode }: PartnerQuery) => ({ partner_code: partnerCode });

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

const queryCategories = endpointBySide(
  'GET /:orgCode/eos/product_categories.json',
  'GET /:orgCode/eos/products/category_for_retailer',
  rows(categoryOrBrand),
  partnerParameter,
);
const queryBulletins = endpointBySide(
  'GET /eos/:orgCode/partners/{partnerCode}/bulletins',
  'GET /:orgCode/eos/bulletins/preview',
  rows(listedBulletin),
);
const queryBrands = endpointBySide(
  'GET /:orgCode/eos/brands.json',
  'GET /:orgCode/eos/products/brand_for_retailer',
  rows(categoryOrBrand),
  ({ partnerCode, categoryCode }: CategoryQuery) => ({
    partner_code: partnerCode,
    category_code: categoryCode,
  }),
);

/** The brands of a distributor in all categories. No screen asks for them so far. */
export const queryPartnerBrands = endpoint<PartnerQuery>(
  CommerceBackendJavaPathV3,
  'GET /:orgCode/eos/brands.json',
  { query: partnerParameter },
).answers(rows(categoryOrBrand));

/**
 * If a product has a single spec and a price for each option, keeps only the options that can be bought, in the order
 * of `stocks`.
 */
export function withAvailableOptions(product: EosProduct): EosProduct {
  const { specs, stocks } = product;
  const [spec] = specs;
  if (!spec || specs.length > 1 || !hasPricePerOption(product)) return product;
  // With a single spec, the `option_ids` of a stock are the id of one option.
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
const getProducts = endpointBySide(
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
  return { records: records.map(withAvailableOptions), total };
}

const getProduct = endpointBySide<{ id: Id }, typeof wholeProduct>(
  'GET /:orgCode/eos/products/{id}.json',
  'GET /:orgCode/eos/products/{id}/preview',
  wholeProduct,
);
const getBulletin = endpointBySide<PartnerQuery & { id: Id }, typeof fullBulletin>(
  'GET /eos/:orgCode/partners/{partnerCode}/bulletins/{id}',
  'GET /:orgCode/eos/bulletins/{id}',
  fullBulletin,
);

const PRODUCT_NUM_PER_PAGE = 10;
const productListOptions = {
  pageSize: PRODUCT_NUM_PER_PAGE,
  // Each product shows how much of it is selected in the cart.
  onSuccess: () => reloadIfLoaded(cart),
};

export const partners = loadsRecord('Partners', queryPartners, { empty: [] });
/** The categories and announcements of a distributor. */
export const partnerCatalogue = loadsRecord('PartnerCatalogue', async (query: PartnerQuery) => {
  const categories = await queryCategories(query);
  return { categories, bulletins: await queryBulletins(query) };
});
export const brands = loadsRecord('Brands', queryBrands, { empty: [] });
export const categoryProducts = loadsList('CategoryProducts', queryProducts, productListOptions);
export const foundProducts = loadsList('FoundProducts', queryProducts, productListOptions);
export const product = loadsRecord('Product', async (query: { id: Id }) =>
  withAvailableOptions(await getProduct(query)),
);
export const bulletin = loadsRecord('Bulletin', getBulletin);

export const cataloguePart: StorePart = {
  parts: [partners, partnerCatalogue, brands, categoryProducts, foundProducts, product, bulletin],
};
