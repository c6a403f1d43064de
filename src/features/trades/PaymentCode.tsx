/*
 * Turns a text into a QR code and draws its dark squares as one SVG path. The path is measured in
 * squares, so `size` only scales it and a new `value` alone rebuilds it.
 */
import qrcode from 'qrcode-generator';
import { useMemo } from 'react';
import Svg, { Path } from 'react-native-svg';

interface PaymentCodeProps {
  value: string;
  size: number;
}

/** A QR code drawn on the phone: what is to be paid goes through nobody's picture service. */
export function PaymentCode({ value, size }: PaymentCodeProps) {
  const { count, path } = useMemo(() => squaresOf(value), [value]);
  return (
    <Svg
      width={size}
      height={size}
      viewBox={`0 0 ${count} ${count}`}
      accessibilityLabel="付款二维码"
    >
      <Path d={path} fill="#000" />
    </Svg>
  );
}

function squaresOf(value: string) {
  // Type 0 lets the library pick the smallest version that fits the text.
  const code = qrcode(0, 'M');
  code.addData(value);
  code.make();
  const count = code.getModuleCount();
  let path = '';
  for (let row = 0; row < count; row++) {
    for (let column = 0; column < count; column++) {
      // The dark square in column 3 of row 2 becomes "M3,2h1v1h-1z".
      if (code.isDark(row, column)) path += `M${column},${row}h1v1h-1z`;
    }
  }
  return { count, path };
}
