import type { ComponentType } from 'react';
import type { Launch } from '../../../shell/mini_app';
import type { Scene } from '../../../shell/router/router';
import { staffShell } from '../../../workbench/staff_shell';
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
