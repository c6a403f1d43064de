import { LoadEmptyView } from '../../../../components/LoadEmptyView';
import type { Scene } from '../../../../shell/router/router';
import type { GuidePeriod } from '../periods';

interface AwardListScreenProps {
  params: { title?: string; select?: boolean; dateType?: GuidePeriod };
}

export function AwardListScreen(_: AwardListScreenProps) {
  return <LoadEmptyView />;
}

/** The mini app gives every screen its user. */
export const awardListScene: Scene<AwardListScreenProps> = {
  key: 'awardList',
  title: '我的奖励',
  screen: AwardListScreen,
};
