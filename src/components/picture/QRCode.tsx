import qrcode from 'qrcode-generator';
import { useMemo } from 'react';
import Svg, { Path, Rect } from 'react-native-svg';
import { Theme } from '#shell/common/theme.ts';

export interface QRCodeProps {
  /** The text to encode. */
  value: string;
  size: number;
}

/** A QR code. The phone draws it itself: the text may be a payment code, which no picture service should see. */
export function QRCode({ value, size }: QRCodeProps) {
  const { count, path } = useMemo(() => drawSquares(value), [value]);
  const side = count + 2 * MARGIN;
  return (
    <Svg
      width={size}
      height={size}
      viewBox={`${-MARGIN} ${-MARGIN} ${side} ${side}`}
      accessibilityLabel="二维码"
    >
      <Rect x={-MARGIN} y={-MARGIN} width={side} height={side} fill={Theme.WHITE} />
      <Path d={path} fill="#000" />
    </Svg>
  );
}

/** Width of the white frame that scanners need around the code, in squares. */
const MARGIN = 4;

// By default the library keeps only the last byte of each Chinese character.
qrcode.stringToBytes = (text) => [...new TextEncoder().encode(text)];

/** Returns the number of squares along a side, and the path data of the dark ones. */
function drawSquares(value: string) {
  // 0 picks the smallest code that holds the text. "M" keeps it readable with up to 15 % of it damaged.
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
