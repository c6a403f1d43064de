/*
 * Describes the requests of a distributor's account as endpoints, whose paths are filled from the
 * parameters of a call. Small builders fix the base path, the method and the place of the
 * distributor in the path, so an entry of the API adds little more than its own ending and the
 * fields it sends. Two list loaders at the end connect employees and retailers to the store.
 * Callers hand over the whole distributor each time, because different paths take different fields
 * of it.
 */
import { PurchaseOrderApi } from '#features/purchase_orders/api.ts';
import {
  CommerceBackendApiPath,
  CommerceBackendJavaPath,
  FinanceAccountApiPath,
} from '#shell/common/api_paths.ts';
import { figure, type Id, id, page, record, required, text } from '#store/answer.ts';
import { type EndpointOptions, endpoint } from '#store/endpoint.ts';
import { loadsList } from '#store/loads.ts';

/** The distributor that is signed in on the partner host. */
interface Partner {
  /**
   * Fills `{partner.id}`. All fields are optional, so the compiler doesn't notice when a path
   * needs one that the caller lacks.
   */
  id?: Id;
  type?: 'tp';
  /**
   * Identifies the distributor in the paths of to-dos, employees and statistics, where `id` isn't
   * used.
   */
  code?: string;
  /**
   * Needed for the to-dos, which belong to one employee of the distributor.
   */
  employee_id?: Id;
}

/**
 * The open record accepts parameters of any name, so a misspelled one compiles and is simply never
 * read by the query.
 */
type Query = { partner: Partner } & Record<string, unknown>;

/**
 * `query` is either a list of parameter names to send as they are, or a function that builds the
 * query, for names that differ between app and back-end.
 */
const get = (path: string, query?: EndpointOptions<Query>['query']) =>
  endpoint<Query>(CommerceBackendApiPath, `GET ${path}`, { query });

const todosPath = '/partners/{partner.code}/employees/{partner.employee_id}/todos';
const getTodos = (path: string, query?: string[]) =>
  endpoint<Query>(CommerceBackendJavaPath, `GET ${todosPath}${path}.json`, { query });

interface Todo {
  partner: Partner;
  id: Id;
}
const putTodo = <Change extends object = object>(
  path: string,
  body: (keyof Change & string)[] = [],
) =>
  endpoint<Todo & Change>(CommerceBackendJavaPath, `PUT ${todosPath}/{id}${path}.json`, { body });

const paging = ['page', 'limit'] as const;
/**
 * For type 'tp' and id 7 this gives `partner/retailer_product/tp/7`.
 */
const productsPath = 'partner/retailer_product/{partner.type}/{partner.id}';
/**
 * Renames `retailerCode` for the back-end. Parameters left undefined are not sent, so all the
 * product requests can share this query.
 */
const retailerQuery = ({ page, limit, keywords, retailerCode }: Query) => ({
  page,
  limit,
  keywords,
  retailer_code: retailerCode,
});
/**
 * This one and `allBrands` take the same parameters, which lets `cooperationBrands` pick between
 * them by state at each call.
 */
const seriesInCooperation = get(`${productsPath}/all_series.json`, retailerQuery);
const allBrands = get(`${productsPath}/brand.json`, retailerQuery);

/**
 * `employee_no` is required because `employees` below turns it into the `code` of a row.
 */
const employee = record({
  id: required(id),
  name: text,
  employee_no: required(text),
  /** 0 once the employee has left. */
  state: figure,
});

interface EmployeeQuery {
  partner: { code: string };
  keywords?: string;
  page?: number;
  limit?: number;
}

const getEmployees = endpoint<EmployeeQuery>(
  CommerceBackendApiPath,
  'GET partner/{partner.code}/corvan/employees.json',
  { query: ['keywords', ...paging] },
).answers(page(employee));

/**
 * The requests of a distributor's account: its income, its brands and retailers, and its employees with their to-dos.
 */
