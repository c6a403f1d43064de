import { useState } from 'react';
import { View } from 'react-native';
import { useDispatch } from 'react-redux';
import { MemberCardList } from '#apps/roles/guide/members/MemberCardList.tsx';
import { memberFilterScene } from '#apps/roles/guide/members/MemberFilterScreen.tsx';
import { memberLabelListScene } from '#apps/roles/guide/members/MemberLabelListScreen.tsx';
import { Cell } from '#components/layout/Cell.tsx';
import { SearchBar } from '#components/search/SearchBar.tsx';
import { MemberAction } from '#features/member_profiles/member_actions.ts';
import { memberFilter, memberSearchParams } from '#features/member_profiles/member_filter.ts';
import { members } from '#features/member_profiles/member_list.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import type { Scene } from '#shell/router/router.ts';
import { useLoad, useSlice } from '#store/hooks.ts';

const searchUrl = '/members/members_with_tags.json';

function MemberSearch() {
  const { staff } = useLaunch();
  const router = useRouter();
  const dispatch = useDispatch();
  const list = useSlice(members);
  const filter = useSlice({ memberFilter });
  const [q, setQ] = useState('');
  useLoad(() => dispatch(MemberAction.clearMembers()));
  const search = () => {
    dispatch(MemberAction.setMemberFilters({ q }));
    const params = memberSearchParams({ ...filter, q });
    dispatch(MemberAction.loadMembers(searchUrl, params, staff));
  };
  return (
    <View style={{ flex: 1 }}>
      <SearchBar
        value={q}
        placeholder="输入会员姓名或手机号进行搜索"
        onChange={setQ}
        onSubmit={search}
      />
      <Cell
        title="筛选"
        value={filter.filterKeys.length > 0 ? `${list.total}条记录` : ''}
        isLink
        onPress={() => router.open(memberFilterScene, { searchUrl })}
      />
      <MemberCardList members={list} searchUrl={searchUrl} searchParams={filter} />
    </View>
  );
}

const labels = [
  { title: '新客', url: '/api/rodoz_areru/member_tags_detail?select_type=1' },
  { title: '活跃熟客', url: '/api/rodoz_areru/member_tags_detail?select_type=2' },
  {
    title: '差一单熟化',
    desc: '差一单熟化的会员列表',
    url: '/api/rodoz_areru/immediately_curing_detail',
  },
  { title: '孕期客', url: '/api/rodoz_areru/servicer/tag_member?member_tag=YQHY_MN' },
];

function MemberLabels() {
  const router = useRouter();
  return labels.map((params) => (
    <Cell
      key={params.title}
      title={params.title}
      isLink
      onPress={() => router.open(memberLabelListScene, { params })}
    />
  ));
}

/** The screens about members in the guides' apps. */
export const memberScreens: Scene[] = [
  { key: 'memberSearch', title: '会员搜索', screen: MemberSearch },
  { key: 'memberLabels', title: '会员标签', screen: MemberLabels },
];
