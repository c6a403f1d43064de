import { openMiniApp, playHost } from '#host/testing.tsx';

type HostOptions = NonNullable<Parameters<typeof playHost>[0]>;

/** Opens a role app for a user without share tasks, so that no reminder covers the screen. */
export async function openRoleApp(
  key: string,
  options: HostOptions = {},
  params?: Record<string, unknown>,
) {
  const tasks = 'GET /api/vireon/:org/share/staff_tasks.json';
  const answers = { [tasks]: () => ({ total: 0, items: [] }), ...options.answers };
  const host = playHost({ ...options, answers });
  await openMiniApp(key, params);
  return host;
}
