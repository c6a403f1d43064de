/*
 * Shows a full-page list from which one row is picked. The page knows nothing about the rows: the
 * caller supplies their key, their drawing, the test for the current one and the action on a
 * choice. A press first hands the row to `onSelect` and then goes back, while the cancel button
 * goes back without calling it.
 */
import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TitleButton, TitledPage } from '#components/bars/TitledPage.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { FlatList } from '#components/list/ScrollView.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';

interface SelectPageProps<Row> {
  title: string;
  rows: Row[];
  /**
   * Must be unique among the rows, because the list uses it as the React key.
   */
  keyOf: (row: Row) => string;
  /**
   * Decides both the check mark and the selected state for screen readers. It may hold for no row,
   * and then nothing is marked.
   */
  isCurrent: (row: Row) => boolean;
  onSelect: (row: Row) => void;
  drawRow: (row: Row) => ReactNode;
  /** Shown if there are no rows. */
  empty?: ReactElement;
}

/** Lets the user choose one of the rows. The page closes after the choice. */
export function SelectPage<Row>({
  title,
  rows,
  keyOf,
  isCurrent,
  onSelect,
  drawRow,
  empty,
}: SelectPageProps<Row>) {
  const router = useRouter();
  return (
    <TitledPage title={title} button={<TitleButton text="取消" onPress={router.back} />}>
      <FlatList
        data={rows}
        keyExtractor={keyOf}
        contentContainerStyle={!rows.length && styles.fill}
        ListEmptyComponent={empty}
        renderItem={({ item }) => (
          <Touchable
            accessibilityState={{ selected: isCurrent(item) }}
            onPress={() => {
              // The choice is handed over while the page is still open, and the page doesn't wait
              // for any work that `onSelect` starts.
              onSelect(item);
              router.back();
            }}
            style={local.row}
          >
            <View style={local.body}>{drawRow(item)}</View>
            {isCurrent(item) && <Glyph name="check" color={Theme.DEPUTY_COLOR} />}
          </Touchable>
        )}
      />
    </TitledPage>
  );
}

/**
 * The row is inset with a margin on the left but padding on the right, so its bottom border starts
 * in line with the text and runs to the right edge.
 */
const local = StyleSheet.create({
  row: {
    ...styles.layoutRowSpaceBetweenCenter,
    gap: Theme.PADDING_MD,
    minHeight: 60,
    marginLeft: Theme.PADDING_LG,
    paddingVertical: Theme.PADDING_SM,
    paddingRight: Theme.PADDING_LG,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
  },
  body: { flex: 1, gap: Theme.V_SPACING_XS },
});
