import AsyncStorage from '@react-native-async-storage/async-storage';
import { AppRegistry } from 'react-native';
import { installErrorHandler } from './frame/fatal_errors';
import { lazyRoot } from './frame/lazy_root';
import { MiniAppRegistry } from './registry';
import { noop } from './shell/common/noop';
import { Screen } from './shell/common/screen';
import { EStyleSheet } from './shell/common/style_sheet';

// In styles, one "rem" is a twelfth of the window's width.
EStyleSheet.build({ $rem: Screen.width / 12 });
// The reminder of share tasks is shown once for each start of the program.
AsyncStorage.setItem('shareTaskCautionVisible', 'true').catch(noop);
installErrorHandler();
for (const [key, load] of Object.entries(MiniAppRegistry)) {
  AppRegistry.registerComponent(key, () => lazyRoot(load));
}
