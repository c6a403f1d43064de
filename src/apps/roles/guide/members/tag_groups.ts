interface CountedTag {
  label: string;
  /** The back-end's name for the number of members with this tag. */
  key: string;
  /** The path that lists these members. */
  url: string;
  /** The text above the list. */
  desc?: string;
}

const api = '/api/rodoz_areru';
const tagByKey = (label: string, key: string): CountedTag => ({
  label,
  key,
  url: `${api}/servicer/tag_member?member_tag=${key}`,
});
const structureTag = (label: string, key: string, type: number): CountedTag => ({
  label,
  key,
  url: `${api}/member_tags_detail?select_type=${type}`,
});

/** The tags by which the guide's members are counted, in groups. */
export const MemberTagGroups: { label: string; items: CountedTag[] }[] = [
  {
    label: '会员结构',
    items: [
      structureTag('潜在客', 'HYJG_QZKS', 0),
      structureTag('新客', 'HYJG_XKRS', 1),
      structureTag('活跃熟客', 'HYJG_HYSK', 2),
      structureTag('预流失客', 'HYJG_YLSK', 3),
      structureTag('沉睡客', 'HYJG_CSKS', 4),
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
      tagByKey('十日内过期', 'XKSH_NTGQ'),
    ],
  },
  {
    label: '重点经营',
    items: [
      { label: '高价值', key: 'SKJY_GJZ', url: `${api}/high_value_detail` },
      { label: '奶粉客', key: 'SKJY_NFK', url: `${api}/milk_powder_consumer_detail` },
      { label: '尿裤客', key: 'SKJY_NBK', url: `${api}/diaper_customers_detail` },
      tagByKey('30日内新增新客', 'MLS2_MN'),
      tagByKey('30日内新增活跃熟客', 'MLS3_MN'),
      tagByKey('30日内新增预流失客', 'MLS4_MN'),
      { label: 'PLUS会员', key: 'PLUS_MN', url: `${api}/servicer/plus_member` },
      tagByKey('孕期客', 'YQHY_MN'),
    ],
  },
];
