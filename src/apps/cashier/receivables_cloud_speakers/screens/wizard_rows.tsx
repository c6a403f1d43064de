/*
 * Provides the parts of a form that is filled in step by step: instructions with optional help and
 * warning, a white row with a label, and a button that consists of an icon. None of them holds
 * state, so texts, values and handlers come from the caller. A row goes into a step as its child,
 * and further controls go into the row the same way.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph, type GlyphName } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface StepProps {
  text: string;
  /** Text of the help button. */
  help?: string;
  /**
   * Has no effect without `help`, as the button isn't drawn then.
   */
  onHelp?: () => void;
  /**
   * Stands between the instructions and the row. An empty text draws nothing.
   */
  warning?: string;
  children: ReactNode;
}

/** A step of the wizard: the instructions, and below them the `Row` to fill in. */
export const Step = ({ text, help, onHelp, warning, children }: StepProps) => (
  <View>
    <View style={local.explanation}>
      <Text style={local.text}>{text}</Text>
      {!!help && (
        <Touchable hitSlop={12} onPress={onHelp} style={local.help}>
          <Text style={local.helpText}>{help}</Text>
        </Touchable>
      )}
    </View>
    {!!warning && <Text style={local.warning}>{warning}</Text>}
    {children}
  </View>
);

interface RowProps {
  label: string;
  /**
   * Left out if the children fill the row. An empty string differs from undefined: it still draws
   * a text that takes up the free width and so pushes the children to the right.
   */
  value?: string;
  children?: ReactNode;
}

/**
 * The label has a fixed width, so that the contents of several rows begin at the same place.
 */
export const Row = ({ label, value, children }: RowProps) => (
  <View style={local.row}>
    <Text style={local.label}>{label}</Text>
    {value !== undefined && <Text style={local.value}>{value}</Text>}
    {children}
  </View>
);

interface IconButtonProps {
  icon: GlyphName;
  /**
   * Not drawn, but read out by screen readers, which can't tell the meaning of the icon.
   */
  label: string;
  onPress: () => void;
}

/**
 * `hitSlop` enlarges the area that can be pressed by 12 on each side without moving the
 * neighbours.
 */
export const IconButton = ({ icon, label, onPress }: IconButtonProps) => (
  <Touchable accessibilityLabel={label} hitSlop={12} onPress={onPress}>
    <Glyph name={icon} color={Theme.CORVAN_DEPUTY_COLOR} />
  </Touchable>
);

const local = StyleSheet.create({
  explanation: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: Theme.PADDING_SM,
    paddingTop: Theme.PADDING_LG,
    paddingBottom: Theme.PADDING_SM,
    paddingHorizontal: Theme.PADDING_LG,
  },
  text: { flex: 1, fontSize: 13, lineHeight: 20, color: Theme.PARAGRAPH_TEXT_COLOR },
  help: {
    paddingHorizontal: Theme.PADDING_SM,
    paddingVertical: 2,
    borderRadius: 11,
    borderWidth: 1,
    borderColor: Theme.CORVAN_DEPUTY_COLOR,
  },
  helpText: { fontSize: Theme.FONT_SIZE_SM, color: Theme.CORVAN_DEPUTY_COLOR },
  warning: {
    paddingBottom: Theme.PADDING_SM,
    paddingHorizontal: Theme.PADDING_LG,
    fontSize: Theme.FONT_SIZE_SM,
    color: Theme.DANGER_COLOR,
  },
  row: {
    ...styles.layoutRowStartCenter,
    gap: Theme.PADDING_SM,
    minHeight: 54,
    paddingHorizontal: Theme.PADDING_LG,
    backgroundColor: Theme.WHITE,
  },
  label: { width: 76, fontSize: Theme.BASE_FONT_SIZE, color: Theme.TEXT_COLOR },
  value: { flex: 1, fontSize: Theme.BASE_FONT_SIZE, color: Theme.TEXT_COLOR },
});
