import { LoadEmptyView } from '../../../../components/LoadEmptyView';
import type { Scene } from '../../../../shell/router/router';
import type { GuidePeriod } from '../periods';

interface AwardRankScreenProps {
  params: { dateType?: GuidePeriod };
}

export function AwardRankScreen(_: AwardRankScreenProps) {
  return <LoadEmptyView />;
}

/** The mini app gives every screen its user. */
export const awardRankScene: Scene<AwardRankScreenProps> = {
  key: 'awardRank',
  title: '奖励排行',
  screen: AwardRankScreen,
};
