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
export function firstScene({ role, splitStatus }: ContestLaunch): Scene {
  switch (splitStatus) {
    case 0:
      return splitScene;
    case 1:
    case 2:
    case 3:
      return role === Role.companyHead ? splitProgressScene : splitScene;
    case 4:
      return rankingScene;
    case 5:
    case 6:
      return contestListScene;
    default:
      return emptyScene;
  }
}

/** Contests between legions (groups of shops), shops and guides: their targets and rankings. */
export default miniApp({
  parts: [contestsPart],
  scenes: ({ params }) => [firstScene(readContestLaunch(params))],
});
