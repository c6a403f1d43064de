import { helpScene } from '#features/contests/ContestHelpScreen.tsx';
import { memberPartWith } from '#features/member_profiles/member.ts';
import { shortPageMembersPart } from '#features/member_profiles/member_list.ts';
import { smsScene } from '#features/member_profiles/SmsScreen.tsx';
import { miniApp } from '#frame/mini_app.tsx';
import { BossHome } from './screens/BossHome';
import { bossDataPart } from './store/boss_data';
import { contestSummary } from './store/contest_summary';
import { dashboardPart } from './store/dashboard';

/** The older home of a boss, which mainly shows the contests. */
export default miniApp({
  parts: [
    contestSummary,
    dashboardPart,
    // No scene shows the following data so far.
    bossDataPart,
    shortPageMembersPart,
    memberPartWith({ taskCount: 3 }),
  ],
  scenes: [{ key: 'home', title: '运营PK赛', screen: BossHome }, smsScene, helpScene],
});
