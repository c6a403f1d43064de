import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import type { Figures } from '#features/data_screens/figures.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import type { Reloads } from '#store/hooks.ts';
import type { ListSlice } from '#store/loaded_slices.ts';
import { Help } from './Help';
import { ShareDataTable, type ShareDataTableProps } from './ShareDataTable';
import type { GlossaryTopic } from './share_task_glossary';

interface ShareDataScreenProps<Row>
  extends Pick<ShareDataTableProps<Row>, 'tableHead' | 'choices' | 'below'> {
  monthSwitch?: ReactNode;
  /** Figures that `children` show. The table only appears once they are loaded. */
  totals?: Figures;
  /** Figures in `children` that the table doesn't wait for. */
  separateTotals?: Figures[];
  rows: ListSlice<Row> & Reloads;
  /** Stands above the table. */
  children: ReactNode;
}

/** Lays out a table of share-task figures below its month, totals and filters. */
export function ShareDataScreen<Row>({
  monthSwitch,
  totals,
  separateTotals = [],
  rows,
  children,
  ...tableProps
}: ShareDataScreenProps<Row>) {
  const allTotals = totals ? [totals, ...separateTotals] : separateTotals;
  const refresh = () => {
    for (const { reload } of allTotals) reload();
    rows.refresh();
  };
  const table = (
    <ShareDataTable
      {...tableProps}
      datas={{
        ...rows,
        refreshing: [rows, ...allTotals].some(({ refreshing }) => refreshing),
        refresh,
      }}
      above={children}
    />
  );
  return (
    <View style={styles.fullScreen}>
      {monthSwitch}
      {totals ? <LoadedView store={{ ...totals, reload: refresh }}>{table}</LoadedView> : table}
    </View>
  );
}

interface TableTitleProps {
  title: string;
  /** The explanation that the help button opens. */
  topic: GlossaryTopic;
  /** Names the place of the help button in the usage analytics. */
  source: string;
}

export const TableTitle = ({ title, topic, source }: TableTitleProps) => (
  <View style={local.title}>
    <Text accessibilityRole="header" style={local.titleText}>
      {title}
    </Text>
    <Help topic={topic} source={source} />
  </View>
);

interface FilterLineProps {
  children?: ReactNode;
  right?: ReactNode;
  centred?: boolean;
}

/** A line above the table, with filters on the left and `right` at the other end. */
export const FilterLine = ({ children, right, centred }: FilterLineProps) => (
  <View style={[local.filters, centred && styles.layoutRowCenterCenter]}>
    <View style={local.choices}>{children}</View>
    {right}
  </View>
);

const local = StyleSheet.create({
  title: { ...styles.layoutRowStartCenter, gap: 6, paddingVertical: 8, paddingHorizontal: 8 },
  titleText: { fontSize: 16, fontWeight: '600', color: Theme.TEXT_COLOR },
  filters: {
    ...styles.layoutRowSpaceBetweenCenter,
    gap: 8,
    minHeight: 48,
    paddingHorizontal: 8,
  },
  choices: { ...styles.layoutRowStartCenter, flexShrink: 1, gap: 8 },
});
