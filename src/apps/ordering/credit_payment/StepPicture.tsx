/*
 * Draws one of three fixed pictures of a phone screen as SVG. The pictures are built once, when
 * the module loads, from a few shapes that stand for text, cards and buttons; `StepPicture`
 * selects one and puts it on a grey background. Coordinates refer to a box 375 wide and 800 high,
 * which is scaled to the screen, so the shapes need no knowledge of the device.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { Theme } from '#shell/common/theme.ts';

/**
 * Height of both the view box and the drawn picture, so `slice` scales by the larger of width /
 * 375 and 1. A screen 414 wide gives 1.104, and the bottom is cut off because the picture is
 * aligned to the top. A screen 360 wide keeps the scale 1 and loses 7.5 on either side.
 */
const HEIGHT = 800;
const BAND = Theme.CORVAN_PRIMARY_COLOR;
const ACTION = Theme.CORVAN_DEPUTY_COLOR;

interface LineProps {
  x: number;
  y: number;
  width: number;
  /**
   * Half of it is the corner radius, so a bar of any height has round ends.
   */
  height?: number;
  color?: string;
}

/** A bar in place of a line of text. */
const Line = ({ x, y, width, height = 10, color = Theme.GRAY_4 }: LineProps) => (
  <Rect x={x} y={y} width={width} height={height} rx={height / 2} fill={color} />
);

/**
 * Centred, as 36 + 303 + 36 = 375. SVG paints in document order, so a card has to come before the
 * shapes that lie on it.
 */
const Card = ({ y, height }: { y: number; height: number }) => (
  <Rect x={36} y={y} width={303} height={height} rx={10} fill={Theme.WHITE} />
);

/** The button to press, marked by two circles. */
const PressedButton = ({ y }: { y: number }) => (
  <>
    <Rect x={66} y={y} width={243} height={44} rx={22} fill={ACTION} />
    <Line x={152} y={y + 17} width={71} color={Theme.WHITE} />
    <Circle cx={252} cy={y + 36} r={22} fill={Theme.WARNING_COLOR} fillOpacity={0.35} />
    <Circle cx={252} cy={y + 36} r={11} fill={Theme.WARNING_COLOR} />
  </>
);

/** Step 1: an order, with the amount that a legal person has to pay. */
const payOrder = (
  <>
    <Rect width={375} height={150} fill={BAND} />
    <Line x={54} y={40} width={80} color={Theme.WHITE} />
    <Line x={54} y={70} width={170} height={24} color={Theme.WHITE} />
    <Card y={420} height={210} />
    <Line x={66} y={448} width={90} height={14} color={Theme.GRAY_6} />
    <Line x={66} y={482} width={160} />
    <Line x={66} y={514} width={120} height={20} color={Theme.PRICE_COLOR} />
    <PressedButton y={560} />
  </>
);

/** Step 2: the bank's page, where the loan is confirmed. */
const confirmLoan = (
  <>
    <Rect width={375} height={56} fill={BAND} />
    <Path d="M187,300 l70,34 h-140 z" fill={BAND} />
    {[132, 162, 192, 222].map((x) => (
      <Rect key={x} x={x} y={342} width={20} height={50} fill={BAND} />
    ))}
    <Rect x={117} y={398} width={140} height={10} fill={BAND} />
    <Card y={440} height={210} />
    {[466, 498, 530].map((y) => (
      <Line key={y} x={66} y={y} width={70} />
    ))}
    {[466, 498, 530].map((y) => (
      <Line key={y} x={209} y={y} width={100} color={Theme.GRAY_6} />
    ))}
    <PressedButton y={580} />
  </>
);

/** Step 3: the order is paid. */
const seeResult = (
  <>
    <Rect width={375} height={56} fill={BAND} />
    <Card y={84} height={190} />
    <Circle cx={187} cy={150} r={38} fill={Theme.SUCCESS_COLOR} />
    <Path d="M169,151 l13,13 l24,-26" fill="none" stroke={Theme.WHITE} strokeWidth={7} />
    <Line x={122} y={212} width={130} height={14} color={Theme.GRAY_6} />
    <Line x={142} y={240} width={90} />
    <Card y={540} height={120} />
    <PressedButton y={580} />
  </>
);

/**
 * The order is that of the steps: step 1 takes index 0, step 3 takes index 2. A step outside 1 to
 * 3 finds `undefined`, and only the background is drawn.
 */
const pictures: ReactNode[] = [payOrder, confirmLoan, seeResult];

/** Draws what the phone shows at a step of a payment by loan. `step` counts from 1. */
export const StepPicture = ({ step }: { step: number }) => (
  <Svg
    aria-hidden
    width="100%"
    height={HEIGHT}
    viewBox={`0 0 375 ${HEIGHT}`}
    preserveAspectRatio="xMidYMin slice"
    style={local.picture}
  >
    <Rect width={375} height={HEIGHT} fill={Theme.GRAY_2} />
    {pictures[step - 1]}
  </Svg>
);

const local = StyleSheet.create({
  picture: { position: 'absolute', top: 20, left: 0 },
});
