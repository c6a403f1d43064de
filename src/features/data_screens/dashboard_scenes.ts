import type { ComponentType } from 'react';
import type { Scene } from '#shell/router/router.ts';
import type { Dashboard, DashboardProps } from './scope';

interface SceneOptions<Props> {
  key: string;
  title: string;
  screen: ComponentType<Props & DashboardProps & { title: string }>;
}

/** Makes two scenes of a screen: one for the shop keeper's dashboard, one for the district manager's. */
export function dashboardScenes<Props extends object = object>(
  options: SceneOptions<Props>,
): Record<Dashboard, Scene<Props>> {
  // `Props` lack `dashboard`, which the scene sets itself.
  const sceneFor = (dashboard: Dashboard) =>
    ({ ...options, props: { dashboard } }) as unknown as Scene<Props>;
  return { shop: sceneFor('shop'), district: sceneFor('district') };
}

export interface FirstScreenProps {
  /** `page` is set if the mini app opens with this screen, which then loads the shops itself. */
  params?: { page?: string };
}
