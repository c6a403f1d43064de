/*
 * Shows a new retailer's progress in two views, the user's own tasks and all tasks, both fed by
 * the one `preparationProcess` store. The lists get callbacks rather than navigating alone: one
 * opens the collection of documents, the other leads from the user's tasks to the systems section
 * in the full list. That jump works through state: the tab and the scroll offset are set together,
 * and an effect scrolls once the new list is rendered. The button for choosing bundles appears
 * only when `canChooseBundles` accepts the loaded process.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { BackButton } from '#components/bars/BackButton.tsx';
import { BackHeaderBar } from '#components/bars/BackHeaderBar.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { pullToRefresh } from '#components/loading/LoadedView.tsx';
import { LoadFailed } from '#components/loading/LoadFailed.tsx';
import { Text } from '#components/text/Text.tsx';
import { ArticleTabBar } from '#features/articles/ArticleTabBar.tsx';
import { DrawerButton } from '#features/workbench/RoleHeader.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { urlAppend } from '#shell/common/url.ts';
import { useLaunch } from '#shell/launch.ts';
import { useSceneReturn } from '#shell/router/hooks.tsx';
import { Page } from '#shell/services/page.ts';
import { Toast } from '#shell/services/toast.ts';
import { useLoaded } from '#store/hooks.ts';
import { canChooseBundles, preparationProcess } from '../store/process';
import { materialTask } from '../store/tasks';
import { AllItemsList } from './AllItemsList';
import { MineItemsList } from './MineItemsList';

const tabs = [
  { label: '我要做的', index: 'mine' },
  { label: '全部事项', index: 'all' },
];

/** Scroll offset of the tasks in `AllItemsList` that connect the retailer's systems. */
const SYSTEMS_TOP = 530;

/** The tasks of a new retailer before its opening: those of the user, and all of them. */
export function PreparationProgressPage() {
  const { staff, params } = useLaunch();
  // Other mini apps open this page without the tabs of the home.
  const isInTabs = !params.hideTab;
  // Both stores below are loaded for this organization.
  const org_code = staff.org.code;
  const store = useLoaded(preparationProcess, { org_code });
  const { result: process } = store;
  const collectTask = useLoaded(materialTask, { org_code });
  // The tasks are worked on in pages opened from here, so the progress may be outdated when the
  // user comes back. Only the process is refreshed, not the collection task.
  useSceneReturn(store.refresh);

  // Tab and offset share one state, so one update changes both. A press on the tab bar sets `top`
  // back to 0, which also lets a later jump to the systems count as a change.
  const [{ currentTab, top }, showTab] = useState({ currentTab: 'mine', top: 0 });
  const scrollView = useRef<ScrollView>(null);
  // Runs after the render, when the list of the chosen tab is in place. An offset of 0 means that
  // no jump was asked for, so the scroll position is left alone. For a jump, `top` goes from 0 to
  // 530 and the view moves there without animation.
  useEffect(() => {
    if (top) scrollView.current?.scrollTo({ y: top, animated: false });
  }, [top]);

  const goMaterialsCollection = () => {
    const { id } = collectTask.result;
    // Without an id, an error means that it is unknown whether a task exists, so the task is
    // loaded again and the user has to press once more. If an id is there, an error doesn't stop
    // the jump.
    if (!id && collectTask.error) {
      collectTask.reload();
      return Toast.info('资料收集任务加载失败，正在重新加载');
    }
    if (!id) return Toast.info('没有相关的资料收集任务，请联系岚拓对接人');
    const query = { task_id: id, keepDefaultUA: true, banCrossWalk: true };
    // The list's path and query stand behind the `#`, so they belong to the fragment, which a
    // browser doesn't send to the server.
    Page.jump(`/h5-vue-redirect/material_collection.html#${urlAppend('/owner-list', query)}`);
  };
  return (
    <View style={styles.fullScreen}>
      <BackHeaderBar
        backgroundColor={Theme.WHITE}
        leftNavBar={
          isInTabs ? (
            <DrawerButton color={Theme.TEXT_COLOR} />
          ) : (
            <BackButton color={Theme.TEXT_COLOR} />
          )
        }
        pageTitle={
          <Text accessibilityRole="header" style={local.title}>
            筹建进度
          </Text>
        }
      />
      <ArticleTabBar
        tabs={tabs}
        currentTab={currentTab}
        toggleTab={(tab) => showTab({ currentTab: tab, top: 0 })}
        horizontalStyle={local.tabs}
        defaultColor={local.otherTab}
        lineDisabled
      />
      <ScrollView
        ref={scrollView}
        contentContainerStyle={local.content}
        refreshControl={pullToRefresh(store)}
      >
        <View style={local.intro}>
          <Text style={local.heading}>轻松获取专用额度</Text>
          <Text style={local.text}>
            母婴零售金融新模式，提交相关材料即可轻松获得银行的专用额度。
          </Text>
        </View>
        {!!store.error && <LoadFailed onRetry={store.reload} />}
        {currentTab === 'all' ? (
          <AllItemsList process={process} goMaterialsCollection={goMaterialsCollection} />
        ) : (
          <MineItemsList
            process={process}
            goMaterialsCollection={goMaterialsCollection}
            showSystems={() => showTab({ currentTab: 'all', top: SYSTEMS_TOP })}
          />
        )}
      </ScrollView>
      {canChooseBundles(process) && (
        <ActionBar safeAreaInsetBottom={!isInTabs}>
          <Button
            round
            text="选择产品包"
            color={Theme.CORVAN_PRIMARY_COLOR}
            onPress={() => Page.jump('/rn.html?app=ProductionBundle')}
          />
        </ActionBar>
      )}
    </View>
  );
}

const local = StyleSheet.create({
  title: { fontSize: Theme.HEADING_FONT_SIZE, fontWeight: '500', color: Theme.TEXT_COLOR },
  tabs: { justifyContent: 'space-around', backgroundColor: Theme.WHITE },
  otherTab: { color: Theme.CAPTION_TEXT_COLOR },
  content: { padding: Theme.PADDING_MD, gap: Theme.PADDING_MD },
  intro: { paddingHorizontal: Theme.PADDING_XS },
  heading: { fontSize: Theme.HEADING_FONT_SIZE, fontWeight: '600', color: Theme.TEXT_COLOR },
  text: {
    marginTop: Theme.V_SPACING_XS,
    fontSize: Theme.FONT_SIZE_SM,
    lineHeight: Theme.LINE_HEIGHT_SM,
    color: Theme.CAPTION_TEXT_COLOR,
  },
});
