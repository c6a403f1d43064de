/*
 * Lists the guide's check-in tasks under three tabs, one for each state. The chosen tab is the
 * screen's only local state: it selects the query, the text for an empty list and the function
 * that draws the rows. Each card combines the task's plan with the visitor, order and money
 * figures of the record, and its status text depends on the tab. From a card the guide goes on to
 * the task's details or to its direct visitors, and both scenes receive the same id.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Tabs } from '#components/bars/Tabs.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Tag } from '#components/layout/Tag.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { Image } from '#components/picture/Image.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { formatExactYuan } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { urlAppend } from '#shell/common/url.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { directVisitorListScene } from './DirectVisitorListScreen';
import { productSharingTaskDetailScene } from './ProductSharingTaskDetailScreen';
import {
  type ProductSharingTaskRecord,
  type ProductSharingTaskState,
  ProductSharingTaskStates,
  productSharingTasks,
  taskOf,
} from './product_sharing_tasks';

const { ON_GOING, FINISHED, OVERDUE } = ProductSharingTaskStates;

/**
 * Gives the order and the titles of the tabs. The title also completes the text for an empty list,
 * such as "无进行中打卡活动".
 */
const states: { value: ProductSharingTaskState; title: string }[] = [
  { value: ON_GOING, title: '进行中' },
  { value: FINISHED, title: '已达标' },
  { value: OVERDUE, title: '未达标' },
];

interface RowProps {
  item: ProductSharingTaskRecord;
}
/**
 * The rows of each tab. Functions made inside the screen would be new each time, and the list would redraw all rows.
 */
const rowViews = {
  // The state is fixed here because a row receives just its item. The card therefore trusts the
  // tab, and doesn't work out from the record whether the target was reached.
  [ON_GOING]: ({ item }: RowProps) => <TaskCard record={item} state={ON_GOING} />,
  [FINISHED]: ({ item }: RowProps) => <TaskCard record={item} state={FINISHED} />,
  [OVERDUE]: ({ item }: RowProps) => <TaskCard record={item} state={OVERDUE} />,
};

/** The guide's check-in tasks. The tabs list those that are running, have reached their target or have missed it. */
export function ProductSharingTaskListScreen() {
  const [state, setState] = useState<ProductSharingTaskState>(ON_GOING);
  // The search finds an entry because the state starts as `ON_GOING` and afterwards takes its
  // values from this same array. A state set from elsewhere would need its own entry, or reading
  // the title would throw.
  const { title } = states.find(({ value }) => value === state)!;
  // The state is part of the query, so changing the tab asks for another list.
  const tasks = useLoaded(productSharingTasks, { state });
  return (
    <View style={styles.navBodyStyle}>
      <Tabs border value={state} data={states} onChange={({ value }) => setState(value)} />
      <SimplePagedList
        store={tasks}
        onEndReachedThreshold={2}
        empty={
          <View style={local.empty}>
            <Glyph name="note-text" size={110} color="#999" />
            <Text style={local.emptyText}>{`无${title}打卡活动`}</Text>
          </View>
        }
        itemView={rowViews[state]}
      />
    </View>
  );
}

interface TaskCardProps {
  record: ProductSharingTaskRecord;
  state: ProductSharingTaskState;
}

/**
 * Lays out three touch areas side by side rather than nested. The head with the picture and the
 * block of facts open the task, and the line between them opens the direct visitors.
 */
function TaskCard({ record, state }: TaskCardProps) {
  const router = useRouter();
  const { speech, target_visitor_count, reward_amount, plan, images } = taskOf(record);
  // Both scenes read `params.id` as the task's id, so one object serves the two of them.
  const props = { params: { id: record.id } };
  const openTask = () => router.open(productSharingTaskDetailScene, props);
  // Pairs of label and value, drawn in this order. The label is also the React key, so no two may
  // be the same. A date that formats to an empty text is shown as "-".
  const facts = [
    ['朋友转发访问人数', `${record.indirect_visitors_count}人`],
    ['累计产生订单', `${record.orders_count}单`],
    ['销售金额', `${Formatter.formatCurrency(record.sales_total)}元`],
    ['分销奖励', `${Formatter.formatCurrency(record.distribution_reward_total)}元`],
    ['开始时间', Formatter.formatDateTime(plan.start_at) || '-'],
    ['结束时间', Formatter.formatDateTime(plan.end_at) || '-'],
  ];
  return (
    <View style={local.card}>
      <Touchable onPress={openTask}>
        <View style={local.head}>
          <Text numberOfLines={2} style={local.name}>
            {plan.name || '打卡活动'}
          </Text>
          <StatusText record={record} state={state} />
        </View>
        <View style={local.body}>
          {!!images[0]?.url && (
            <Image fit="cover" src={urlAppend(images[0].url, { w: 240 })} style={local.picture} />
          )}
          <View style={local.facts}>
            {!!speech && (
              <Text numberOfLines={2} style={local.speech}>
                {speech}
              </Text>
            )}
            {!!record.entry_url && (
              <Text numberOfLines={1} style={local.link}>
                {record.entry_url}
              </Text>
            )}
            {target_visitor_count != null && (
              <Text style={local.aim}>
                目标: <Text style={local.red}>{target_visitor_count}</Text>人访问
              </Text>
            )}
            {reward_amount != null && (
              <Text style={local.aim}>
                打卡奖励金: <Text style={local.red}>{formatExactYuan(reward_amount)}</Text>元
              </Text>
            )}
          </View>
        </View>
      </Touchable>
      <Touchable
        onPress={() => router.open(directVisitorListScene, props)}
        style={[local.line, local.visitors]}
      >
        <Text style={local.label}>直接访问人数</Text>
        <Text style={local.count}>{record.direct_visitors_count}人</Text>
        <Glyph name="chevron-right" size={18} color={Theme.DEPUTY_COLOR} />
      </Touchable>
      <Touchable onPress={openTask}>
        {facts.map(([label, value]) => (
          <View key={label} style={local.line}>
            <Text style={local.label}>{label}</Text>
            <Text style={local.value}>{value}</Text>
          </View>
        ))}
      </Touchable>
    </View>
  );
}

