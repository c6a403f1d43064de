import { lightBar } from '#components/bars/light_bar.tsx';
import { collectionScene } from '#features/articles/ArticleCollectionScreen.tsx';
import { ArticleListScreen } from '#features/articles/ArticleListScreen.tsx';
import { articleScene } from '#features/articles/BusinessArticleDetail.tsx';
import { articlesPart } from '#features/articles/documents.ts';
import { miniApp } from '#frame/mini_app.tsx';

/** Operating plans, good cases and practices for store bosses. */
export default miniApp({
  parts: [articlesPart],
  scenes: ({ params: { type } }) => [
    {
      // The bar is hidden here, but articles that are opened from the search get the same colours.
      ...lightBar,
      key: 'home',
      title: '运营中心',
      screen: ArticleListScreen,
      // The list shows its tabs in place of the title bar.
      hideNavBar: true,
    },
    { ...articleScene, ...lightBar, initial: type === 'region_boss_detail' },
    { ...collectionScene, ...lightBar, initial: type === 'region_boss_collect' },
  ],
});
