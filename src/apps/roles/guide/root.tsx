import AsyncStorage from '@react-native-async-storage/async-storage';
import { journeysPart } from '../../../journeys/journeys';
import { memberScene } from '../../../members/MemberDetailScreen';
import { memberPart } from '../../../members/member';
import { membersPart } from '../../../members/member_list';
import { helpTopicScene } from '../../../product_sharing/HelpTopicPopup';
import { productSharingPart } from '../../../product_sharing/save_resources';
import { noop } from '../../../shell/common/noop';
import { miniApp } from '../../../shell/mini_app';
import { rolesPart } from '../../../workbench/roles';
import { workbenchPart } from '../../../workbench/workbench';
import { appraisalsPart } from './appraisals/appraisals';
import { awardsPart } from './awards/awards';
import { distributionDetailScene } from './distribution/DistributionOrdersScreen';
import { distributionPart } from './distribution/distribution';
import { GuideMainScreen } from './GuideMainScreen';
import { guideUser } from './guide_user';
import { homePart } from './home/home_data';
import { memberLabelPart } from './members/member_label';
import { ordersPart } from './orders/orders';
import { posterPart } from './statistics/poster';
import { statisticsPart } from './statistics/statistics';

/** A shopping guide's day: members, sales, rewards and tasks. A link may open it on one member. */
export default miniApp({
  parts: [
    homePart,
    memberLabelPart,
    statisticsPart,
    posterPart,
    ordersPart,
    awardsPart,
    appraisalsPart,
    distributionPart,
    membersPart,
    memberPart,
    journeysPart,
    productSharingPart,
    rolesPart,
    workbenchPart,
  ],
  sceneProps: ({ staff }) => ({ user: guideUser(staff) }),
  scenes({ params, contentHost }) {
    // For readers outside the mini apps.
    AsyncStorage.setItem('contentHost', JSON.stringify(contentHost)).catch(noop);
    return [
      { key: 'home', screen: GuideMainScreen, hideNavBar: true },
      { ...memberScene, initial: !!params.memberNo },
      distributionDetailScene,
      helpTopicScene,
    ];
  },
});
