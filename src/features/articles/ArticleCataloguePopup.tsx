/*
 * Shows a sheet with two tabs: the headings found among an article's blocks, and the documents
 * associated with it. The parent opens it through the ref, which is passed on from the inner
 * `ArticleSheet`. Pressing a line hides the sheet first and then hands over to the parent, which
 * scrolls the article or opens the other document.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PopupRef } from '#components/popups/Popup.tsx';
import type { HtmlBlock } from '#components/rich_text/html2json.ts';
import { ArticleLine } from './ArticleLine';
import { ArticleSheet } from './ArticleSheet';
import { ArticleTabItem, type ArticleTabItemProps } from './ArticleTabBar';
import type { OpenRelated } from './article_links';
import type { BusinessDocument } from './documents';

const CONTENTS = 1;
const RELATED = 2;
const tabs = [
  { label: '目录', state: CONTENTS },
  { label: '相关推荐', state: RELATED },
];

interface ArticleCataloguePopupProps {
  ref?: Ref<PopupRef>;
  /** The article. */
  store: BusinessDocument;
  /** The article's blocks, in the order in which they are drawn. */
  blocks: HtmlBlock[];
  /** Scrolls the article to the block at this position. */
  propScrollToIndex: (position: number) => void;
  openRelated: OpenRelated;
}

/** A sheet with the headings of an article and the recommended documents. */
export function ArticleCataloguePopup({
  ref,
  store: article,
  blocks,
  propScrollToIndex,
  openRelated,
}: ArticleCataloguePopupProps) {
  // The sheet is needed here to hide it and by the parent to show it, so one inner ref serves
  // both.
  const sheet = useRef<PopupRef>(null);
  // React attaches the ref of the child before it runs this, so `current` is already set. The
  // parent gets the sheet's own handle.
  useImperativeHandle(ref, () => sheet.current!, []);
  const [currentTab, toggleTab] = useState(CONTENTS);

  // `position` counts all blocks, not just headings. With the blocks p, h2, p, h2, the second
  // heading passes 3, which is the index under which the parent keeps that row.
  const scrollToIndex = (position: number) => {
    sheet.current?.hide();
    propScrollToIndex(position);
  };
  const goDetail: OpenRelated = (id, type) => {
    sheet.current?.hide();
    openRelated(id, type);
  };
  const head = (
    <View accessibilityRole="tablist" style={local.tabs}>
      {tabs.map((tab) => (
        <CatalogueTabItem key={tab.state} {...tab} currentTab={currentTab} toggleTab={toggleTab} />
      ))}
    </View>
  );
  return (
    <ArticleSheet ref={sheet} height={500} head={head}>
      {currentTab === CONTENTS
        ? blocks.map(
            (block, position) =>
              block.tag === 'h2' && (
                <ArticleLine
                  key={position}
                  title={textOf(block)}
                  onPress={() => scrollToIndex(position)}
                />
              ),
          )
        : article.document_associations.map(({ snapshot_id, associated_type, title }) => (
            <ArticleLine
              key={snapshot_id}
              title={title}
              onPress={() => goDetail(snapshot_id, associated_type)}
            />
          ))}
    </ArticleSheet>
  );
}

/** Joins the texts of a heading, which may have bold or coloured parts. */
function textOf({ tag, content }: HtmlBlock): string {
  // Nested parts are joined without a separator, so a heading of "Sales " and a bold "plan" gives
  // "Sales plan". The string content of an image isn't text for the reader, so it counts as empty.
  if (typeof content !== 'string') return content.map(textOf).join('');
  return tag === 'img' ? '' : content;
}

/**
 * Widens the tab for this sheet. A style from the caller comes last and wins over the fixed width.
 */
function CatalogueTabItem<Value>({ itemStyle, ...tab }: ArticleTabItemProps<Value>) {
  return <ArticleTabItem {...tab} itemStyle={[local.tab, itemStyle]} />;
}

const local = StyleSheet.create({
  /** Aligns the first label with the lines below. */
  tabs: { flexDirection: 'row', gap: 12, marginLeft: -20 },
  tab: { width: 70 },
});
