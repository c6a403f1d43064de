import {
  cloneElement,
  isValidElement,
  type ReactElement,
  type ReactNode,
  type Ref,
  useImperativeHandle,
  useState,
} from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextStyle,
  useWindowDimensions,
  View,
} from 'react-native';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Button } from '../buttons/Button';
import { Touchable } from '../buttons/Touchable';
import { Glyph } from '../icon/Glyph';
import { ScrollView } from '../list/ScrollView';
import { Overlay } from '../overlay/Overlay';
import { Text } from '../text/Text';

export interface AlertItems {
  title?: string;
  content?: string | ReactElement<{ style?: unknown }> | (() => ReactNode);
  contentTextStyle?: StyleProp<TextStyle>;
  /** Label of the confirm button. Without a label there is no button. */
  confirm?: string;
  /** Label of the cancel button. Without a label there is no button. */
  cancel?: string;
  /** Called by the confirm button, which doesn't hide the box. */
  confirmFn?: () => void;
  /** Called by the cancel button, which doesn't hide the box. */
  cancelFn?: () => void;
}

export interface AlertPopupRef {
  /** Shows the box with these items. Nothing is kept from the previous call. */
  show(items: AlertItems): void;
  hide(): void;
}

/** A message box that a screen opens with different contents. */
export function AlertPopup({ ref }: { ref?: Ref<AlertPopupRef> }) {
  const [visible, setVisible] = useState(false);
  const [items, setItems] = useState<AlertItems>({});
  const hide = () => setVisible(false);
  useImperativeHandle(ref, () => ({
    show(next) {
      setItems(next);
      setVisible(true);
    },
    hide,
  }));
  const { width, height } = useWindowDimensions();
  const { title, confirm, cancel } = items;
  // Buttons with longer labels don't fit side by side.
  const hasLongLabel = [confirm, cancel].some((label) => label && label.length > 8);
  return (
    <Overlay visible={visible} side="center" duration={150} onBackKey={hide}>
      <View pointerEvents="box-none" style={[local.window, { width, height }]}>
        <View style={local.above} />
        <View style={local.box} accessibilityRole="alert">
          {!!title && (
            <Text accessibilityRole="header" style={local.title}>
              {title}
            </Text>
          )}
          <ScrollView style={local.content} contentContainerStyle={styles.layoutRowCenterCenter}>
            {drawContent(items)}
          </ScrollView>
          <View style={local.buttons}>
            {!!cancel && (
              <Button
                text={cancel}
                style={[local.button, hasLongLabel && local.longButton]}
                textStyle={local.cancelText}
                onPress={() => items.cancelFn?.()}
              />
            )}
            {!!confirm && (
              <Button
                text={confirm}
                style={[local.button, hasLongLabel && local.longButton, local.confirm]}
                textStyle={local.confirmText}
                onPress={() => items.confirmFn?.()}
              />
            )}
          </View>
          <Touchable accessibilityLabel="关闭" hitSlop={10} onPress={hide} style={local.close}>
            <Glyph name="close" size={25} color={TEXT_COLOR} />
          </Touchable>
        </View>
      </View>
    </Overlay>
  );
}

function drawContent({ content, contentTextStyle }: AlertItems): ReactNode {
  if (isValidElement<{ style?: unknown }>(content)) {
    const style = [local.shrinking, content.props.style, contentTextStyle];
    return cloneElement(content, { style });
  }
  const node = typeof content === 'function' ? content() : content;
  if (typeof node !== 'string') return node;
  return <Text style={[local.text, contentTextStyle]}>{node}</Text>;
}

const TEXT_COLOR = '#24282E';

const local = StyleSheet.create({
  window: { flexShrink: 1, paddingBottom: 20, alignItems: 'center' },
  /** The space above the box shrinks first when a keyboard opens. */
  above: { height: 240, flexShrink: 1000 },
  box: {
    flexShrink: 1,
    width: '80%',
    minWidth: 290,
    padding: 10,
    paddingTop: 30,
    alignItems: 'center',
    borderRadius: 6,
    backgroundColor: Theme.WHITE,
    shadowColor: Theme.BLACK,
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.25,
    shadowRadius: 3.84,
    elevation: 5,
  },
  close: { position: 'absolute', top: 8, right: 8 },
  title: {
    marginTop: 15,
    fontSize: 16,
    fontWeight: '500',
    lineHeight: 20,
    textAlign: 'center',
    color: TEXT_COLOR,
  },
  // Stretched to the width of the box. Otherwise content that fills this area has no width on phones.
  content: {
    alignSelf: 'stretch',
    flexGrow: 0,
    flexShrink: 1,
    marginTop: 15,
    marginHorizontal: 15,
  },
  /** Without shrinking, a long text would be wider than the box on phones. */
  shrinking: { flexShrink: 1 },
  text: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: TEXT_COLOR },
  buttons: {
    ...styles.layoutRowCenterCenter,
    flexWrap: 'wrap',
    width: '100%',
    paddingHorizontal: 10,
    paddingVertical: 5,
  },
  button: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 0,
    height: 32,
    marginTop: 24,
    marginHorizontal: 5,
    borderRadius: 6,
    borderColor: Theme.CORVAN_PRIMARY_COLOR,
  },
  longButton: { flexBasis: 'auto', flexShrink: 0, maxWidth: '100%', paddingHorizontal: 8 },
  confirm: { backgroundColor: Theme.CORVAN_PRIMARY_COLOR },
  confirmText: { fontSize: 13, color: Theme.WHITE },
  cancelText: { fontSize: 13, color: '#3A66E4' },
});
