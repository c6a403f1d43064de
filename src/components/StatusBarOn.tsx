import { processColor, StatusBar } from 'react-native';

/** Makes the phone's status bar legible on the colour that lies under it. */
export function StatusBarOn({ color }: { color: string }) {
  return (
    <StatusBar
      barStyle={isDark(color) ? 'light-content' : 'dark-content'}
      backgroundColor={color}
    />
  );
}

function isDark(color: string): boolean {
  const argb = Number(processColor(color) ?? 0xffffffff);
  const [red, green, blue] = [argb >> 16, argb >> 8, argb].map((part) => part & 0xff);
  return 0.3 * red! + 0.59 * green! + 0.11 * blue! < 150;
}
