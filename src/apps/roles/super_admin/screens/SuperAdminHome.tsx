/*
 * Shows the home screen that staff roles share, with one extra tab for articles, and passes it the
 * slices from `useRoles` together with the back-end's name for this role.
 */
import { StaffHome } from '#apps/roles/StaffHome.tsx';
import { ArticleListScreen } from '#features/articles/ArticleListScreen.tsx';
import { type TabEntry, useRoles } from '#features/workbench/TabHome.tsx';
import { StaffTabKeys } from '#features/workbench/tab_keys.ts';

const study: TabEntry = {
  key: StaffTabKeys.STUDY,
  title: '业绩提升',
  icon: 'study',
  screen: <ArticleListScreen />,
};

export function SuperAdminHome() {
  const { roleSlices } = useRoles();
  // The back-end calls a super administrator "region_operation".
  return (
    <StaffHome roleSlices={roleSlices} workbench={{ type: 'region_operation' }} tabs={[study]} />
  );
}
