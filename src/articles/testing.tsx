/*
 * Draws the article scenes for tests with a played host and a real store. The host is put in place
 * first, then the store is built from the article slices and their listeners, and the frame is
 * drawn last. The host is returned so that a test can go on working with it.
 */
import { playHost } from '../../host/testing';
import { draw } from '../components/testing';
import { MiniAppFrame } from '../shell/MiniAppFrame';
import { createMiniAppStore } from '../store/create_store';
import { ArticleCollectionScreen } from './ArticleCollectionScreen';
import { ArticleListScreen } from './ArticleListScreen';
import { BusinessArticleDetail } from './BusinessArticleDetail';
import * as documents from './documents';

const scenes = [
  { key: 'home', screen: ArticleListScreen, hideNavBar: true },
  { key: 'article', title: '详情', screen: BusinessArticleDetail },
  { key: 'collection', title: '收藏', screen: ArticleCollectionScreen },
];

/** Opens a scene of the articles as the role apps do, on the sample back-end. */
export function openArticles(
  first: 'home' | 'article' | 'collection',
  props: object = {},
  play: Parameters<typeof playHost>[0] = {},
) {
  const host = playHost(play);
  const { studyHome, article, collection } = documents;
  const store = createMiniAppStore({
    reducers: { studyHome, article, collection },
    listeners: [
      documents.watchLoadHome,
      documents.watchRefreshHome,
      documents.watchLoadMoreHome,
      documents.watchRefreshArticle,
      documents.watchSetBrowseHistory,
      documents.watchLoadCollection,
      documents.watchRefreshCollection,
      documents.watchLoadOperate,
    ],
  });
  // Moves the wanted scene to the front and leaves the others in order: 'article' gives article,
  // home, collection. `toSorted` copies, so the shared `scenes` keeps its order for the next call.
  const ordered = scenes.toSorted((one, other) => +(other.key === first) - +(one.key === first));
  const user = { id: 501, retailer: { code: 'hebei001' } };
  // `props` is spread last, so a test can replace the sample user.
  draw(<MiniAppFrame store={store} scenes={ordered} sceneProps={{ user, ...props }} />);
  return host;
}
