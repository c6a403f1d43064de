import { type HostSettings, openMiniApp, playHost } from '#host/testing.tsx';

/** Opens a role app for a user without share tasks, so that no reminder covers the screen. */
export async function openRoleApp(
  key: string,
  hostSettings: HostSettings = {},
  params?: Record<string, unknown>,
) {
  const tasks = 'GET /api/vireon/:org/share/staff_tasks.json';
  const answers = { [tasks]: () => ({ total: 0, items: [] }), ...hostSettings.answers };
  const host = playHost({ ...hostSettings, answers });
  await openMiniApp(key, params);
  return host;
}
