/*
 * Draws an editable table with a row for each shop and a head with column titles and totals. It
 * keeps no targets itself: unsaved ones come in as `changes` and are laid over the stored values
 * by `targetOf`, for the rows and the total alike. Typed text is filtered and checked against the
 * limit of its kind in `ShopRow`, then leaves through `onChange`. The parent has to put it into
 * `changes`, or the input falls back to its old text.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { NewKeyboardAwareFlatList } from '#components/list/NewKeyboardAwareFlatList.tsx';
import { Text, TextInput } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { Regex } from '#shell/common/regex.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { Notification } from '#shell/services/notification.ts';
import type { MonthTargetRow, TargetKind } from './month_target';
import { targetHelperScene } from './TargetHelperScreen';
import { targetKinds } from './targets';

/** Unsaved targets by shop code. A typed target is a text, a target from the quick setting is a number. */
export type Changes = Record<string, number | string>;

/**
 * `??` lets an emptied input and a 0 count as changes. With `||`, clearing a target of 1200 would
 * bring the 1200 straight back.
 */
const targetOf = (changes: Changes, { shop, value }: MonthTargetRow) => changes[shop.code] ?? value;

interface TargetTableProps {
  records: MonthTargetRow[];
  kind: TargetKind;
  /**
   * Has to be a new object after each change: the list gets it as `extraData` and compares it by
   * identity to decide whether to draw its rows again.
   */
  changes: Changes;
  /**
   * Gets the filtered text, not a number, so that unfinished input such as "12." can stay in the
   * field.
   */
  onChange: (code: string, value: string) => void;
}

/** The table of the shops, with their earlier results and their targets. `children` stand above the table. */
export const TargetTable = ({ children, ...table }: TargetTableProps & { children: ReactNode }) => (
  <NewKeyboardAwareFlatList
    data={table.records}
    extraData={table.changes}
    keyExtractor={({ shop }) => shop.code}
    renderItem={({ item }) => (
      <ShopRow
        row={item}
        kind={table.kind}
        target={targetOf(table.changes, item)}
        onChange={table.onChange}
      />
    )}
    ListHeaderComponent={
      <>
        {children}
        <TableHead {...table} />
      </>
    }
  />
);

function TableHead({ records, kind, changes }: Omit<TargetTableProps, 'onChange'>) {
  const router = useRouter();
  const { lastMonthHeading, lastYearHeading } = targetKinds[kind];
  // `Number` keeps typed texts from being joined to the total as strings, and `|| 0` covers what
  // isn't a number. So "1200", 300 and null add up to 1500.
  const sum = (figureOf: (row: MonthTargetRow) => number | string | null) =>
    records.reduce((total, row) => total + (Number(figureOf(row)) || 0), 0);
  // Earlier results are rounded down before they are added, so that the total matches the figures
  // on screen: two shops with 10.6 show 10 each and 20 in total, not 21. Targets are added as they
  // stand. The order has to follow the column titles below.
  const totals = [
    sum((row) => roundDown(row.last_month)),
    sum((row) => roundDown(row.last_year)),
    sum((row) => targetOf(changes, row)),
  ];
  return (
    <View style={local.tableHead}>
      <View style={local.tableTitle}>
        <Text style={local.title}>指标快速设置</Text>
        <Touchable
          accessibilityLabel="指标设置说明"
          hitSlop={14}
          onPress={() => router.open(targetHelperScene)}
          style={local.help}
        >
          <Glyph name="help-circle-outline" size={18} color={Theme.CAPTION_TEXT_COLOR} />
        </Touchable>
      </View>
      <View style={local.row}>
        {['门店', lastMonthHeading, lastYearHeading, '指标值'].map((text, index) => (
          <Text key={text} style={[local.cell, local.caption, index > 0 && local.figure]}>
            {text}
          </Text>
        ))}
      </View>
      <View style={local.row}>
        <Text style={local.cell}>总计</Text>
        {totals.map((total, index) => (
          <Text
            key={index}
            numberOfLines={1}
            adjustsFontSizeToFit
            style={[local.cell, local.figure, local.total]}
          >
            {Formatter.toThousands(total)}
          </Text>
        ))}
      </View>
    </View>
  );
}

