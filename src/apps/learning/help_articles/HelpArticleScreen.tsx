/*
 * Shows one help article and reports that it was read. The launch gives the reader and the props
 * give the article. Together they are the key for loading `helpArticle` and the content of the
 * report, which run independently of each other. Once loaded, the article is drawn with its
 * recommendations, and pressing one opens the scene "article" again with another `id`.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { lightBar } from '#components/bars/light_bar.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { HtmlText } from '#components/rich_text/HtmlText.tsx';
import { Text } from '#components/text/Text.tsx';
import { ArticleLine } from '#features/articles/ArticleLine.tsx';
import { Video } from '#features/articles/Video.tsx';
import { noop } from '#shell/common/noop.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { helpArticle, reportReading, type WholeArticle } from './help_articles';

export interface HelpArticleProps {
  id: Id;
  /** The kind of article, for `reportReading`. */
  resource_type?: string;
  /** Hides the recommended articles. */
  disabledFooter?: boolean;
}

/** A help article, with recommended articles at its end. */
export function HelpArticleScreen({ id, resource_type, disabledFooter }: HelpArticleProps) {
  const { staff } = useLaunch();
  const org = staff.retailer.code;
  const user_id = staff.id;
  // Reports once for each article and reader, since the dependencies are plain values that don't
  // change when the screen is drawn again. It doesn't wait for the article to load. A failed
  // report is dropped, because it must not disturb the reading.
  useEffect(() => {
    reportReading({ org, user_id, id, resource_type }).catch(noop);
  }, [org, user_id, id, resource_type]);
  return (
    <View style={local.page}>
      <LoadedView store={useLoaded(helpArticle, { org, user_id, id })}>
        {(article) => <Article article={article} hidesRelated={disabledFooter} />}
      </LoadedView>
    </View>
  );
}

interface ArticleProps {
  article: WholeArticle;
  hidesRelated?: boolean;
}

function Article({ article, hidesRelated }: ArticleProps) {
  const router = useRouter();
  const { title, release_time, content, video } = article;
  // An empty list removes the heading and the lines together, just as for an article without
  // recommendations.
  const related = hidesRelated ? [] : article.document_associations;
  return (
    <ScrollView contentContainerStyle={local.content}>
      <View style={local.text}>
        <Text accessibilityRole="header" style={local.title}>
          {title}
        </Text>
        <Text style={local.time}>{release_time}</Text>
        {video && <Video {...video} />}
        <HtmlText content={content} />
      </View>
      {related.length > 0 && (
        <Text accessibilityRole="header" style={[local.text, local.heading]}>
          推荐阅读
        </Text>
      )}
      {related.map(({ snapshot_id, title: relatedTitle }) => (
        <ArticleLine
          key={snapshot_id}
          title={relatedTitle}
          // Opened by its key, because a mini app may have its own variant of the scene.
          onPress={() => router.open<typeof helpArticleScene>('article', { id: snapshot_id })}
        />
      ))}
    </ScrollView>
  );
}

/**
 * The `key` must stay the same as the name that `Article` passes to `router.open`. A mini app can
 * spread this scene and replace its `screen`, and recommended articles then open in that
 * replacement, as they do for articles opened by a link.
 */
export const helpArticleScene = scene<HelpArticleProps>({
  key: 'article',
  title: '正文',
  screen: HelpArticleScreen,
  ...lightBar,
});

/**
 * `text` holds only the side padding, so that the heading of the recommendations lines up with the
 * article above it.
 */
const local = StyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.WHITE },
  content: { paddingVertical: Theme.PADDING_LG },
  text: { paddingHorizontal: Theme.PADDING_LG },
  title: { fontSize: 20, lineHeight: 28, fontWeight: 'bold', color: Theme.TEXT_COLOR },
  time: { marginTop: 4, fontSize: Theme.FONT_SIZE_SM, color: Theme.CAPTION_TEXT_COLOR },
  heading: {
    marginTop: 24,
    fontSize: Theme.FONT_SIZE_LG,
    lineHeight: 32,
    fontWeight: 'bold',
    color: Theme.TEXT_COLOR,
  },
});
