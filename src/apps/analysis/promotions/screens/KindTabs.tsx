/*
 * Draws an equally wide tab for each entry of `reportTabs` and reports a press by the value of
 * that entry. It holds no state: its user keeps the kind and passes it in again, and that moves
 * the notch.
 */
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Text } from '#components/text/Text.tsx';
import { reportTabs } from '#features/data_screens/PromotionReport.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface KindTabsProps {
  kind: string;
  /** Also called with the current kind, so that a press can load it again. */
  onChoose: (kind: string) => void;
}

/** The tabs of a promotion's report, with a notch under the current one. */
export const KindTabs = ({ kind, onChoose }: KindTabsProps) => (
  <View style={local.band} accessibilityRole="tablist">
    {reportTabs.map(({ label, value }) => {
      const selected = value === kind;
      return (
        <Touchable
          key={value}
          accessibilityRole="tab"
          accessibilityState={{ selected }}
          onPress={() => onChoose(value)}
          style={local.tab}
        >
          <Text style={[local.label, selected && local.selected]}>{label}</Text>
          {selected && <View style={local.notch} />}
        </Touchable>
      );
    })}
  </View>
);

/**
 * The notch is a triangle made of borders. Without a top border and with transparent sides, only
 * the bottom border shows, 14 wide at its base and 7 high. Its colour is that of the page, so it
 * looks cut out of the band.
 */
const local = StyleSheet.create({
  band: { flexDirection: 'row', backgroundColor: Theme.PRIMARY_COLOR },
  tab: { ...styles.layoutCenterCenter, flex: 1, height: 48 },
  label: { fontSize: 14, color: 'rgba(255, 255, 255, 0.75)' },
  selected: { fontWeight: '600', color: Theme.WHITE },
  notch: {
    position: 'absolute',
    bottom: 0,
    borderWidth: 7,
    borderTopWidth: 0,
    borderColor: Theme.TRANSPARENT,
    borderBottomColor: Theme.BACKGROUND_COLOR,
  },
});
