/*
 * Draws a centred box with an optional title, optional content and two equally wide buttons. The
 * caller owns the visibility: a press only runs the `onPress` of that answer, and the box stays
 * until `visible` turns false.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Overlay } from '#components/overlay/Overlay.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';

/**
 * A label and what a press does. Nothing closes the dialog by itself, so `onPress` has to lead to
 * a change of `visible` or away from the screen.
 */
interface AnswerButton {
  text: string;
  onPress: () => void;
}

interface QuestionDialogProps {
  visible: boolean;
  /**
   * An empty string counts as no title, and no header is drawn.
   */
  title?: string;
  /** The outlined button. */
  no: AnswerButton;
  /** The filled button. */
  yes: AnswerButton & { danger?: boolean };
  /** Disables the buttons while a request runs. */
  busy?: boolean;
  /**
   * Stands between the title and the buttons.
   */
  children?: ReactNode;
}

/** Asks a question with two answers, such as whether the user has paid. The user can't leave it without an answer. */
export const QuestionDialog = ({
  visible,
  title,
  no,
  yes,
  busy,
  children,
}: QuestionDialogProps) => (
  <Overlay visible={visible} side="center" duration={150}>
    <View style={local.box} accessibilityRole="alert">
      {!!title && (
        <Text accessibilityRole="header" style={local.title}>
          {title}
        </Text>
      )}
      {children}
      <View style={local.buttons}>
        <Button
          plain
          round
          type="primary"
          disabled={busy}
          text={no.text}
          style={local.button}
          textStyle={local.label}
          onPress={no.onPress}
        />
        <Button
          round
          type={yes.danger ? 'danger' : 'primary'}
          disabled={busy}
          text={yes.text}
          style={local.button}
          textStyle={local.label}
          onPress={yes.onPress}
        />
      </View>
    </View>
  </Overlay>
);

/**
 * The width of 300 includes the padding, which leaves 300 - 2 * 20 = 260 for the buttons and the
 * gap between them. Each button takes half of what remains and has no horizontal padding, so its
 * label can use the full width.
 */
const local = StyleSheet.create({
  box: {
    width: 300,
    padding: 20,
    gap: 20,
    alignItems: 'center',
    borderRadius: 10,
    backgroundColor: Theme.WHITE,
  },
  title: { fontSize: 17, lineHeight: 24, fontWeight: '500', color: Theme.TEXT_COLOR },
  buttons: { flexDirection: 'row', alignSelf: 'stretch', gap: Theme.PADDING_MD },
  button: { flex: 1, height: 40, paddingHorizontal: 0 },
  label: { fontSize: 14 },
});
