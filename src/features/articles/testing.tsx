/*
 * Starts the articles mini app for tests, with the real screens and store on a simulated host.
 */
import { drawMiniApp } from '#frame/testing.tsx';
import { type HostSettings, playHost } from '#host/testing.tsx';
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

/** Opens a scene of the articles as a launch link does, on the sample back-end. */
export function openArticles(
  key: 'home' | 'article' | 'collection',
  params: Record<string, unknown> = {},
  hostSettings: HostSettings = {},
) {
  // The host comes first, so that it can answer whatever the screens request once drawn.
  const host = playHost(hostSettings);
  // All scenes stay registered and only the requested one is initial, so a test can move on from
  // it to the others.
  const launched = scenes.map((scene) => ({ ...scene, initial: scene.key === key }));
  drawMiniApp(createMiniAppStore(articlesPart), launched, params);
  return host;
}
