import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GroupedList } from '#apps/finance/GroupedList.tsx';
import { lightBar } from '#components/bars/light_bar.tsx';
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { ChoiceButton } from '#components/picker/ChoiceButton.tsx';
import { VeloraFinanceAccountApiPath } from '#shell/common/api_paths.ts';
import { Formatter } from '#shell/common/formatter.ts';
import { Theme } from '#shell/common/theme.ts';
import { urlAppend } from '#shell/common/url.ts';
import { type Launch, useLaunch } from '#shell/launch.ts';
import { useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { shareSpreadsheet } from '#shell/services/share_spreadsheet.ts';
import { type Id, isSameId } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import {
  allFlows,
  type CreditFlow,
  type CreditUsedSummary,
  type FlowFilter,
  flowMonths,
  usedCredits,
} from '../store/flows';
import { FlowRow, UsedSums } from './flow_parts';

interface Option {
  label: string;
  value: string;
}

const ALL_TIMES = '全部时间';
const businesses: Option[] = [
  { label: '全部业务', value: '' },
  { label: '采购业务', value: 'PURCHASING_BUSINESS' },
  { label: '保证金', value: 'MARGIN_BUSINESS' },
];
const kinds: Option[] = [
  { label: '全部明细', value: '' },
  { label: '借款', value: 'LOAN' },
  { label: '还款', value: 'REPAY' },
];

/** The first and the last day of a month that is written "2024-05" or "2024年05月". */
function daysOf(time: string) {
  if (time === ALL_TIMES) return {};
  const first = dayjs(`${time.replace(/\D+/g, '-').replace(/-$/, '').slice(0, 7)}-01`);
  return {
    begin_date: first.format('YYYY-MM-DD'),
    end_date: first.endOf('month').format('YYYY-MM-DD'),
  };
}

interface AccountDetailsProps {
  /** The credit account that shows first. By default that of the first person. */
  accountId?: Id;
  /** Colour of the button in the bar. */
  color?: string;
}

/** The loans and repayments of one legal person at a time. */
function AccountDetailsScreen({ accountId, color }: AccountDetailsProps) {
  const query = { org_code: useLaunch().staff.org.code };
  const [chosen, setChosen] = useState(accountId);
  const persons = useLoaded(usedCredits, query);
  useSceneBar({ title: '用款明细' });
  // An account that isn't in the list shows nothing, rather than another person's flows.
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
  const months = useLoaded(flowMonths, { org_code });
  const [time, setTime] = useState(ALL_TIMES);
  const [business_type, setBusiness] = useState('PURCHASING_BUSINESS');
  const [operate_type, setKind] = useState('');
  const filter: FlowFilter = {
    financial_credit_account_id: person.financial_credit_account_id,
    business_type,
    operate_type,
    ...daysOf(time),
  };
  const flows = useLoaded(allFlows, { org_code, ...filter });
  useSceneBar({
    right: (
      <NavBarButton
        text="明细下载"
        color={color}
        onPress={() => shareFlows(launch, person, filter)}
      />
    ),
  });
  /** Choosing also refreshes the person's sums. Whoever chooses the same again loads the list again. */
  const drawChoice = <Value,>(
    options: { label: string; value: Value }[],
    chosen: Value,
    choose: (value: Value) => void,
  ) => (
    <ChoiceButton
      onWhite
      options={options}
      chosen={chosen}
      onChoose={(value) => {
        choose(value);
        refreshPersons();
      }}
      onRepeat={() => {
        flows.reload();
        refreshPersons();
      }}
    />
  );
  const names = persons.map(({ person_name, financial_credit_account_id }) => ({
    label: person_name,
    value: financial_credit_account_id,
  }));
  const times = [ALL_TIMES, ...months.result].map((text) => ({ label: text, value: text }));
  return (
    <GroupedList
      store={flows}
      headingOf={monthOf}
      itemView={FlowRow}
      onEndReachedThreshold={2}
      empty="暂无数据~"
      ListHeaderComponent={
        <>
          <View style={local.person}>
            {drawChoice(names, person.financial_credit_account_id, onChoose)}
          </View>
          <UsedSums person={person} />
          <View style={local.filters}>
            {drawChoice(times, time, setTime)}
            {drawChoice(businesses, business_type, setBusiness)}
            {drawChoice(kinds, operate_type, setKind)}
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

const monthOf = ({ trade_at }: CreditFlow) => Formatter.formatDateTime(trade_at, 'YYYY年MM月');

export const accountDetailsScene = scene({
  key: 'accountDetails',
  title: '用款明细',
  screen: () => <AccountDetailsScreen accountId={useLaunch().params.financialCreditAccountId} />,
});

/** The same screen under a white bar. It always starts with the first person. */
export const amountUsedDetailedScene = scene({
  key: 'amountUsedDetailed',
  title: '明细',
  screen: () => <AccountDetailsScreen color={Theme.TEXT_COLOR} />,
  ...lightBar,
});

const local = StyleSheet.create({
  person: { alignItems: 'flex-start', padding: Theme.PADDING_MD, paddingBottom: 0 },
  filters: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: Theme.PADDING_SM,
    paddingHorizontal: Theme.PADDING_MD,
    paddingVertical: Theme.PADDING_SM,
    backgroundColor: Theme.WHITE,
  },
});
