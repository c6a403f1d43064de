import AsyncStorage from '@react-native-async-storage/async-storage';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ShareTaskCaution } from '#apps/roles/ShareTaskCaution.tsx';
import { ShareTaskAnnouncement, ShareTaskEntryCopy } from '#apps/roles/share_task_announcement.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { noop } from '#shell/common/noop.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

/** "true" once somebody has read the introduction on this phone. */
const STORAGE_KEY = 'superBossModelVisible';

/** Introduces the new share tasks once. Later it reminds the user of tasks that are due. */
export function ShareTaskIntroduction() {
  const [isKnown, setKnown] = useState<boolean>();
  const [isShown, setShown] = useState(true);
  useEffect(() => {
    AsyncStorage.getItem(STORAGE_KEY)
      .catch(noop)
      .then((text) => setKnown(text === 'true'));
  }, []);
  const close = () => {
    setShown(false);
    AsyncStorage.setItem(STORAGE_KEY, 'true').catch(noop);
  };
  if (isKnown === undefined) return null;
  if (isKnown) return <ShareTaskCaution />;
  if (!isShown) return null;
  return (
    <View accessibilityViewIsModal style={local.mask}>
      <ShareTaskAnnouncement onClose={close} />
      <Glyph name="arrow-down" size={40} color={Theme.WHITE} />
      <ShareTaskEntryCopy style={local.entry} />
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
