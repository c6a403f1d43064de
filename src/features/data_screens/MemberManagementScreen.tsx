import { useRouter } from '#shell/router/hooks.tsx';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { memberManagement, memberStructure } from '../shop_data/shop_data';
import { DataScreen, dailyCaption } from './DataScreen';
import { guiderManagementScenes } from './GuiderManagementScreen';
import { MemberCareCard } from './MemberCareCard';
import { MemberStructureCard } from './MemberStructureCard';
import { type Stepper, useGuideStepper, useShopStepper } from './member_stepper';
import { usePeriod } from './period';
import { type ReachProps, type Scope, useScope } from './scope';
import { twins } from './twins';

interface MembersProps extends ReachProps {
  scope: Scope;
  stepper: Stepper & { guideId?: Id | null };
}

/** The structure of the members, and the results of looking after them. */
function Members({ reach, scope, stepper }: MembersProps) {
  const router = useRouter();
  const period = usePeriod();
  const { dateRange } = period;
  const { query } = scope;
  const isDistrict = reach === 'district';
  const structure = useLoaded(
    memberStructure,
    // The chosen shop only concerns the second card.
    query && isDistrict ? { districtCode: query.districtCode } : query,
  );
  const care = useLoaded(
    memberManagement,
    query && { ...query, guideId: stepper.guideId, dateRange },
  );
  return (
    <DataScreen scope={scope} title="会员经营" named={reach} captions={[dailyCaption]}>
      <MemberStructureCard
        whose={isDistrict ? '企业' : '门店'}
        helperId={isDistrict ? 'QYHYYLJG' : 'MDHYSMQJG'}
        structure={structure}
      />
      <MemberCareCard
        care={care}
        period={period}
        stepper={stepper}
        onDetails={() => router.open(guiderManagementScenes[reach], { params: { dateRange } })}
      />
    </DataScreen>
  );
}

function OfShop({ reach }: ReachProps) {
  const scope = useScope(reach);
  return <Members reach={reach} scope={scope} stepper={useGuideStepper(scope)} />;
}

const OfDistrict = ({ reach }: ReachProps) => (
  <Members reach={reach} scope={useScope(reach)} stepper={useShopStepper()} />
);

const row = { key: 'memberManagement', title: '会员经营' };
export const memberManagementScenes = {
  shop: twins({ ...row, screen: OfShop }).shop,
  district: twins({ ...row, screen: OfDistrict }).district,
};
