/*
 * Draws one account as a row to press, for accounts of retailers and of distributors alike. The
 * texts of `organization` come first and those of the partner fill in where they are missing, so
 * the row doesn't need to know the realm type.
 */
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Image } from '#components/picture/Image.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { pictureAddress } from '#shell/services/content.ts';
import type { PickRetailerRecord } from '../store/pick_retailers';

interface AccountRowProps {
  account: PickRetailerRecord;
  onPress: () => void;
}

export function AccountRow({ account, onPress }: AccountRowProps) {
  const { contentHost } = useLaunch();
  const { organization, partner_name, partner_code } = account;
  const logo = organization?.logo;
  // `||` also passes over an empty string, so a blank code or name gives way to the partner's.
  const code = organization?.quenta_code || partner_code;
  // With no name the code moves up to the first line and the second line is left out. An account
  // with just the code xhm9 shows it once, not twice.
  const name = organization?.name || partner_name;
  return (
    <Touchable onPress={onPress} style={local.row}>
      {organization && (
        <Image round src={logo && pictureAddress(logo, contentHost)} style={local.logo} />
      )}
      <View style={local.texts}>
        <Text style={local.name}>{name || code}</Text>
        {!!name && <Text style={local.code}>{code}</Text>}
      </View>
      <Glyph name="chevron-right" color={Theme.GRAY_5} />
    </Touchable>
  );
}

/**
 * `flex: 1` on `texts` takes the free width and so keeps the arrow at the right edge.
 */
const local = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.PADDING_MD,
    minHeight: 74,
    paddingVertical: Theme.PADDING_MD,
    marginHorizontal: Theme.PADDING_LG,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
  },
  logo: { width: 50, height: 50 },
  texts: { flex: 1, gap: Theme.V_SPACING_XS },
  name: { fontSize: Theme.FONT_SIZE_LG, color: Theme.TEXT_COLOR },
  code: { fontSize: Theme.FONT_SIZE_SM, color: Theme.CAPTION_TEXT_COLOR },
});
