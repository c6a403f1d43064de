import { ArticleListScreen } from '../../../../articles/ArticleListScreen';
import { StaffHome, type StaffHomeProps } from '../../../../workbench/StaffHome';
import { type HomeTab, useRoles } from '../../../../workbench/TabHome';
import { StaffTabKeys } from '../../../../workbench/tab_keys';

const study: HomeTab = {
  key: StaffTabKeys.STUDY,
  title: '业绩提升',
  icon: 'study',
  screen: ArticleListScreen,
};

export function SuperAdminHome(props: StaffHomeProps) {
  const { roles } = useRoles();
  return (
    <StaffHome {...props} roles={roles} workbench={{ type: 'region_operation' }} tabs={[study]} />
  );
}
