import { type ReactNode, useRef, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import type { LaunchProps } from '#shell/launch.ts';
import { useBackKey } from '#shell/router/hooks.tsx';
import { BackHandler } from '#shell/services/device.ts';

interface ViewerProps {
  isClosed: boolean;
  children: ReactNode;
}

/** Fills the whole screen, without the usual frame. The status bar is hidden until the mini app closes. */
export const Viewer = ({ isClosed, children }: ViewerProps) => (
  <View style={local.page}>
    <StatusBar hidden={!isClosed} />
    {children}
  </View>
);

/**
 * Lets a button or the back key close the mini app. Only the first call of `close` counts, because a video may end just
 * as the user closes the mini app.
 */
export function useClosing(): [isClosed: boolean, close: () => void] {
  const [isClosed, setClosed] = useState(false);
  const hasExited = useRef(false);
  const close = () => {
    if (hasExited.current) return;
    hasExited.current = true;
    setClosed(true);
    BackHandler.exitApp();
  };
  useBackKey(close);
  return [isClosed, close];
}

/** Reads the page parameters. Returns an empty record if they can't be parsed. */
export function readParams({ json_params }: LaunchProps): Partial<Record<string, string>> {
  const params = readJson(json_params);
  return params && typeof params === 'object' ? (params as Record<string, string>) : {};
}

export function readJson(text?: string): unknown {
  try {
    return JSON.parse(text ?? '');
  } catch {
    return undefined;
  }
}

const local = StyleSheet.create({ page: { flex: 1, backgroundColor: Theme.BLACK } });
