import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { ErrorIndicator } from '../components/ErrorIndicator';
import { LoadingView } from '../components/LoadingView';
import { MineHeader, MineMenu, type MinePageProps } from './MinePage';
import { SuperMineActions, type superMine } from './workbench';

/** The personal page of staff without counters of their own. */
export function StaffMinePage(props: MinePageProps) {
  const { user, org } = props;
  const dispatch = useDispatch();
  const { loading, error, staffsInfo } = useSelector(
    (state: { superMine: ReturnType<typeof superMine> }) => state.superMine,
  );
  const load = () =>
    void dispatch(SuperMineActions.getStaffsLogo({ code: org.code, phone: user.phone }));
  useEffect(load, []);
  if (error) return <ErrorIndicator message={error} onRetry={load} style={local.fill} />;
  if (loading) return <LoadingView />;
  return (
    <View style={local.fill}>
      <MineHeader {...props} staffsInfo={staffsInfo} />
      <ScrollView>
        <MineMenu {...props} />
      </ScrollView>
    </View>
  );
}

const local = StyleSheet.create({ fill: { flex: 1 } });
