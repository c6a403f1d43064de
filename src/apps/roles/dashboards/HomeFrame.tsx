import type { ReactNode, Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { ErrorIndicator } from '../../../components/ErrorIndicator';
import { LoadingView } from '../../../components/LoadingView';
import { ScrollView } from '../../../components/ScrollView';
import { drawRefresh } from '../../../data_screens/figures';
import type { Scope } from '../../../data_screens/scope';
import { styles } from '../../../shell/common/styles';
import { Theme } from '../../../shell/common/theme';
import { RoleHeader, type RoleHeaderProps } from '../../../workbench/RoleHeader';

interface HomeFrameProps {
  ref?: Ref<ScrollView>;
  scope: Scope;
  header: RoleHeaderProps;
  /** Stays in place above the cards: whose figures they are. */
  bar: ReactNode;
  /** What pulling the cards down loads again. */
  refreshes: Parameters<typeof drawRefresh>[0];
  /** The colour of the bars goes on behind the first cards. */
  hasBackdrop?: boolean;
  children: ReactNode;
}

/** The home of a dashboard: cards with the figures of one shop or district. */
export function HomeFrame({
  ref,
  scope,
  header,
  bar,
  refreshes,
  hasBackdrop,
  children,
}: HomeFrameProps) {
  return (
    <View style={styles.fullScreen}>
      <RoleHeader {...header} />
      {!scope.error && bar}
      {scope.error ? (
        <ErrorIndicator message={scope.error} onRetry={scope.reload} style={styles.fill} />
      ) : scope.asked ? (
        <View style={styles.fill}>
          {hasBackdrop && <Backdrop />}
          <ScrollView
            ref={ref}
            contentContainerStyle={local.cards}
            refreshControl={drawRefresh(refreshes)}
          >
            {children}
          </ScrollView>
        </View>
      ) : (
        <LoadingView />
      )}
    </View>
  );
}

const Backdrop = () => (
  <Svg
    width="100%"
    height={170}
    viewBox="0 0 100 170"
    preserveAspectRatio="none"
    style={local.backdrop}
    aria-hidden
  >
    <Path d="M0 0H100V120Q50 170 0 120Z" fill={Theme.PRIMARY_COLOR} />
  </Svg>
);

const local = StyleSheet.create({
  backdrop: { position: 'absolute', top: 0 },
  cards: { paddingVertical: 4 },
});
