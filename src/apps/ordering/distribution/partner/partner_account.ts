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
  id?: Id;
  type?: 'tp';
  code?: string;
  employee_id?: Id;
}

interface OfPartner {
  partner: Partner;
}

type Filters = Record<string, string | number | undefined>;
type Query = OfPartner & Filters;
type Todo = OfPartner & { id: Id };

const commerce = (path: string, query?: EndpointOptions<Query>['query']) =>
  endpoint<Query>(CommerceBackendApiPath, `GET ${path}`, { query });

const todos = '/partners/{partner.code}/employees/{partner.employee_id}/todos';
const todoQuery = (path: string, query?: string[]) =>
  endpoint<Query>(CommerceBackendJavaPath, `GET ${todos}${path}.json`, { query });
const todoChange = <Change extends object = object>(
  path: string,
  body: (keyof Change & string)[] = [],
) => endpoint<Todo & Change>(CommerceBackendJavaPath, `PUT ${todos}/{id}${path}.json`, { body });

const paging = ['page', 'limit'] as const;
const product = 'partner/retailer_product/{partner.type}/{partner.id}';
const ofRetailer = ({ page, limit, keywords, retailerCode }: Query) => ({
  page,
  limit,
  keywords,
  retailer_code: retailerCode,
});
const inCooperation = commerce(`${product}/all_series.json`, ofRetailer);
const offeredBrands = commerce(`${product}/brand.json`, ofRetailer);

/** An employee. The filter of the orders needs both numbers. */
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

const employees = endpoint<EmployeeQuery>(
  CommerceBackendApiPath,
  'GET partner/{partner.code}/corvan/employees.json',
  { query: ['keywords', ...paging] },
).answers(page(employee));

/** A distributor's account: what it earns, with whom it works, and what its employees have to do. */
export const PartnerAccountApi = {
  bankCard: commerce('partner_account/{partner.id}/bank_card.json'),
  dashboard: commerce('partner_account/{partner.type}/{partner.id}/amount_summary.json'),
  incomeRanks: commerce('partner_account/{partner.id}/ranking.json', [
    'dimension',
    'date_type',
    'sort_type',
    ...paging,
  ]),
  totality: commerce('partner_account/{partner.type}/{partner.id}/cooperate_number.json'),
  brandProtocols: commerce(
    'partner_account/{partner.type}/{partner.id}/protocol/brand.json',
    ({ page, limit, series_code }) => ({ page, limit, series_code: series_code || undefined }),
  ),
  retailerProtocols: commerce(
    'partner_account/{partner.type}/{partner.id}/protocol/retailer.json',
    ({ page, limit, org_code }) => ({ page, limit, org_code: org_code || undefined }),
  ),

  cooperationProducts: commerce('{partner.code}/distributors/retailers.json', [
    ...paging,
    'keywords',
  ]),
  cooperationRetailers: commerce(
    'partner/retailer_product/{partner.id}/retailer.json',
    ({ page, limit, brandCode, keywords }) => ({ page, limit, series_code: brandCode, keywords }),
  ),
  cooperationBrands: (params: Query) =>
    params.state === 'in_cooperation' ? inCooperation(params) : offeredBrands(params),
  cooperationSeries: commerce(`${product}/series.json`, ofRetailer),

  incomeDetails: commerce(
    'partner/balance/{partner.type}/{partner.id}/income_details.json',
    ({ dateType, orgCode, serialCode, page, limit }) => ({
      date_type: dateType,
      org_code: orgCode,
      serial_code: serialCode,
      page,
      limit,
    }),
  ),
  productDetails: commerce(
    `${product}/wait_sale_details.json`,
    ({ orgCode, barcode, serialCode, saleType, page, limit }) => ({
      org_code: orgCode,
      barcode,
      serial_code: serialCode,
      show_type: saleType,
      page,
      limit,
    }),
  ),
  freezeFees: commerce('partner/balance/{partner.type}/{partner.id}/frozen.json', paging),
  trends: endpoint<
    OfPartner & { selectedRetailer?: { code?: string }; selectedBrand?: { code?: string } }
  >(CommerceBackendApiPath, 'GET partners/{partner.code}/stats/trends.json', {
    query: ({ selectedRetailer, selectedBrand }) => ({
      org_code: selectedRetailer?.code,
      brand_code: selectedBrand?.code,
    }),
  }),
  margin: endpoint<OfPartner>(
    FinanceAccountApiPath,
    'GET /corvan/service_fee_accounts/partner/{partner.code}/query_platform_account_balance.json',
  ),
  overall: commerce('partners/{partner.code}/stats/overall.json'),
  statistic: commerce('/{partner.code}/progress_monitor/statistic'),

  todos: todoQuery('', ['catalog', ...paging]),
  history: todoQuery('/histories', [...paging, 'catalog']),
  statistics: todoQuery('/statistics'),
  comment: todoChange<{ content: string }>('/comment', ['content']),
  finish: todoChange('/finish'),
  process: todoChange('/process'),
  reset: todoChange('/reset'),
  editDate: todoChange<{ properties: object }>('', ['properties']),
  /** Sends nothing: the back-end notes by itself that a to-do was read. */
  unRead: async (_: Todo) => {},

  async employees(params: EmployeeQuery) {
    const { records, total } = await employees(params);
    const rows = records.map((row) => ({
      ...row,
      code: row.employee_no,
      disabled: row.state === 0,
    }));
    return { records: rows, total };
  },

  /** The link to the agreement with the payment service. */
  getMsgUrl: endpoint<{ id: Id }>(null, 'GET /api/unipay/merchants/unionpay/agreement/{id}/touch'),
};

export const partnerEmployees = loadsList('Employees', PartnerAccountApi.employees);
