import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Sum } from '#apps/finance/cycle_bills/Sum.tsx';
import { HeadedList } from '#apps/finance/headed_rows.tsx';
import { lightBar } from '#components/bars/light_bar.tsx';
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { Press } from '#components/buttons/Press.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { ChoiceButton } from '#components/picker/ChoiceButton.tsx';
import { Text } from '#components/text/Text.tsx';
import { VeloraFinanceAccountApiPath } from '#shell/common/api_paths.ts';
import { Formatter } from '#shell/common/formatter.ts';
import { formatLedger } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { urlAppend } from '#shell/common/url.ts';
import { type Launch, useLaunch } from '#shell/launch.ts';
import { useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { shareSpreadsheet } from '#shell/services/share_spreadsheet.ts';
import { type Id, isSameId } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import {
  accountDetailsAll,
  type CreditFlow,
  type CreditUsedSummary,
  type FlowFilter,
  month,
  ownerUsed,
} from '../store/credit_lines';
import { borrowDetailsScene } from './BorrowDetailsScreen';

const ALL_TIMES = '全部时间';
const businesses = [
  { label: '全部业务', value: '' },
  { label: '采购业务', value: 'PURCHASING_BUSINESS' },
  { label: '保证金', value: 'MARGIN_BUSINESS' },
];
const kinds = [
  { label: '全部明细', value: '' },
  { label: '借款', value: 'LOAN' },
  { label: '还款', value: 'REPAY' },
];

/** Month texts are the server's: "2024-05" or "2024年05月". */
function daysOf(text: string) {
  if (text === ALL_TIMES) return {};
  const first = dayjs(`${text.replace(/\D+/g, '-').replace(/-$/, '').slice(0, 7)}-01`);
  return {
    begin_date: first.format('YYYY-MM-DD'),
    end_date: first.endOf('month').format('YYYY-MM-DD'),
  };
}

interface AccountDetailsProps {
  /** Whose flows show first; otherwise the first person's. */
  accountId?: Id;
  /** Of the button in the bar. */
  color?: string;
}

/** What moved on the credit line of one legal person. */
function AccountDetailsScreen({ accountId, color }: AccountDetailsProps) {
  const asked = { org_code: useLaunch().staff.org.code };
  const [chosen, setChosen] = useState(accountId);
  const persons = useLoaded(ownerUsed, asked);
  useSceneBar({ title: '用款明细' });
  // Nobody's flows may show for somebody else's.
  const person = chosen
    ? persons.result.find((one) => isSameId(one.financial_credit_account_id, chosen))
    : persons.result[0];
  return (
    <LoadedView store={persons} isEmpty={!person} empty="暂无数据~">
      {(all) => (
        <Flows
          persons={all}
          person={person!}
          onChoose={setChosen}
          refreshPersons={persons.refresh}
          color={color}
        />
      )}
    </LoadedView>
  );
}

interface FlowsProps {
  persons: CreditUsedSummary[];
  person: CreditUsedSummary;
  onChoose: (account: Id) => void;
  refreshPersons: () => void;
  color?: string;
}

function Flows({ persons, person, onChoose, refreshPersons, color }: FlowsProps) {
  const launch = useLaunch();
  const org_code = launch.staff.org.code;
  const months = useLoaded(month, { org_code });
  const [time, setTime] = useState(ALL_TIMES);
  const [business_type, setBusiness] = useState('PURCHASING_BUSINESS');
  const [operate_type, setKind] = useState('');
  const filter: FlowFilter = {
    financial_credit_account_id: person.financial_credit_account_id,
    business_type,
    operate_type,
    ...daysOf(time),
  };
  const flows = useLoaded(accountDetailsAll, { org_code, ...filter });
  useSceneBar({
    right: (
      <NavBarButton
        text="明细下载"
        color={color}
        onPress={() => shareFlows(launch, person, filter)}
      />
    ),
  });
  /** The sums above the flows are renewed with them. */
  const choosing =
    <Value,>(choose: (value: Value) => void) =>
    (value: Value) => {
      choose(value);
      refreshPersons();
    };
  const loadAgain = () => {
    flows.reload();
    refreshPersons();
  };
  const times = [ALL_TIMES, ...months.result];
  return (
    <HeadedList
      store={flows}
      refresh={() => {
        flows.refresh();
        refreshPersons();
      }}
      headingOf={monthOf}
      itemView={FlowRow}
      onEndReachedThreshold={2}
      empty="暂无数据~"
      ListHeaderComponent={
        <>
          <View style={local.person}>
            <ChoiceButton
              onWhite
              options={persons.map((one) => ({
                label: one.person_name,
                value: one.financial_credit_account_id,
              }))}
              chosen={person.financial_credit_account_id}
              onChoose={choosing(onChoose)}
              onRepeat={loadAgain}
            />
          </View>
          <Sums person={person} />
          <View style={local.filters}>
            <ChoiceButton
              onWhite
              options={times.map((text) => ({ label: text, value: text }))}
              chosen={time}
              onChoose={choosing(setTime)}
              onRepeat={loadAgain}
            />
            <ChoiceButton
              onWhite
              options={businesses}
              chosen={business_type}
              onChoose={choosing(setBusiness)}
              onRepeat={loadAgain}
            />
            <ChoiceButton
              onWhite
              options={kinds}
              chosen={operate_type}
              onChoose={choosing(setKind)}
              onRepeat={loadAgain}
            />
          </View>
        </>
      }
    />
  );
}

function shareFlows(
  { staff, mainHost }: Launch,
  { person_name }: CreditUsedSummary,
  { begin_date = '', end_date = '', ...filter }: FlowFilter,
) {
  const org = encodeURIComponent(staff.org.code);
  const path = VeloraFinanceAccountApiPath(`/retailers/${org}/credit_accounts/flows/export`);
  const url = urlAppend(mainHost + path, { ...filter, begin_date, end_date });
  return shareSpreadsheet(`${person_name}用款明细.xls`, url);
}

const Sums = ({ person }: { person: CreditUsedSummary }) => (
  <View style={local.card}>
    <Text style={local.title}>采购业务</Text>
    <View style={local.sums}>
      <Sum title="当前借款" amount={person.total_purchasing_amount} />
      <Sum title="累计借款" amount={person.total_purchase_amount} />
      <Sum title="累计还款" amount={person.total_repay_amount} />
    </View>
    <Text style={local.margin}>保证金{formatLedger(person.total_margin_in_debt_amount, '￥')}</Text>
  </View>
);

const monthOf = ({ trade_at }: CreditFlow) => Formatter.formatDateTime(trade_at, 'YYYY年MM月');

function FlowRow({ item: { properties, amount, trade_at, csn, account } }: { item: CreditFlow }) {
  const router = useRouter();
  const open = csn
    ? () => router.open(borrowDetailsScene, { params: { financial_account_id: account, csn } })
    : undefined;
  return (
    <Press accessibilityRole={open && 'button'} disabled={!open} onPress={open} style={local.flow}>
      <View style={styles.fill}>
        <Text style={local.flowTitle}>{properties?.title}</Text>
        <Text style={local.caption}>{Formatter.formatDay(trade_at)}</Text>
      </View>
      <Text style={[local.moved, amount > 0 && local.lent]}>
        {amount > 0 ? '+' : ''}
        {formatLedger(amount)}
      </Text>
      {!!open && <Glyph name="chevron-right" size={18} color={Theme.GRAY_5} />}
    </Press>
  );
}

export const accountDetailsScene = scene({
  key: 'accountDetails',
  title: '用款明细',
  screen: () => <AccountDetailsScreen accountId={useLaunch().params.financialCreditAccountId} />,
});

/** The same under a white bar, whoever opened the mini app for whom. */
export const amountUsedDetailedScene = scene({
  key: 'amountUsedDetailed',
  title: '明细',
  screen: () => <AccountDetailsScreen color={Theme.TEXT_COLOR} />,
  ...lightBar,
});

const local = StyleSheet.create({
  person: { alignItems: 'flex-start', padding: Theme.PADDING_MD, paddingBottom: 0 },
  card: {
    gap: Theme.PADDING_SM,
    margin: Theme.PADDING_MD,
    padding: Theme.PADDING_LG,
    borderRadius: 10,
    backgroundColor: Theme.WHITE,
  },
  title: { fontSize: 15, fontWeight: '600', color: Theme.TEXT_COLOR },
  sums: { flexDirection: 'row', gap: Theme.PADDING_SM },
  caption: { fontSize: 12, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
  margin: { fontSize: 13, color: Theme.PARAGRAPH_TEXT_COLOR },
  filters: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: Theme.PADDING_SM,
    paddingHorizontal: Theme.PADDING_MD,
    paddingVertical: Theme.PADDING_SM,
    backgroundColor: Theme.WHITE,
  },
  flow: {
    ...styles.layoutRowStartCenter,
    gap: Theme.PADDING_SM,
    paddingHorizontal: Theme.PADDING_LG,
    paddingVertical: Theme.PADDING_MD,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
    backgroundColor: Theme.WHITE,
  },
  flowTitle: { fontSize: 14, lineHeight: 20, color: Theme.TEXT_COLOR },
  moved: { ...styles.number, fontSize: 15, color: Theme.SUCCESS_COLOR },
  lent: { color: Theme.DANGER_COLOR },
});
