/*
 * Draws a white card: a head with icon, title, worth and chevron, then one line for each fact. The
 * benefit lists use it for their rows, and the order list also for its header. Only `facts` is
 * required. `onPress` decides three things together: whether the card can be pressed, whether it
 * has the role of a button, and whether the chevron shows.
 */
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph, type GlyphName } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

export interface BenefitCardProps {
  icon?: GlyphName;
  title?: string;
  /** The value of the benefit, shown at the right. */
  worth?: string | false;
  worthColor?: string;
  /**
   * The label is also the React key of its line, so the labels within one card must differ.
   * Without a value the label stands alone.
   */
  facts: [label: string, value?: string][];
  /** Opens the details. A card without details can't be pressed. */
  onPress?: () => void;
}

/** Shows one record of a benefit. */
export const BenefitCard = ({
  icon,
  title,
  worth,
  worthColor,
  facts,
  onPress,
}: BenefitCardProps) => (
  <Touchable
    accessibilityRole={onPress && 'button'}
    disabled={!onPress}
    onPress={onPress}
    style={local.card}
  >
    <View style={local.head}>
      {icon && <Glyph name={icon} size={18} color={Theme.DEPUTY_COLOR} />}
      <Text style={local.title}>{title}</Text>
      {!!worth && <Text style={[local.worth, !!worthColor && { color: worthColor }]}>{worth}</Text>}
      {onPress && <Glyph name="chevron-right" size={20} color={Theme.GRAY_5} />}
    </View>
    {facts.map(([label, value]) => (
      <Text key={label} style={local.fact}>
        <Text style={local.label}>{label}</Text>
        {value}
      </Text>
    ))}
  </Touchable>
);

/**
 * The title has `flex: 1` and is drawn even when undefined, which keeps the worth and the chevron
 * at the right edge.
 */
const local = StyleSheet.create({
  card: {
    marginTop: 8,
    marginHorizontal: 8,
    padding: 12,
    borderRadius: 5,
    backgroundColor: Theme.WHITE,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: 6, marginBottom: 4 },
  title: { flex: 1, fontSize: 15, lineHeight: 22, fontWeight: '500', color: Theme.TEXT_COLOR },
  worth: { ...styles.number, fontSize: 16, color: '#FF0012' },
  fact: { fontSize: 13, lineHeight: 22, color: Theme.TEXT_COLOR },
  label: { color: Theme.CAPTION_TEXT_COLOR },
});
