import AsyncStorage from '@react-native-async-storage/async-storage';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ShareTaskCaution } from '#apps/roles/ShareTaskCaution.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Overlay } from '#components/overlay/Overlay.tsx';
import { Text } from '#components/text/Text.tsx';
import { noop } from '#shell/common/noop.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

/** "true" once somebody has read the introduction on this phone. */
const STORAGE_KEY = 'superBossModelVisible';

/** Introduces the new share tasks once; from then on due ones are called to mind. */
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
  return (
    <Overlay visible={isShown} side="center" onBackKey={close}>
      <View accessibilityRole="alert" style={local.card}>
        <View style={local.banner}>
          <Glyph name="share-variant" size={56} color={Theme.WHITE} />
        </View>
        <Text style={local.text}>玩转私域精准营销，数字追踪效果翻倍</Text>
        <Text style={local.text}>“分享任务”功能全新改版</Text>
        <Button
          text="知道了"
          round
          color={Theme.CORVAN_DEPUTY_COLOR}
          style={local.button}
          onPress={close}
        />
      </View>
    </Overlay>
  );
}

const local = StyleSheet.create({
  card: {
    width: 300,
    alignItems: 'center',
    gap: Theme.PADDING_SM,
    paddingBottom: 20,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: Theme.WHITE,
  },
  banner: {
    alignSelf: 'stretch',
    height: 110,
    marginBottom: Theme.PADDING_SM,
    ...styles.layoutCenterCenter,
    backgroundColor: Theme.CORVAN_PRIMARY_COLOR,
  },
  text: { fontSize: Theme.BASE_FONT_SIZE, lineHeight: 22, color: Theme.TEXT_COLOR },
  button: { width: 140, marginTop: Theme.PADDING_SM },
});
