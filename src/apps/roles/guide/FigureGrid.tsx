import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface Figure {
  label: string;
  value: number;
  unit: string;
}

interface FigureGridProps<Shown extends Figure> {
  figures: Shown[];
  /** Opens the list behind a figure. */
  onOpen: (figure: Shown) => void;
}

/** Figures side by side, three in a row. */
export const FigureGrid = <Shown extends Figure>({ figures, onOpen }: FigureGridProps<Shown>) => (
  <View style={local.grid}>
    {figures.map((figure) => {
      const { value, unit } = figure;
      const text = Formatter.formatPlain(value);
      return (
        <Touchable key={figure.label} onPress={() => onOpen(figure)} style={local.figure}>
          <Text
            numberOfLines={1}
            adjustsFontSizeToFit
            style={[local.label, figure.label.length > 8 && local.long]}
          >
            {figure.label}
          </Text>
          <Text
            numberOfLines={1}
            adjustsFontSizeToFit
            style={[styles.number, local.value, text.length > 8 && local.large]}
          >
            {text}
            <Text style={local.unit}>{unit}</Text>
          </Text>
        </Touchable>
      );
    })}
  </View>
);

const local = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingVertical: 4 },
  // On some phones three times 33.34% don't fit into a row.
  figure: { width: '33.33%', alignItems: 'center', paddingVertical: 8, paddingHorizontal: 1 },
  label: { fontSize: 12, lineHeight: 17, color: Theme.CAPTION_TEXT_COLOR },
  // Smaller, so that the end of a long caption shows.
  long: { fontSize: 11 },
  value: { marginTop: 2, fontSize: 18, lineHeight: 24, color: Theme.DEPUTY_COLOR },
  // Makes room for six digits and the fen on a narrow phone.
  large: { fontSize: 16 },
  unit: { fontSize: 12, fontWeight: 'normal' },
});
