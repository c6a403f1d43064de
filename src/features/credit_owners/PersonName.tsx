import { StyleSheet } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';

/** A name with the phone number, which tells persons of the same name apart. */
export const PersonName = ({ name, phone }: { name: string; phone: string }) => (
  <Text style={local.name}>
    {name}
    <Text style={local.phone}>({phone})</Text>
  </Text>
);

const local = StyleSheet.create({
  name: { fontSize: Theme.FONT_SIZE_LG, fontWeight: '500', color: Theme.TEXT_COLOR },
  phone: { fontSize: Theme.FONT_SIZE_SM, fontWeight: '400', color: Theme.CAPTION_TEXT_COLOR },
});
