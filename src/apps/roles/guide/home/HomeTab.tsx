/*
 * Puts the guide's home together: it loads the data of the cards, hands each result down and joins
 * the reloads into one pull to refresh. The cards receive their data as props, so the same figures
 * serve both the header and the member card. The header takes its QR codes from the store instead,
 * and they follow the figures. Presses that leave the home go through `openApp` or `Page.jump`.
 */
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { TasksCard } from '#apps/roles/TasksCard.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { pullToRefresh } from '#components/loading/LoadedView.tsx';
import { ContestCard } from '#features/contests/ContestCard.tsx';
import { Role } from '#features/contests/contest_role.ts';
import { helpTopicScene } from '#features/product_sharing/HelpTopicPopup.tsx';
import type { TaskEntry } from '#features/routine_tasks/task_record.ts';
import { DashboardAction, dashboard } from '#features/workbench/dashboard.ts';
import { styles } from '#shell/common/styles.ts';
import { urlAppend } from '#shell/common/url.ts';
import { useLatestCallback } from '#shell/common/use_latest_callback.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRefreshOnReturn } from '#shell/router/use_today.ts';
import { Page } from '#shell/services/page.ts';
import { useLoaded } from '#store/hooks.ts';
import { awardTypes } from '../awards/awards';
import { JourneyCards } from '../journeys/JourneyCards';
import { commerceJourneySummaries } from '../journeys/journeys';
import { useGuideQuery } from '../journeys/use_guide_query';
import { ExpertCard } from './ExpertCard';
import { GuideHeader } from './GuideHeader';
import { guide, guideContests, interfaceConfig, tasks, tutorial } from './home_data';
import { LessonsCard } from './LessonsCard';
import { MemberFiguresCard } from './MemberFiguresCard';
import { useOpenApp } from './use_open_app';

/** The home of a shopping guide. */
export function HomeTab() {
  const dispatch = useDispatch();
  const openApp = useOpenApp();
  const { staff } = useLaunch();
  // The shop of the launch selects the contests and goes along with an opened task, so the staff
  // record must have one here.
  const { shop } = staff;

  // The second argument is the query of the load. Stores whose endpoint takes no parameters get an
  // empty one.
  const summary = useLoaded(guide, {});
  const figures = useLoaded(dashboard, staff);
  const taskList = useLoaded(tasks, {});
  const knownAwardTypes = useLoaded(awardTypes, {});
  const lessons = useLoaded(tutorial, {});
  const contests = useLoaded(guideContests, { shopId: shop.id });
  const journeys = useLoaded(commerceJourneySummaries, useGuideQuery());
  const config = useLoaded(interfaceConfig, {});
  // The unread count is no loaded record of this screen. This object gives it the shape that
  // `pullToRefresh` gets from the others; `refreshing` stays false, so the count never reports a
  // refresh in progress.
  const unreadMessages = {
    refreshing: false,
    reload: () => void dispatch(DashboardAction.loadUnreadCount(staff)),
  };
  // The count is also reloaded on return to the home, apart from the pull to refresh.
  useRefreshOnReturn(unreadMessages.reload);
  // A store loaded above but missing here would keep its old data after a pull. The QR codes are
  // not listed, because they are loaded after the figures, which are.
  const refreshControl = pullToRefresh(
    summary,
    figures,
    unreadMessages,
    taskList,
    knownAwardTypes,
    lessons,
    contests,
    journeys,
    config,
  );
  // `MemberFiguresCard` is memoized, and a handler made anew in each render would defeat that.
  const openSharingActivities = useLatestCallback(() => openApp('productSharingTaskList'));
  const openTask = useLatestCallback((task: TaskEntry) =>
    Page.jump(urlAppend('/rn.html?app=SuperShopKeeperApp', { page: 'taskDetail', task, shop })),
  );
  // The header stands outside the scroll view, so it stays in place while the cards scroll under
  // it.
  return (
    <View style={styles.fill}>
      <GuideHeader guide={summary} dashboard={figures} />
      <ScrollView contentContainerStyle={local.cards} refreshControl={refreshControl}>
        <MemberFiguresCard
          dashboard={figures}
          awardTypes={knownAwardTypes.keys}
          onOpenActivities={openSharingActivities}
        />
        <ExpertCard onOpen={openApp} />
        <JourneyCards records={journeys.result} />
        <TasksCard
          title="店长工作代班入口"
          helperId="SHOUYE12"
          helperScene={helpTopicScene}
          taskList={taskList}
          onOpen={openTask}
        />
        <ContestCard contests={contests} contestRole={Role.guide} shopId={shop.id} />
        <LessonsCard lessons={lessons} />
      </ScrollView>
    </View>
  );
}

const local = StyleSheet.create({
  cards: { paddingVertical: 4 },
});
