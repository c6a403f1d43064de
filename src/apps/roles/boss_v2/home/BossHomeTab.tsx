/*
 * Lays out the home tab: a coloured backdrop, the header and the mall figures stay in place, while
 * the cards below them scroll. The current day serves as the key of both sales parts, so a new day
 * discards their state and loads; the other cards keep theirs.
 */
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { RoleHeader, type RoleHeaderProps } from '#features/workbench/RoleHeader.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useToday } from '#shell/router/use_today.ts';
import { BossEntryCards } from './BossEntryCards';
import { CompanyEyeCard } from './CompanyEyeCard';
import { MallSummary } from './MallSummary';
import { NoviceTaskCard } from './NoviceTaskCard';
import { SmartAssistantCard } from './SmartAssistantCard';
import { StoreSalesCard } from './StoreSalesCard';

/**
 * The caller picks the roles, while the title is fixed here.
 */
type BossHomeTabProps = Pick<RoleHeaderProps, 'superRole' | 'currentRole'>;

/** The tab "首页" of a store boss. Each card loads its own data. */
export function BossHomeTab(header: BossHomeTabProps) {
  // Mounts the sales cards anew each day, so that they never show yesterday's sales as today's.
  const today = useToday();
  // The backdrop comes first so that the later siblings are drawn over it.
  return (
    <View style={styles.fullScreen}>
      <View style={local.background} />
      <RoleHeader {...header} title="vure" />
      <MallSummary key={today} />
      <ScrollView contentContainerStyle={local.cards}>
        <StoreSalesCard key={today} />
        <CompanyEyeCard />
        <BossEntryCards />
        <SmartAssistantCard />
        <NoviceTaskCard />
      </ScrollView>
    </View>
  );
}

/**
 * The backdrop is positioned absolutely, so its 170 points take no room from the header and the
 * cards.
 */
const local = StyleSheet.create({
  background: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: 170,
    backgroundColor: Theme.CORVAN_PRIMARY_COLOR,
    borderBottomLeftRadius: 24,
    borderBottomRightRadius: 24,
  },
  cards: { padding: Theme.PADDING_MD, paddingTop: Theme.PADDING_XS, gap: Theme.PADDING_SM },
});
