/*
 * Lists the recharges and the used messages of a month below that month's totals, and links to the
 * statistics. The chosen month is the only state here: it goes to the totals, to the list and to
 * the statistics scene, so a change in the month line moves all of them.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { lightBar } from '#components/bars/light_bar.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { Text } from '#components/text/Text.tsx';
import type { SmsChange } from '#features/sms_allowance/sms_allowance.ts';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { monthStatistic, smsChanges } from '../store/sms';
import { MonthLine } from './MonthLine';
import { MonthTotals } from './MonthTotals';
import { smsStatisticScene } from './SceneStatisticScreen';

/** What was recharged and used in a month. */
function SmsChangesScreen() {
  const org_code = useLaunch().staff.org.code;
  const router = useRouter();
  // Passed as a function so that the current month is worked out once, on mount, from the clock of
  // the device. The stores and the statistics scene take the month in this form, such as
  // "2024-05".
  const [month, setMonth] = useState(() => dayjs().format('YYYY-MM'));
  // The whole store goes on to MonthTotals, not only its result, so this screen doesn't look at
  // loading or failure of the totals itself.
  const totals = useLoaded(monthStatistic, { org_code, month });
  const changes = useLoaded(smsChanges, { org_code, month });
  return (
    <View style={styles.fullScreen}>
      <View style={local.head}>
        <MonthLine month={month} onChange={setMonth} />
        <Button.Link
          size="small"
          icon={<Glyph name="chart-bar" />}
          text="短信统计"
          textStyle={local.link}
          onPress={() => router.open(smsStatisticScene, { params: month })}
        />
      </View>
      <MonthTotals store={totals} />
      <SimplePagedList
        store={changes}
        itemView={ChangeRow}
        refresh={() => {
          // List and totals describe the same month. They are refreshed together so that a new
          // change in the list isn't missing from the sums above it.
          changes.refresh();
          totals.refresh();
        }}
      />
    </View>
  );
}

function ChangeRow({ item: { type, sms_count, created_at } }: { item: SmsChange }) {
  // Any type other than "recharge" is drawn as use, with the message icon and "使用".
  const isRecharge = type === 'recharge';
  // The plus sign depends on the count and not on `type`: 500 gets a "+" in front, 0 and negative
  // counts get none. The comparison gives a boolean, so for 0 React draws nothing instead of a
  // stray "0".
  return (
    <View style={local.row}>
      <Glyph
        name={isRecharge ? 'plus-circle-outline' : 'message-text'}
        color={isRecharge ? '#48ACBA' : '#F7B500'}
      />
      <View style={styles.fill}>
        <Text style={local.name}>{isRecharge ? '充值' : '使用'}</Text>
        <Text style={local.time}>{created_at}</Text>
      </View>
      <Text style={[styles.number, local.count]}>
        {Number(sms_count) > 0 && '+'}
        {Formatter.formatPlain(sms_count)}条
      </Text>
    </View>
  );
}

export const smsChangesScene = scene({
  key: 'rechargeDetail',
  title: '明细',
  screen: SmsChangesScreen,
  ...lightBar,
});

const local = StyleSheet.create({
  head: { ...styles.layoutRowSpaceBetweenCenter, paddingRight: Theme.PADDING_SM },
  link: { color: Theme.CORVAN_DEPUTY_COLOR },
  row: {
    ...styles.layoutRowStartCenter,
    gap: Theme.PADDING_MD,
    paddingHorizontal: Theme.PADDING_LG,
    paddingVertical: Theme.PADDING_MD,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Theme.BORDER_COLOR,
    backgroundColor: Theme.WHITE,
  },
  name: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.TEXT_COLOR },
  time: { marginTop: 2, fontSize: Theme.FONT_SIZE_SM, color: Theme.CAPTION_TEXT_COLOR },
  count: { fontSize: Theme.FONT_SIZE_LG, color: Theme.TEXT_COLOR },
});
