import { GlobalBackendJavaPath } from '#shell/common/api_paths.ts';
import { Formatter } from '#shell/common/formatter.ts';
import {
  type Answer,
  allowEmpty,
  asReceived,
  figure,
  flag,
  type Id,
  id,
  optionalText,
  record,
  required,
  rows,
  text,
} from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';

/**
 * Figures that compare the company with others in its city, its province and so on. Their names start with the range:
 * `province_name`, `province_percent_rank`. The range to show is `recommend_range_type`.
 */
type Ranks = { recommend_range_type: string } & Record<string, string | number | null | undefined>;
const ranks = asReceived<Ranks>({ recommend_range_type: text });

const prominentIndicator = record({
  id,
  org_code: optionalText,
  is_excellent: flag,
  dim_date_id: text,
  value: figure,
  value_type: text,
  // Indicators without a name or a comparison are left out.
  data_indicator_definition: required(
    record({ id, code: text, name: required(text), description: text, unit: text }),
  ),
  ranks: required(ranks),
});

/** An indicator in which the company stands out for better or worse. */
export interface CompanyEyeIndicator extends Answer<typeof prominentIndicator> {
  name: string;
  /** Percentage of similar companies that do worse, or for a weak point, that do better. */
  percent: number;
  color: string;
  /** "高于" or "低于" the other companies. */
  location: string;
  /** The whole finding as a sentence. */
  desc: string;
}

export interface CompanyEyeReference {
  value_type: string;
  unit: string;
  items: { value?: number; label: string }[];
}

interface OrgQuery {
  orgCode?: string;
}

interface RecordQuery extends OrgQuery {
  id?: Id;
}

const getProminentIndicators = endpoint<OrgQuery & { month: string }>(
  GlobalBackendJavaPath,
  'GET retailers/{orgCode}/data_view/prominent.json',
  { query: ({ month }) => ({ month: month.replace(/-/g, '') }) },
).answers(allowEmpty(rows(prominentIndicator), []));
/** The answer also has figures of the range to show, such as `province_average_value`. */
const getReference = endpoint<RecordQuery>(
  GlobalBackendJavaPath,
  'GET retailers/{orgCode}/data_view/{id}/reference.json',
).answers(
  record({
    recommend_range_type: required(text),
    country_average_value: figure,
    value_type: text,
    unit: text,
  }),
);
const getTrend = endpoint<RecordQuery>(
  GlobalBackendJavaPath,
  'GET retailers/{orgCode}/data_view/{id}/trend.json',
).answers(allowEmpty(rows(ranks), []));
const getVisits = endpoint<OrgQuery>(
  GlobalBackendJavaPath,
  'GET retailers/{orgCode}/data_view/retailer_data_eye/read.json',
).answers(allowEmpty(record({ dim_date_id: text, visit_count: figure }), {}));

/** 202003 as "3月". */
const monthLabel = (month?: number | string | null) =>
  month ? `${Number(String(month).slice(-2))}月` : '';

/** Reads a value for the range to show: `name` gives `province_name`. */
const valueInRange = (ranks: Ranks, name: string) => ranks[`${ranks.recommend_range_type}_${name}`];
const figureInRange = (ranks: Ranks, name: string) => figure.read(valueInRange(ranks, name));

/** Adds how the company compares with others: as a percentage, a colour and a sentence. */
function withComparison(indicator: Answer<typeof prominentIndicator>): CompanyEyeIndicator {
  const { data_indicator_definition: definition, ranks, is_excellent, value } = indicator;
  const { name } = definition;
  // NaN is shown as "-".
  const rank = figureInRange(ranks, 'percent_rank') ?? Number.NaN;
  const percent = is_excellent ? rank : 100 - rank;
  const month = monthLabel(indicator.dim_date_id);
  const unit = indicator.value_type === 'percent' ? '%' : definition.unit;
  const [finding, compared] = is_excellent ? ['亮点', '打败了'] : ['弱项', '落后于'];
  return {
    ...indicator,
    name,
    percent,
    color: is_excellent ? '#48ACBA' : '#FF5D5D',
    location: is_excellent ? '高于' : '低于',
    desc:
      `${month}经营${finding}：您${month}${name}为${Formatter.formatNumberWithUnit(value, 1, unit)}` +
      `，${compared}${valueInRange(ranks, 'name') ?? ''}${Formatter.formatNumber(percent, 1)}%的同类企业！`,
  };
}

/** Compares a retailer's month with those of similar companies. */
export const CompanyEyeApi = {
  query: async (params: OrgQuery & { month: string }) =>
    (await getProminentIndicators(params)).map(withComparison),

  /** Explains an indicator. The reason and the suggestion are HTML. */
  get: endpoint<RecordQuery>(
    GlobalBackendJavaPath,
    'GET retailers/{orgCode}/indicator_definitions/{id}.json',
  ).answers(record({ name: required(text), reason: text, suggestion: text })),

  async reference(params: RecordQuery): Promise<CompanyEyeReference> {
    const answer = await getReference(params);
    const range = valueInRange(answer, 'name') ?? '';
    const items = [
      { value: figureInRange(answer, 'excellent_value'), label: `${range}优秀值` },
      { value: figureInRange(answer, 'average_value'), label: `${range}均值` },
      { value: answer.country_average_value, label: '全国均值' },
    ];
    return { ...answer, items };
  },

  /** The rank in each month. Months without a rank are left out. */
  trend: async (params: RecordQuery) =>
    (await getTrend(params)).flatMap((point) => {
      const value = figureInRange(point, 'percent_rank');
      return value === undefined ? [] : [{ label: monthLabel(point.month), value }];
    }),

  /** The month of the newest report, and how often the report was opened. `isRed` marks an unopened report. */
  async read(params: OrgQuery) {
    const { dim_date_id, visit_count } = await getVisits(params);
    if (visit_count === undefined) return {};
    return {
      month: monthLabel(dim_date_id),
      isRed: visit_count === 0,
      visitCount: visit_count,
    };
  },
};
