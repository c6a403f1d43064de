import { View } from 'react-native';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Glyph } from '../icon/Glyph';

/** Draws a score such as 3 of 5 as coloured and grey stars. */
export const Stars = ({ score, of }: { score: number; of: number }) => (
  <View accessible accessibilityLabel={`${score}星，共${of}星`} style={styles.layoutRow}>
    {Array.from({ length: of }, (_, index) => (
      <Glyph key={index} name="star" size={14} color={index < score ? '#1798FF' : Theme.GRAY_4} />
    ))}
  </View>
);
