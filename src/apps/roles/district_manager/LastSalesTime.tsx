import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import { timeCaption } from '#features/data_screens/DataScreen.tsx';
import { Theme } from '#shell/common/theme.ts';
import { useReadMark } from '../read_mark';
import { RecentUpdatePopup, type RecentUpdatePopupRef } from './RecentUpdatePopup';

interface LastSalesTimeProps {
  time: string | null;
  /** The update notes are shown once to each user. */
  userName: string;
  /** False while another announcement may still be shown first. */
  canShowNotes: boolean;
}

/** Shows the time of the last sale in the figures. Opens the update notes once for each user. */
export function LastSalesTime({ time, userName, canShowNotes }: LastSalesTimeProps) {
  const key = `${userName}_VovavIdorereApp1226-01`;
  // The text that marks the notes as read is the key itself, as JSON.
  const { isRead, markRead } = useReadMark(key, JSON.stringify(key));
  const popup = useRef<RecentUpdatePopupRef>(null);
  const isDue = !!time && canShowNotes && isRead === false;
  useEffect(() => {
    if (!isDue) return;
    markRead();
    popup.current?.show();
  }, [isDue, markRead]);
  return (
    <View style={local.box}>
      <Text style={local.text}>{timeCaption(time)}</Text>
      <RecentUpdatePopup ref={popup} />
    </View>
  );
}

const local = StyleSheet.create({
  box: {
    padding: 8,
    borderBottomLeftRadius: 8,
    borderBottomRightRadius: 8,
    backgroundColor: Theme.WHITE,
  },
  text: { fontSize: 12, lineHeight: 16, textAlign: 'center', color: '#4d4d4d' },
});
