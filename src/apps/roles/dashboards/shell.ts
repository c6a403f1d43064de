import type { ComponentType } from 'react';
import { staffShell } from '#features/workbench/staff_shell.ts';
import type { Launch } from '#shell/launch.ts';
import type { Scene } from '#shell/router/router.ts';
import type { DashboardProps } from './DashboardIndex';

/** What the mini apps around a dashboard are made of. */
export const dashboardShell = {
  // Page parameters are the first scene's: the others would take them for their own.
  sceneProps: ({ staff, contentHost }: Launch) => ({ user: staff, contentHost }),
  indexScene: (screen: ComponentType<DashboardProps>, launch: Launch): Scene => ({
    key: 'index',
    screen,
    hideNavBar: true,
    props: staffShell.sceneProps(launch),
  }),
};
