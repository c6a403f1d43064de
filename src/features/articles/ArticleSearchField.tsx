import { useRef } from 'react';
import { SearchEntry } from '#components/search/SearchEntry.tsx';
import { styles } from '#shell/common/styles.ts';
import {
  ArticleSearchPopup,
  type ArticleSearchPopupProps,
  type ArticleSearchPopupRef,
} from './ArticleSearchPopup';

interface ArticleSearchFieldProps extends Omit<ArticleSearchPopupProps, 'ref'> {
  keywords: string;
}

/** Shows the keywords of a list, and opens the search. */
export function ArticleSearchField({ keywords, ...search }: ArticleSearchFieldProps) {
  const popup = useRef<ArticleSearchPopupRef>(null);
  return (
    <>
      <SearchEntry
        keywords={keywords}
        onPress={() => popup.current?.setVisible(true)}
        style={styles.fill}
      />
      <ArticleSearchPopup ref={popup} {...search} />
    </>
  );
}
