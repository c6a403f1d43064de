import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface DeviceRowProps {
  lines: [label: string, value?: string | null][];
  /** Undefined for a row without a button. */
  buttonText?: string;
  onPress: () => void;
}

/** One of the shop's smart screens. */
export const DeviceRow = ({ lines, buttonText, onPress }: DeviceRowProps) => (
  <View style={local.row}>
    <View style={styles.fill}>
      {lines.map(([label, value]) => (
        <Text key={label} style={local.line}>
          {`${label}:  ${value || '-'}`}
        </Text>
      ))}
    </View>
    {!!buttonText && (
      <Button round size="small" type="primary" text={buttonText} onPress={onPress} />
    )}
  </View>
);

const local = StyleSheet.create({
  row: {
    ...styles.layoutRowStartCenter,
    gap: Theme.PADDING_MD,
    padding: Theme.PADDING_LG,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
    backgroundColor: Theme.WHITE,
  },
  line: { fontSize: Theme.BASE_FONT_SIZE, lineHeight: 24, color: Theme.PARAGRAPH_TEXT_COLOR },
});
