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

/** A mini app that fills the whole screen, without the usual frame. */
export const Viewer = ({ isClosed, children }: ViewerProps) => (
  <View style={local.page}>
    <StatusBar hidden={!isClosed} />
    {children}
  </View>
);

/**
 * Closes the mini app only once, because the end of a video, a failure and a press may follow each other. The back
 * key closes it too.
 */
export function useClosing(): [isClosed: boolean, close: () => void] {
  const [isClosed, setClosed] = useState(false);
  const isDone = useRef(false);
  const close = () => {
    if (isDone.current) return;
    isDone.current = true;
    setClosed(true);
    BackHandler.exitApp();
  };
  useBackKey(close);
  return [isClosed, close];
}

/** Reads the page parameters. Empty if they can't be parsed. */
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
