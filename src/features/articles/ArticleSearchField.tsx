/*
 * Draws the search button and keeps the popup mounted beside it. The button reaches the popup
 * through a ref, so opening it needs no state here, and the props other than `keywords` go to the
 * popup unchanged.
 */
import { useRef } from 'react';
import { SearchButton } from '#components/search/SearchButton.tsx';
import { styles } from '#shell/common/styles.ts';
import {
  ArticleSearchPopup,
  type ArticleSearchPopupProps,
  type ArticleSearchPopupRef,
} from './ArticleSearchPopup';

interface ArticleSearchFieldProps extends Omit<ArticleSearchPopupProps, 'ref'> {
  keywords: string;
}

/** A button that shows the keywords of a list, and opens the search popup. */
export function ArticleSearchField({ keywords, ...search }: ArticleSearchFieldProps) {
  const popup = useRef<ArticleSearchPopupRef>(null);
  return (
    <>
      <SearchButton
        keywords={keywords}
        onPress={() => popup.current?.setVisible(true)}
        style={styles.fill}
      />
      <ArticleSearchPopup ref={popup} {...search} />
    </>
  );
}
