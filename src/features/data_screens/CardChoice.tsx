import { StyleSheet, View } from 'react-native';
import { Press } from '#components/buttons/Press.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface CardChoiceProps<Choice extends string> {
  /** In the order in which they stand. */
  labels: Record<Choice, string>;
  chosen: Choice;
  onChoose: (choice: Choice) => void;
  /** The chosen one can be pressed too. */
  onRepeat?: () => void;
  color?: string;
}

/** Chooses what a card shows. */
export function CardChoice<Choice extends string>({
  labels,
  chosen,
  onChoose,
  onRepeat,
  color = Theme.DEPUTY_COLOR,
}: CardChoiceProps<Choice>) {
  return (
    <View style={local.row}>
      {(Object.entries(labels) as [Choice, string][]).map(([choice, label]) => {
        const isChosen = choice === chosen;
        return (
          <Press
            key={choice}
            accessibilityState={{ selected: isChosen }}
            disabled={isChosen && !onRepeat}
            hitSlop={{ top: 7, bottom: 7 }}
            onPress={() => (isChosen ? onRepeat?.() : onChoose(choice))}
            style={[local.choice, { borderColor: color }, isChosen && { backgroundColor: color }]}
          >
            <Text numberOfLines={1} style={[local.text, isChosen && local.chosenText]}>
              {label}
            </Text>
          </Press>
        );
      })}
    </View>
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
