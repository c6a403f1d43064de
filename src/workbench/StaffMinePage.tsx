import { View } from 'react-native';
import { useDispatch } from 'react-redux';
import { ScrollView } from '../components/ScrollView';
import { styles } from '../shell/common/styles';
import { useLoad, useSlice } from '../store/hooks';
import { MineHeader, MineMenu, MineNotice, type MinePageProps } from './MinePage';
import { SuperMineActions, superMine } from './workbench';

/** The personal page of staff without counters of their own. */
export function StaffMinePage(props: MinePageProps) {
  const { user, org } = props;
  const dispatch = useDispatch();
  const { loading, error, staffsInfo } = useSlice({ superMine });
  const load = () =>
    void dispatch(SuperMineActions.getStaffsLogo({ code: org.code, phone: user.phone }));
  useLoad(load);
  if (error || loading) return <MineNotice error={error} onRetry={load} />;
  return (
    <View style={styles.fill}>
      <MineHeader {...props} staffsInfo={staffsInfo} />
      <ScrollView>
        <MineMenu {...props} />
      </ScrollView>
    </View>
  );
}
