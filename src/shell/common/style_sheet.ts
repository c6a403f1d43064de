import { type ImageStyle, type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Helper } from './helper';
import { Screen } from './screen';

type Length = `${number}rem` | `${number}rpx`;
type AnyStyle = TextStyle & Omit<ImageStyle, keyof TextStyle>;

/** A style whose lengths can also be texts: "6rem" or "20rpx". */
export type SheetStyle = {
  [P in keyof AnyStyle]: AnyStyle[P] | (number extends AnyStyle[P] ? Length : never);
};

/** Makes the compiler refuse properties that `Allowed` doesn't have, such as misspelt ones. */
type Only<Allowed, Style> = { [P in Exclude<keyof Style, keyof Allowed>]: never };

type InPoints<Value> = Value extends Length ? number : Value;
export type Resolved<Style> = { [P in keyof Style]: InPoints<Style[P]> };

type Variables = Record<`$${string}`, string | number>;

let variables: Variables = {};
/** The original of each resolved style. */
const originals = new WeakMap<object, object>();

function resolveValue(value: unknown): unknown {
  if (typeof value !== 'string') return value;
  const [, amount, unit] = /^(-?[\d.]+)(rem|rpx)$/.exec(value) ?? [];
  if (unit === 'rpx') return Helper.rpx(value);
  // By default one rem is a twelfth of the window's width.
  if (unit === 'rem') return Number(amount) * Number(variables.$rem ?? Screen.width / 12);
  return variables[value as keyof Variables] ?? value;
}

/** Converts lengths to points, and replaces variables by their values. */
function resolve<Style extends object>(style: Style): Resolved<Style> {
  const resolved = Object.fromEntries(
    Object.entries(style).map(([property, value]) => [property, resolveValue(value)]),
  );
  originals.set(resolved, style);
  return resolved as Resolved<Style>;
}

/**
 * Returns a function that resolves a style. The resolved style is kept until `build` sets other variables or the width
 * of the window changes.
 */
function lazily<Style extends object>(style: Style): () => Resolved<Style> {
  let resolved: Resolved<Style> | undefined;
  let usedVariables: Variables;
  let usedWidth: number;
  return () => {
    if (!resolved || usedVariables !== variables || usedWidth !== Screen.width) {
      usedVariables = variables;
      usedWidth = Screen.width;
      resolved = resolve(style);
    }
    return resolved;
  };
}

export const EStyleSheet = {
  /** Sets the variables of all style sheets, including existing ones. */
  build(values: Variables) {
    variables = { ...values };
  },

  /** Creates a style sheet. Its styles are resolved when they are read. */
  create<Sheet extends Record<string, SheetStyle>>(
    sheet: Sheet & { [Name in keyof Sheet]: Only<SheetStyle, Sheet[Name]> },
  ): { readonly [Name in keyof Sheet]: Resolved<Sheet[Name]> } {
    const styles = {} as { readonly [Name in keyof Sheet]: Resolved<Sheet[Name]> };
    for (const [name, style] of Object.entries(sheet)) {
      // A style of another sheet is already resolved, so its original is used.
      const get = lazily(originals.get(style) ?? style);
      Object.defineProperty(styles, name, { enumerable: true, get });
    }
    return styles;
  },

  /** Merges a list of styles into one, with lengths in points. */
  flatten(style?: StyleProp<SheetStyle>): AnyStyle {
    return resolve(StyleSheet.flatten(style as StyleProp<TextStyle>) ?? {});
  },

  hairlineWidth: StyleSheet.hairlineWidth,
};
