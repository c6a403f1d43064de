import { StyleSheet, View } from 'react-native';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Press } from '../buttons/Press';
import { Text } from '../text/Text';

interface PillTabsProps {
  tabs: string[];
  /** Index of the shown tab. */
  selected: number;
  onSelect: (index: number) => void;
  fontSize?: number;
  /** Of the band, and of the shown tab's text. */
  color?: string;
}

/** A few tabs on a band of colour. */
export function PillTabs({
  tabs,
  selected,
  onSelect,
  fontSize = 18,
  color = Theme.PRIMARY_COLOR,
}: PillTabsProps) {
  return (
    <View style={[local.band, { backgroundColor: color }]} accessibilityRole="tablist">
      {tabs.map((label, index) => {
        const isSelected = index === selected;
        return (
          <Press
            key={label}
            accessibilityRole="tab"
            accessibilityState={{ selected: isSelected }}
            disabled={isSelected}
            hitSlop={{ top: 7, bottom: 7 }}
            onPress={() => onSelect(index)}
            style={[local.pill, isSelected && local.selected]}
          >
            <Text style={[local.label, { fontSize }, isSelected && { color }]}>{label}</Text>
          </Press>
        );
      })}
    </View>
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
