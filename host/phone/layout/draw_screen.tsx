import type { CSSProperties, ReactNode } from 'react';
import type { ViewNode } from '../view_tree.ts';
import type { Box } from './boxes.ts';
import type { LayoutFault } from './faults.ts';
import { tolerance } from './places.ts';
import { lineHeight, measureText, splitWords } from './text_size.ts';

type Props = ViewNode['props'];

/** Converts a colour. Phones get colours as numbers: alpha, red, green, blue. */
function colour(value: unknown) {
  if (typeof value !== 'number') return undefined;
  const [alpha, ...parts] = [24, 16, 8, 0].map((shift) => (value >>> shift) & 255);
  return `rgba(${parts.join()}, ${alpha! / 255})`;
}

const sides = ['Top', 'Right', 'Bottom', 'Left'];
const lineWidth = (props: Props | undefined, side: string): number =>
  props?.[`border${side}Width`] ?? props?.borderWidth ?? 0;

/** Keeps only the steps that move, rotate or scale a view. */
const transformOf = ({ transform }: Props) =>
  Array.isArray(transform)
    ? transform
        .flatMap((step) => Object.entries(step ?? {}))
        .map(
          ([name, by]) =>
            `${name}(${by}${/^translate/.test(name) && typeof by === 'number' ? 'px' : ''})`,
        )
        .join(' ')
    : undefined;

function frameOf(box: Box): CSSProperties {
  const { left, top, width, height, parent, text } = box;
  const { view, props } = box.node;
  // A text isn't cut here, because the browser's font may be a little wider.
  const cuts = /ScrollView/.test(view) || (props.overflow === 'hidden' && !text);
  const radii = Object.entries(props).filter(([name]) => /^border\w*Radius$/.test(name));
  return {
    position: 'absolute',
    boxSizing: 'border-box',
    left: left - lineWidth(parent?.node.props, 'Left') - (parent?.scrolled.x ?? 0),
    top: top - lineWidth(parent?.node.props, 'Top') - (parent?.scrolled.y ?? 0),
    width,
    height,
    display: props.display === 'none' ? 'none' : undefined,
    opacity: props.opacity ?? undefined,
    // On phones `zIndex` only orders the children of one view.
    zIndex: props.zIndex ?? 0,
    transform: transformOf(props),
    overflow: cuts ? 'hidden' : undefined,
    backgroundColor: colour(props.backgroundColor),
    borderStyle: props.borderStyle ?? 'solid',
    borderWidth: sides.map((side) => `${lineWidth(props, side)}px`).join(' '),
    borderColor: sides
      .map((side) => colour(props[`border${side}Color`] ?? props.borderColor) ?? 'black')
      .join(' '),
    ...Object.fromEntries(radii.filter(([, radius]) => radius != null)),
  };
}

const fontOf = (props: Props): CSSProperties => ({
  fontSize: props.fontSize ?? undefined,
  fontWeight: props.fontWeight ?? undefined,
  fontStyle: props.fontStyle ?? undefined,
  lineHeight: props.lineHeight ? `${props.lineHeight}px` : lineHeight,
  letterSpacing: props.letterSpacing ?? undefined,
  textDecoration: props.textDecorationLine ?? undefined,
  color: colour(props.color),
});

/** Position of a text or an input inside its box. */
const innerFrame = ({ node: { props }, inner }: Box): CSSProperties => ({
  position: 'absolute',
  left: inner.left - lineWidth(props, 'Left'),
  top: inner.top - lineWidth(props, 'Top'),
  // One point wider, because the browser would cut a text that just fits.
  width: inner.width + 1,
  height: inner.height,
});

/** Style of a view inside a text. */
const inlineFrame = (props: Props): CSSProperties => ({
  padding: `0 ${props.paddingHorizontal ?? 0}px`,
  borderRadius: props.borderRadius ?? undefined,
  backgroundColor: colour(props.backgroundColor),
});

function drawText(box: Box): ReactNode {
  const { node, text, inner } = box;
  const { numberOfLines, adjustsFontSizeToFit } = node.props;
  // A text that fits isn't cut, although the browser's font may be a little wider.
  const isLong =
    numberOfLines && (text!.lines > numberOfLines || text!.widestWord > inner.width + tolerance);
  const isCut = isLong && !adjustsFontSizeToFit;
  const whole = measureText(node);
  const zoom =
    isLong && !isCut
      ? Math.min(1, (inner.width * numberOfLines) / whole.lines / whole.width)
      : undefined;
  // Breaks lines as on the phone. The browser's font has other widths, and would break them elsewhere.
  const wraps = numberOfLines === 1 ? new Set<number>() : text!.wraps;
  let place = 0;
  const drawWord = (word: string) => {
    const start = wraps.has(place++) ? '\n' : '';
    return start + (wraps.has(place) ? word.trimEnd() : word);
  };
  const draw = ({ tag, view, props, children }: ViewNode): ReactNode => {
    if (view === 'RCTRawText') return splitWords(props.text).map(drawWord).join('');
    const isText = /Text$/.test(view);
    const next = place + 1;
    const drawn = children.map(draw);
    // A view inside the text counts as one word.
    if (!isText) place = next;
    return (
      <span key={tag} style={isText ? fontOf(props) : inlineFrame(props)}>
        {drawn}
      </span>
    );
  };
  return (
    <div
      style={{
        ...innerFrame(box),
        ...fontOf(node.props),
        textAlign: node.props.textAlign ?? undefined,
        whiteSpace: wraps.size && text!.widestWord > inner.width ? 'pre-wrap' : 'pre',
        overflowWrap: 'anywhere',
        overflow: isCut ? 'hidden' : undefined,
        textOverflow: 'ellipsis',
        ...(isCut &&
          numberOfLines > 1 && {
            display: '-webkit-box',
            WebkitBoxOrient: 'vertical',
            WebkitLineClamp: numberOfLines,
          }),
      }}
    >
      <span style={{ zoom }}>{node.children.map(draw)}</span>
    </div>
  );
}

