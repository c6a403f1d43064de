import type { ReactNode, Ref } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ErrorIndicator } from '../../../components/ErrorIndicator';
import { LoadingView } from '../../../components/LoadingView';
import { drawRefresh } from '../../../data_screens/figures';
import type { Scope } from '../../../data_screens/scope';
import { styles } from '../../../shell/common/styles';
import { RoleHeader, type RoleHeaderProps } from '../../../workbench/RoleHeader';

interface HomeFrameProps {
  ref?: Ref<ScrollView>;
  scope: Scope;
  header: RoleHeaderProps;
  /** Stays in place above the cards: whose figures they are. */
  bar: ReactNode;
  /** What pulling the cards down loads again. */
  refreshes: Parameters<typeof drawRefresh>[0];
  children: ReactNode;
}

/** The home of a dashboard: cards with the figures of one shop or district. */
export function HomeFrame({ ref, scope, header, bar, refreshes, children }: HomeFrameProps) {
  return (
    <View style={styles.fullScreen}>
      <RoleHeader {...header} />
      {!scope.error && bar}
      {scope.error ? (
        <ErrorIndicator message={scope.error} onRetry={scope.reload} style={local.fill} />
      ) : scope.asked ? (
        <ScrollView
          ref={ref}
          contentContainerStyle={local.cards}
          refreshControl={drawRefresh(refreshes)}
        >
          {children}
        </ScrollView>
      ) : (
        <LoadingView />
      )}
    </View>
  );
}

const local = StyleSheet.create({
  fill: { flex: 1 },
  cards: { paddingVertical: 4 },
});
