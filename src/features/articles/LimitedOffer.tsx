import { StyleSheet } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';
import type { BusinessDocument } from './documents';

/** The crossed-out price of a document that is free for a limited time. */
export function LimitedOffer({
  cost,
  free_date,
}: NonNullable<BusinessDocument['restriction_params']>) {
  return (
    <>
      <Text style={[local.text, local.struck]}>￥{cost}</Text>
      <Text style={local.text}>限免至{free_date}</Text>
    </>
  );
}

const local = StyleSheet.create({
  text: { fontSize: Theme.FONT_SIZE_SM, color: Theme.CAPTION_TEXT_COLOR },
  struck: { textDecorationLine: 'line-through' },
});
