/*
 * Lists the visits to what the user shared for one task, and lets the user filter them by
 * purchase, call a customer or open the customer's page. The filter is the only local state. It
 * goes into the query, and `useLoaded` supplies the visits for that query to the list. The link in
 * the bar shows the current filter and opens the picker, which hands back one of the objects in
 * `purchaseStates`.
 */
import { useCallback, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { visitLogs } from '#apps/sharing/tasks/staff_tasks.ts';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { TrackableTouchableOpacity } from '#components/buttons/TrackableTouchableOpacity.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import type { PopupRef } from '#components/popups/Popup.tsx';
import { Text } from '#components/text/Text.tsx';
import { RoundPicture } from '#features/member_profiles/RoundPicture.tsx';
import type { VisitLog } from '#features/share_tasks/records.ts';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { urlAppend } from '#shell/common/url.ts';
import { useLaunch } from '#shell/launch.ts';
import { scene } from '#shell/router/router.ts';
import { callUp } from '#shell/services/dialler.ts';
import { Notification } from '#shell/services/notification.ts';
import { Page } from '#shell/services/page.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { OrderedStatePicker } from './OrderedStatePicker';
import { TipBar, TipLink } from './TipBar';

interface Props {
  /** The task's id. */
  id: Id;
}

/**
 * `value` goes into the query as `ordered`: '1' and '0' select visits with and without an order,
 * and null stands for all states. The objects are created once for the module, so the picker can
 * recognise the selected one by identity.
 */
const purchaseStates = [
  { label: '全部状态', value: null },
  { label: '已下单', value: '1' },
  { label: '未下单', value: '0' },
] as const;

/** Lists the customers who opened the content that the user shared for a task. */
function VisitLogsScreen({ id }: Props) {
  const { staff } = useLaunch();
  const picker = useRef<PopupRef>(null);
  const [selected, setSelected] = useState<(typeof purchaseStates)[number]>(purchaseStates[0]);
  // Follows the filter: choosing 已下单 changes `ordered` from null to '1', and the list then shows
  // the result of the new query.
  const query = { staff, id, ordered: selected.value };
  const visits = useLoaded(visitLogs, query);
  // Depends on the task's id alone, so a change of the filter leaves the function as it is. The
  // rows need the id for the usage analytics.
  const drawVisit = useCallback(
    ({ item }: { item: VisitLog }) => <VisitRow visit={item} taskId={id} />,
    [id],
  );
  return (
    <View style={styles.navBodyStyle}>
      <TipBar text="员工间相互访问，不计入访问人数">
        <TipLink
          label={selected.label}
          icon="chevron-down"
          onPress={() => picker.current?.show()}
        />
      </TipBar>
      <SimplePagedList
        store={visits}
        onEndReachedThreshold={2}
        empty="暂无记录~"
        itemView={drawVisit}
      />
      <OrderedStatePicker
        ref={picker}
        // All states to choose from, in spite of the name.
        currentTab={purchaseStates}
        selected={selected}
        selectFn={setSelected}
      />
    </View>
  );
}

function VisitRow({ visit, taskId }: { visit: VisitLog; taskId: Id }) {
  // A visit may come without a member. All four values are then undefined, which leaves the name
  // empty, hides the phone line and disables the link to the member's page, while the order state
  // and the time are still shown.
  const { name, phone, avatar, member_no } = visit.member ?? {};
  // Handed to `callUp` as the way out for a device that can't dial: the message shows the number
  // so that the user can dial it by hand.
  const showNumber = () =>
    Notification.alert({ message: `您的设备不支持该功能，请手动拨打 ${phone}`, okText: '确定' });
  return (
    <View style={local.row}>
      <RoundPicture avatar={avatar} size={52} />
      <View style={local.person}>
        <Text numberOfLines={1} style={local.name}>
          {name}
        </Text>
        {!!phone && (
          <View style={local.phone}>
            <Text style={local.small}>{phone}</Text>
            <Touchable
              accessibilityLabel={`拨打${phone}`}
              hitSlop={12}
              onPress={() => callUp(phone, showNumber)}
            >
              <Glyph name="phone" size={18} color={Theme.CORVAN_DEPUTY_COLOR} />
            </Touchable>
          </View>
        )}
      </View>
      <View style={local.visit}>
        <TrackableTouchableOpacity
          event="share_task_share_member_detail"
          properties={{ task_id: taskId, member_no }}
          disabled={!member_no}
          hitSlop={12}
          onPress={() =>
            Page.jump(urlAppend('/rn.html?app=ZurUzeraZovarApp', { memberNo: member_no }))
          }
          style={styles.layoutRowStartCenter}
        >
          <Text style={[local.state, visit.ordered && local.ordered]}>
            {visit.ordered ? '已下单' : '未下单'}
          </Text>
          <Glyph name="chevron-right" size={18} color={Theme.GRAY_5} />
        </TrackableTouchableOpacity>
        <Text style={local.small}>{Formatter.formatDateTime(visit.visit_at, 'MM-DD HH:mm')}</Text>
      </View>
    </View>
  );
}

/**
 * The task card opens this scene with `{ id }`, which reaches the screen as its props.
 */
export const visitLogsScene = scene({
  key: 'visitLogs',
  title: '访问顾客',
  screen: VisitLogsScreen,
  navBarStyle: styles.newNavBarStyle,
});

/**
 * `person` takes the width that is left, so a long name is cut to one line and the visit column
 * keeps its place at the right. `ordered` is applied after `state` and replaces only the colour,
 * so both states keep the same size and line height.
 */
const local = StyleSheet.create({
  row: {
    ...styles.layoutRowStartCenter,
    gap: 12,
    padding: 12,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
    backgroundColor: Theme.WHITE,
  },
  person: { flex: 1, gap: 4 },
  name: { fontSize: 15, lineHeight: 21, color: Theme.TEXT_COLOR },
  phone: { ...styles.layoutRowStartCenter, gap: 6 },
  small: { fontSize: 12, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
  visit: { alignItems: 'flex-end', gap: 4 },
  state: { fontSize: 14, lineHeight: 21, color: '#FF4A4A' },
  ordered: { color: '#517eff' },
});
