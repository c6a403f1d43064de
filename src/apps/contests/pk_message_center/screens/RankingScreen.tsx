import { useState } from 'react';
import { View } from 'react-native';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { PillTabs } from '#components/bars/PillTabs.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { styles } from '#shell/common/styles.ts';
import { useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { BLUE, blueBar } from '../blue_bar';
import { leadsShops, useContestLaunch } from '../launch';
import { contestName } from '../store/contests';
import { CrowdRanking, levels } from './CrowdRanking';
import { GuideRanking } from './GuideRanking';
import { RankingPicture } from './RankingPicture';

interface RankingScreenProps {
  id?: Id;
  activityName?: string;
  /** Whether the ranking starts with the legions. */
  startsAbove: boolean;
}

/** The ranking of a contest. */
function RankingScreen({ id, activityName, startsAbove }: RankingScreenProps) {
  const { role, shopId } = useContestLaunch();
  const [status, setStatus] = useState(startsAbove ? 0 : 1);
  const [isSharing, setSharing] = useState(false);
  const { result } = useLoaded(
    contestName,
    !activityName && { role, activity_id: id, status: 0, shop_id: shopId },
  );
  const name = activityName || result.activity_name;
  useSceneBar({ title: name ? `${name}排名` : '' });
  const List = status === 2 ? GuideRanking : CrowdRanking;
  return (
    <View style={styles.navBodyStyle}>
      <PillTabs tabs={levels} selected={status} onSelect={setStatus} fontSize={15} color={BLUE} />
      <View style={styles.fill}>
        <List key={status} id={id} status={status} />
      </View>
      <ActionBar>
        <Button
          round
          color={BLUE}
          text="分享排名图片"
          style={styles.fill}
          onPress={() => setSharing(true)}
        />
      </ActionBar>
      {isSharing && (
        <RankingPicture id={id} status={status} role={role} onClose={() => setSharing(false)} />
      )}
    </View>
  );
}

/** The ranking of the contest in the launch parameters. */
function LaunchedRanking() {
  const launch = useContestLaunch();
  const { id, activityName, splitType } = launch;
  return (
    <RankingScreen
      id={id}
      activityName={activityName}
      startsAbove={leadsShops(launch) && splitType === 0}
    />
  );
}

function ChosenRanking(contest: Omit<RankingScreenProps, 'startsAbove'>) {
  return <RankingScreen {...contest} startsAbove={leadsShops(useContestLaunch())} />;
}

export const rankingScene = scene({ key: 'Ranking', screen: LaunchedRanking, ...blueBar });
/** The ranking of a contest from the list. */
export const openRankingScene = scene({ key: 'BalanceToRank', screen: ChosenRanking, ...blueBar });
