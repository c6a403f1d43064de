import { StyleSheet } from 'react-native';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Press } from '../buttons/Press';
import { Text } from '../text/Text';

interface PillsProps<Value> {
  options: readonly { label: string; value: Value }[];
  chosen: Value | undefined;
  onChoose: (value: Value) => void;
  onWhite?: boolean;
}

/** Choices side by side, on a bar in the primary colour unless they stand on a card. */
export const Pills = <Value extends string>({
  options,
  chosen,
  onChoose,
  onWhite,
}: PillsProps<Value>) =>
  options.map(({ label, value }) => {
    const isChosen = value === chosen;
    return (
      <Press
        key={value}
        accessibilityState={{ selected: isChosen }}
        disabled={isChosen}
        hitSlop={{ top: 8, bottom: 8 }}
        onPress={() => onChoose(value)}
        style={[
          local.pill,
          isChosen && local.chosen,
          onWhite && local.pillOnWhite,
          onWhite && isChosen && local.chosenOnWhite,
        ]}
      >
        <Text
          style={[
            local.text,
            isChosen !== !!onWhite && (onWhite ? local.textOnWhite : local.chosenText),
          ]}
        >
          {label}
        </Text>
      </Press>
    );
  });

const BLUE = '#517EFF';

const local = StyleSheet.create({
  pill: {
    ...styles.layoutCenterCenter,
    flex: 1,
    minWidth: 44,
    height: 28,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: Theme.WHITE,
  },
  chosen: { backgroundColor: Theme.WHITE },
  text: { fontSize: 14, color: Theme.WHITE },
  chosenText: { color: BLUE },
  pillOnWhite: { borderColor: Theme.DEPUTY_COLOR },
  chosenOnWhite: { backgroundColor: Theme.DEPUTY_COLOR },
  textOnWhite: { color: Theme.DEPUTY_COLOR },
});
