import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { MineHeader, MineMenu, MineNotice, type MinePageProps } from './MinePage';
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
  if (error || loading) return <MineNotice error={error} onRetry={load} />;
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
