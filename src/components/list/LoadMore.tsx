/*
 * Draws one centred line of fixed height that says whether more rows are coming. It starts no
 * request and knows nothing of one: the text depends on `isLoadAll` alone.
 */
import { StyleSheet, View } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { Text } from '../text/Text';

export interface LoadMoreProps {
  /** Whether all rows are loaded. */
  isLoadAll?: boolean;
  /**
   * Undefined gives the default text, so `List` can hand on its own optional texts unchecked.
   */
  loadingMoreText?: string;
  noMoreText?: string;
}

/** The last line of a paged list. */
export function LoadMore({
  isLoadAll = false,
  loadingMoreText = '正在加载更多…',
  noMoreText = '没有更多了',
}: LoadMoreProps) {
  return (
    <View style={local.line}>
      <Text style={local.text}>{isLoadAll ? noMoreText : loadingMoreText}</Text>
    </View>
  );
}

const local = StyleSheet.create({
  line: { height: 40, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: Theme.FONT_SIZE_SM, color: Theme.CAPTION_TEXT_COLOR },
});
