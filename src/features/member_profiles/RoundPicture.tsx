import { StyleSheet, View } from 'react-native';
import { Image } from '#components/picture/Image.tsx';
import { Text } from '#components/text/Text.tsx';
import { Settings } from '#settings.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { pictureAddress } from '#shell/services/content.ts';

interface RoundPictureProps {
  /** A content id or a full address. */
  avatar?: string | null;
  size?: number;
  /** The text in place of a missing picture. */
  placeholder?: string;
}

/** The round picture of a person or a product. */
export function RoundPicture({ avatar, size = 56, placeholder = '无头像' }: RoundPictureProps) {
  const circle = { width: size, height: size, borderRadius: size / 2 };
  if (avatar) {
    const address = pictureAddress(avatar, Settings.imageSite);
    return <Image round fit="cover" src={address} style={circle} />;
  }
  return (
    <View style={[local.placeholder, circle]}>
      <Text style={[local.text, { fontSize: Math.min(13, size / 4) }]}>{placeholder}</Text>
    </View>
  );
}

const local = StyleSheet.create({
  placeholder: { ...styles.layoutCenterCenter, backgroundColor: Theme.GRAY_6 },
  text: { textAlign: 'center', color: Theme.WHITE },
});
