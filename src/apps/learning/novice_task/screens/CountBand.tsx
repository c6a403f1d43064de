import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface CountBandProps {
  label: string;
  count?: number;
  unit?: string;
  onCheck: () => void;
}

/** How far something is, and a button to look again. */
export const CountBand = ({ label, count, unit, onCheck }: CountBandProps) => (
  <View style={local.band}>
    <View>
      <Text style={local.text}>{label}</Text>
      <Text style={local.text}>
        <Text style={[styles.number, local.count]}>{count ?? '-'}</Text>
        {unit}
      </Text>
    </View>
    <Button round size="small" type="white" text="重新检测" onPress={onCheck} />
  </View>
);

const local = StyleSheet.create({
  band: {
    ...styles.layoutRowSpaceBetweenCenter,
    paddingHorizontal: Theme.PADDING_LG,
    paddingVertical: Theme.PADDING_MD,
    backgroundColor: Theme.CORVAN_PRIMARY_COLOR,
  },
  text: { fontSize: 14, color: Theme.WHITE },
  count: { fontSize: 36, lineHeight: 48, color: Theme.WHITE },
});
