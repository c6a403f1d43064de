import {
  Align,
  Display,
  Edge,
  FlexDirection,
  Gutter,
  Justify,
  type Node,
  Overflow,
  PositionType,
  Wrap,
} from 'yoga-layout';
import type { ViewNode } from '../view_tree.ts';

/** The rules by which views are laid out. The preview follows those of CSS. */
export type Rules = 'phone' | 'css';

// These tables leave out Yoga's defaults, such as the direction `column`.

const aligns: Record<string, Align> = {
  auto: Align.Auto,
  'flex-start': Align.FlexStart,
  center: Align.Center,
  'flex-end': Align.FlexEnd,
  stretch: Align.Stretch,
  baseline: Align.Baseline,
  'space-between': Align.SpaceBetween,
  'space-around': Align.SpaceAround,
  'space-evenly': Align.SpaceEvenly,
};
const justifies: Record<string, Justify> = {
  center: Justify.Center,
  'flex-end': Justify.FlexEnd,
  'space-between': Justify.SpaceBetween,
  'space-around': Justify.SpaceAround,
  'space-evenly': Justify.SpaceEvenly,
};
const directions: Record<string, FlexDirection> = {
  row: FlexDirection.Row,
  'row-reverse': FlexDirection.RowReverse,
  'column-reverse': FlexDirection.ColumnReverse,
};
const displays: Record<string, Display> = { none: Display.None, contents: Display.Contents };
const wraps: Record<string, Wrap> = { wrap: Wrap.Wrap, 'wrap-reverse': Wrap.WrapReverse };
const overflows: Record<string, Overflow> = { hidden: Overflow.Hidden, scroll: Overflow.Scroll };
const positions: Record<string, PositionType> = {
  absolute: PositionType.Absolute,
  static: PositionType.Static,
};
const edges = {
  '': Edge.All,
  Horizontal: Edge.Horizontal,
  Vertical: Edge.Vertical,
  Left: Edge.Left,
  Right: Edge.Right,
  Top: Edge.Top,
  Bottom: Edge.Bottom,
  Start: Edge.Start,
  End: Edge.End,
};

type Setter = (yoga: Node, value: any) => void;

/** Whether a phone accepts a value as a length. Other values are ignored. */
const isLength = (value: unknown) =>
  typeof value === 'number' || (typeof value === 'string' && /^(auto|-?[\d.]+%)$/.test(value));
/** Sets a length, if the value is one. */
const length =
  (set: Setter): Setter =>
  (yoga, value) =>
    isLength(value) && set(yoga, value);
/** Sets one of several values by its name. */
const choice =
  <Value>(values: Record<string, Value>, set: (yoga: Node, value: Value) => void): Setter =>
  (yoga, name) =>
    name in values && set(yoga, values[name]!);

/** For each style property, the function that passes it to Yoga. */
const setters: Record<string, Setter> = {
  display: choice(displays, (yoga, value) => yoga.setDisplay(value)),
  flexDirection: choice(directions, (yoga, value) => yoga.setFlexDirection(value)),
  flexWrap: choice(wraps, (yoga, value) => yoga.setFlexWrap(value)),
  position: choice(positions, (yoga, value) => yoga.setPositionType(value)),
  overflow: choice(overflows, (yoga, value) => yoga.setOverflow(value)),
  justifyContent: choice(justifies, (yoga, value) => yoga.setJustifyContent(value)),
  alignItems: choice(aligns, (yoga, value) => yoga.setAlignItems(value)),
  alignSelf: choice(aligns, (yoga, value) => yoga.setAlignSelf(value)),
  alignContent: choice(aligns, (yoga, value) => yoga.setAlignContent(value)),
  width: length((yoga, value) => yoga.setWidth(value)),
  height: length((yoga, value) => yoga.setHeight(value)),
  minWidth: length((yoga, value) => yoga.setMinWidth(value)),
  minHeight: length((yoga, value) => yoga.setMinHeight(value)),
  maxWidth: length((yoga, value) => yoga.setMaxWidth(value)),
  maxHeight: length((yoga, value) => yoga.setMaxHeight(value)),
  flex: (yoga, value) => yoga.setFlex(value),
  flexGrow: (yoga, value) => yoga.setFlexGrow(value),
  flexShrink: (yoga, value) => yoga.setFlexShrink(value),
  flexBasis: length((yoga, value) => yoga.setFlexBasis(value)),
  aspectRatio: (yoga, value) => yoga.setAspectRatio(Number(value) || undefined),
  gap: length((yoga, value) => yoga.setGap(Gutter.All, value)),
  columnGap: length((yoga, value) => yoga.setGap(Gutter.Column, value)),
  rowGap: length((yoga, value) => yoga.setGap(Gutter.Row, value)),
  ...Object.fromEntries(
    Object.entries(edges).flatMap(([name, edge]) => [
      [`margin${name}`, length((yoga, value) => yoga.setMargin(edge, value))],
      [`padding${name}`, length((yoga, value) => yoga.setPadding(edge, value))],
      [`border${name}Width`, length((yoga, value) => yoga.setBorder(edge, value))],
      [name.toLowerCase() || 'inset', length((yoga, value) => yoga.setPosition(edge, value))],
    ]),
  ),
};

/** Passes the style of a view to Yoga. */
export function setStyle(yoga: Node, props: ViewNode['props'], rules: Rules) {
  for (const name in props) {
    if (props[name] != null) setters[name]?.(yoga, props[name]);
  }
  // With `flex` and the basis `auto`, a phone starts from the size 0, and CSS from the size of the content.
  if (rules === 'css' && props.flex > 0 && props.flexBasis === 'auto') {
    yoga.setFlex(undefined);
    yoga.setFlexGrow(props.flexGrow ?? props.flex);
    yoga.setFlexShrink(props.flexShrink ?? 1);
  }
}
