import { Platform, StatusBar } from 'react-native';
import { Theme } from '../shell/common/theme';

/** Colours the phone's status bar like the bar of the partner host below it. */
export function AndroidStatusBar({ color = Theme.CORVAN_PRIMARY_COLOR }: { color?: string }) {
  if (Platform.OS !== 'android') return null;
  return <StatusBar backgroundColor={color} barStyle="light-content" />;
}
