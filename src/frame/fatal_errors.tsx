import { Component, type ReactNode } from 'react';
import { Notification } from '#shell/services/notification.ts';
import { Page } from '#shell/services/page.ts';

interface ErrorUtils {
  setGlobalHandler(handler: (error: unknown, fatal?: boolean) => void): void;
}

/** Shows an alert for errors that no screen handles, and then closes the mini app. */
export function installErrorHandler() {
  (globalThis as unknown as { ErrorUtils: ErrorUtils }).ErrorUtils.setGlobalHandler(
    handleScriptError,
  );
}

let isShowing = false;

export function handleScriptError(error: unknown, fatal?: boolean) {
  // React Native's console prints an error without its stack.
  console.log((error as Error | undefined)?.stack ?? error);
  // One error often causes others. Each further alert would close another page of the host.
  if (!fatal || isShowing) return;
  isShowing = true;
  const message = String((error as Error | undefined)?.message ?? '');
  // React Native's message if the host opens a key that `registry.ts` doesn't have.
  const isUnknownKey = message.includes('has not been registered');
  const closed = Notification.alert(
    isUnknownKey
      ? '无法打开应用, 请尝试杀掉应用后重新打开！'
      : '网络不给力, 请尝试杀掉应用后重新打开！！！！！',
  );
  void closed.then(() => {
    isShowing = false;
    Page.back();
  });
}

/** Catches errors while a root component is drawn. Without it React Native would end the whole host app. */
export class FatalBoundary extends Component<{ children: ReactNode }, { failed: boolean }> {
  override state = { failed: false };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  override componentDidCatch(error: unknown) {
    handleScriptError(error, true);
  }

  override render() {
    return this.state.failed ? null : this.props.children;
  }
}
