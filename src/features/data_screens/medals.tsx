import { StyleSheet, View } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { ImageIcon } from '../shop_data/widgets/pictures';

/** The medals of the first three. */
export const medals = [ImageIcon.GoldMedal, ImageIcon.SilverMedal, ImageIcon.BronzeMedal];

/** A name in a ranking. */
export function Ranked({ name, place }: { name?: string; place: number }) {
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
