/*
 * Checks how raw figures of the back-end become the sentences, labels and marks of
 * `CompanyEyeApi`. Each test plays a host with answers of its own, calls the API directly and
 * compares what it returns. The last test feeds the same unusable answer to four of the calls and
 * expects each to reject.
 */
import { expect, test } from 'vitest';
import { playHost } from '#host/testing.tsx';
import { CompanyEyeApi } from './company_diagnosis';

const root = 'GET /gbj/v2/retailers/:org/data_view' as const;
/**
 * The range type is also the prefix of the other keys: "province" makes the code read
 * `province_name` and `province_percent_rank`.
 */
const province = { recommend_range_type: 'province', province_name: '浙江省' };
const ranks = (province_percent_rank: number) => ({ ...province, province_percent_rank });

test('a finding is put into a sentence', async () => {
  const { requests } = playHost({
    answers: {
      // The three complete findings differ in what shapes the sentence. A `value_type` of
      // "percent" gives "%" in place of the unit "元", a null unit adds nothing after the number,
      // and the month may come as a number or as a string.
      [`${root}/prominent.json`]: () => [
        {
          is_excellent: true,
          dim_date_id: 202107,
          value: 12.34,
          value_type: 'percent',
          data_indicator_definition: { name: '毛利率', unit: '元' },
          ranks: ranks(87.25),
        },
        {
          is_excellent: false,
          dim_date_id: '202107',
          value: 5,
          data_indicator_definition: { name: '客单价', unit: '元' },
          ranks: ranks(12),
        },
        {
          is_excellent: true,
          dim_date_id: 202107,
          value: 3,
          data_indicator_definition: { name: '库存周转', unit: null },
          ranks: ranks(90),
        },
        // Left out: findings without a name or without a comparison.
        { value: 3, data_indicator_definition: null, ranks: ranks(90) },
        { value: 3, data_indicator_definition: { name: '客流' } },
      ],
    },
  });
  const found = await CompanyEyeApi.query({ orgCode: 'hebei001', month: '2021-07' });
  // The month is passed as "2021-07" but sent without its hyphen.
  expect(requests[0]!.path).toMatch(/month=202107$/);
  // `toMatchObject` ignores fields that aren't listed, yet the arrays must be equally long, so
  // this also proves that the last two findings were dropped. Figures are rounded to one decimal:
  // 12.34 reads 12.3 and 87.25 reads 87.3, while `percent` itself stays unrounded.
  expect(found).toMatchObject([
    {
      name: '毛利率',
      percent: 87.25,
      location: '高于',
      desc: '7月经营亮点：您7月毛利率为12.3%，打败了浙江省87.3%的同类企业！',
    },
    {
      name: '客单价',
      // The company does better than 12% of the others, so 88% do better than the company.
      percent: 88,
      location: '低于',
      desc: '7月经营弱项：您7月客单价为5.0元，落后于浙江省88.0%的同类企业！',
    },
    { desc: '7月经营亮点：您7月库存周转为3.0，打败了浙江省90.0%的同类企业！' },
  ]);
});

test('the back-end chooses the range to compare with, such as the city or the province', async () => {
  playHost({
    answers: {
      // The range may change from one month to the next: the first point is read from
      // `city_percent_rank`, the second from `province_percent_rank`. The third has no rank and
      // must not become a point.
      [`${root}/:id/trend.json`]: () => [
        { month: 202011, recommend_range_type: 'city', city_percent_rank: 40 },
        { month: 202012, ...ranks(55) },
        { month: 202101 },
      ],
      [`${root}/:id/reference.json`]: () => ({
        ...province,
        province_excellent_value: 3,
        province_average_value: 2,
        country_average_value: 1,
      }),
    },
  });
  const query = { orgCode: 'hebei001', id: 1 };
  expect(await CompanyEyeApi.trend(query)).toEqual([
    { label: '11月', value: 40 },
    { label: '12月', value: 55 },
  ]);
  // The first two labels start with the name of the chosen range; the third is fixed, since the
  // country's average is read whatever the range is.
  expect((await CompanyEyeApi.reference(query)).items).toEqual([
    { value: 3, label: '浙江省优秀值' },
    { value: 2, label: '浙江省均值' },
    { value: 1, label: '全国均值' },
  ]);
});

test('an empty answer is a month without findings, and a report that nobody opened is marked', async () => {
  playHost({
    answers: {
      [`${root}/prominent.json`]: () => null,
      // The label uses the last two digits as a number, so 202003 gives "3月" without a leading
      // zero.
      [`${root}/retailer_data_eye/read.json`]: () => ({ dim_date_id: 202003, visit_count: 0 }),
    },
  });
  expect(await CompanyEyeApi.query({ orgCode: 'hebei001', month: '2020-03' })).toEqual([]);
  expect(await CompanyEyeApi.read({ orgCode: 'hebei001' })).toEqual({
    month: '3月',
    isRed: true,
    visitCount: 0,
  });
});

// `read` isn't in this list because it returns an empty object when the visit count is missing.
test.each(['query', 'trend', 'reference', 'get'] as const)(
  'an answer without its figures is a failure: %s',
  async (name) => {
    // This is an object where `query` and `trend` need a list, and it lacks the fields that
    // `reference` and `get` require.
    const messageOnly = () => ({ message: '系统维护中' });
    playHost({
      answers: {
        [`${root}/prominent.json`]: messageOnly,
        [`${root}/:id/trend.json`]: messageOnly,
        [`${root}/:id/reference.json`]: messageOnly,
        'GET /gbj/v2/retailers/:org/indicator_definitions/:id.json': messageOnly,
      },
    });
    // One object holds the parameters of all four calls, so that each can be called by its name
    // alone.
    const query = { orgCode: 'hebei001', id: 1, month: '2020-03' };
    await expect(CompanyEyeApi[name](query)).rejects.toHaveProperty('message');
  },
);
