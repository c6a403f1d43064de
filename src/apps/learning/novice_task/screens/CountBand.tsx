import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface CountBandProps {
  label: string;
  count?: number;
  unit?: string;
  onCheck: () => void;
  /** Adds a picture, and room for a card that covers the lower part. */
  tall?: boolean;
}

const TALL_HEIGHT = 164;
/** The part of a tall band's height that the card below covers. */
export const COVERED_HEIGHT = 60;

/** Shows a count, with a button that loads it again. */
export const CountBand = ({ label, count, unit, onCheck, tall }: CountBandProps) => (
  <View style={[local.band, tall && local.tall]}>
    <View>
      <Text style={local.text}>{label}</Text>
      <Text style={local.text}>
        <Text style={[styles.number, local.count]}>{count ?? '-'}</Text>
        {unit}
      </Text>
    </View>
    <View style={tall && local.right}>
      {tall && (
        <View style={local.drawing}>
          <Glyph name="clipboard-text-outline" size={104} color={FAINT} />
        </View>
      )}
      <Button round size="small" type="white" text="重新检测" onPress={onCheck} />
    </View>
  </View>
);

const FAINT = 'rgba(255,255,255,0.3)';

const local = StyleSheet.create({
  band: {
    ...styles.layoutRowSpaceBetweenCenter,
    paddingHorizontal: Theme.PADDING_LG,
    paddingVertical: Theme.PADDING_MD,
    backgroundColor: Theme.CORVAN_PRIMARY_COLOR,
  },
  tall: { paddingTop: 0, paddingBottom: COVERED_HEIGHT },
  right: { ...styles.layoutCenterCenter, width: 174, height: TALL_HEIGHT - COVERED_HEIGHT },
  drawing: { position: 'absolute' },
  text: { fontSize: 14, color: Theme.WHITE },
  count: { fontSize: 36, lineHeight: 48, color: Theme.WHITE },
});
