import { useState } from 'react';
import { View } from 'react-native';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { PillTabs } from '#components/bars/PillTabs.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { leadsSeveralShops } from '#features/contests/contest_role.ts';
import { styles } from '#shell/common/styles.ts';
import { useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { BLUE, blueBar } from '../blue_bar';
import { useContestLaunch } from '../launch';
import { contestName } from '../store/contests';
import { CrowdRanking, levelNames } from './CrowdRanking';
import { GuideRanking } from './GuideRanking';
import { RankingPicture } from './RankingPicture';

interface RankingScreenProps {
  id?: Id;
  activityName?: string;
  /** Whether the ranking of the legions is shown first, or that of the shops. */
  startsWithLegions: boolean;
}

/** The rankings of a contest: of legions, shops and guides. */
function RankingScreen({ id, activityName, startsWithLegions }: RankingScreenProps) {
  const { role, shopId } = useContestLaunch();
  // Index of the tab: legions, shops, guides.
  const [level, setLevel] = useState(startsWithLegions ? 0 : 1);
  const [isSharing, setSharing] = useState(false);
  const { result } = useLoaded(
    contestName,
    // The name comes with every ranking. The status 0 asks for the ranking of the legions.
    !activityName && { role, activity_id: id, status: 0, shop_id: shopId },
  );
  const name = activityName || result.activity_name;
  useSceneBar({ title: name ? `${name}排名` : '' });
  const Ranking = level === 2 ? GuideRanking : CrowdRanking;
  return (
    <View style={styles.navBodyStyle}>
      <PillTabs tabs={levelNames} selected={level} onSelect={setLevel} fontSize={15} color={BLUE} />
      <View style={styles.fill}>
        <Ranking key={level} id={id} level={level} />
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
        <RankingPicture id={id} level={level} role={role} onClose={() => setSharing(false)} />
      )}
    </View>
  );
}

/** The ranking of the contest in the launch parameters. */
function LaunchedRanking() {
  const { role, id, activityName, splitType } = useContestLaunch();
  return (
    <RankingScreen
      id={id}
      activityName={activityName}
      startsWithLegions={leadsSeveralShops(role) && splitType === 0}
    />
  );
}

/** The ranking of a contest that was chosen from the list. */
function ChosenRanking(contest: Omit<RankingScreenProps, 'startsWithLegions'>) {
  return (
    <RankingScreen {...contest} startsWithLegions={leadsSeveralShops(useContestLaunch().role)} />
  );
}

export const rankingScene = scene({ key: 'Ranking', screen: LaunchedRanking, ...blueBar });
export const chosenRankingScene = scene({
  key: 'BalanceToRank',
  screen: ChosenRanking,
  ...blueBar,
});
