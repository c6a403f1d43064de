import { LoadEmptyView } from '../../../../components/LoadEmptyView';
import type { GuideUser } from '../guide_user';

interface StatisticsTabProps {
  user: GuideUser;
}

/** What the guide's members did and bought, by period. */
export function StatisticsTab(_: StatisticsTabProps) {
  return <LoadEmptyView />;
}
