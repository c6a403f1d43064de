import { View } from 'react-native';
import { useDispatch } from 'react-redux';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadFailed } from '#components/loading/LoadFailed.tsx';
import { MineHeader, MineMenu, type MinePageProps } from '#features/workbench/mine_pieces.tsx';
import { SuperMineActions, superMine } from '#features/workbench/workbench.ts';
import { styles } from '#shell/common/styles.ts';
import { useLaunch } from '#shell/launch.ts';
import { useLoad, useSlice } from '#store/hooks.ts';

/** The personal page of staff: who they are, and a menu. Store bosses have `BossMinePage`. */
export function StaffMinePage(props: MinePageProps) {
  const { org, phone } = useLaunch().staff;
  const dispatch = useDispatch();
  // Despite its name, `superMine` isn't only for administrators.
  const { error, staffsInfo } = useSlice({ superMine });
  const load = () => void dispatch(SuperMineActions.getStaffsLogo({ code: org.code, phone }));
  useLoad(load);
  return (
    <View style={styles.fill}>
      <MineHeader {...props} staffsInfo={staffsInfo} />
      <ScrollView>
        {!!error && <LoadFailed onRetry={load} />}
        <MineMenu {...props} />
      </ScrollView>
    </View>
  );
}
