/*
 * Defines the tables of promotion results by shop and by guide, and a card that folds a long
 * table. The columns exist in a full and a short set, where the short one is derived from the full
 * one, so a change to a full column reaches both. The folding state belongs to the caller, who
 * passes it down through `FoldableTable` to `Toggle`.
 */
import { StyleSheet } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import type { GuideResults, ShopResults } from '../shop_data/promotion_records';
import { type Column, DataTable } from './DataTable';
import { FiguresCard } from './figures';

const BLUE = '#517EFF';
export const ACCENT = '#299fe1';

/**
 * The state is kept outside the table, so it can outlast the table when a tab removes it from the
 * screen.
 */
export interface ToggleProps {
  isOpen: boolean;
  onToggle: () => void;
}

/** The button that unfolds or folds a long part. */
export const Toggle = ({ isOpen, onToggle }: ToggleProps) => (
  <Touchable accessibilityState={{ expanded: isOpen }} onPress={onToggle} style={local.toggle}>
    <Text style={local.toggleText}>{isOpen ? '点击收起' : '查看更多'}</Text>
    <Glyph name={isOpen ? 'chevron-up' : 'chevron-down'} size={16} color={BLUE} />
  </Touchable>
);

interface FoldableTableProps<Row> extends ToggleProps {
  title: string;
  columns: Column<Row>[];
  rows: Row[];
}

/**
 * Also the limit for the button: four rows are all shown without it, while five rows show four and
 * the button.
 */
const FIRST_ROWS = 4;

/** A table that shows only its first rows until it is unfolded. */
export function FoldableTable<Row>({ title, columns, rows, ...toggle }: FoldableTableProps<Row>) {
  return (
    <FiguresCard
      title={title}
      color={ACCENT}
      CardFooterComponent={rows.length > FIRST_ROWS ? <Toggle {...toggle} /> : null}
    >
      <DataTable columns={columns} rows={toggle.isOpen ? rows : rows.slice(0, FIRST_ROWS)} />
    </FiguresCard>
  );
}

const shop = { title: '门店', width: 80, field: 'shop_name' } as const;
const sales = { title: '销售额(元)', width: 75, field: 'sales', as: 'money' } as const;
const received = { title: '实收额(元)', width: 75, field: 'real_amount', as: 'money' } as const;

const shopColumns: Column<ShopResults>[] = [
  shop,
  sales,
  received,
  { title: '日均人效(元)', width: 85, field: 'human_effect', as: 'exactMoney' },
  { title: '均坪效(元)', width: 80, field: 'floor_effect', as: 'wholeMoney', isSortColumn: true },
  { title: '毛利率', width: 46, field: 'profit_rate', as: 'exactPercent' },
];

const guideColumns: Column<GuideResults>[] = [
  {
    title: '导购',
    width: 80,
    field: 'guider_name',
    // An empty name counts as missing too, so the code takes its place, and 无导购 stands where both
    // are missing.
    draw: ({ guider_name, guider_code }) => (
      <Text numberOfLines={1} style={local.guide}>
        {guider_name || guider_code || '无导购'}
      </Text>
    ),
  },
  shop,
  sales,
  received,
  { title: '日均人效(元)', width: 80, field: 'human_effect', as: 'wholeMoney', isSortColumn: true },
];

const moneyFormats = ['money', 'wholeMoney', 'exactMoney'];
/**
 * Finds the received amounts by their title and drops them, then changes the format of the other
 * amounts. The six shop columns become five: 销售额 turns from `money` to `shortMoney`, while 毛利率
 * keeps its percent format and 门店, which has no format, stays as it is. Changed columns are
 * copies, since `sales` is shared with the full tables.
 */
const shorten = <Row,>(columns: Column<Row>[]) =>
  columns
    .filter((column) => column.title !== received.title)
    .map((column) =>
      moneyFormats.includes(column.as ?? '') ? { ...column, as: 'shortMoney' as const } : column,
    );

export const fullColumns = { shops: shopColumns, guides: guideColumns };

/** The columns with amounts in 万, and without the received amounts. */
export const shortColumns = { shops: shorten(shopColumns), guides: shorten(guideColumns) };

const local = StyleSheet.create({
  toggle: { ...styles.layoutRowCenterCenter, gap: 2, height: 40 },
  toggleText: { fontSize: 12, color: BLUE },
  guide: { flexShrink: 1, fontSize: 11, lineHeight: 15, color: '#4d4d4d' },
});
