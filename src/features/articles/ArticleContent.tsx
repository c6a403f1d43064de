/*
 * Draws one article from its HTML: a head with title and facts, the blocks, and the recommended
 * documents, with a floating button for the table of contents. The HTML becomes one list of
 * blocks, which is both drawn here and given to `ArticleCataloguePopup`, so a position means the
 * same block in both. A heading pressed there comes back as such a position, and the row kept
 * under it is measured and scrolled to. Pressing a picture opens the viewer over the page.
 */
import { useMemo, useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { ImageShow } from '#components/picture/ImageShow.tsx';
import type { PopupRef } from '#components/popups/Popup.tsx';
import { HtmlRow, withImages } from '#components/rich_text/HtmlText.tsx';
import { html2json } from '#components/rich_text/html2json.ts';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';
import { ArticleCataloguePopup } from './ArticleCataloguePopup';
import { ArticleLine } from './ArticleLine';
import type { OpenRelated } from './article_links';
import type { BusinessDocument } from './documents';
import { LimitedOffer } from './LimitedOffer';
import { Video } from './Video';

/** A method of `ScrollView` that React Native's types lack. */
interface WithInnerView {
  /**
   * The row is measured against this inner view, which moves along with the content. So the result
   * is the distance from the top of the article, however far it is scrolled at the moment.
   */
  getInnerViewRef: () => View;
}

interface ArticleContentProps {
  document: BusinessDocument;
  openRelated: OpenRelated;
}

/** An article's blocks, with the button for its table of contents. */
export function ArticleContent({ document, openRelated }: ArticleContentProps) {
  const { state, content } = document;
  // In any other state neither head nor blocks are drawn, and only the button and its sheet
  // remain.
  const wasPublished = state === 'online' || state === 'offline';
  // The content of an article taken offline isn't parsed or shown, even if the document still
  // carries it. Its head and recommendations stay, with a notice between them.
  const text = state === 'online' ? content : '';
  // Opening or closing the picture viewer renders this component again. The memo keeps a long
  // article from being parsed each time.
  const { blocks, images } = useMemo(() => withImages(html2json(text)), [text]);
  // The index of the open picture in `images`, or null while the viewer is closed. The first
  // picture has index 0, so test against null and not for truth.
  const [shownImage, showImage] = useState<number | null>(null);
  const closeViewer = () => showImage(null);
  const page = useRef<ScrollView>(null);
  // Holds the native view of each block at the block's position. It must be filled for every
  // block, not just headings, to keep the indices equal to those of the catalogue.
  const rows = useRef<(View | null)[]>([]);
  const catalogue = useRef<PopupRef>(null);

  // Does nothing if the article isn't drawn or the row is gone. Measuring is asynchronous, so the
  // scroll happens in the callback.
  const scrollToBlock = (position: number) => {
    const scroller = page.current as (ScrollView & WithInnerView) | null;
    if (!scroller) return;
    // The row is measured at each press, because its position changes when pictures above have loaded.
    rows.current[position]?.measureLayout(scroller.getInnerViewRef(), (_x, y) =>
      scroller.scrollTo({ y }),
    );
  };
  return (
    <View style={local.page}>
      {wasPublished && (
        // A `FlatList` leaves out distant rows, so the table of contents couldn't scroll to them.
        <ScrollView
          ref={page}
          // On Android, long articles scroll more smoothly if rows outside the window aren't drawn. They keep
          // their places.
          removeClippedSubviews={Platform.OS === 'android'}
        >
          <Head {...document} />
          {state === 'offline' && <Offline />}
          {blocks.map((block, position) => (
            <View
              key={position}
              ref={(row) => {
                // React passes null when the row goes away, which `scrollToBlock` skips. The
                // braces keep the view from being returned, since newer React expects only a
                // cleanup function as the result of a ref callback.
                rows.current[position] = row;
              }}
              style={local.block}
            >
              <HtmlRow block={block} onPressImage={showImage} inherit />
            </View>
          ))}
          <Related related={document.document_associations} openRelated={openRelated} />
        </ScrollView>
      )}
      <Touchable
        accessibilityLabel="目录"
        onPress={() => catalogue.current?.show()}
        style={local.catalogue}
      >
        <Glyph name="format-list-bulleted" color={Theme.CORVAN_PRIMARY_COLOR} />
      </Touchable>
      <ArticleCataloguePopup
        ref={catalogue}
        store={document}
        blocks={blocks}
        propScrollToIndex={scrollToBlock}
        openRelated={openRelated}
      />
      {shownImage !== null && (
        <ImageShow images={images} imgIndex={shownImage} visibleImgView={closeViewer} />
      )}
    </View>
  );
}

/**
 * Gets the fields of the document spread as props, not a `document` prop.
 */
function Head(document: BusinessDocument) {
  const { title, author, first_release_time, state, video } = document;
  const { restriction_type, restriction_params } = document;
  const isOnline = state === 'online';
  // An offer needs an online article that is charged for and has `free` set. The `!!` matters: a
  // bare 0 or empty string would be handed to React Native as text outside a `Text`.
  const hasLimitedOffer = isOnline && restriction_type === 'charge' && !!restriction_params?.free;
  return (
    <View style={local.head}>
      <Text accessibilityRole="header" style={local.title}>
        {title}
      </Text>
      <Text style={local.fact}>{author}</Text>
      <View style={local.facts}>
        <Text style={local.fact}>{first_release_time}</Text>
        {hasLimitedOffer && <LimitedOffer {...restriction_params} />}
      </View>
      {isOnline && video && <Video {...video} />}
    </View>
  );
}

/**
 * Stands where the blocks would be, between the head and the recommendations.
 */
function Offline() {
  return (
    <View style={local.offline}>
      <Glyph name="text-box-remove-outline" size={96} color={Theme.GRAY_4} />
      <Text style={local.offlineText}> 文章已下线，看看其他文章吧 </Text>
    </View>
  );
}

interface RelatedProps {
  related: BusinessDocument['document_associations'];
  openRelated: OpenRelated;
}

function Related({ related, openRelated }: RelatedProps) {
  // Without this the title would stand over an empty list.
  if (!related.length) return null;
  return (
    <View style={local.related}>
      <Text accessibilityRole="header" style={local.relatedTitle}>
        推荐阅读
      </Text>
      {related.map(({ snapshot_id, associated_type, title }) => (
        <ArticleLine
          key={snapshot_id}
          title={title}
          onPress={() => openRelated(snapshot_id, associated_type)}
        />
      ))}
    </View>
  );
}

/**
 * The catalogue button reaches 16 + 48 = 64 above the bottom edge. The padding of 72 below the
 * recommendations lets their last line scroll clear of it, with 8 to spare. The radius of 24 is
 * half its size, which makes it a circle.
 */
const local = StyleSheet.create({
  page: { flex: 1 },
  block: { paddingHorizontal: Theme.PADDING_LG },
  head: { padding: Theme.PADDING_LG, paddingBottom: 0 },
  title: { fontSize: 20, lineHeight: 28, fontWeight: 'bold', color: Theme.TEXT_COLOR },
  facts: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    gap: Theme.H_SPACING_SM,
  },
  fact: {
    marginTop: Theme.V_SPACING_XS,
    fontSize: Theme.FONT_SIZE_SM,
    color: Theme.CAPTION_TEXT_COLOR,
  },
  offline: { alignItems: 'center', paddingVertical: 48 },
  offlineText: { marginTop: 12, color: Theme.CAPTION_TEXT_COLOR },
  related: { marginTop: 24, paddingBottom: 72 },
  relatedTitle: {
    marginHorizontal: Theme.PADDING_LG,
    fontSize: Theme.FONT_SIZE_LG,
    lineHeight: 32,
    fontWeight: 'bold',
    color: Theme.TEXT_COLOR,
  },
  catalogue: {
    position: 'absolute',
    right: 16,
    bottom: 16,
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.WHITE,
    elevation: 4,
    shadowColor: Theme.BLACK,
    shadowOpacity: 0.18,
    shadowRadius: 6,
    shadowOffset: { width: 0, height: 2 },
  },
});
