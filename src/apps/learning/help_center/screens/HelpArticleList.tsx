/*
 * Draws a paged list of help articles, either in sections or flat. The records of the store are
 * regrouped before they reach the list, while its paging state passes through unchanged. A heading
 * isn't a row of its own: it is drawn above the article that carries it, so each row stays one
 * article that can be pressed.
 */
import { useCallback, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ListedArticle } from '#apps/learning/help_articles/help_articles.ts';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import type { ListState } from '#components/list/PagedList.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { Highlighted } from '#components/text/Highlighted.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { groupIntoSections, type SectionRow } from '../sections';

interface HelpArticleListProps {
  store: ListState<ListedArticle> & { reload: () => void };
  /** Highlighted in the titles. */
  keywords?: string;
  /** Keeps the order of the answer, without headings. */
  isFlat?: boolean;
  /**
   * Should keep its identity between renders, because a new function makes a new `drawRow`.
   */
  onOpen: (article: ListedArticle) => void;
}

/** The titles of help articles, grouped by their part of the business. */
export function HelpArticleList({ store, keywords = '', isFlat, onOpen }: HelpArticleListProps) {
  const { records } = store;
  // Groups again only when the records change, such as after another page. Flat records are passed
  // on as they are. They have no `heading`, so `drawRow` draws none for them.
  const rows = useMemo(() => (isFlat ? records : groupIntoSections(records)), [records, isFlat]);
  const drawRow = useCallback(
    ({ item }: { item: SectionRow }) => (
      <>
        {!!item.heading && (
          <Text accessibilityRole="header" style={local.heading}>
            {item.heading}
          </Text>
        )}
        <Touchable onPress={() => onOpen(item)} style={local.row}>
          <View style={styles.fill}>
            <Text style={local.title}>
              <Highlighted text={item.title} keyword={keywords} />
            </Text>
          </View>
          <Glyph name="chevron-right" size={18} color={Theme.GRAY_5} />
        </Touchable>
      </>
    ),
    [keywords, onOpen],
  );
  // Only `records` is replaced. The spread comes first, because otherwise the ungrouped records
  // would win.
  return (
    <SimplePagedList
      store={{ ...store, records: rows }}
      itemView={drawRow}
      style={local.list}
      empty="暂无数据..."
    />
  );
}

/**
 * The row has a minimum height instead of a fixed one, so a long title can wrap and the row grows
 * with it.
 */
const local = StyleSheet.create({
  list: { backgroundColor: Theme.WHITE },
  heading: {
    paddingHorizontal: Theme.PADDING_MD,
    paddingTop: Theme.PADDING_LG,
    fontSize: 14,
    lineHeight: 20,
    fontWeight: '600',
    color: Theme.CORVAN_PRIMARY_COLOR,
  },
  row: {
    ...styles.layoutRowStartCenter,
    minHeight: 48,
    marginHorizontal: Theme.PADDING_MD,
    paddingVertical: Theme.PADDING_SM,
    gap: Theme.PADDING_SM,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
  },
  title: { fontSize: 14, lineHeight: 20, color: Theme.TEXT_COLOR },
});
