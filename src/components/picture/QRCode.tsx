import { Image } from 'react-native';
import { Settings } from '#settings.ts';
import { urlAppend } from '#shell/common/url.ts';

export interface QRCodeProps {
  /** The text to encode. */
  value: string;
  size: number;
}

/** A QR code, drawn by the platform's picture service. */
export function QRCode({ value, size }: QRCodeProps) {
  const uri = urlAppend(`${Settings.wechatSite}/org/demo/qrcode.png`, { text: value });
  return (
    <Image
      accessibilityLabel="二维码"
      source={{ uri }}
      resizeMode="contain"
      style={{ width: size, height: size }}
    />
  );
}
