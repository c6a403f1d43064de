import { Role } from '#features/contests/contest_role.ts';
import { miniApp } from '#frame/mini_app.tsx';
import { type Scene, scene } from '#shell/router/router.ts';
import { type ContestLaunch, readContestLaunch } from './launch';
import { contestListScene } from './screens/ContestListScreen';
import { rankingScene } from './screens/RankingScreen';
import { splitProgressScene } from './screens/SplitProgressScreen';
import { splitScene } from './screens/SplitScreen';
import { contestsPart } from './store/contests';

/** Opens from a link without a valid `splitStatus`. */
const emptyScene = scene({ key: 'Nothing', screen: () => null, hideNavBar: true });

/** Chooses the scene that a link opens. `ContestLaunch` explains the numbers. */
export function firstScene({ role, splitStatus = -1 }: ContestLaunch): Scene {
  // With 0 nothing is split yet, so the company has no progress to see.
  if (role === Role.companyHead && [1, 2, 3].includes(splitStatus)) return splitProgressScene;
  if ([0, 1, 2, 3].includes(splitStatus)) return splitScene;
  if (splitStatus === 4) return rankingScene;
  return [5, 6].includes(splitStatus) ? contestListScene : emptyScene;
}

/** Contests between legions (groups of shops), shops and guides: their targets and rankings. */
export default miniApp({
  parts: [contestsPart],
  scenes: ({ params }) => [firstScene(readContestLaunch(params))],
});
