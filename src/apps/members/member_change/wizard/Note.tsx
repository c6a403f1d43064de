/*
 * Draws a line of small caption text for hints.
 */
import { StyleSheet } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';

interface NoteProps {
  isWarning?: boolean;
  text: string;
}

/**
 * The warning style comes second in the array, so its colour replaces the caption colour, while
 * size and padding stay the same.
 */
export const Note = ({ isWarning, text }: NoteProps) => (
  <Text style={[local.note, isWarning && local.warning]}>{text}</Text>
);

const local = StyleSheet.create({
  note: {
    paddingHorizontal: Theme.PADDING_SM,
    fontSize: Theme.FONT_SIZE_SM,
    lineHeight: Theme.LINE_HEIGHT_SM,
    color: Theme.CAPTION_TEXT_COLOR,
  },
  warning: { color: Theme.DANGER_COLOR },
});
