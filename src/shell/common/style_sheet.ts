import { type ImageStyle, type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Helper } from './helper';
import { Screen } from './screen';

type Length = `${number}rem` | `${number}rpx`;
type AnyStyle = TextStyle & Omit<ImageStyle, keyof TextStyle>;

/** A style whose lengths may also be texts such as "6rem" or "20rpx". */
export type SheetStyle = {
  [P in keyof AnyStyle]: AnyStyle[P] | (number extends AnyStyle[P] ? Length : never);
};

/** Makes the compiler refuse misspelt properties. */
type Only<Allowed, Given> = { [P in Exclude<keyof Given, keyof Allowed>]: never };

type InPoints<Value> = Value extends Length ? number : Value;
export type Resolved<Style> = { [P in keyof Style]: InPoints<Style[P]> };

type Variables = Record<`$${string}`, string | number>;

let variables: Variables = {};
const sources = new WeakMap<object, object>();

function resolveValue(value: unknown): unknown {
  if (typeof value !== 'string') return value;
  const [, amount, unit] = /^(-?[\d.]+)(rem|rpx)$/.exec(value) ?? [];
  if (unit === 'rpx') return Helper.rpx(value);
  if (unit === 'rem') return Number(amount) * Number(variables.$rem ?? Screen.width / 12);
  return variables[value as keyof Variables] ?? value;
}

function resolve<Style extends object>(style: Style): Resolved<Style> {
  const resolved = Object.fromEntries(
    Object.entries(style).map(([property, value]) => [property, resolveValue(value)]),
  );
  sources.set(resolved, style);
  return resolved as Resolved<Style>;
}

/** Resolves a style when it is read, and again only after another `build` or when the window width changes. */
function lazily<Style extends object>(style: Style): () => Resolved<Style> {
  let resolved: Resolved<Style> | undefined;
  let scale: unknown[] = [];
  return () => {
    if (!resolved || scale[0] !== variables || scale[1] !== Screen.width) {
      scale = [variables, Screen.width];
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

  create<Sheet extends Record<string, SheetStyle>>(
    sheet: Sheet & { [Name in keyof Sheet]: Only<SheetStyle, Sheet[Name]> },
  ): { readonly [Name in keyof Sheet]: Resolved<Sheet[Name]> } {
    const styles = {} as { readonly [Name in keyof Sheet]: Resolved<Sheet[Name]> };
    for (const [name, style] of Object.entries(sheet)) {
      // A style that comes from another sheet keeps its units.
      const get = lazily(sources.get(style) ?? style);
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
