import type { ComponentType } from 'react';
import type { Scene } from '#shell/router/router.ts';
import type { Dashboard, DashboardProps } from './scope';

interface Row<Props> {
  key: string;
  title: string;
  screen: ComponentType<Props & DashboardProps & { title: string }>;
  props?: object;
}

/** Makes a screen a scene of both dashboards. */
export function dashboardScenes<Props extends object = object>({
  props,
  ...row
}: Row<Props>): Record<Dashboard, Scene<Props>> {
  const of = (dashboard: Dashboard) =>
    ({ ...row, props: { ...props, dashboard } }) as unknown as Scene<Props>;
  return { shop: of('shop'), district: of('district') };
}

export interface OpenedFirst {
  /**
   * With a `page` the dashboard has opened with this screen, so that no home has loaded the shops.
   */
  params?: { page?: string; [name: string]: unknown };
}
