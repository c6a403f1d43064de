/*
 * Puts the guide's mini app together from the parts of its store and the scenes it starts with.
 * The order, award and member lists aren't among these scenes, because `useOpenFigure` hands their
 * scene objects straight to the router. The store parts of these lists still have to be named
 * here.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { memberScene } from '#features/member_profiles/MemberDetailScreen.tsx';
import { memberPart } from '#features/member_profiles/member.ts';
import { membersPart } from '#features/member_profiles/member_list.ts';
import { smsScene } from '#features/member_profiles/SmsScreen.tsx';
import { helpTopicScene } from '#features/product_sharing/HelpTopicPopup.tsx';
import { productSharingPart } from '#features/product_sharing/save_resources.ts';
import { rolesPart } from '#features/workbench/roles.ts';
import { workbenchPart } from '#features/workbench/workbench.ts';
import { miniApp } from '#frame/mini_app.tsx';
import { noop } from '#shell/common/noop.ts';
import { guideAppraisals } from './appraisals/appraisals';
import { awardsPart } from './awards/awards';
import { distributionDetailScene } from './distribution/DistributionOrdersScreen';
import { distributionPart } from './distribution/distribution';
import { GuideMainScreen } from './GuideMainScreen';
import { homePart } from './home/home_data';
import { journeysPart } from './journeys/journeys';
import { memberLabel } from './members/member_label';
import { ordersPart } from './orders/orders';
import { poster } from './statistics/poster';
import { statisticsPart } from './statistics/statistics';

/** The shopping guide's mini app. With a `memberNo` among the page parameters it opens on that member. */
export default miniApp({
  parts: [
    homePart,
    memberLabel,
    statisticsPart,
    poster,
    ordersPart,
    awardsPart,
    guideAppraisals,
    distributionPart,
    membersPart,
    memberPart,
    journeysPart,
    productSharingPart,
    rolesPart,
    workbenchPart,
  ],
  // The write isn't awaited, so the scenes are returned at once. A failed write is swallowed by
  // `noop` and doesn't keep the app from opening.
  scenes({ params, contentHost }) {
    // Other code of the host app may read this entry. No mini app does.
    AsyncStorage.setItem('contentHost', JSON.stringify(contentHost)).catch(noop);
    // The member scene is copied before `initial` is set, which leaves the shared `memberScene`
    // unchanged. A `memberNo` of '1024' gives true; a missing or empty one gives false, and then
    // no scene in this array is marked as initial.
    return [
      { key: 'home', screen: GuideMainScreen, hideNavBar: true },
      { ...memberScene, initial: !!params.memberNo },
      distributionDetailScene,
      helpTopicScene,
      smsScene,
    ];
  },
});
