/*
 * Shows how many members were won in a range of dates, how many of them registered online and
 * their share. The range is the state that drives everything: a new range object runs the effect,
 * which checks the dates, asks the back-end and stores the counts. `Figures` then shows a spinner,
 * a retry or the numbers, depending on that state. A retry goes the same way by replacing the
 * range with an equal copy.
 */
import dayjs from 'dayjs';
import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { ArrowLink } from '#components/buttons/ArrowLink.tsx';
import { LoadFailed } from '#components/loading/LoadFailed.tsx';
import { Text } from '#components/text/Text.tsx';
import { MemberDateField } from '#features/member_profiles/fields/MemberDateField.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Notification } from '#shell/services/notification.ts';
import { type Answer, figure, record, rows } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';

/**
 * Both dates are text in the form YYYY-MM-DD, which lets them be compared as strings.
 */
interface DateRange {
  start_date: string;
  end_date: string;
}

const customerCounts = record({
  new_member_count: figure,
  online_member_count: figure,
  /** The share of the new members who registered online. */
  online_rate: figure,
});
type CustomerCounts = Answer<typeof customerCounts>;

/**
 * The answer is a list of rows, of which the component uses the first.
 */
const countCustomers = endpoint<DateRange>(null, 'GET /members/acquire_customers.json', {
  query: ['start_date', 'end_date'],
}).answers(rows(customerCounts));

/** From the first of the month to yesterday. On the first, only that day. */
function thisMonth(): DateRange {
  const today = dayjs();
  // On 15 May the range is 1 to 14 May. On 1 May, yesterday would lie in April, before the start,
  // so today is the end.
  const lastDay = today.date() === 1 ? today : today.subtract(1, 'day');
  return { start_date: today.format('YYYY-MM-01'), end_date: lastDay.format('YYYY-MM-DD') };
}

/** Counts the customers whom the guide's QR codes have won. */
export function AcquiredCustomers({ onBack }: { onBack: () => void }) {
  const [range, setRange] = useState(thisMonth);
  // Undefined while loading, "failed" after an error, otherwise the counts. An empty object means
  // that there are none to show.
  const [counts, setCounts] = useState<CustomerCounts | 'failed'>();
  useEffect(() => {
    // Comparing the text is enough because year, month and day have fixed widths. Equal dates are
    // allowed.
    if (range.start_date > range.end_date) {
      // The empty object shows dashes for the two counts instead of an endless spinner, as no
      // request follows.
      setCounts({});
      Notification.alert({ message: '结束日期不得早于开始日期', okText: '确定' });
      return;
    }
    // Belongs to this run of the effect. If the dates change twice quickly, an answer for the
    // first range is dropped even if it comes last.
    let isCurrent = true;
    const show = (answer: CustomerCounts | 'failed') => isCurrent && setCounts(answer);
    setCounts(undefined);
    countCustomers(range).then(
      ([first]) => show(first ?? {}),
      () => show('failed'),
    );
    // React calls this before the next run and when the component goes away.
    return () => {
      isCurrent = false;
    };
  }, [range]);
  // The copy is a new object, which starts the effect again.
  const reload = () => setRange({ ...range });
  return (
    <View style={local.body}>
      <View style={local.range}>
        <MemberDateField
          label="开始日期"
          value={range.start_date}
          onChange={(start_date) => setRange({ ...range, start_date })}
          inputStyle={local.date}
        />
        <Text style={local.caption}>至</Text>
        <MemberDateField
          label="结束日期"
          value={range.end_date}
          onChange={(end_date) => setRange({ ...range, end_date })}
          inputStyle={local.date}
        />
      </View>
      <View style={local.figures}>
        <Figures counts={counts} onRetry={reload} />
      </View>
      <ArrowLink text="返回二维码" onPress={onBack} />
    </View>
  );
}

interface FiguresProps {
  /** Undefined while the counts are loading. */
  counts?: CustomerCounts | 'failed';
  onRetry: () => void;
}

function Figures({ counts, onRetry }: FiguresProps) {
  // True only for undefined: an empty object is truthy and goes on to the figures.
  if (!counts) return <ActivityIndicator style={local.loading} />;
  if (counts === 'failed') return <LoadFailed onRetry={onRetry} />;
  return (
    <>
      <Figure label="新增会员" value={counts.new_member_count ?? '-'} />
      <Figure label="线上注册" value={counts.online_member_count ?? '-'} />
      <Figure label="线上占比" value={Formatter.formatPercent(counts.online_rate, 1)} />
    </>
  );
}

const Figure = ({ label, value }: { label: string; value: string | number }) => (
  <View style={local.figure}>
    <Text style={[styles.number, local.value]}>{value}</Text>
    <Text style={local.caption}>{label}</Text>
  </View>
);

/**
 * The minimum height keeps room for the figures while the spinner is shown.
 */
const local = StyleSheet.create({
  body: { alignItems: 'center', paddingHorizontal: 12, paddingBottom: 20 },
  range: { ...styles.layoutRowCenterCenter, gap: 6 },
  date: { width: 116 },
  figures: { ...styles.layoutRowCenterCenter, alignSelf: 'stretch', minHeight: 96 },
  loading: { flex: 1 },
  figure: { flex: 1, alignItems: 'center' },
  value: { fontSize: 20, lineHeight: 28, fontWeight: '700', color: Theme.DEPUTY_COLOR },
  caption: { fontSize: 12, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
});
