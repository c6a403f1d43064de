/*
 * Makes scenes for the member search and for a list of member labels. Pressing a label opens
 * `memberLabelListScene` with that label as its parameters.
 */
import { memberLabelListScene } from '#apps/roles/guide/members/MemberLabelListScreen.tsx';
import { MemberSearchTab } from '#apps/roles/guide/members/MemberSearchTab.tsx';
import { Cell } from '#components/layout/Cell.tsx';
import { useRouter } from '#shell/router/hooks.tsx';
import type { Scene } from '#shell/router/router.ts';

/**
 * Each entry is both a row and the parameters of the scene it opens, so a field added here also
 * reaches that scene. Titles must differ, because they are the React keys.
 */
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
  { key: 'memberSearch', title: '会员搜索', screen: MemberSearchTab },
  { key: 'memberLabels', title: '会员标签', screen: MemberLabels },
];
