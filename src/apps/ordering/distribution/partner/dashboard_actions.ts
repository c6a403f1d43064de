import {
  actionGroup,
  allFields,
  args,
  errorField,
  failure,
  fields,
  listActions,
  recordActions,
  withType,
} from '#store/actions.ts';
import { checkCaptcha, getCaptcha } from './captcha';
import { partnerEmployees } from './partner_account';

// The payloads of Done actions.
const page = fields('records', 'total');
/**
 * The default payload of a finished request: `request` uses it for its Done action, and `record`
 * declares the same field unless `answer` names others. `BankCards`, for example, answers with
 * `records`, and `Margin` with `result` and `achievementTotal`. Lists use `page` instead, because
 * they need the total besides the rows.
 */
const result = fields('result');

/** The actions that load a record. `query` names the fields of the request, `answer` those of the answer. */
const record = <
  const Name extends string,
  const Query extends string,
  const Answer extends string = 'result',
>(
  name: Name,
  query: Query[],
  answer = ['result'] as Answer[],
) => recordActions(name, { query: fields(...query), done: fields(...answer) });

/** The actions that load a list page by page. */
const list = <const Name extends string, const Query extends string>(name: Name, query: Query[]) =>
  listActions(name, {
    query: fields(...query),
    nextPage: fields<Query | 'page'>(...query, 'page'),
    done: page,
  });

/** The actions that load the figures of a brand or a retailer, and `showRecordDetail`, which opens one row. */
const details = <const Name extends string, const Query extends string, const Type extends string>(
  name: Name,
  query: Query,
  showType: Type,
) =>
  actionGroup({
    ...listActions(name, {
      query: fields<'partner' | Query>('partner', query),
      nextPage: fields<'partner' | Query | 'page'>('partner', query, 'page'),
      done: page,
      fail: failure,
    }),
    showRecordDetail: withType(showType, args('record')),
  });

/** The action that starts a request, and its Done and Fail actions. */
const request = <const Name extends string>(name: Name) =>
  ({
    [name]: allFields(),
    [`${name}Done`]: result,
    [`${name}Fail`]: errorField,
  }) as Record<Name, ReturnType<typeof allFields>> &
    Record<`${Name}Done`, typeof result> &
    Record<`${Name}Fail`, typeof errorField>;

/**
 * All actions of a distributor's dashboard, by group. Our mini apps handle only `EmployeesAction` and `CaptchaAction`.
 * The other groups are just declared.
 */