/**
 * Fills the right side of a card's head. A finished task tells where to collect the reward, an
 * overdue one gets a tag and the visitors it lacks, and a running one shows the days and the
 * visitors still to go.
 */
function StatusText({ record, state }: TaskCardProps) {
  // Returns before the target is read, since the shortfall has no place on a task that reached it.
  if (state === FINISHED) {
    return (
      <Text style={local.status}>
        请到<Text style={local.red}>拼购小程序</Text>领取奖励金
      </Text>
    );
  }
  const { target_visitor_count: target, plan } = taskOf(record);
  // With a target of 50 and 32 direct visitors, 18 are missing. With 60 visitors the difference
  // would be -10, and `Math.max` makes it 0. Without a target the value is false, which React
  // draws as nothing. Indirect visitors are not counted here.
  const missingVisitors = target != null && (
    <Text style={local.status}>
      还差<Text style={local.red}>{Math.max(0, target - record.direct_visitors_count)}</Text>人
    </Text>
  );
  if (state === OVERDUE) {
    return (
      <>
        <Tag color={Theme.GRAY_2} textColor={Theme.CAPTION_TEXT_COLOR} style={local.tag}>
          未达标
        </Tag>
        {missingVisitors}
      </>
    );
  }
  // `diff` drops the fraction of a day: an end 47 hours away gives 1, and one 5 hours away gives
  // 0. An end in the past would give a negative number and is held at 0. A plan without an end
  // shows no days at all.
  return (
    <>
      {!!plan.end_at && (
        <Text style={local.status}>
          剩余<Text style={local.red}>{Math.max(0, dayjs(plan.end_at).diff(dayjs(), 'day'))}</Text>
          天
        </Text>
      )}
      {missingVisitors}
    </>
  );
}

export const productSharingTaskListScene = scene({
  key: 'productSharingTaskList',
  title: '打卡活动',
  screen: ProductSharingTaskListScreen,
});

/**
 * `visitors` is laid over `line` in the row that opens the visitor list. It makes that row taller
 * and moves the arrow closer to the edge.
 */
const local = StyleSheet.create({
  empty: { ...styles.layoutCenterCenter, flex: 1 },
  emptyText: { marginTop: 12, fontSize: 15, color: Theme.CAPTION_TEXT_COLOR },
  card: {
    marginTop: 8,
    marginHorizontal: 8,
    paddingBottom: 8,
    borderRadius: 8,
    backgroundColor: Theme.WHITE,
  },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 44,
    paddingVertical: 6,
    marginHorizontal: 12,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
  },
  name: { flex: 1, fontSize: 15, fontWeight: '600', color: Theme.TEXT_COLOR },
  status: { fontSize: 12, color: Theme.CAPTION_TEXT_COLOR },
  tag: { alignSelf: 'center' },
  red: { color: Theme.DANGER_COLOR },
  body: { flexDirection: 'row', gap: 12, padding: 12 },
  picture: { width: 96, height: 96, borderRadius: 6, overflow: 'hidden' },
  facts: { flex: 1 },
  speech: { fontSize: 14, lineHeight: 20, color: Theme.TEXT_COLOR },
  link: { fontSize: 12, lineHeight: 18, color: Theme.DEPUTY_COLOR },
  aim: { marginTop: 2, fontSize: 13, lineHeight: 18, color: Theme.TEXT_COLOR },
  line: { flexDirection: 'row', alignItems: 'center', minHeight: 28, paddingHorizontal: 12 },
  visitors: { minHeight: 40, paddingRight: 6 },
  label: { flex: 1, fontSize: 13, color: Theme.CAPTION_TEXT_COLOR },
  count: { fontSize: 14, color: Theme.DEPUTY_COLOR },
  value: { fontSize: 13, color: Theme.TEXT_COLOR },
});
