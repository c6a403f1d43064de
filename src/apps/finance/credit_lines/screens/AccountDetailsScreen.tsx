import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GroupedList } from '#apps/finance/GroupedList.tsx';
import { lightBar } from '#components/bars/light_bar.tsx';
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { shareSpreadsheet } from '#components/buttons/share_spreadsheet.ts';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { ChoiceButton } from '#components/picker/ChoiceButton.tsx';
import { VeloraFinanceAccountApiPath } from '#shell/common/api_paths.ts';
import { Formatter } from '#shell/common/formatter.ts';
import { Theme } from '#shell/common/theme.ts';
import { urlAppend } from '#shell/common/url.ts';
import { type Launch, useLaunch } from '#shell/launch.ts';
import { useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { type Id, isSameId } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import {
  accountFlows,
  type CreditFlow,
  type CreditUsedSummary,
  type FlowFilter,
  flowMonths,
  personTotals,
} from '../store/flows';
import { FlowRow, LoanTotals } from './flow_parts';

const ALL_MONTHS = '全部时间';
const businessOptions = [
  { label: '全部业务', value: '' },
  { label: '采购业务', value: 'PURCHASING_BUSINESS' },
  { label: '保证金', value: 'MARGIN_BUSINESS' },
];
const flowOptions = [
  { label: '全部明细', value: '' },
  { label: '借款', value: 'LOAN' },
  { label: '还款', value: 'REPAY' },
];

/** Returns the first and the last day of a month such as "2024-05" or "2024年05月", and no days for `ALL_MONTHS`. */
function periodOf(monthText: string) {
  if (monthText === ALL_MONTHS) return {};
  const [year, month] = monthText.match(/\d+/g) ?? [];
  const firstDay = dayjs(`${year}-${month}-01`);
  return {
    begin_date: firstDay.format('YYYY-MM-DD'),
    end_date: firstDay.endOf('month').format('YYYY-MM-DD'),
  };
}

interface AccountDetailsProps {
  /** Id of the credit account to show first. By default, the first person's. */
  accountId?: Id;
  /** Colour of the download button in the title bar. */
  color?: string;
}

/** The loans and repayments of one legal person, whom the user chooses. */
function AccountDetailsScreen({ accountId, color }: AccountDetailsProps) {
  const [chosenId, setChosenId] = useState(accountId);
  const persons = useLoaded(personTotals, { org_code: useLaunch().staff.org.code });
  // For an unknown account the screen stays empty, and doesn't show another person's flows.
  const person = chosenId
    ? persons.result.find((one) => isSameId(one.financial_credit_account_id, chosenId))
    : persons.result[0];
  return (
    <LoadedView store={persons} isEmpty={!person} empty="暂无数据~">
      {(result) => (
        <PersonFlows
          persons={result}
          person={person!}
          onChoose={setChosenId}
          refreshPersons={persons.refresh}
          color={color}
        />
      )}
    </LoadedView>
  );
}

interface PersonFlowsProps {
  /** The persons to choose from. */
  persons: CreditUsedSummary[];
  person: CreditUsedSummary;
  onChoose: (accountId: Id) => void;
  refreshPersons: () => void;
  color?: string;
}

function PersonFlows({ persons, person, onChoose, refreshPersons, color }: PersonFlowsProps) {
  const launch = useLaunch();
  const org_code = launch.staff.org.code;
  const months = useLoaded(flowMonths, { org_code });
  const [month, setMonth] = useState(ALL_MONTHS);
  const [business_type, setBusinessType] = useState('PURCHASING_BUSINESS');
  const [operate_type, setOperateType] = useState('');
  const filter: FlowFilter = {
    financial_credit_account_id: person.financial_credit_account_id,
    business_type,
    operate_type,
    ...periodOf(month),
  };
  const flows = useLoaded(accountFlows, { org_code, ...filter });
  useSceneBar({
    right: (
      <NavBarButton
        text="明细下载"
        color={color}
        onPress={() => shareFlows(launch, person, filter)}
      />
    ),
  });
  /** Draws a filter. Each choice also refreshes the persons, whose totals stand above the flows. */
  const drawFilter = <Value,>(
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
        // The filter is the same as before, so the flows don't load by themselves.
        flows.reload();
        refreshPersons();
      }}
    />
  );
  const personOptions = persons.map(({ person_name, financial_credit_account_id }) => ({
    label: person_name,
    value: financial_credit_account_id,
  }));
  const monthOptions = [ALL_MONTHS, ...months.result].map((text) => ({ label: text, value: text }));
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
            {drawFilter(personOptions, person.financial_credit_account_id, onChoose)}
          </View>
          <LoanTotals person={person} />
          <View style={local.filters}>
            {drawFilter(monthOptions, month, setMonth)}
            {drawFilter(businessOptions, business_type, setBusinessType)}
            {drawFilter(flowOptions, operate_type, setOperateType)}
          </View>
        </>
      }
    />
  );
}

/** Shares the filtered flows as a spreadsheet in WeChat. */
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

/** The same screen with a white title bar. It always starts with the first person. */
export const amountUsedDetailedScene = scene({
  key: 'amountUsedDetailed',
  title: '用款明细',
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