function drawInput(box: Box) {
  const { props } = box.node;
  const written = props.text || props.value;
  const color = written ? colour(props.color) : (colour(props.placeholderTextColor) ?? '#bbb');
  return (
    <div
      style={{
        ...innerFrame(box),
        ...fontOf(props),
        color,
        display: 'flex',
        alignItems: props.multiline ? 'start' : 'center',
        whiteSpace: props.multiline ? 'pre-wrap' : 'pre',
        overflow: 'hidden',
        justifyContent: props.textAlign === 'right' ? 'end' : props.textAlign,
      }}
    >
      {written || props.placeholder}
    </div>
  );
}

const shapes: Record<string, string> = {
  RNSVGDefs: 'defs',
  RNSVGText: 'text',
  RNSVGTSpan: 'tspan',
  RNSVGGroup: 'g',
  RNSVGPath: 'path',
  RNSVGCircle: 'circle',
  RNSVGEllipse: 'ellipse',
  RNSVGRect: 'rect',
  RNSVGLine: 'line',
};

/** Draws a gradient. Phones get its stops as a list: an offset, a colour, the next offset. */
function drawGradient({ tag, props }: ViewNode) {
  const { name, x1, y1, x2, y2 } = props;
  const list: number[] = props.gradient ?? [];
  const offsets = list.filter((_, index) => index % 2 === 0);
  return (
    <linearGradient key={tag} id={name} {...{ x1, y1, x2, y2 }}>
      {offsets.map((offset, index) => (
        <stop key={offset} offset={offset} stopColor={colour(list[index * 2 + 1])} />
      ))}
    </linearGradient>
  );
}

function drawShape(node: ViewNode): ReactNode {
  const { tag, view, props, children } = node;
  if (view === 'RNSVGLinearGradient') return drawGradient(node);
  const Shape = shapes[view] as 'g' | undefined;
  if (!Shape) return null;
  const set: string[] = props.propList ?? [];
  const brush = (name: string) => {
    const { payload, brushRef } = props[name] ?? {};
    if (brushRef) return `url(#${brushRef})`;
    return set.includes(name) || props[name]
      ? (colour(payload) ?? (props[name] ? '#8883' : 'none'))
      : undefined;
  };
  const places = Object.entries(props).filter(([name]) =>
    /^(d|c?[xy][12]?|r[xy]?|width|height|strokeWidth|fillOpacity|strokeOpacity)$/.test(name),
  );
  return (
    <Shape
      key={tag}
      {...Object.fromEntries(places)}
      fill={brush('fill')}
      stroke={brush('stroke')}
      transform={props.matrix ? `matrix(${props.matrix})` : undefined}
      {...(props.font && {
        fontSize: props.font.fontSize,
        fontWeight: props.font.fontWeight,
        textAnchor: props.font.textAnchor,
      })}
    >
      {props.content ?? children.map(drawShape)}
    </Shape>
  );
}

function drawContent(box: Box): ReactNode {
  const { node, width, height } = box;
  const { view, props, children } = node;
  if (box.text) return drawText(box);
  if (/TextInput/.test(view)) return drawInput(box);
  if (/SvgView/.test(view)) {
    const viewBox = [
      props.minX ?? 0,
      props.minY ?? 0,
      props.vbWidth || width,
      props.vbHeight || height,
    ];
    return (
      <svg
        {...{ width, height }}
        viewBox={viewBox.join(' ')}
        preserveAspectRatio={props.align === 'none' ? 'none' : undefined}
        style={{ display: 'block' }}
        aria-hidden
      >
        {children.map(drawShape)}
      </svg>
    );
  }
  return box.children.map(drawBox);
}

const isPicture = (view: string) => /Image|Video/.test(view);

function drawBox(box: Box): ReactNode {
  const { view, tag, props } = box.node;
  const style = frameOf(box);
  if (isPicture(view)) style.backgroundColor = '#c8ccd4';
  if (/Switch/.test(view)) {
    const isOn = props.value ?? props.on;
    Object.assign(style, { borderRadius: 16, backgroundColor: isOn ? '#34c759' : '#c8ccd4' });
  }
  return (
    <div key={tag} style={style}>
      {drawContent(box)}
    </div>
  );
}

/** Draws a screen as a phone shows it, and its faults below. */
export function drawScreen(box: Box, title: string, faults: LayoutFault[]) {
  return (
    <body style={{ margin: 0, width: box.width, font: '14px/1.3 sans-serif', color: 'black' }}>
      <div style={{ position: 'relative', height: box.height, overflow: 'hidden' }}>
        {drawBox(box)}
        {faults.map(({ what, box: { x, y, width, height } }, index) => (
          <div
            key={what}
            style={{
              position: 'absolute',
              left: x,
              top: y,
              width,
              height,
              outline: '2px solid red',
              color: 'red',
              font: 'bold 10px sans-serif',
            }}
          >
            {index + 1}
          </div>
        ))}
      </div>
      <div
        style={{
          padding: 8,
          borderTop: '2px solid black',
          font: '11px/1.4 sans-serif',
          overflowWrap: 'anywhere',
        }}
      >
        <b>{title}</b>
        {faults.map(({ what }) => (
          <li key={what}>{what}</li>
        ))}
      </div>
    </body>
  );
}