export const PartnerDashboardActions = {
  BankCardAction: actionGroup({
    ...record('BankCards', ['partner'], ['records']),
    setUseBankCard: fields('card'),
  }),
  BrandAction: actionGroup({
    ...record('Brand', ['partner', 'brandCode']),
    ...list('Brands', ['partner', 'brandCode', 'state']),
  }),
  RetailerAction: actionGroup({
    ...record('Retailer', ['partner', 'retailerCode']),
    ...list('Retailers', ['partner', 'retailerCode', 'state']),
  }),
  DashboardAction: actionGroup({
    ...record('Dashboard', ['partner']),
    loadMessageUnreadCount: args('user'),
    loadMessageUnreadCountDone: args('data'),
    loadMessageUnreadCountFail: failure,
  }),
  TotalityAction: actionGroup(record('Totality', ['partner'])),
  IncomeRanksAction: actionGroup(
    list('IncomeRanks', ['partner', 'dimension', 'date_type', 'sort_type']),
  ),
  Top5RetailerRanksAction: actionGroup(
    record('Top5RetailerRanks', ['partner', 'date_type'], ['records']),
  ),
  Top5BrandRanksAction: actionGroup({
    ...record('Top5BrandRanks', ['partner', 'date_type'], ['records']),
    setTop5BrandRanksDateType: args('dateType'),
  }),

  BrandDetailIncomeAction: details('BrandDetailIncome', 'seriesCode', 'SHOW_RECORD_DETAIL_INCOME'),
  BrandDetailSaleAction: details('BrandDetailSale', 'seriesCode', 'SHOW_RECORD_DETAIL_SALE'),
  BrandDetailComplimentaryAction: details(
    'BrandDetailComplimentary',
    'seriesCode',
    'SHOW_RECORD_DETAIL_COMPLIMENTARY',
  ),
  RetailerDetailIncomeAction: details(
    'RetailerDetailIncome',
    'retailerCode',
    'SHOW_RETAILER_RECORD_DETAIL_INCOME',
  ),
  RetailerDetailSaleAction: details(
    'RetailerDetailSale',
    'retailerCode',
    'SHOW_RETAILER_RECORD_DETAIL_SALE',
  ),
  RetailerDetailComplimentaryAction: details(
    'RetailerDetailComplimentary',
    'retailerCode',
    'SHOW_RETAILER_RECORD_DETAIL_COMPLIMENTARY',
  ),

  ProtocolsAction: actionGroup({
    ...list('Protocols', ['partner', 'latitude', 'keyword']),
    toggleProtocolsDetails: fields('record'),
  }),
  CooperationBrandsAction: actionGroup(
    list('CooperationBrands', ['partner', 'keywords', 'retailerCode', 'state']),
  ),
  CooperationSeriesAction: actionGroup(
    list('CooperationSeries', ['partner', 'keywords', 'retailerCode']),
  ),
  CooperationRetailersAction: actionGroup({
    ...list('CooperationRetailers', ['partner', 'keywords', 'brandCode']),
    loadMoreCooperationRetailersDone: fields('records', 'total', 'brandCode'),
  }),
  CooperationProductsAction: actionGroup(
    list('CooperationProducts', ['partner', 'keywords', 'retailerCode', 'brandCode']),
  ),

  IncomeDetailsAction: actionGroup(
    list('IncomeDetails', ['partner', 'dateType', 'orgCode', 'serialCode']),
  ),
  ProductDetailsAction: actionGroup({
    ...list('ProductDetails', ['partner', 'orgCode', 'serialCode', 'barcode', 'saleType']),
    toggleProductDetails: fields('record'),
  }),
  FreezeFeesAction: actionGroup(list('FreezeFees', ['partner'])),
  MarginAction: actionGroup(record('Margin', ['partner'], ['result', 'achievementTotal'])),
  TrendsAction: actionGroup(record('Trends', ['partner', 'selectedRetailer', 'selectedBrand'])),
  OverallAction: actionGroup(record('Overall', ['partner'])),
  StatisticAction: actionGroup(record('Statistic', ['partner'])),

  TodosAction: actionGroup({
    ...list('Todos', ['partner', 'catalog']),
    ...request('editDate'),
    editDate: fields('partner', 'id', 'properties'),
    getMsgUrl: withType('GETURL', fields('id', 'callbackFn')),
    getMsgUrlDone: withType('GETURL_DONE', result),
    getMsgUrlFail: withType('GETURL_FAIL', errorField),
    ...request('loadUnreadCount'),
    loadUnreadCountFail: failure,
  }),
  HistoryAction: actionGroup({
    loadHistoryTodos: withType('LOAD_HISTORYTODOS', allFields()),
    loadHistoryTodosDone: withType('LOAD_HISTORYTODOS_DONE', page),
    loadHistoryTodosFail: withType('LOAD_HISTORYTODOS_FAIL', errorField),
    refreshHistoryTodos: withType('REFRESH_HISTORYTODOS', allFields()),
    refreshHistoryTodosDone: withType('REFRESH_HISTORYTODOS_DONE', page),
    loadMoreHistoryTodos: withType('LOAD_MORE_HISTORYTODOS', allFields()),
    loadMoreHistoryTodosDone: withType('LOAD_MORE_HISTORYTODOS_DONE', page),
    ...request('comment'),
    ...request('finish'),
    ...request('process'),
    ...request('reset'),
    ...request('statistics'),
    refreshStatistics: allFields(),
    refreshStatisticsDone: result,
  }),

  EmployeesAction: partnerEmployees.actions,
  CaptchaAction: { ...getCaptcha.actions, ...checkCaptcha.actions },
};
