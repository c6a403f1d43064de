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

interface FigureGridProps<Item extends Figure> {
  figures: Item[];
  /** Opens the list behind a figure. */
  onOpen: (figure: Item) => void;
}

/** Figures side by side, three in a row. */
export const FigureGrid = <Item extends Figure>({ figures, onOpen }: FigureGridProps<Item>) => (
  <View style={local.grid}>
    {figures.map((figure) => {
      const { value, unit } = figure;
      const text = Formatter.formatPlain(value);
      return (
        <Touchable key={figure.label} onPress={() => onOpen(figure)} style={local.figure}>
          <Text
            numberOfLines={1}
            adjustsFontSizeToFit
            style={[local.label, figure.label.length > 8 && local.longLabel]}
          >
            {figure.label}
          </Text>
          <Text
            numberOfLines={1}
            adjustsFontSizeToFit
            style={[styles.number, local.value, text.length > 8 && local.longValue]}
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
  figure: { width: '33.33%', alignItems: 'center', paddingVertical: 8, paddingHorizontal: 1 },
  label: { fontSize: 12, lineHeight: 17, color: Theme.CAPTION_TEXT_COLOR },
  // A smaller font, so that a long label isn't cut off.
  longLabel: { fontSize: 11 },
  value: { marginTop: 2, fontSize: 18, lineHeight: 24, color: Theme.DEPUTY_COLOR },
  // A smaller font, so that amounts such as 123456.78 fit on a narrow phone.
  longValue: { fontSize: 16 },
  unit: { fontSize: 12, fontWeight: 'normal' },
});
