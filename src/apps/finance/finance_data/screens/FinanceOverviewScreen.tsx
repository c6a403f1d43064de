import dayjs from 'dayjs';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BackButton } from '#components/bars/BackButton.tsx';
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { Press } from '#components/buttons/Press.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { drawRefresh, LoadedView } from '#components/loading/LoadedView.tsx';
import { MonthButton } from '#components/picker/MonthButton.tsx';
import { Text } from '#components/text/Text.tsx';
import { type FinanceMonthData, financeData } from '#features/finance_data/finance_data.ts';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useBackKey, useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import { Page } from '#shell/services/page.ts';
import { Toast } from '#shell/services/toast.ts';
import { useLoaded } from '#store/hooks.ts';
import { countMonths, rememberMonth, useVisit } from '../visits';
import { dataExplanationScene } from './DataExplanationScreen';
import { unpaidRepaymentsScene } from './UnpaidRepaymentsScreen';

/** 0 for this month, -1 for the one before. */
const monthsFromNow = (month: string) => dayjs(`${month}-01`).diff(dayjs(), 'month') + 0;

/** The credit of the legal persons in one month. */
export function FinanceOverviewScreen() {
  const { staff, params } = useLaunch();
  const router = useRouter();
  const visit = useVisit();
  const [month, setMonth] = useState(() => dayjs().format('YYYY-MM'));
  const monthDiff = useRef(0);
  const isCurrent = month === dayjs().format('YYYY-MM');
  const data = useLoaded(financeData, {
    params: { org_code: staff.org.code, month: `${month}-01 00:00:00` },
  });
  useEffect(() => {
    rememberMonth(month);
  }, [month]);

  const visitMonth = () => visit('view_fds_month_dim', { month_diff: monthDiff.current });
  const leave = () => {
    visitMonth();
    const type = params.type || 'preparation';
    visit('view_fds_way', { type, month_count: countMonths() });
    router.back();
  };
  useBackKey(leave);
  useSceneBar({
    left: <BackButton onPress={leave} />,
    right: (
      <NavBarButton accessibilityLabel="数据说明" onPress={() => router.open(dataExplanationScene)}>
        <Glyph name="help-circle" size={20} />
      </NavBarButton>
    ),
  });

  const step = (by: number) => {
    if (by > 0 && isCurrent) {
      Toast.info('日期不能选择未来的日子', 1);
      monthDiff.current = 0;
    } else {
      const next = dayjs(`${month}-01`).add(by, 'month').format('YYYY-MM');
      setMonth(next);
      monthDiff.current = monthsFromNow(next);
    }
    visitMonth();
  };
  const choose = (next: string) => (next === month ? data.reload() : setMonth(next));
  return (
    <View style={styles.fullScreen}>
      <MonthBar month={month} isCurrent={isCurrent} onStep={step} onChoose={choose} />
      <LoadedView store={data}>
        {(result) => (
          <ScrollView
            // What was unfolded belongs to its month.
            key={month}
            contentContainerStyle={local.content}
            refreshControl={drawRefresh(data)}
          >
            <Quotas {...result} />
            <Uses {...result} isCurrent={isCurrent} />
          </ScrollView>
        )}
      </LoadedView>
    </View>
  );
}

interface MonthBarProps {
  month: string;
  isCurrent: boolean;
  onStep: (by: 1 | -1) => void;
  onChoose: (month: string) => void;
}

function MonthBar({ month, isCurrent, onStep, onChoose }: MonthBarProps) {
  const arrow = (label: string, name: 'chevron-left' | 'chevron-right', by: 1 | -1) => (
    <Press accessibilityLabel={label} onPress={() => onStep(by)} style={local.arrow}>
      <Glyph name={name} color={Theme.PRIMARY_COLOR} />
    </Press>
  );
  return (
    <View style={local.months}>
      {arrow('上个月', 'chevron-left', -1)}
      <MonthButton month={month} onChange={onChoose} style={local.month}>
        <Text style={local.monthText}>{isCurrent ? '本月' : month.replace('-', '.')}</Text>
        <Glyph name="caret-down" size={18} color={Theme.GRAY_6} />
      </MonthButton>
      {arrow('下个月', 'chevron-right', 1)}
    </View>
  );
}

const Quotas = ({ quota, quota_list }: FinanceMonthData) => (
  <Section
    title="授信额度"
    subTitle="法人总额度"
    total={quota?.credit_quota}
    foot={
      <Button
        plain
        size="small"
        color={Theme.PRIMARY_COLOR}
        text="查看账单"
        style={local.button}
        onPress={() => Page.jump('/rn.html?app=CompanyBillApp')}
      />
    }
  >
    {quota_list.map((person, index) => (
      <Person key={index} name={person.name}>
        <Figure title="授信额度" {...tenThousands(person.credit_quota)} />
        <Figure title="期内提升额度" {...tenThousands(person.upgrade_quota)} />
        <Figure title="已用额度" {...tenThousands(person.use_quota)} />
      </Person>
    ))}
  </Section>
);

