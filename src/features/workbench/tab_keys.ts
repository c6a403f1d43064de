/** Makes a table of the names: `{ HOME: 'HOME', … }`. */
const tableOf = <const Key extends string>(...names: Key[]) =>
  Object.fromEntries(names.map((name) => [name, name])) as { [K in Key]: K };

/** Tabs of the boss and preparation apps. `AGENCY` shows the to-dos. */
export const BossTabKeys = tableOf(
  'HOME_LIST',
  'AGENCY',
  'STUDY',
  'WORKBENCH',
  'KONWLEDGE_BASE', // Links may use this spelling.
  'MINE',
  'PREPARATIONS',
);

/** Tabs of the other role apps. */
export const StaffTabKeys = tableOf(
  'HOME',
  'WORKBENCH',
  'STUDY',
  'MINE',
  'HOME_LIST',
  'MEMBER_LIST',
  'STATISTICS_LIST',
);
