/*
 * Shows a fixed list of update notes in an overlay that its parent opens through a ref. The
 * visibility lives in this component: the parent calls `show`, the button calls `hide`, and both
 * only set that state. Nothing here remembers that the notes were read, so the caller has to make
 * sure that they open just once.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Overlay } from '#components/overlay/Overlay.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

export interface RecentUpdatePopupRef {
  show(): void;
  hide(): void;
}

/**
 * Each text also serves as its React key, so no two notes may be the same. The numbers in front
 * come from the order here.
 */
const notes = [
  '提升了首页、门店效能、导购业绩版块数据的实时性, 统计数据截止时间一目了然',
  '修复了一些影响体验的问题',
];

/** Update notes about the dashboards. The user can close them only by the button. */
export function RecentUpdatePopup({ ref }: { ref?: Ref<RecentUpdatePopupRef> }) {
  const [visible, setVisible] = useState(false);
  const hide = () => setVisible(false);
  // Gives the parent these two functions instead of a view. They only set state, so calling `show`
  // twice changes nothing.
  useImperativeHandle(ref, () => ({ show: () => setVisible(true), hide }));
  const { height } = useWindowDimensions();
  // `duration` is read in the same render that changes `visible`, so opening takes 400 and closing
  // 250.
  return (
    <Overlay visible={visible} duration={visible ? 400 : 250}>
      <View style={[local.place, { height }]}>
        <View style={local.card}>
          <View style={local.notes}>
            <Text accessibilityRole="header" style={local.title}>
              近期更新
            </Text>
            {notes.map((note, index) => (
              <View key={note} style={styles.layoutRow}>
                <Text style={[local.note, local.number]}>{`${index + 1}.`}</Text>
                <Text style={[local.note, local.text]}>{note}</Text>
              </View>
            ))}
          </View>
          <Touchable hitSlop={12} onPress={hide}>
            <Text style={local.close}>知道了</Text>
          </Touchable>
        </View>
      </View>
    </Overlay>
  );
}

const local = StyleSheet.create({
  // As high as the window, so that the card slides in from below and stops near the top.
  place: { flexShrink: 1, paddingTop: 210, alignItems: 'center' },
  card: {
    width: 290,
    padding: 12,
    paddingTop: 16,
    borderRadius: 4,
    backgroundColor: Theme.WHITE,
  },
  notes: {
    marginBottom: 10,
    paddingBottom: 10,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '#eaeaea',
  },
  title: { marginBottom: 6, fontSize: 15, color: '#4d4d4d' },
  note: { fontSize: 12, lineHeight: 16, color: '#4d4d4d' },
  number: { width: 14 },
  text: { flex: 1 },
  close: { fontSize: 14, textAlign: 'center', color: '#3e9ce9' },
});
