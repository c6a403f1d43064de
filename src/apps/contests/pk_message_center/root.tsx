import { LoadEmptyView } from '#components/loading/LoadEmptyView.tsx';
import { miniApp } from '#frame/mini_app.tsx';
import { type Scene, scene } from '#shell/router/router.ts';
import { blueBar } from './blue_bar';
import { type ContestLaunch, readContestLaunch } from './launch';
import { contestListScene } from './screens/ContestListScreen';
import { rankingScene } from './screens/RankingScreen';
import { splitProgressScene } from './screens/SplitProgressScreen';
import { splitScene } from './screens/SplitScreen';
import { contestsPart } from './store/contests';

const nothingScene = scene({
  key: 'Nothing',
  title: '运营PK赛',
  screen: () => <LoadEmptyView />,
  ...blueBar,
});

export function firstScene({ role, splitStatus = -1 }: ContestLaunch): Scene {
  if (role === 3 && [1, 2, 3].includes(splitStatus)) return splitProgressScene;
  if ([0, 1, 2, 3].includes(splitStatus)) return splitScene;
  if (splitStatus === 4) return rankingScene;
  return [5, 6].includes(splitStatus) ? contestListScene : nothingScene;
}

/** Contests between legions, shops and guides: their targets and who leads. */
export default miniApp({
  parts: [contestsPart],
  scenes: ({ params }) => [firstScene(readContestLaunch(params))],
});
