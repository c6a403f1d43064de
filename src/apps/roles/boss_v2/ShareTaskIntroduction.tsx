/*
 * Decides from a stored mark and a local flag between nothing, an overlay and `ShareTaskCaution`.
 * Closing the overlay sets both: the flag for this session, the mark for later starts.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useReadMark } from '#apps/roles/read_mark.ts';
import { ShareTaskCaution } from '#apps/roles/ShareTaskCaution.tsx';
import {
  ShareTaskAnnouncement,
  ShareTaskEntryReplica,
} from '#apps/roles/share_task_announcement.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

/** Introduces the redesigned share tasks once. From the next start on, reminds of running tasks. */
export function ShareTaskIntroduction() {
  const { isRead, markRead } = useReadMark('superBossModelVisible');
  // The mark alone would not do: once `isRead` turned true, the reminder would appear right after
  // the overlay. `isClosed` is therefore tested before `isRead`.
  const [isClosed, setClosed] = useState(false);
  const close = () => {
    setClosed(true);
    markRead();
  };
  // `isRead` is undefined while the mark is not known yet. Drawing nothing meanwhile keeps the
  // overlay from flashing up for users who have read it.
  if (isRead === undefined || isClosed) return null;
  if (isRead) return <ShareTaskCaution />;
  return (
    <View accessibilityViewIsModal style={local.mask}>
      <ShareTaskAnnouncement onClose={close} />
      <Glyph name="arrow-down" size={40} color={Theme.WHITE} />
      <ShareTaskEntryReplica style={local.entry} />
    </View>
  );
}

const local = StyleSheet.create({
  mask: {
    ...StyleSheet.absoluteFill,
    ...styles.layoutCenterCenter,
    backgroundColor: 'rgba(0, 0, 0, 0.7)',
  },
  entry: { width: 134, height: 75, marginTop: 12 },
});
