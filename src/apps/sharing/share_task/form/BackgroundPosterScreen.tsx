import type { PosterSceneProps } from '../../../../share_tasks/form/Images';
import { scene } from '../../../../shell/router/router';

function BackgroundPosterScreen(_: PosterSceneProps) {
  return null;
}

export const backgroundPosterScene = scene({
  key: 'backgroundPoster',
  title: '海报',
  screen: BackgroundPosterScreen,
});
