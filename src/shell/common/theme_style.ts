import type { TextStyle } from 'react-native';
import { EStyleSheet, type SheetStyle } from './style_sheet';
import { Theme } from './theme';

const themes = {
  primary: Theme.PRIMARY_COLOR,
  danger: Theme.DANGER_COLOR,
  success: Theme.SUCCESS_COLOR,
  warning: Theme.WARNING_COLOR,
};

export type ThemeName = keyof typeof themes;

export const ThemeStyle = {
  /**
   * Creates a sheet with styles for several themes. `build` returns the styles of one theme. In their values
   * "$THEME_COLOR" stands for the colour of the theme, and "$THEME_TEXT_COLOR" for the colour of text on it.
   */
  create<Name extends ThemeName>(
    names: readonly Name[],
    build: (name: Name) => Record<string, SheetStyle>,
  ): Readonly<Record<string, TextStyle>> {
    const sheet: Record<string, SheetStyle> = {};
    for (const name of names) {
      const colors: Record<string, string> = {
        $THEME_COLOR: themes[name],
        $THEME_TEXT_COLOR: Theme.WHITE,
      };
      for (const [key, style] of Object.entries(build(name))) {
        const entries = Object.entries(style).map(([property, value]) => [
          property,
          colors[value as string] ?? value,
        ]);
        sheet[key] = Object.fromEntries(entries);
      }
    }
    return EStyleSheet.create(sheet) as Record<string, TextStyle>;
  },
};
