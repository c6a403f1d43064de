import { Platform } from 'react-native';
import { Utils } from '#shell/common/utils.ts';
import type { Launch } from '#shell/launch.ts';

/** Whether the host app is new enough for the share tasks. */
export const hasShareTasks = ({ soft_version }: Launch['appInfo']) =>
  Utils.getVersionNumber(soft_version) >
  Utils.getVersionNumber(Platform.OS === 'ios' ? '3.18.1' : '2.30.2');
