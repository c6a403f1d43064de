import type { CSSProperties, ElementType, ReactNode } from 'react';
import type { ViewNode } from '../view_tree.ts';
import type { Box } from './boxes.ts';
import type { LayoutFault } from './faults.ts';
import { tolerance } from './places.ts';
import { defaultLineHeight, measureText, splitWords } from './text_size.ts';

type Props = ViewNode['props'];

/** Converts a colour. Phones get colours as numbers: alpha, red, green, blue. */
function colour(value: unknown) {
  if (typeof value !== 'number') return undefined;
  const [alpha, ...parts] = [24, 16, 8, 0].map((shift) => (value >>> shift) & 255);
  return `rgba(${parts.join()}, ${alpha! / 255})`;
}

const sides = ['Top', 'Right', 'Bottom', 'Left'];
const borderWidth = (props: Props | undefined, side: string): number =>
  props?.[`border${side}Width`] ?? props?.borderWidth ?? 0;

/** Converts a transform, such as `[{ translateX: 5 }, { rotate: '45deg' }]`. */
function transformOf({ transform }: Props) {
  if (!Array.isArray(transform)) return undefined;
  const steps = transform.flatMap((step) => Object.entries(step ?? {}));
  return steps
    .map(([name, value]) => {
      const unit = name.startsWith('translate') && typeof value === 'number' ? 'px' : '';
      return `${name}(${value}${unit})`;
    })
    .join(' ');
}

/** Style of the element that stands for a view. */
function frameOf(box: Box): CSSProperties {
  const { left, top, width, height, parent, text } = box;
  const { view, props } = box.node;
  // A text isn't cut here, because the browser's font may be a little wider.
  const isClipping = /ScrollView/.test(view) || (props.overflow === 'hidden' && !text);
  const radii = Object.entries(props).filter(([name]) => /^border\w*Radius$/.test(name));
  return {
    position: 'absolute',
    boxSizing: 'border-box',
    // CSS measures the position from the inner edge of the parent's border.
    left: left - borderWidth(parent?.node.props, 'Left') - (parent?.scrolled.x ?? 0),
    top: top - borderWidth(parent?.node.props, 'Top') - (parent?.scrolled.y ?? 0),
    width,
    height,
    display: props.display === 'none' ? 'none' : undefined,
    opacity: props.opacity ?? undefined,
    // Set for every view, so that it only counts among siblings, as on phones.
    zIndex: props.zIndex ?? 0,
    transform: transformOf(props),
    overflow: isClipping ? 'hidden' : undefined,
    backgroundColor: colour(props.backgroundColor),
    borderStyle: props.borderStyle ?? 'solid',
    borderWidth: sides.map((side) => `${borderWidth(props, side)}px`).join(' '),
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
  lineHeight: props.lineHeight ? `${props.lineHeight}px` : defaultLineHeight,
  letterSpacing: props.letterSpacing ?? undefined,
  textDecoration: props.textDecorationLine ?? undefined,
  color: colour(props.color),
});

