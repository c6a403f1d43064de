/*
 * Shows what one occasion sent in a month: the number of messages, the number of people who
 * received them, and the messages themselves in a paged list. The month is fixed by the route
 * parameters, while the occasion starts from them and then lives in local state. That state feeds
 * one query shared by the count and the list, so a choice in the popup changes both together. The
 * names of the occasions come from a store that doesn't depend on the query. Failures of the names
 * and of the count share one retry area above the list.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { lightBar } from '#components/bars/light_bar.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { LoadFailed } from '#components/loading/LoadFailed.tsx';
import { Text } from '#components/text/Text.tsx';
import type { SentSms } from '#features/sms_allowance/sms_allowance.ts';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { sentCount, sentMessages, smsOccasions } from '../store/sms';
import { OccasionPopup } from './OccasionPopup';

interface SendDetailScreenProps {
  params: {
    /** Code of the occasion that shows first. */
    code: string;
    /** "2024-05" */
    month: string;
  };
}

/** The messages that were sent on one occasion in a month. */
function SendDetailScreen({ params: { code: firstCode, month } }: SendDetailScreenProps) {
  const org_code = useLaunch().staff.org.code;
  // The route parameter only seeds this state. useState reads its argument on the first render, so
  // a later change of the parameter wouldn't move the selection.
  const [code, setCode] = useState(firstCode);
  const query = { org_code, month, code };
  const occasions = useLoaded(smsOccasions, {});
  const count = useLoaded(sentCount, query);
  // Taken apart without a check for loading or failure, so `result` has to be an object even then.
  // After a failed count the header reads "共-条".
  const { sms_count, receiver_count } = count.result;
  const messages = useLoaded(sentMessages, query);
  // The list of messages shows its own failure.
  const failedStores = [occasions, count].filter(({ error }) => error);
  // The popup is opened through its `show` method and not by a prop. The optional call does
  // nothing while the popup isn't mounted.
  const occasionPopup = useRef<{ show: () => void }>(null);
  return (
    <View style={styles.fullScreen}>
      <View style={local.head}>
        <Touchable hitSlop={12} onPress={() => occasionPopup.current?.show()} style={local.filter}>
          <Text style={local.occasion}>
            {occasions.result.find((occasion) => occasion.code === code)?.name ?? '场景'}
          </Text>
          <Glyph name="menu-down" size={20} color={Theme.TEXT_COLOR} />
        </Touchable>
        <Text style={local.count}>
          {month} 共{Formatter.formatNumberNew(sms_count)}条，
          {Formatter.formatNumberNew(receiver_count)}人收到
        </Text>
      </View>
      {failedStores.length > 0 && (
        <LoadFailed
          onRetry={() => {
            // Reloads just what failed: if the names are there and the count is not, a retry asks
            // for the count alone.
            for (const failed of failedStores) failed.reload();
          }}
        />
      )}
      <SimplePagedList
        store={messages}
        itemView={MessageRow}
        refresh={() => {
          // The header sums up the same messages as the list, so refreshing the list alone could
          // leave an old total above new rows.
          messages.refresh();
          count.refresh();
        }}
      />
      <OccasionPopup
        ref={occasionPopup}
        occasions={occasions.result}
        chosenCode={code}
        onChoose={setCode}
      />
    </View>
  );
}

/**
 * Defined outside the screen so that it stays the same component between renders. Created inside,
 * it would be a new type each time and the rows would remount.
 */
const MessageRow = ({ item: { phone, content, sent_at } }: { item: SentSms }) => (
  <View style={local.row}>
    <View style={styles.layoutRowSpaceBetweenCenter}>
      <Text style={local.phone}>{phone}</Text>
      <Text style={local.time}>{sent_at}</Text>
    </View>
    <Text style={local.content}>{content}</Text>
  </View>
);

export const sentMessagesScene = scene({
  key: 'sendDetail',
  title: '发送明细',
  screen: SendDetailScreen,
  ...lightBar,
});

/**
 * `filter` and `occasion` both have flexShrink, so a long name gives way to the count instead of
 * pushing it out of the row.
 */
const local = StyleSheet.create({
  head: {
    ...styles.layoutRowSpaceBetweenCenter,
    gap: Theme.PADDING_SM,
    minHeight: 48,
    paddingHorizontal: Theme.PADDING_LG,
  },
  filter: { ...styles.layoutRowStartCenter, flexShrink: 1 },
  occasion: {
    flexShrink: 1,
    fontSize: Theme.FONT_SIZE_LG,
    fontWeight: '500',
    color: Theme.TEXT_COLOR,
  },
  count: { fontSize: Theme.FONT_SIZE_SM, color: Theme.CAPTION_TEXT_COLOR },
  row: {
    gap: Theme.V_SPACING_XS,
    marginBottom: 1,
    paddingHorizontal: Theme.PADDING_LG,
    paddingVertical: Theme.PADDING_MD,
    backgroundColor: Theme.WHITE,
  },
  phone: { fontSize: Theme.BASE_FONT_SIZE, fontWeight: '500', color: Theme.TEXT_COLOR },
  time: { fontSize: Theme.FONT_SIZE_SM, color: Theme.CAPTION_TEXT_COLOR },
  content: {
    fontSize: Theme.BASE_FONT_SIZE,
    lineHeight: Theme.LINE_HEIGHT_MD,
    color: Theme.PARAGRAPH_TEXT_COLOR,
  },
});
