/*
 * Shows a shop or a district how its members are made up and what came of looking after them, as
 * two cards on one screen. MembersScreen does the work for both dashboards, while the two thin
 * components below it hand it a scope and a stepper. The scope feeds both queries; the stepper's
 * guide and the chosen dates feed the second one alone.
 */
import { useRouter } from '#shell/router/hooks.tsx';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { memberManagement, memberStructure } from '../shop_data/shop_data';
import { DataScreen, dailyCaption } from './DataScreen';
import { dashboardScenes } from './dashboard_scenes';
import { guiderManagementScenes } from './GuiderManagementScreen';
import { MemberCareCard } from './MemberCareCard';
import { MemberStructureCard } from './MemberStructureCard';
import { usePeriod } from './period';
import { type DashboardProps, type Scope, useScope } from './scope';
import { type Stepper, useGuideStepper, useShopStepper } from './steppers';

interface MembersProps extends DashboardProps {
  scope: Scope;
  /**
   * A stepper may come without a guideId, and the care query then carries guideId as undefined.
   */
  stepper: Stepper & { guideId?: Id | null };
}

/** The structure of the members, and the results of looking after them. */
function MembersScreen({ dashboard, scope, stepper }: MembersProps) {
  const router = useRouter();
  const period = usePeriod();
  const { dateRange } = period;
  const { query } = scope;
  const isDistrict = dashboard === 'district';
  const structure = useLoaded(
    memberStructure,
    // A district manager sees the structure of the whole district, whichever shop is chosen for the second card.
    isDistrict ? query && { districtCode: query.districtCode } : query,
  );
  // The spread comes first, so guideId and dateRange override fields of the same name in the
  // scope's query. The same dateRange goes to the details scene as a parameter.
  const care = useLoaded(
    memberManagement,
    query && { ...query, guideId: stepper.guideId, dateRange },
  );
  return (
    <DataScreen
      scope={scope}
      title="会员经营"
      titleWithNameOf={dashboard}
      captions={[dailyCaption]}
    >
      <MemberStructureCard
        owner={isDistrict ? '企业' : '门店'}
        helperId={isDistrict ? 'QYHYYLJG' : 'MDHYSMQJG'}
        structure={structure}
      />
      <MemberCareCard
        care={care}
        period={period}
        stepper={stepper}
        onDetails={() => router.open(guiderManagementScenes[dashboard], { params: { dateRange } })}
      />
    </DataScreen>
  );
}

/**
 * The two dashboards need different stepper hooks. Hooks must not be called conditionally, so the
 * choice is made by component instead of by a test inside MembersScreen.
 */
function ShopMembersScreen({ dashboard }: DashboardProps) {
  const scope = useScope(dashboard);
  return <MembersScreen dashboard={dashboard} scope={scope} stepper={useGuideStepper(scope)} />;
}

const DistrictMembersScreen = ({ dashboard }: DashboardProps) => (
  <MembersScreen dashboard={dashboard} scope={useScope(dashboard)} stepper={useShopStepper()} />
);

/**
 * Both scenes share this key and title. Each dashboardScenes call contributes the one dashboard
 * that its screen was written for.
 */
const options = { key: 'memberManagement', title: '会员经营' };
export const memberManagementScenes = {
  shop: dashboardScenes({ ...options, screen: ShopMembersScreen }).shop,
  district: dashboardScenes({ ...options, screen: DistrictMembersScreen }).district,
};
