import { StyleSheet, View } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { ImageIcon } from '../shop_data/widgets/pictures';

/** The medals for places 0 to 2. */
export const medals = [ImageIcon.GoldMedal, ImageIcon.SilverMedal, ImageIcon.BronzeMedal];

interface RankedNameProps {
  name?: string;
  /** The first place is 0. */
  place: number;
}

/** A name in a ranking, with a medal for the first three places. */
export function RankedName({ name, place }: RankedNameProps) {
  const Medal = medals[place];
  return (
    <View style={local.row}>
      <View style={local.medal}>{Medal && <Medal />}</View>
      <Text numberOfLines={2} style={local.name}>
        {name}
      </Text>
    </View>
  );
}

const local = StyleSheet.create({
  row: { ...styles.layoutRowStartCenter, flex: 1 },
  medal: { width: 20 },
  name: { flex: 1, fontSize: 11, lineHeight: 15, color: '#4d4d4d' },
});
