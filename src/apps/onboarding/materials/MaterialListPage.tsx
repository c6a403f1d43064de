/*
 * Shows how far the documents of an organisation's legal persons have been checked, and leads to
 * the web page where they are handled. `LoadedView` hands over the loaded tasks together with one
 * `operate_type`, which sets the text of the single button below the list. That button is disabled
 * while there are no tasks, which is why its handler may take the first one without a check. Each
 * task is drawn by `TaskRow`, whose tags go through `StateTag`.
 */
import { StyleSheet, View } from 'react-native';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { lightBar } from '#components/bars/light_bar.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadEmptyView } from '#components/loading/LoadEmptyView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { creditStatus } from '#features/credit_owners/credit_status.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { urlAppend } from '#shell/common/url.ts';
import { useLaunch } from '#shell/launch.ts';
import { useSceneReturn } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { Page } from '#shell/services/page.ts';
import { useLoaded } from '#store/hooks.ts';
import { type CollectTask, materials } from './materials';

/** The tags for the additional documents, by the task's `state`. */
const states: { text: string; color: string }[] = [
  { text: '补充未完成', color: '#A6B0BE' },
  { text: '补充审核中', color: '#F7B500' },
  { text: '资料审核通过', color: '#48ACBA' },
  { text: '补充审核不通过', color: '#FF5D5D' },
];

/** The texts of the button, by `operate_type`. */
const buttonTexts: Record<string, string | undefined> = {
  supplement: '去补充证件资料',
  edit_supplement: '去编辑补充资料',
  show_supplement: '去查看补充资料',
  update_supplement: '去修改补充资料',
  edit_main: '去编辑证件资料',
  show_main: '去查看证件资料',
  update_main: '去修改证件资料',
};

/** The state of each legal person's documents. */
function MaterialListPage() {
  // The tasks are those of the user's own organisation, whose code comes from the launch data.
  const store = useLoaded(materials, { org_code: useLaunch().staff.org.code });
  // The documents are handled on a web page outside this screen, so what was loaded before may be
  // out of date on return.
  useSceneReturn(store.refresh);
  return (
    <LoadedView store={store}>
      {({ records, operate_type }) => (
        <View style={styles.fullScreen}>
          <Text style={local.note}>
            已经资料审核通过的资料不可再次修改，审核不通过和审核中的资料可以进行撤回修改，如果所有资料均已资料审核通过可以进行提交补充资料
          </Text>
          <ScrollView style={styles.fill} refreshControl={pullToRefresh(store)}>
            {!records.length && <LoadEmptyView message="暂无数据" style={local.empty} />}
            {records.map((task) => (
              <TaskRow key={task.id} task={task} />
            ))}
          </ScrollView>
          <ActionBar>
            <Button
              round
              color={Theme.CORVAN_DEPUTY_COLOR}
              text={buttonTexts[operate_type] ?? ''}
              disabled={!records.length}
              onPress={() => openOwnerList(records[0]!)}
            />
          </ActionBar>
        </View>
      )}
    </LoadedView>
  );
}

/** Opens the web page with the list of legal persons. It needs the id of one task. */
function openOwnerList({ id }: CollectTask) {
  // For a task with the id 7 the route is `/owner-list?task_id=7&banCrossWalk=true`. It goes
  // behind the `#`, where the page itself reads it.
  const page = urlAppend('/owner-list', { task_id: id, banCrossWalk: true });
  Page.jump(`/h5-vue-redirect/material_collection.html#${page}`);
}

/**
 * Draws one legal person with up to two tags: the credit status, and the state of the additional
 * documents if there is one.
 */
function TaskRow({ task }: { task: CollectTask }) {
  // `state` is an index into `states`, so the order of that table must not change: 0 gives "补充未完成"
  // and 3 "补充审核不通过". For a number beyond it, such as 4, the spread of `undefined` passes no props,
  // and `StateTag` draws nothing.
  const { owner_name, credit_status, state, main_shop_name, business_licence_quantity } = task;
  // `state` is compared with `undefined` because 0 is a real state: a plain `state &&` would lose
  // its tag and leave a bare 0 outside a `Text`, which React Native refuses. Likewise `??` keeps a
  // quantity of 0 and puts the dash only where there is none.
  return (
    <View style={local.row}>
      <View style={local.head}>
        <Text style={local.name}>{owner_name}</Text>
        <StateTag {...creditStatus(credit_status)} />
        {state !== undefined && <StateTag {...states[state]} />}
      </View>
      <Text style={local.fact}>{main_shop_name}</Text>
      <Text style={local.fact}>营业执照：{business_licence_quantity ?? '-'}</Text>
    </View>
  );
}

/** Draws the text on a light shade of its own colour. */
const StateTag = ({ text, color }: { text?: string; color?: string }) =>
  text ? <Text style={[local.tag, { color, backgroundColor: `${color}1A` }]}>{text}</Text> : null;

export const materialListScene = scene({
  key: 'list',
  title: '商户证件资料',
  screen: MaterialListPage,
  ...lightBar,
});

/**
 * In `head`, `flexWrap` moves tags that don't fit to the next line, and `flexShrink` lets a long
 * name give way. The `overflow` of `tag` is needed on iOS, where a `Text` otherwise paints its
 * background beyond the rounded corners.
 */
const local = StyleSheet.create({
  note: {
    padding: Theme.PADDING_MD,
    fontSize: Theme.FONT_SIZE_SM,
    lineHeight: Theme.LINE_HEIGHT_SM,
    color: Theme.CAPTION_TEXT_COLOR,
  },
  empty: { minHeight: 200 },
  row: {
    marginBottom: Theme.PADDING_SM,
    padding: Theme.PADDING_LG,
    gap: Theme.V_SPACING_XS,
    backgroundColor: Theme.WHITE,
  },
  head: { ...styles.layoutRowStartCenter, flexWrap: 'wrap', gap: Theme.PADDING_SM },
  name: {
    flexShrink: 1,
    fontSize: Theme.FONT_SIZE_LG,
    fontWeight: '600',
    color: Theme.TEXT_COLOR,
  },
  tag: {
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 4,
    overflow: 'hidden',
    fontSize: Theme.CAPTION_FONT_SIZE_XS,
  },
  fact: { fontSize: Theme.FONT_SIZE_SM, color: Theme.CAPTION_TEXT_COLOR },
});