/**
 * Null passes through, so that a row can show "--" for an unknown result. A 0 passes through as
 * well and is shown as 0, while 12.9 becomes 12.
 */
const roundDown = (figure: number | null) => figure && Math.floor(figure);

interface ShopRowProps {
  row: MonthTargetRow;
  kind: TargetKind;
  /**
   * A text while it is being typed, otherwise a number from the store or the quick setting.
   */
  target: number | string;
  onChange: (code: string, value: string) => void;
}

/**
 * The list calls `renderItem` with new elements after each keystroke; `memo` limits the drawing to
 * the shop whose target changed. This works only while the parent passes the same `onChange`
 * function between renders.
 */
const ShopRow = memo(function ShopRow({ row, kind, target, onChange }: ShopRowProps) {
  const { shop, last_month, last_year } = row;
  const { highest, refusal } = targetKinds[kind];
  // A refused text isn't passed on, so `target` and with it the controlled input keep the last
  // accepted value. With a limit of 10000, typing another 0 after "10000" gives 100000: a message
  // appears and the field stays at 10000. The limit itself is accepted, and so is an emptied
  // field, which counts as 0 here.
  const changeTarget = (text: string) => {
    const value = Regex.formatNonnegativeFloat(text);
    if (Number(value) > highest) Notification.alert(shop.name + refusal);
    else onChange(shop.code, value);
  };
  return (
    <View style={[local.row, local.shop]}>
      <Text numberOfLines={3} style={[local.cell, local.shopName]}>
        {shop.name}
      </Text>
      <Text style={[local.cell, local.figure]}>{roundDown(last_month) ?? '--'}</Text>
      <Text style={[local.cell, local.figure]}>{roundDown(last_year) ?? '--'}</Text>
      <View style={styles.fill}>
        <TextInput
          accessibilityLabel={`${shop.name}指标值`}
          keyboardType="numeric"
          selectTextOnFocus
          value={String(target)}
          onChangeText={changeTarget}
          style={[local.figure, local.input]}
        />
      </View>
    </View>
  );
});

/**
 * Titles, totals and shops share `row` and `cell`. Changing the gap, the padding or the flex for
 * just one of them would put the columns out of line.
 */
const local = StyleSheet.create({
  tableHead: {
    marginTop: Theme.V_SPACING_MD,
    paddingTop: Theme.PADDING_MD,
    backgroundColor: Theme.WHITE,
  },
  tableTitle: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: Theme.PADDING_MD,
  },
  title: { fontSize: Theme.FONT_SIZE_LG, fontWeight: '600', color: Theme.TEXT_COLOR },
  help: { marginLeft: Theme.H_SPACING_SM },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    paddingHorizontal: Theme.PADDING_MD,
    gap: Theme.H_SPACING_SM,
    borderBottomWidth: 1,
    borderBottomColor: Theme.GRAY_2,
  },
  shop: { backgroundColor: Theme.WHITE },
  cell: { flex: 1, fontSize: 13, color: Theme.TEXT_COLOR },
  // Small enough for whole names: the shops of a chain often differ only at the end.
  shopName: { paddingVertical: 4, fontSize: 12, lineHeight: 16 },
  caption: { fontSize: Theme.FONT_SIZE_SM, color: Theme.CAPTION_TEXT_COLOR },
  total: { fontWeight: '600' },
  figure: { textAlign: 'right' },
  input: {
    height: 32,
    paddingHorizontal: Theme.PADDING_XS,
    paddingVertical: 0,
    borderWidth: 1,
    borderColor: Theme.BORDER_COLOR,
    borderRadius: 4,
    fontSize: 13,
    color: Theme.TEXT_COLOR,
  },
});
