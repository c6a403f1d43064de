interface TagFigure {
  label: string;
  key: string;
  /** The path of the members with this label. */
  url: string;
  /** The text above the labels. */
  desc?: string;
}

const api = '/api/rodoz_areru';
const tagged = (label: string, key: string): TagFigure => ({
  label,
  key,
  url: `${api}/servicer/tag_member?member_tag=${key}`,
});
const standing = (label: string, key: string, type: number): TagFigure => ({
  label,
  key,
  url: `${api}/member_tags_detail?select_type=${type}`,
});

/** The labels of the guide's member structure. */
export const MemberTagGroups: { label: string; items: TagFigure[] }[] = [
  {
    label: '会员结构',
    items: [
      standing('潜在客', 'HYJG_QZKS', 0),
      standing('新客', 'HYJG_XKRS', 1),
      standing('活跃熟客', 'HYJG_HYSK', 2),
      standing('预流失客', 'HYJG_YLSK', 3),
      standing('沉睡客', 'HYJG_CSKS', 4),
    ],
  },
  {
    label: '新客熟化',
    items: [
      {
        label: '差一单熟化',
        key: 'XKSH_JJDC',
        url: `${api}/immediately_curing_detail`,
        desc: '差一单熟化的会员列表',
      },
      { label: '十日内未购物', key: 'XKSH_NTWG', url: `${api}/ten_days_not_shopping_detail` },
      tagged('十日内过期', 'XKSH_NTGQ'),
    ],
  },
  {
    label: '重点经营',
    items: [
      { label: '高价值', key: 'SKJY_GJZ', url: `${api}/high_value_detail` },
      { label: '奶粉客', key: 'SKJY_NFK', url: `${api}/milk_powder_consumer_detail` },
      { label: '尿裤客', key: 'SKJY_NBK', url: `${api}/diaper_customers_detail` },
      tagged('30日内新增新客', 'MLS2_MN'),
      tagged('30日内新增活跃熟客', 'MLS3_MN'),
      tagged('30日内新增预流失客', 'MLS4_MN'),
      { label: 'PLUS会员', key: 'PLUS_MN', url: `${api}/servicer/plus_member` },
      tagged('孕期客', 'YQHY_MN'),
    ],
  },
];
