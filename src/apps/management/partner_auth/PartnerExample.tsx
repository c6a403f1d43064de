/*
 * Draws a titled box with a row of figures, each above its label, as a sample of a partner's page.
 * Screen readers get the whole box as one image with a label, so the invented numbers aren't read
 * out as real ones.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface PartnerExampleProps {
  title: string;
  /**
   * Maps each label to its formatted value. The figures appear in the order in which the keys are
   * written, and each takes an equal share of the width.
   */
  figures: Record<string, string>;
}

/** Shows what partners see, with made-up figures. */
export const PartnerExample = ({ title, figures }: PartnerExampleProps) => (
  <View
    accessible
    accessibilityRole="image"
    accessibilityLabel={`示例：${title}`}
    style={local.box}
  >
    <Text style={local.title}>{title}（示例）</Text>
    <View style={local.figures}>
      {Object.entries(figures).map(([label, value]) => (
        <View key={label} style={local.figure}>
          <Text style={local.value}>{value}</Text>
          <Text style={local.label}>{label}</Text>
        </View>
      ))}
    </View>
  </View>
);

const local = StyleSheet.create({
  box: {
    height: 110,
    padding: Theme.PADDING_MD,
    borderWidth: 1,
    borderColor: Theme.BORDER_COLOR,
    borderRadius: Theme.RADIUS_SM,
    backgroundColor: Theme.GRAY_1,
  },
  title: { fontSize: 13, color: Theme.PARAGRAPH_TEXT_COLOR },
  figures: { ...styles.layoutRowStartCenter, flex: 1 },
  figure: { flex: 1, alignItems: 'center', gap: 4 },
  value: { ...styles.number, fontSize: 15, color: Theme.TEXT_COLOR },
  label: { fontSize: 12, color: Theme.CAPTION_TEXT_COLOR },
});
