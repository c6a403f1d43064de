import { miniApp } from '#frame/mini_app.tsx';
import { type Scene, scene } from '#shell/router/router.ts';
import { type ContestLaunch, readContestLaunch } from './launch';
import { contestListScene } from './screens/ContestListScreen';
import { rankingScene } from './screens/RankingScreen';
import { splitProgressScene } from './screens/SplitProgressScreen';
import { splitScene } from './screens/SplitScreen';
import { contestsPart } from './store/contests';

/** For a link that names no state of a contest. */
const nothingScene = scene({ key: 'Nothing', screen: () => null, hideNavBar: true });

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
