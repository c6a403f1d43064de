import { StyleSheet } from 'react-native';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { PlainTabs } from './PlainTabs';

interface PillTabsProps {
  tabs: string[];
  /** Index of the selected tab. */
  selected: number;
  onSelect: (index: number) => void;
  /** Runs when the selected tab is pressed again. */
  onRepeat?: () => void;
  fontSize?: number;
  /** Colour of the band and of the selected tab's text. */
  color?: string;
}

/** A few tabs on a coloured band. */
export function PillTabs({
  tabs,
  selected,
  onSelect,
  onRepeat,
  fontSize = 18,
  color = Theme.PRIMARY_COLOR,
}: PillTabsProps) {
  return (
    <PlainTabs
      options={tabs.map((label, value) => ({ label, value }))}
      chosen={selected}
      onChoose={onSelect}
      onRepeat={onRepeat}
      hitSlop={{ top: 7, bottom: 7 }}
      style={[local.band, { backgroundColor: color }]}
      tabStyle={local.pill}
      chosenStyle={local.selected}
      textStyle={[local.label, { fontSize }]}
      chosenTextStyle={{ color }}
    />
  );
}

const local = StyleSheet.create({
  band: {
    ...styles.layoutRowCenterCenter,
    height: 49,
    gap: Theme.PADDING_LG,
    paddingHorizontal: Theme.PADDING_MD,
  },
  pill: {
    ...styles.layoutCenterCenter,
    flex: 1,
    height: 35,
    borderRadius: 18,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Theme.WHITE,
  },
  selected: { backgroundColor: Theme.WHITE },
  label: { color: Theme.WHITE },
});