export const PartnerAccountApi = {
  bankCard: get('partner_account/{partner.id}/bank_card.json'),
  dashboard: get('partner_account/{partner.type}/{partner.id}/amount_summary.json'),
  incomeRanks: get('partner_account/{partner.id}/ranking.json', [
    'dimension',
    'date_type',
    'sort_type',
    ...paging,
  ]),
  totality: get('partner_account/{partner.type}/{partner.id}/cooperate_number.json'),
  brandProtocols: get(
    'partner_account/{partner.type}/{partner.id}/protocol/brand.json',
    ({ page, limit, series_code }) => ({ page, limit, series_code: series_code || undefined }),
  ),
  retailerProtocols: get(
    'partner_account/{partner.type}/{partner.id}/protocol/retailer.json',
    ({ page, limit, org_code }) => ({ page, limit, org_code: org_code || undefined }),
  ),

  /** Requests retailers, despite its name. */
  cooperationProducts: get('{partner.code}/distributors/retailers.json', [...paging, 'keywords']),
  cooperationRetailers: get(
    'partner/retailer_product/{partner.id}/retailer.json',
    ({ page, limit, brandCode, keywords }) => ({ page, limit, series_code: brandCode, keywords }),
  ),
  /** Requests series for the state "in_cooperation", despite its name. */
  cooperationBrands: (params: Query) =>
    params.state === 'in_cooperation' ? seriesInCooperation(params) : allBrands(params),
  cooperationSeries: get(`${productsPath}/series.json`, retailerQuery),

  incomeDetails: get(
    'partner/balance/{partner.type}/{partner.id}/income_details.json',
    ({ dateType, orgCode, serialCode, page, limit }) => ({
      date_type: dateType,
      org_code: orgCode,
      serial_code: serialCode,
      page,
      limit,
    }),
  ),
  productDetails: get(
    `${productsPath}/wait_sale_details.json`,
    ({ orgCode, barcode, serialCode, saleType, page, limit }) => ({
      org_code: orgCode,
      barcode,
      serial_code: serialCode,
      show_type: saleType,
      page,
      limit,
    }),
  ),
  freezeFees: get('partner/balance/{partner.type}/{partner.id}/frozen.json', paging),
  trends: endpoint<{
    partner: Partner;
    selectedRetailer?: { code?: string };
    selectedBrand?: { code?: string };
  }>(CommerceBackendApiPath, 'GET partners/{partner.code}/stats/trends.json', {
    // With nothing selected the code is undefined, and the trends are requested without that
    // filter.
    query: ({ selectedRetailer, selectedBrand }) => ({
      org_code: selectedRetailer?.code,
      brand_code: selectedBrand?.code,
    }),
  }),
  /** The balance of the distributor's platform account. */
  margin: endpoint<{ partner: Partner }>(
    FinanceAccountApiPath,
    'GET /corvan/service_fee_accounts/partner/{partner.code}/query_platform_account_balance.json',
  ),
  overall: get('partners/{partner.code}/stats/overall.json'),
  statistic: get('/{partner.code}/progress_monitor/statistic'),

  todos: getTodos('', ['catalog', ...paging]),
  history: getTodos('/histories', [...paging, 'catalog']),
  /** About the to-dos, unlike `statistic`. */
  statistics: getTodos('/statistics'),
  comment: putTodo<{ content: string }>('/comment', ['content']),
  finish: putTodo('/finish'),
  process: putTodo('/process'),
  reset: putTodo('/reset'),
  editDate: putTodo<{ properties: object }>('', ['properties']),
  /** Sends nothing. */
  unRead: async (_: Todo) => {},

  // Wraps the endpoint to fit its rows to the picker. Only a state of exactly 0 disables a row; an
  // employee without a state can still be chosen.
  async employees(params: EmployeeQuery) {
    const { records, total } = await getEmployees(params);
    // The picker chooses by `code`, and greys out `disabled` rows.
    const rows = records.map((row) => ({
      ...row,
      code: row.employee_no,
      disabled: row.state === 0,
    }));
    // Employees who have left are kept in the list, so `total` still agrees with the rows over all
    // pages.
    return { records: rows, total };
  },

  /** The link to the agreement with the payment service. */
  getMsgUrl: endpoint<{ id: Id }>(null, 'GET /api/unipay/merchants/unionpay/agreement/{id}/touch'),
};

export const partnerEmployees = loadsList('Employees', PartnerAccountApi.employees);
/**
 * Uses the retailers request of the purchase orders, not one of the retailer requests above.
 */
export const partnerRetailers = loadsList('Retailers', PurchaseOrderApi.retailers);
