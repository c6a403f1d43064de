/*
 * Shows one article from the store, which keeps articles by id, and loads it when the screen opens
 * or its id changes. Until the article is there, the screen shows a loading view or an error with
 * a retry. Praise, criticism and collecting are sent as operations that carry `refresh`, so a
 * success loads the article again. Related articles open in a further scene of this same screen,
 * while help articles leave through a page jump.
 */
import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { lightBar } from '#components/bars/light_bar.tsx';
import { ErrorIndicator } from '#components/loading/ErrorIndicator.tsx';
import { LoadingView } from '#components/loading/LoadingView.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { urlAppend } from '#shell/common/url.ts';
import { useLaunch } from '#shell/launch.ts';
import { SceneContext, useRouter } from '#shell/router/hooks.tsx';
import type { Scene } from '#shell/router/router.ts';
import { Page } from '#shell/services/page.ts';
import type { Id } from '#store/answer.ts';
import { useLoad, useSlice } from '#store/hooks.ts';
import { type AppraisalKind, ArticleBar } from './ArticleBar';
import { ArticleContent } from './ArticleContent';
import { articleParams, type OpenRelated } from './article_links';
import { article, BusinessArticleActions, type BusinessDocument } from './documents';

const { ArticleAction, OperateAction } = BusinessArticleActions;

interface DocumentParams {
  id?: Id;
  /** The document's type. */
  currentTab?: string;
  /** Tells the back-end from which screen the reader came. */
  path?: string;
}

/** One business article, to read, collect, praise, criticise and share. */
export function BusinessArticleDetail(props: DocumentParams) {
  const { staff: user, params } = useLaunch();
  // Without properties, the launch link names the document.
  const id = props.id ?? params.id;
  // Each value falls back separately, and only when the property is null or undefined.
  const currentTab = props.currentTab ?? params.currentTab;
  const path = props.path ?? params.path;
  const dispatch = useDispatch();
  const router = useRouter();
  const relatedScene = useArticleScene();
  const store = useSlice(article);
  // The slice holds `refreshing` and `error` beside the articles. The cast is for the compiler
  // only: property keys are strings, so '201' and 201 find the same article.
  const document: BusinessDocument | undefined = store[id as number];

  const request = { id, currentTab, user };
  // Both use `refreshArticle`, because `loadArticle` changes the text's punctuation.
  const load = () => dispatch(ArticleAction.refreshArticle({ ...request, need_browse: true }));
  // Used after an operation. `need_browse` is false so that the reload does not count as another
  // reading.
  const refresh = () => dispatch(ArticleAction.refreshArticle({ ...request, need_browse: false }));
  useLoad(() => {
    load();
    dispatch(ArticleAction.setBrowseHistory({ ...request, path }));
  }, [id]);

  // An article already in the store is shown even while it reloads or after a failed load. The
  // error page is for the case with nothing to show.
  if (!document) {
    // Neither flag is set before the first request has started, and that moment counts as loading
    // too.
    if (store.refreshing || !store.error) return <LoadingView />;
    return <ErrorIndicator message={store.error} onRetry={load} style={local.page} />;
  }

  // The operation depends on the article as it is displayed now, so the same button can set or
  // undo.
  const appraise = (kind: AppraisalKind, description?: string) =>
    dispatch(
      OperateAction.loadOperate({
        ...request,
        operateType: operateTypeOf(kind, document),
        description,
        refresh,
      }),
    );
  const openRelated: OpenRelated = (id, type) => {
    if (type === 'use_help') Page.jump(urlAppend('/rn.html?app=HelpCenterArticleApp', { id }));
    else router.open(relatedScene, articleParams(type, 'quick_navigation', id));
  };
  // An article that is not online gets no bar, so it can't be appraised from here.
  return (
    <View style={local.page}>
      <ArticleContent document={document} openRelated={openRelated} />
      {document.state === 'online' && <ArticleBar document={document} appraise={appraise} />}
    </View>
  );
}

export const articleScene: Scene<DocumentParams> = {
  key: 'article',
  title: '详情',
  screen: BusinessArticleDetail,
  navBarStyle: styles.newNavBarStyle,
};

/**
 * `lightBar` comes last so that its title bar style replaces the one of `articleScene`.
 */
const lightArticleScene: Scene<DocumentParams> = { ...articleScene, ...lightBar };

/** The scene that shows an article, with a white title bar if the current scene has one. */
export function useArticleScene(): Scene<DocumentParams> {
  const currentScene = useContext(SceneContext)?.scene;
  // Compares object identity, so a copy of the style would not count. The light article scene
  // carries the same object, so articles opened from it stay light as well.
  const isLight = currentScene?.navBarStyle === lightBar.navBarStyle;
  return isLight ? lightArticleScene : articleScene;
}

/** Finds the operation for a pressed button. A second press undoes the first one. */
function operateTypeOf(kind: AppraisalKind, { appraise }: BusinessDocument) {
  // Collecting is independent of the other two. Praise and criticism share `operate_state`:
  // pressing praise on a criticised article sends 'praise', and pressing it on a praised one sends
  // 'init'.
  if (kind === 'collection') return appraise?.is_collect ? 'cancel_collect' : 'collect';
  const operation = kind === 'praise' ? 'praise' : 'criticize';
  return appraise?.operate_state === operation ? 'init' : operation;
}

const local = StyleSheet.create({ page: { flex: 1, backgroundColor: Theme.WHITE } });
