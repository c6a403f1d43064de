import { View } from 'react-native';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Glyph } from '../icon/Glyph';

/** A score as filled stars, out of all stars. */
export const Stars = ({ score, of }: { score: number; of: number }) => (
  <View accessible accessibilityLabel={`${score}星，共${of}星`} style={styles.layoutRow}>
    {Array.from({ length: of }, (_, index) => (
      <Glyph key={index} name="star" size={14} color={index < score ? '#1798FF' : Theme.GRAY_4} />
    ))}
  </View>
);
