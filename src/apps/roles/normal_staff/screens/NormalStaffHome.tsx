import { StyleSheet } from 'react-native';
import { ErrorIndicator } from '../../../../components/ErrorIndicator';
import { LoadingView } from '../../../../components/LoadingView';
import { StaffHome, type StaffHomeProps } from '../../../../workbench/StaffHome';
import { useRoles } from '../../../../workbench/TabHome';

/** The workbench of the user's present post. */
export function NormalStaffHome(props: StaffHomeProps) {
  const { roles, loadRoles, isAsked } = useRoles();
  const { result, loaded, error } = roles.currentRole;
  if (!isAsked || !loaded) return <LoadingView />;
  if (!result.role_code) {
    return <ErrorIndicator message={error} onRetry={loadRoles} style={local.fill} />;
  }
  return (
    <StaffHome {...props} roles={roles} workbench={{ type: result.role_code, change: true }} />
  );
}

const local = StyleSheet.create({ fill: { flex: 1 } });
