import { StyleSheet } from 'react-native';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { PlainTabs } from './PlainTabs';

interface PillsProps<Value> {
  options: readonly { label: string; value: Value }[];
  chosen: Value | undefined;
  onChoose: (value: Value) => void;
  /** Draws the options for a white card. By default they suit a bar in the primary colour. */
  onWhite?: boolean;
}

/** A few options, one of them chosen. The caller draws the row around them; `PillTabs` draws its own. */
export const Pills = <Value extends string>({
  options,
  chosen,
  onChoose,
  onWhite,
}: PillsProps<Value>) => (
  <PlainTabs
    options={options}
    chosen={chosen}
    onChoose={onChoose}
    hitSlop={{ top: 8, bottom: 8 }}
    tabStyle={[local.pill, onWhite && local.pillOnWhite]}
    chosenStyle={onWhite ? local.chosenOnWhite : local.chosen}
    textStyle={[local.text, onWhite && local.textOnWhite]}
    chosenTextStyle={onWhite ? local.chosenTextOnWhite : local.chosenText}
  />
);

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
  chosenTextOnWhite: { color: Theme.WHITE },
});