/** Position of a text or an input inside its box. */
const innerFrame = ({ node: { props }, inner }: Box): CSSProperties => ({
  position: 'absolute',
  left: inner.left - borderWidth(props, 'Left'),
  top: inner.top - borderWidth(props, 'Top'),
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
  const { node, inner } = box;
  const { numberOfLines, adjustsFontSizeToFit, textAlign } = node.props;
  const { lines, widestWord, wraps } = box.text!;
  // A text that fits isn't cut, although the browser's font may be a little wider.
  const isTooLong =
    numberOfLines && (lines > numberOfLines || widestWord > inner.width + tolerance);
  const isCut = isTooLong && !adjustsFontSizeToFit;
  const isShrunk = isTooLong && adjustsFontSizeToFit;
  const drawnWraps = numberOfLines === 1 ? new Set<number>() : wraps;
  // The lines break where `drawnWraps` says. Only a word that is wider than a line is broken by the browser.
  const hasSeveralLines = drawnWraps.size > 0;
  const breaksWords = hasSeveralLines && widestWord > inner.width;
  return (
    <div
      style={{
        ...innerFrame(box),
        ...fontOf(node.props),
        textAlign: textAlign ?? undefined,
        whiteSpace: breaksWords ? 'pre-wrap' : 'pre',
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
      <span style={{ zoom: isShrunk ? shrinkFactor(box) : undefined }}>
        {drawWords(node.children, drawnWraps)}
      </span>
    </div>
  );
}

/** How much a phone shrinks a text so that it fits into `numberOfLines`. */
function shrinkFactor({ node, inner }: Box) {
  const unwrapped = measureText(node);
  const neededWidth = unwrapped.width * unwrapped.lines;
  return Math.min(1, (inner.width * node.props.numberOfLines) / neededWidth);
}

/**
 * Draws the words of a text and breaks its lines as on the phone, because the browser's font has other widths. `wraps`
 * has the indexes of the words that start a line.
 */
function drawWords(nodes: ViewNode[], wraps: ReadonlySet<number>): ReactNode {
  let index = 0;
  const drawWord = (word: string) => {
    const lineBreak = wraps.has(index) ? '\n' : '';
    index++;
    const isLastOfLine = wraps.has(index);
    return lineBreak + (isLastOfLine ? word.trimEnd() : word);
  };
  const draw = ({ tag, view, props, children }: ViewNode): ReactNode => {
    if (view === 'RCTRawText') return splitWords(props.text).map(drawWord).join('');
    const isText = /Text$/.test(view);
    const indexAfterView = index + 1;
    const content = children.map(draw);
    // A view inside the text counts as one word, even if it has several.
    if (!isText) index = indexAfterView;
    return (
      <span key={tag} style={isText ? fontOf(props) : inlineFrame(props)}>
        {content}
      </span>
    );
  };
  return nodes.map(draw);
}

function drawInput(box: Box) {
  const { props } = box.node;
  const text = props.text || props.value;
  const color = text ? colour(props.color) : (colour(props.placeholderTextColor) ?? '#bbb');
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
      {text || props.placeholder}
    </div>
  );
}

/** SVG elements by the native view that stands for them. */
const shapes: Record<string, ElementType> = {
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
  const values: number[] = props.gradient ?? [];
  const offsets = values.filter((_, index) => index % 2 === 0);
  return (
    <linearGradient key={tag} id={name} {...{ x1, y1, x2, y2 }}>
      {offsets.map((offset, index) => (
        <stop key={offset} offset={offset} stopColor={colour(values[index * 2 + 1])} />
      ))}
    </linearGradient>
  );
}

function drawShape(node: ViewNode): ReactNode {
  const { tag, view, props, children } = node;
  if (view === 'RNSVGLinearGradient') return drawGradient(node);
  const Shape = shapes[view];
  if (!Shape) return null;
  /** The names of the properties that the component has set. Others are inherited. */
  const ownProps: string[] = props.propList ?? [];
  const brushOf = (name: 'fill' | 'stroke') => {
    const brush = props[name];
    if (!brush) return ownProps.includes(name) ? 'none' : undefined;
    if (brush.brushRef) return `url(#${brush.brushRef})`;
    // Brushes without a colour of their own are drawn in grey.
    return colour(brush.payload) ?? '#8883';
  };
  const unchangedProps = Object.entries(props).filter(([name]) =>
    /^(d|c?[xy][12]?|r[xy]?|width|height|strokeWidth|fillOpacity|strokeOpacity)$/.test(name),
  );
  return (
    <Shape
      key={tag}
      {...Object.fromEntries(unchangedProps)}
      fill={brushOf('fill')}
      stroke={brushOf('stroke')}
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
        {faults.map(({ message, box: { x, y, width, height } }, index) => (
          <div
            key={message}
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
        {faults.map(({ message }) => (
          <li key={message}>{message}</li>
        ))}
      </div>
    </body>
  );
}
