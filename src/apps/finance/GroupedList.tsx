import { type ComponentType, useCallback, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { SimplePagedList, type SimplePagedListProps } from '#components/list/SimplePagedList.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';

type Headed<Row> = { row: Row; heading?: string };

/** Groups the rows by heading, in the order in which the headings first occur. */
function headed<Row>(rows: Row[], headingOf: (row: Row) => string): Headed<Row>[] {
  const groups = new Map<string, Row[]>();
  for (const row of rows) {
    const heading = headingOf(row);
    groups.set(heading, [...(groups.get(heading) ?? []), row]);
  }
  return [...groups].flatMap(([heading, own]) =>
    own.map((row, index) => (index ? { row } : { row, heading })),
  );
}

export const Heading = ({ text }: { text: string }) => <Text style={local.heading}>{text}</Text>;

type GroupedListProps<Row> = Omit<
  SimplePagedListProps<Row>,
  'itemView' | 'keyExtractor' | 'load'
> & {
  store: SimplePagedListProps<Row>['store'] & { reload: () => void };
  /** Has to be the same function at each draw, as does `itemView`. */
  headingOf: (row: Row) => string;
  itemView: ComponentType<{ item: Row }>;
};

/** A list that comes page by page, with headings between its rows. */
export function GroupedList<Row>({
  store,
  headingOf,
  itemView: Item,
  ...list
}: GroupedListProps<Row>) {
  const records = useMemo(() => headed(store.records, headingOf), [store.records, headingOf]);
  const draw = useCallback(
    ({ item: { heading, row } }: { item: Headed<Row> }) => (
      <>
        {heading !== undefined && <Heading text={heading} />}
        <Item item={row} />
      </>
    ),
    [Item],
  );
  return (
    <SimplePagedList
      {...(list as Partial<SimplePagedListProps<Headed<Row>>>)}
      store={{ ...store, records }}
      keyExtractor={({ row }, index) => String((row as { id?: unknown }).id ?? index)}
      itemView={draw}
    />
  );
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
