const keys = <const Key extends string>(...names: Key[]) =>
  Object.fromEntries(names.map((name) => [name, name])) as { [K in Key]: K };

/** Tabs of the boss and preparation apps. */
export const BossTabKeys = keys(
  'HOME_LIST',
  'AGENCY',
  'STUDY',
  'WORKBENCH',
  'KONWLEDGE_BASE',
  'MINE',
  'PREPARATIONS',
);

/** Tabs of the other role apps. */
export const StaffTabKeys = keys(
  'HOME',
  'WORKBENCH',
  'STUDY',
  'MINE',
  'HOME_LIST',
  'MEMBER_LIST',
  'STATISTICS_LIST',
);
