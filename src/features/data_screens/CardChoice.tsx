/*
 * Turns a record of labels into a row of pill-shaped tabs, and leaves it to the parent to hold the
 * choice.
 */
import { StyleSheet } from 'react-native';
import { PlainTabs } from '#components/bars/PlainTabs.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface CardChoiceProps<Choice extends string> {
  /** The text of each option. */
  labels: Record<Choice, string>;
  chosen: Choice;
  onChoose: (choice: Choice) => void;
  /** Called when the chosen option is pressed again. */
  onRepeat?: () => void;
  /**
   * Colours the border of each option and fills the chosen one, whose text turns white, so a pale
   * colour would make it hard to read.
   */
  color?: string;
}

/** A row of options that switches the content of a card. */
export function CardChoice<Choice extends string>({
  labels,
  chosen,
  onChoose,
  onRepeat,
  color = Theme.DEPUTY_COLOR,
}: CardChoiceProps<Choice>) {
  // The tabs follow the key order of `labels`, in which integer-like keys would come first. The
  // slop adds 7 points above and below the height of 30, which gives 44 to press.
  return (
    <PlainTabs
      options={(Object.keys(labels) as Choice[]).map((value) => ({ label: labels[value], value }))}
      chosen={chosen}
      onChoose={onChoose}
      onRepeat={onRepeat}
      hitSlop={{ top: 7, bottom: 7 }}
      style={local.row}
      tabStyle={[local.choice, { borderColor: color }]}
      chosenStyle={{ backgroundColor: color }}
      textStyle={local.text}
      chosenTextStyle={local.chosenText}
    />
  );
}

const local = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 12, padding: 10 },
  choice: {
    ...styles.layoutCenterCenter,
    flex: 1,
    maxWidth: 160,
    height: 30,
    borderWidth: 1,
    borderRadius: 15,
  },
  text: { fontSize: 13, color: Theme.TEXT_COLOR },
  chosenText: { color: Theme.WHITE },
});
