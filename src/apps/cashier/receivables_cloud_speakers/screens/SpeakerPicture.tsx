/*
 * Draws a payment speaker as vector shapes, seen from one of three sides. The component scales a
 * fixed area of 80 by 100 units to the requested size and fills it with a drawing from a table
 * keyed by side. The front and light drawings share one upright case, while the bottom has a shape
 * of its own. The drawings are built once, when the module loads, and hold no state.
 */
import type { ReactNode } from 'react';
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';

type Side = 'front' | 'light' | 'bottom';

interface SpeakerPictureProps {
  /**
   * The drawing keeps its ratio of 80 to 100, so 104 by 130 is filled completely, while another
   * ratio leaves empty margins.
   */
  width: number;
  height: number;
  /** "front" shows the payment code, "light" the power light, and "bottom" the barcode. */
  side?: Side;
}

/** A drawing of a payment speaker. */
export const SpeakerPicture = ({ width, height, side = 'front' }: SpeakerPictureProps) => (
  <Svg width={width} height={height} viewBox="0 0 80 100" aria-hidden>
    {sides[side]}
  </Svg>
);

const DARK = '#2B3A4A';
const GREEN = '#22C55E';

/** The case of the upright speaker. */
const body = (
  <G>
    <Path d="M16,6H64L72,94H8Z" fill={DARK} stroke={DARK} strokeWidth={8} strokeLinejoin="round" />
    {[26, 33, 40, 47, 54].map((x) => (
      <Circle key={x} cx={x} cy={14} r={1.8} fill="#667085" />
    ))}
  </G>
);

/** Position and size of the payment code's squares. The large ones stand in its corners. */
const codeSquares = [
  { x: 0, y: 0, size: 7 },
  { x: 14, y: 0, size: 7 },
  { x: 0, y: 14, size: 7 },
  { x: 8, y: 2, size: 3 },
  { x: 9, y: 8, size: 3 },
  { x: 15, y: 15, size: 3 },
  { x: 3, y: 9, size: 3 },
  { x: 18, y: 9, size: 3 },
  { x: 9, y: 16, size: 3 },
  { x: 18, y: 19, size: 3 },
];
/** Positions of the barcode's bars. */
const barcodeBars = [0, 3, 5, 9, 12, 14, 18, 21, 25, 27, 31, 34];

/**
 * Has to stand below the shapes it uses, as it reads them while the module loads. The squares of
 * the code are shifted by 29 and 32: the one at x 14 with size 7 ends at 50, inside the white card
 * from 20 to 60. Each third bar is wide, beginning with the first.
 */
const sides: Record<Side, ReactNode> = {
  front: (
    <G>
      {body}
      <Rect x={20} y={26} width={40} height={48} rx={4} fill="#FFF" />
      {codeSquares.map(({ x, y, size }) => (
        <Rect key={`${x},${y}`} x={29 + x} y={32 + y} width={size} height={size} fill="#000" />
      ))}
      <Rect x={27} y={64} width={26} height={4} rx={2} fill="#1A6F99" />
      <Circle cx={66} cy={86} r={2.5} fill={GREEN} />
    </G>
  ),
  light: (
    <G>
      {body}
      <Circle cx={46} cy={56} r={12} fill="none" stroke="#D0D5DD" strokeWidth={3} />
      <Path d="M46,48V57" stroke="#D0D5DD" strokeWidth={3} strokeLinecap="round" />
      <Circle cx={22} cy={56} r={8} fill={GREEN} opacity={0.3} />
      <Circle cx={22} cy={56} r={4.5} fill={GREEN} />
    </G>
  ),
  bottom: (
    <G>
      <Rect x={4} y={14} width={72} height={72} rx={14} fill={DARK} />
      <Rect x={15} y={32} width={50} height={36} rx={3} fill="#FFF" />
      {barcodeBars.map((x, index) => (
        <Rect key={x} x={22 + x} y={38} width={index % 3 ? 1.2 : 2.2} height={18} fill="#000" />
      ))}
      <Rect x={24} y={60} width={32} height={3} fill="#98A2B3" />
    </G>
  ),
};
