import type { ReactNode, Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import type { Scope } from '#features/data_screens/scope.ts';
import { RoleHeader, type RoleHeaderProps } from '#features/workbench/RoleHeader.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface HomeFrameProps {
  ref?: Ref<ScrollView>;
  scope: Scope;
  header: RoleHeaderProps;
  /** The fixed bar above the cards, which names the shop or district. */
  bar: ReactNode;
  /** The data that are loaded again when the user pulls the cards down. */
  refreshes: Parameters<typeof pullToRefresh>;
  /** Continues the colour of the title bar behind the first cards. */
  hasBackdrop?: boolean;
  children: ReactNode;
}

/** The frame of a dashboard's home: cards with the figures of one shop or district. */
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
      <LoadedView store={scope}>
        <View style={styles.fill}>
          {hasBackdrop && <Backdrop />}
          <ScrollView
            ref={ref}
            contentContainerStyle={local.cards}
            refreshControl={pullToRefresh(...refreshes)}
          >
            {children}
          </ScrollView>
        </View>
      </LoadedView>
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
