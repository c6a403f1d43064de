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

interface Days {
  start_date: string;
  end_date: string;
}

const acquired = record({
  new_member_count: figure,
  online_member_count: figure,
  /** The share of online customers among the new members. */
  online_rate: figure,
});
type Acquired = Answer<typeof acquired>;

const findAcquired = endpoint<Days>(null, 'GET /members/acquire_customers.json', {
  query: ['start_date', 'end_date'],
}).answers(rows(acquired));

/** This month up to yesterday. */
function daysOfMonth(): Days {
  const today = dayjs();
  const last = today.date() === 1 ? today : today.subtract(1, 'day');
  return { start_date: today.format('YYYY-MM-01'), end_date: last.format('YYYY-MM-DD') };
}

/** The customers who came through the guide's codes. */
export function AcquiredCustomers({ onBack }: { onBack: () => void }) {
  const [days, setDays] = useState(daysOfMonth);
  const [found, setFound] = useState<Acquired | 'failed'>();
  useEffect(() => {
    if (days.start_date > days.end_date) {
      setFound({});
      Notification.alert({ message: '结束日期不得早于开始日期', okText: '确定' });
      return;
    }
    let isAsked = true;
    const show = (answer: Acquired | 'failed') => isAsked && setFound(answer);
    setFound(undefined);
    findAcquired(days).then(
      ([first]) => show(first ?? {}),
      () => show('failed'),
    );
    return () => {
      isAsked = false;
    };
  }, [days]);
  return (
    <View style={local.body}>
      <View style={local.days}>
        <MemberDateField
          label="开始日期"
          value={days.start_date}
          onChange={(start_date) => setDays({ ...days, start_date })}
          inputStyle={local.day}
        />
        <Text style={local.caption}>至</Text>
        <MemberDateField
          label="结束日期"
          value={days.end_date}
          onChange={(end_date) => setDays({ ...days, end_date })}
          inputStyle={local.day}
        />
      </View>
      <View style={local.figures}>
        {!found ? (
          <ActivityIndicator style={local.state} />
        ) : found === 'failed' ? (
          <LoadFailed onRetry={() => setDays({ ...days })} />
        ) : (
          <>
            <Figure label="新增会员" value={found.new_member_count ?? '-'} />
            <Figure label="线上注册" value={found.online_member_count ?? '-'} />
            <Figure label="线上占比" value={Formatter.formatPercent(found.online_rate, 1)} />
          </>
        )}
      </View>
      <ArrowLink text="返回二维码" onPress={onBack} />
    </View>
  );
}

const Figure = ({ label, value }: { label: string; value: string | number }) => (
  <View style={local.figure}>
    <Text style={[styles.number, local.value]}>{value}</Text>
    <Text style={local.caption}>{label}</Text>
  </View>
);

const local = StyleSheet.create({
  body: { alignItems: 'center', paddingHorizontal: 12, paddingBottom: 20 },
  days: { ...styles.layoutRowCenterCenter, gap: 6 },
  day: { width: 116 },
  figures: { ...styles.layoutRowCenterCenter, alignSelf: 'stretch', minHeight: 96 },
  state: { flex: 1 },
  figure: { flex: 1, alignItems: 'center' },
  value: { fontSize: 20, lineHeight: 28, fontWeight: '700', color: Theme.DEPUTY_COLOR },
  caption: { fontSize: 12, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
});
