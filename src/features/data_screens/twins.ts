import type { ComponentType } from 'react';
import type { Scene } from '#shell/router/router.ts';
import type { Reach, ReachProps } from './scope';

interface Row<Props> {
  key: string;
  title: string;
  screen: ComponentType<Props & ReachProps & { title: string }>;
  props?: object;
}

/** Makes a screen a scene of both dashboards. */
export function twins<Props extends object = object>({
  props,
  ...row
}: Row<Props>): Record<Reach, Scene<Props>> {
  const of = (reach: Reach) => ({ ...row, props: { ...props, reach } }) as unknown as Scene<Props>;
  return { shop: of('shop'), district: of('district') };
}

export interface OpenedFirst {
  /**
   * With a `page` the dashboard has opened with this screen, so that no home has loaded the shops.
   */
  params?: { page?: string; [name: string]: unknown };
}
