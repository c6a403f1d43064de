import { CommerceBackendJavaPathV3 } from '#shell/common/api_paths.ts';
import { type Page, toPage } from '#shell/common/page.ts';
import { presentLaunch } from '#shell/present_launch.ts';
import type { StorePart } from '#store/create_store.ts';
import { countedEndpoint, type endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord, renew } from '#store/loads.ts';
import { hasOwnPrices, isSame } from '../pricing';
import type { Brand, Bulletin, Category, EosProduct, Id, Partner } from '../records';
import { cart } from './cart';
import { paging } from './paging';

type Options = Parameters<typeof endpoint>[2];
type Path = `GET ${string}`;

/** One call with an address for each host: shops ask what distributors offer, these what they offer themselves. */
function sided<Params, Answer>(shop: Path, distributor: Path, options?: Options) {
  const [askAsShop, askAsDistributor] = [shop, distributor].map((path) =>
    countedEndpoint<Params, Answer>(CommerceBackendJavaPathV3, path, options),
  ) as [(params: Params) => Promise<Answer>, (params: Params) => Promise<Answer>];
  return (params: Params) => (presentLaunch()?.isCorvan ? askAsDistributor : askAsShop)(params);
}

type OfPartner = { partnerCode: string };
type OfCategory = OfPartner & { categoryCode: string };
const isList = { needs: 'list' } as const;

const askPartners = sided<object, { partner?: Partner } | null>(
  'GET /:orgCode/eos/partners.json',
  'GET /:orgCode/eos/configurations/current.json',
);
async function queryPartners(): Promise<Partner[]> {
  const answer = await askPartners({});
  return toPage<Partner>(answer?.partner ? [answer.partner] : answer).records;
}

const queryCategories = sided<OfPartner, Category[]>(
  'GET /:orgCode/eos/product_categories.json',
  'GET /:orgCode/eos/products/category_for_retailer',
  { query: ({ partnerCode }) => ({ partner_code: partnerCode }), ...isList },
);
const queryBulletins = sided<OfPartner, Bulletin[]>(
  'GET /eos/:orgCode/partners/{partnerCode}/bulletins',
  'GET /:orgCode/eos/bulletins/preview',
  isList,
);
const queryBrands = sided<OfCategory, Brand[]>(
  'GET /:orgCode/eos/brands.json',
  'GET /:orgCode/eos/products/brand_for_retailer',
  {
    query: ({ partnerCode, categoryCode }) => ({
      partner_code: partnerCode,
      category_code: categoryCode,
    }),
    ...isList,
  },
);

/** All brands of a distributor, whatever category they belong to. */
export const queryPartnerBrands = countedEndpoint<OfPartner, Brand[]>(
  CommerceBackendJavaPathV3,
  'GET /:orgCode/eos/brands.json',
  { query: ({ partnerCode }) => ({ partner_code: partnerCode }), ...isList },
);

/** Where each stock has a price of its own, the one spec offers what there is, an option for each stock. */
export function withOfferedOptions(product: EosProduct): EosProduct {
  const { stocks = [] } = product;
  const specs = (product.specs ?? []).filter((spec) => Array.isArray(spec.options));
  const [spec] = specs;
  if (!spec || specs.length > 1 || !hasOwnPrices(product)) return { ...product, specs };
  const options = stocks.flatMap(
    ({ option_ids }) => spec.options.find(({ id }) => isSame(id, option_ids)) ?? [],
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
const askProducts = sided<ProductQuery, unknown>(
  'GET /:orgCode/eos/products.json',
  'GET /:orgCode/eos/products/preview',
  {
    query: ({
      page,
      limit,
      partnerCode,
      categoryCode,
      brandCode,
      keywords = '',
    }: ProductQuery) => ({
      keywords,
      category_code: categoryCode,
      brand_code: brandCode,
      ...paging({ page, limit }),
      partner_code: partnerCode,
    }),
  },
);
async function queryProducts(query: ProductQuery): Promise<Page<EosProduct>> {
  const { records, total } = toPage<EosProduct>(await askProducts(query));
  return { records: records.map(withOfferedOptions), total };
}

const askProduct = sided<{ id: Id }, EosProduct>(
  'GET /:orgCode/eos/products/{id}.json',
  'GET /:orgCode/eos/products/{id}/preview',
  { needs: ['id', 'stocks'] },
);
const askBulletin = sided<OfPartner & { id: Id }, Bulletin>(
  'GET /eos/:orgCode/partners/{partnerCode}/bulletins/{id}',
  'GET /:orgCode/eos/bulletins/{id}',
  { needs: ['title'] },
);

const PRODUCT_NUM_PER_PAGE = 10;
const products = {
  pageSize: PRODUCT_NUM_PER_PAGE,
  // The cards tell how many the cart holds.
  after: () => renew(cart),
};

export const partners = loadsRecord('Partners', queryPartners, { empty: [] });
/** The categories of a distributor, and what it announces above them. */
export const shelves = loadsRecord('Shelves', async (partner: OfPartner) => {
  const categories = await queryCategories(partner);
  return { categories, bulletins: await queryBulletins(partner) };
});
export const brands = loadsRecord('Brands', queryBrands, { empty: [] });
export const shelfProducts = loadsList('ShelfProducts', queryProducts, products);
export const foundProducts = loadsList('FoundProducts', queryProducts, products);
export const product = loadsRecord('Product', async (query: { id: Id }) =>
  withOfferedOptions(await askProduct(query)),
);
export const bulletin = loadsRecord('Bulletin', askBulletin);

export const cataloguePart: StorePart = {
  parts: [partners, shelves, brands, shelfProducts, foundProducts, product, bulletin],
};
