import qrcode from 'qrcode-generator';
import { useMemo } from 'react';
import Svg, { Path, Rect } from 'react-native-svg';
import { Theme } from '#shell/common/theme.ts';

export interface QRCodeProps {
  /** The text to encode. */
  value: string;
  size: number;
}

/** A QR code. It is created on the phone, because its text may be worth money and must not go to a picture service. */
export function QRCode({ value, size }: QRCodeProps) {
  const { count, path } = useMemo(() => squaresOf(value), [value]);
  const side = count + 2 * QUIET;
  return (
    <Svg
      width={size}
      height={size}
      viewBox={`${-QUIET} ${-QUIET} ${side} ${side}`}
      accessibilityLabel="二维码"
    >
      <Rect x={-QUIET} y={-QUIET} width={side} height={side} fill={Theme.WHITE} />
      <Path d={path} fill="#000" />
    </Svg>
  );
}

/** Empty space around the code, which scanners need. */
const QUIET = 4;

// By default the library keeps only half of each Chinese character.
qrcode.stringToBytes = (text) => [...new TextEncoder().encode(text)];

function squaresOf(value: string) {
  const code = qrcode(0, 'M');
  code.addData(value);
  code.make();
  const count = code.getModuleCount();
  let path = '';
  for (let row = 0; row < count; row++) {
    for (let column = 0; column < count; column++) {
      if (code.isDark(row, column)) path += `M${column},${row}h1v1h-1z`;
    }
  }
  return { count, path };
}
