import { ErrorIndicator } from '../../../../components/ErrorIndicator';
import { LoadingView } from '../../../../components/LoadingView';
import { styles } from '../../../../shell/common/styles';
import { StaffHome, type StaffHomeProps } from '../../../../workbench/StaffHome';
import { useRoles } from '../../../../workbench/TabHome';

/** The workbench of the user's present post. */
export function NormalStaffHome(props: StaffHomeProps) {
  const { roles, loadRoles, isAsked } = useRoles();
  const { result, loaded, error } = roles.currentRole;
  if (!isAsked || !loaded) return <LoadingView />;
  if (!result.role_code) {
    return <ErrorIndicator message={error} onRetry={loadRoles} style={styles.fill} />;
  }
  return (
    <StaffHome {...props} roles={roles} workbench={{ type: result.role_code, change: true }} />
  );
}
