import { StyleSheet } from 'react-native';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { PlainTabs } from './PlainTabs';

interface PillTabsProps {
  tabs: string[];
  /** Index of the shown tab. */
  selected: number;
  onSelect: (index: number) => void;
  /** The shown tab can be pressed too. */
  onRepeat?: () => void;
  fontSize?: number;
  /** Of the band, and of the shown tab's text. */
  color?: string;
}

/** A few tabs on a band of colour. */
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
