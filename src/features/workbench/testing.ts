import { openMiniApp, playHost } from '#host/testing.tsx';

type Play = NonNullable<Parameters<typeof playHost>[0]>;

/** Opens a role app on a phone whose user has no share tasks to be reminded of. */
export async function openRoleApp(key: string, play: Play = {}, params?: Record<string, unknown>) {
  const tasks = 'GET /api/vireon/:org/share/staff_tasks.json';
  const answers = { [tasks]: () => ({ total: 0, items: [] }), ...play.answers };
  const host = playHost({ ...play, answers });
  await openMiniApp(key, params);
  return host;
}
