import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { Page } from '#shell/services/page.ts';
import { Button } from '../buttons/Button';
import { Text } from '../text/Text';
import { LegacyPopup, type LegacyPopupProps, type LegacyPopupRef } from './LegacyPopup';

export interface JumpPopupRef {
  show(): void;
  /** Hides the popup. With `url`, that page opens afterwards. */
  hide(options?: { url?: string }): void;
}

export interface JumpPopupProps extends Omit<LegacyPopupProps, 'ref' | 'children'> {
  ref?: Ref<JumpPopupRef>;
  content: string;
  /** Label of the second button. Without a label there is no second button. */
  confirmText?: string;
  /** Called by the second button, which doesn't hide the popup. */
  confirm?: () => void;
}

/** An explanation with a button to close it, and a second button that may lead to a page. */
export function JumpPopup({ ref, content, confirmText, confirm, ...popup }: JumpPopupProps) {
  const sheet = useRef<LegacyPopupRef>(null);
  const hide = ({ url }: { url?: string } = {}) =>
    sheet.current?.hide(url ? () => Page.jump(url) : undefined);
  useImperativeHandle(ref, () => ({ show: () => sheet.current?.show(), hide }));
  return (
    <LegacyPopup ref={sheet} animatedViewStyle={local.area} popupStyle={local.card} {...popup}>
      <View style={local.body}>
        <Text style={local.content}>{content}</Text>
        <View style={local.buttons}>
          <Button
            text="知道了"
            color="rgba(81, 126, 255, 0.06)"
            textColor={Theme.CORVAN_DEPUTY_COLOR}
            style={local.button}
            textStyle={local.buttonText}
            onPress={() => hide()}
          />
          {!!confirmText && (
            <Button
              text={confirmText}
              color={Theme.PRIMARY_COLOR}
              style={local.button}
              textStyle={local.buttonText}
              onPress={confirm}
            />
          )}
        </View>
      </View>
    </LegacyPopup>
  );
}

const local = StyleSheet.create({
  area: { height: 'auto' },
  card: { width: 300, marginTop: 180 },
  body: { paddingHorizontal: 16, paddingBottom: 16, alignItems: 'center' },
  content: { fontSize: 13, lineHeight: 19, color: '#707D90' },
  buttons: { alignSelf: 'stretch', flexDirection: 'row', gap: 10, marginTop: 20 },
  button: { flex: 1, height: 32, borderRadius: 16 },
  buttonText: { fontSize: 13, fontWeight: '500' },
});
