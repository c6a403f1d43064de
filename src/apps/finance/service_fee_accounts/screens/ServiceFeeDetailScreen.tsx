/*
 * Shows the statement of a month: its totals on top, check boxes for the kinds of lines, then the
 * lines themselves, with a button in the bar that exports them. The chosen kinds and the period
 * form one `query`, which both the list and the export use, so the file is requested with the same
 * selection as the screen. The totals are loaded by owner and month alone, so the check boxes
 * don't change them.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Sum } from '#apps/finance/cycle_bills/Sum.tsx';
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { shareSpreadsheet } from '#components/buttons/share_spreadsheet.ts';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { FinanceAccountApiPath } from '#shell/common/api_paths.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { toggleValue } from '#shell/common/toggle_value.ts';
import { urlAppend } from '#shell/common/url.ts';
import { useLaunch } from '#shell/launch.ts';
import { useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { OPERATE_TYPE } from '../operate_types';
import { periodOf } from '../period';
import { monthSums, type ServiceFeeMonthOverview, statementLines } from '../store/service_fees';
import { useAccountOwner } from '../use_account_owner';
import { ServiceFeeDetailRow } from './ServiceFeeDetailRow';

interface ServiceFeeDetailScreenProps {
  /** Starts with the year and the month: "2024-05". */
  bill_month: string;
}

/** The statement of one month. */
export function ServiceFeeDetailScreen({ bill_month }: ServiceFeeDetailScreenProps) {
  const { mainHost } = useLaunch();
  const owner = useAccountOwner();
  // Cuts a longer value down to the month: "2024-05-01" becomes "2024-05", and "2024-05" stays as
  // it is. The totals, the period and the file name rely on this short form.
  const month = bill_month.slice(0, 7);
  const period = periodOf(month);
  // Starts with all kinds chosen. The state holds codes rather than labels, because the codes are
  // what the requests send.
  const [kinds, setKinds] = useState(OPERATE_TYPE.map((kind) => kind.code));
  // The kinds travel as one text joined by commas, next to the fields of the period. A press on a
  // check box changes this text, and with it the arguments for the lines.
  const query = { operate_type: kinds.join(','), ...period };
  const lines = useLoaded(statementLines, { ...owner, ...query });
  // Takes the month itself, where the lines take a period. Adding the kinds here would tie the
  // totals to the check boxes.
  const sums = useLoaded(monthSums, { ...owner, date: month });
  // The export expects the role under the name `type`, so the owner's fields are written out
  // instead of spread as for the stores. The month in the file name keeps the exports of different
  // months apart.
  const share = () =>
    shareSpreadsheet(
      `服务费对账单明细_${month}.xls`,
      urlAppend(mainHost + FinanceAccountApiPath('/corvan/service_fee_accounts/export'), {
        code: owner.code,
        type: owner.role,
        ...query,
      }),
    );
  useSceneBar({ right: <NavBarButton text="下载对账单" onPress={share} /> });
  const toggle = (kind: string) => setKinds(toggleValue(kinds, kind));
  return (
    <SimplePagedList
      store={lines}
      refresh={() => {
        // The two stores load separately. Refreshing just the lines could leave new lines under
        // old totals.
        lines.refresh();
        sums.refresh();
      }}
      itemView={ServiceFeeDetailRow}
      ListHeaderComponent={
        <View style={local.head}>
          <LoadedView store={sums} style={local.waiting}>
            {(result) => <MonthTotals sums={result} lastDay={period.end_date} />}
          </LoadedView>
          <View style={local.kinds}>
            {OPERATE_TYPE.map(({ label, code }) => {
              // Drives both the colours and the checked state that a screen reader announces.
              const isChosen = kinds.includes(code);
              return (
                <Touchable
                  key={code}
                  accessibilityRole="checkbox"
                  accessibilityState={{ checked: isChosen }}
                  hitSlop={{ top: 6, bottom: 6 }}
                  onPress={() => toggle(code)}
                  style={[local.kind, isChosen && local.chosen]}
                >
                  <Text style={[local.kindText, isChosen && local.chosenText]}>{label}</Text>
                </Touchable>
              );
            })}
          </View>
        </View>
      }
    />
  );
}

interface MonthTotalsProps {
  sums: ServiceFeeMonthOverview;
  /**
   * The end date of the period, shown just as `periodOf` returns it.
   */
  lastDay: string;
}

/**
 * The second row reads as an equation, for example a balance of 1000 = 700 available + 300 locked.
 * The equals and plus signs are plain text: the three amounts come from the loaded totals, and
 * nothing is added up here.
 */
const MonthTotals = ({ sums, lastDay }: MonthTotalsProps) => (
  <>
    <Text style={local.lastDay}>截止到{lastDay}</Text>
    <View style={local.sums}>
      <Sum sign="" title="存入:" amount={sums.deposit_amount} />
      <Sum sign="" title="支出:" amount={sums.paid_amount} />
    </View>
    <View style={local.sums}>
      <Sum sign="" title="余额:" amount={sums.balance} />
      <Text style={local.operator}>=</Text>
      <Sum sign="" title="可用:" amount={sums.surplus_amount} />
      <Text style={local.operator}>+</Text>
      <Sum sign="" title="锁定:" amount={sums.locked_amount} />
    </View>
  </>
);

/**
 * Opened from the account card and from the list of statements. Both pass `bill_month`, which the
 * screen can't do without.
 */
export const serviceFeeDetailScene = scene({
  key: 'detail',
  title: '平台账户对账单',
  screen: ServiceFeeDetailScreen,
});

/**
 * The check boxes share the width of the row equally through `flex: 1`. `chosen` and `chosenText`
 * follow the base styles where they are used, so their colours win.
 */
const local = StyleSheet.create({
  head: {
    gap: Theme.PADDING_SM,
    marginBottom: Theme.PADDING_SM,
    padding: Theme.PADDING_LG,
    backgroundColor: Theme.WHITE,
  },
  waiting: { height: 130 },
  lastDay: { fontSize: 12, textAlign: 'right', color: Theme.CAPTION_TEXT_COLOR },
  sums: { ...styles.layoutRowStartCenter, gap: 6 },
  operator: { fontSize: 15, color: Theme.CAPTION_TEXT_COLOR },
  kinds: {
    ...styles.bt,
    flexDirection: 'row',
    gap: Theme.PADDING_SM,
    paddingTop: Theme.PADDING_MD,
  },
  kind: {
    ...styles.layoutCenterCenter,
    flex: 1,
    height: 32,
    borderRadius: 4,
    backgroundColor: '#F7F7F7',
  },
  chosen: { backgroundColor: Theme.PRIMARY_COLOR },
  kindText: { fontSize: 13, color: '#24282E' },
  chosenText: { color: Theme.WHITE },
});
