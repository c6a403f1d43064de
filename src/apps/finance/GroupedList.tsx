import { type ComponentType, useCallback, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { SimplePagedList, type SimplePagedListProps } from '#components/list/SimplePagedList.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';

/** A row of the list. Only the first row of a group has a heading. */
type GroupedRow<Row> = { row: Row; heading?: string };

/** Groups the rows by heading, in the order in which the headings first occur. */
function groupRows<Row>(rows: Row[], headingOf: (row: Row) => string): GroupedRow<Row>[] {
  const groups = new Map<string, Row[]>();
  for (const row of rows) {
    const heading = headingOf(row);
    groups.set(heading, [...(groups.get(heading) ?? []), row]);
  }
  return [...groups].flatMap(([heading, [firstRow, ...otherRows]]) => [
    { row: firstRow!, heading },
    ...otherRows.map((row) => ({ row })),
  ]);
}

export const Heading = ({ text }: { text: string }) => <Text style={local.heading}>{text}</Text>;

type GroupedListProps<Row> = Pick<
  SimplePagedListProps<Row>,
  'empty' | 'ListHeaderComponent' | 'onEndReachedThreshold'
> & {
  store: SimplePagedListProps<Row>['store'] & { reload: () => void };
  /** Returns the heading of a row's group. Like `itemView`, it must be the same function at each render. */
  headingOf: (row: Row) => string;
  itemView: ComponentType<{ item: Row }>;
};

/** A list that is loaded page by page, with headings between its groups of rows. */
export function GroupedList<Row>({
  store,
  headingOf,
  itemView: Item,
  ...list
}: GroupedListProps<Row>) {
  const records = useMemo(() => groupRows(store.records, headingOf), [store.records, headingOf]);
  const drawRow = useCallback(
    ({ item: { heading, row } }: { item: GroupedRow<Row> }) => (
      <>
        {heading !== undefined && <Heading text={heading} />}
        <Item item={row} />
      </>
    ),
    [Item],
  );
  return <SimplePagedList {...list} store={{ ...store, records }} itemView={drawRow} />;
}

const local = StyleSheet.create({
  heading: {
    paddingHorizontal: Theme.PADDING_LG,
    paddingTop: Theme.PADDING_MD,
    paddingBottom: Theme.PADDING_SM,
    fontSize: 14,
    fontWeight: '600',
    color: Theme.TEXT_COLOR,
  },
});
