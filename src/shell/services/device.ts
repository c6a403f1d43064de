import { Platform } from 'react-native';
import { Page } from './page';
import { ignoreFailure, runPlugin } from './plugin';

export const BackHandler = {
  /** Closes the mini app. */
  exitApp(): void {
    Page.back();
  },
};

/** The host's side drawer. */
export const DrawerLayout = {
  toggle(): void {
    ignoreFailure(runPlugin('DrawerLayout', 'toggle', []));
  },
};

export const Clipboard = {
  async copy(text: string): Promise<void> {
    await runPlugin('Clipboard', 'copy', [text]);
  },
};

/** The phone's photo album. */
export const FileStorage = {
  async save(
    ...file: [kind: 'image', options: { image: string }] | [kind: 'video', options: { url: string }]
  ): Promise<void> {
    await runPlugin('FileStorage', 'save', file);
  },
};

/**
 * Sorts files so that the photo album shows them in the right order after saving. On Android the last saved file comes
 * first.
 */
export const inSavingOrder = <File>(files: File[]): File[] =>
  Platform.OS === 'ios' ? files : [...files].reverse();

/** The phone's app for text messages. */
export const OpenSms = {
  open(): void {
    ignoreFailure(runPlugin('OpenSms', 'open', []));
  },
};

export const WeChatLaunchMiniProgram = {
  /** Opens a page of a mini program in WeChat. `user_name` is the id of the mini program. */
  launch({ user_name, path }: { user_name: string; path: string }): void {
    ignoreFailure(runPlugin('WeChatLaunchMiniProgram', 'launch', [{ user_name, path }]));
  },
};

/** Usage analytics. */
export const Dudod = {
  uploadDudodInfo(event: string, properties: Record<string, unknown> = {}): void {
    ignoreFailure(runPlugin('Dudod', 'uploadDudodInfo', [event, properties]));
  },
};
