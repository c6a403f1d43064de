import { draw } from '#components/testing.tsx';
import { MiniAppFrame } from '#frame/MiniAppFrame.tsx';
import { playHost } from '#host/testing.tsx';
import { readLaunch } from '#shell/launch.ts';
import type { Scene } from '#shell/router/router.ts';
import { createMiniAppStore } from '#store/create_store.ts';
import { collectionScene } from './ArticleCollectionScreen';
import { ArticleListScreen } from './ArticleListScreen';
import { articleScene } from './BusinessArticleDetail';
import { articlesPart } from './documents';

const scenes: Scene[] = [
  { key: 'home', screen: ArticleListScreen, hideNavBar: true },
  articleScene,
  collectionScene,
];

/** Opens a scene of the articles as the role apps do, on the sample back-end. */
export function openArticles(
  first: 'home' | 'article' | 'collection',
  props: object = {},
  play: Parameters<typeof playHost>[0] = {},
) {
  const host = playHost(play);
  const store = createMiniAppStore(articlesPart);
  const ordered = scenes.toSorted((one, other) => +(other.key === first) - +(one.key === first));
  const user = { id: 501, retailer: { code: 'hebei001' } };
  draw(
    <MiniAppFrame
      store={store}
      scenes={ordered}
      launch={readLaunch({})}
      sceneProps={{ user, ...props }}
    />,
  );
  return host;
}
