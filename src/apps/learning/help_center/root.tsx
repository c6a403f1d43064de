import { helpArticleScene } from '#apps/learning/help_articles/HelpArticleScreen.tsx';
import {
  helpArticle,
  helpArticles,
  helpCategories,
} from '#apps/learning/help_articles/help_articles.ts';
import { lightBar } from '#components/bars/light_bar.tsx';
import { miniApp } from '#frame/mini_app.tsx';
import { HelpHomeScreen } from './screens/HelpHomeScreen';

/** The help articles for the staff. */
export default miniApp({
  parts: [helpCategories, helpArticles, helpArticle],
  scenes: [
    { key: 'home', title: '帮助中心', screen: HelpHomeScreen, ...lightBar },
    helpArticleScene,
  ],
});
