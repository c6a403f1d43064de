import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Text } from '#components/text/Text.tsx';

/** `Facts` adds ": " to the label, unless it already ends with a colon. */
export type Fact = readonly [label: string, value: string];

interface FactsProps {
  facts: readonly Fact[];
  valueStyle?: StyleProp<TextStyle>;
}

/** Figures with their labels, two on each line. */
export const Facts = ({ facts, valueStyle }: FactsProps) => (
  <View style={local.facts}>
    {facts.map(([label, value]) => (
      <Text key={label} numberOfLines={1} adjustsFontSizeToFit style={local.fact}>
        {label.endsWith(':') ? label : `${label}: `}
        <Text style={valueStyle}>{value}</Text>
      </Text>
    ))}
  </View>
);

const local = StyleSheet.create({
  facts: { flexDirection: 'row', flexWrap: 'wrap', padding: 12, rowGap: 8 },
  fact: { width: '50%', paddingRight: 6, fontSize: 12, lineHeight: 18, color: '#4d4d4d' },
});