function Uses({ use_quota_list, isCurrent }: FinanceMonthData & { isCurrent: boolean }) {
  const router = useRouter();
  const total = use_quota_list.reduce((sum, { upgrade_use_quota }) => sum + upgrade_use_quota, 0);
  return (
    <Section
      title="用款情况"
      subTitle="期内用款"
      total={total}
      foot={
        <Button
          size="small"
          color={Theme.PRIMARY_COLOR}
          text="未及时回款明细"
          style={local.button}
          onPress={() => router.open(unpaidRepaymentsScene)}
        />
      }
    >
      {use_quota_list.map((person, index) => (
        <Person key={index} name={person.name}>
          <Figure title="用款笔数" figure={String(person.order_count)} unit="笔" />
          <Figure title="期内用款" {...tenThousands(person.upgrade_use_quota)} />
          <Figure
            title="当前借款"
            {...(isCurrent ? tenThousands(person.loan_amount) : { figure: '--', unit: '' })}
          />
        </Person>
      ))}
    </Section>
  );
}

/** With one decimal, from 10,000 yuan on in ten thousands. */
export function tenThousands(fen = 0): { figure: string; unit: string } {
  const isLarge = fen >= 1_000_000;
  const figure = Formatter.formatNumberWithUnit(fen / (isLarge ? 1_000_000 : 100), 1, '');
  return { figure, unit: isLarge ? '万元' : '元' };
}

interface SectionProps {
  title: string;
  subTitle: string;
  total?: number;
  foot: ReactNode;
  /** The legal persons. */
  children: ReactNode[];
}

function Section({ title, subTitle, total, foot, children }: SectionProps) {
  const [isShown, setShown] = useState(false);
  const { figure, unit } = tenThousands(total);
  return (
    <View style={local.section}>
      <Text accessibilityRole="header" style={local.title}>
        {title}
      </Text>
      <Text style={local.caption}>{subTitle}</Text>
      <Text style={local.turnover}>
        {figure}
        <Text style={local.unit}>{unit}</Text>
      </Text>
      {isShown && children}
      <View style={local.foot}>
        <Press
          accessibilityState={{ expanded: isShown }}
          onPress={() => setShown(!isShown)}
          style={local.toggle}
        >
          <Text style={local.toggleText}>{isShown ? '收起' : '查看'}法人明细</Text>
          <Glyph
            name={isShown ? 'chevron-up' : 'chevron-down'}
            size={18}
            color={Theme.PRIMARY_COLOR}
          />
        </Press>
        {foot}
      </View>
    </View>
  );
}

const Person = ({ name, children }: { name: string; children: ReactNode }) => (
  <View style={local.person}>
    <View style={local.name}>
      <Glyph name="account" size={18} color={Theme.GRAY_6} />
      <Text style={local.nameText}>法人：{name}</Text>
    </View>
    <View style={local.figures}>{children}</View>
  </View>
);

const Figure = ({ title, figure, unit }: { title: string; figure: string; unit: string }) => (
  <View style={local.figure}>
    <Text style={local.caption}>{title}</Text>
    <Text style={local.number}>
      {figure}
      <Text style={local.caption}>{unit}</Text>
    </Text>
  </View>
);

const local = StyleSheet.create({
  months: { ...styles.layoutRowSpaceBetweenCenter, height: 48, backgroundColor: Theme.WHITE },
  arrow: { ...styles.layoutCenterCenter, width: 56, height: 48 },
  month: { ...styles.layoutRowCenterCenter, height: 44, paddingHorizontal: Theme.PADDING_LG },
  monthText: { fontSize: 16, fontWeight: '600', color: Theme.TEXT_COLOR },
  content: { gap: Theme.PADDING_MD, padding: Theme.PADDING_MD },
  section: { padding: Theme.PADDING_LG, borderRadius: 10, backgroundColor: Theme.WHITE },
  title: { marginBottom: 4, fontSize: 16, fontWeight: '600', color: Theme.TEXT_COLOR },
  caption: { fontSize: 12, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
  turnover: {
    ...styles.number,
    marginBottom: Theme.PADDING_SM,
    fontSize: 30,
    lineHeight: 42,
    color: Theme.PRIMARY_COLOR,
  },
  unit: { fontSize: 14 },
  person: { ...styles.bt, gap: Theme.PADDING_SM, paddingVertical: Theme.PADDING_MD },
  name: { ...styles.layoutRowStartCenter, gap: 4 },
  nameText: { flexShrink: 1, fontSize: 14, fontWeight: '500', color: Theme.TEXT_COLOR },
  figures: { flexDirection: 'row' },
  figure: { flex: 1 },
  number: { ...styles.number, fontSize: 16, lineHeight: 24, color: Theme.TEXT_COLOR },
  foot: {
    ...styles.layoutRowSpaceBetweenCenter,
    ...styles.bt,
    paddingTop: Theme.PADDING_SM,
  },
  toggle: { ...styles.layoutRowStartCenter, height: 44 },
  toggleText: { fontSize: 14, color: Theme.PRIMARY_COLOR },
  button: { paddingHorizontal: Theme.PADDING_MD },
});
