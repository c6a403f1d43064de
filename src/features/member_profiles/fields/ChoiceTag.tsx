/*
 * Draws a pill whose state belongs to the caller: a press only calls `onPress`, and the tag
 * changes when a new `isChosen` arrives.
 */
import { StyleSheet } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';

interface ChoiceTagProps {
  text: string;
  /**
   * Sets both the colours and the checked state for screen readers, so the two can't disagree.
   */
  isChosen: boolean;
  onPress: () => void;
}

/** A tag that the user switches on and off, as a checkbox. */
export const ChoiceTag = ({ text, isChosen, onPress }: ChoiceTagProps) => (
  <Touchable
    accessibilityRole="checkbox"
    accessibilityLabel={text}
    accessibilityState={{ checked: isChosen }}
    onPress={onPress}
    style={[local.tag, isChosen && local.chosen]}
  >
    <Text style={[local.text, isChosen && local.chosenText]}>{text}</Text>
  </Touchable>
);

/**
 * `chosen` and `chosenText` hold colours only, so switching a tag doesn't move its neighbours.
 */
const local = StyleSheet.create({
  tag: {
    minHeight: 32,
    justifyContent: 'center',
    paddingHorizontal: 14,
    paddingVertical: 6,
    borderRadius: 16,
    backgroundColor: '#f5f5f5',
  },
  text: { fontSize: 14, color: '#636363' },
  chosen: { backgroundColor: Theme.DEPUTY_COLOR },
  chosenText: { color: Theme.WHITE },
});
