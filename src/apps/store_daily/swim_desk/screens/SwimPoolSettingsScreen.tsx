/*
 * Edits which weekdays a shop rests and which sessions are held back for walk-in customers. The
 * screen finds the current shop and loads its pools; the form then lays the user's unsaved
 * switches over the stored settings to draw the ticks. Saving sends just those switches, after a
 * question. Both grids work alike: a press records the opposite of what is shown now.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Card } from '#components/layout/Card.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { Notification } from '#shell/services/notification.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { withSwitched } from '#store/send_merged.ts';
import { useSaving } from '#store/use_saving.ts';
import type { SwimPool, SwimShop } from '../store/records';
import { changeSessionsState, pools as poolsOfShop, settingsOf } from '../store/swim_desk';
import { MarkedGrid } from './MarkedGrid';
import { getLabelColor, PoolPicture } from './marks';
import { shopSelectScene } from './SwimShopPicker';
import { useDesk } from './use_desk';

/**
 * Day numbers as in JavaScript dates, where Sunday is 0. The order puts Monday first and Sunday
 * last on the screen.
 */
const weekdays = [1, 2, 3, 4, 5, 6, 0];
/**
 * Indexed by the day number, not by the place in the grid, so it must start with Sunday: day 0
 * reads 周日 and day 1 reads 周一.
 */
const weekdayNames = '日一二三四五六';

/**
 * Just the picture of a box. The press and the checkbox role belong to the grid cell around it.
 */
const TickBox = ({ isTicked }: { isTicked: boolean }) => (
  <View style={[local.box, isTicked && local.ticked]}>
    {isTicked && <Glyph name="check" size={16} color={Theme.WHITE} />}
  </View>
);

/** Sets a shop's rest days and the sessions that are kept for walk-in customers. */
export function SwimPoolSettingsScreen() {
  const router = useRouter();
  const { shop } = useDesk();
  useSceneBar({
    title: shop?.nickname ? `设置-${shop.nickname}` : '设置',
    right: (
      <NavBarButton accessibilityLabel="选择门店" onPress={() => router.open(shopSelectScene)}>
        <Glyph name="storefront-outline" size={24} />
      </NavBarButton>
    ),
  });
  // Until the shop is known, this passes undefined instead of parameters, as there is no id to
  // load pools for.
  const pools = useLoaded(poolsOfShop, shop && { shopId: shop.id });
  // The form has the shop's id as its key, so choosing another shop mounts a new form. Without the
  // key, switches made for one shop would be carried over to the next and saved there.
  return (
    <LoadedView store={pools}>
      {(list) => shop && <SettingsForm key={shop.id} shop={shop} pools={list} />}
    </LoadedView>
  );
}

/** Keeps only the user's changes. Saving applies them to the latest settings of the server. */
function SettingsForm({ shop, pools }: { shop: SwimShop; pools: SwimPool[] }) {
  // Maps a day to its new state, true for a rest day. A day that was never pressed has no entry.
  // Pressing an ordinary Wednesday sets 3 to true, and a second press sets it to false; the entry
  // stays.
  const [changedDays, setChangedDays] = useState(new Map<number, boolean>());
  // The same for sessions, by session id. One map covers the sessions of all pools in the list.
  const [changedSessions, setChangedSessions] = useState(new Map<Id, boolean>());
  const settings = settingsOf(shop, pools);
  // The stored days with the user's switches applied. The ticks are read from this result, so a
  // press shows at once, before anything is saved.
  const holidays = withSwitched(settings.holidays, changedDays);
  const isHoliday = (day: number) => holidays.includes(day);
  // Sessions for walk-in customers are stored as inactive ones, so a tick here means that the
  // session is in the inactive list.
  const walkInSessionIds = withSwitched(settings.inactiveSessionIds, changedSessions);
  const isForWalkIns = ({ id }: { id: Id }) => walkInSessionIds.includes(id);
  const [save, isSaving] = useSaving(changeSessionsState, { stay: true });
  // Sends the two maps of changes, not the merged lists above. Sending the merged lists would also
  // send back settings that the user hasn't touched, as they were when this form read them.
  const confirm = async () => {
    if (!(await Notification.confirm('确定要修改吗？'))) return;
    void save({ shopId: shop.id, holidays: changedDays, inactiveSessionIds: changedSessions });
  };
  // Each press copies the map before setting the entry. React compares state by identity, so
  // changing the existing map in place would not redraw the ticks.
  return (
    <View style={styles.fill}>
      <ScrollView>
        <Card title="门店休息日选择" secondTitle="打钩为休息日" bodyStyle={local.body}>
          <MarkedGrid
            entries={weekdays}
            keyOf={(day) => day}
            textOf={(day) => `周${weekdayNames[day]}`}
            mark={(day) => <TickBox isTicked={isHoliday(day)} />}
            isTicked={isHoliday}
            onPress={(day) => setChangedDays(new Map(changedDays).set(day, !isHoliday(day)))}
          />
        </Card>
        {pools.map(({ id, name, seq, sessions }, index) => (
          <Card
            key={id}
            title={`${name ?? '泳池'}-散客预留时段选择`}
            color={getLabelColor(index)}
            bodyStyle={local.body}
          >
            <View style={local.head}>
              <PoolPicture seq={seq} />
              <Text style={local.note}>
                被选中的时段将为散客预留，消费者无法在线预约（已经预约掉的不受影响）
              </Text>
            </View>
            <MarkedGrid
              entries={sessions}
              keyOf={(session) => session.id}
              textOf={({ begin_time }) => begin_time}
              mark={(session) => <TickBox isTicked={isForWalkIns(session)} />}
              isTicked={isForWalkIns}
              onPress={(session) =>
                setChangedSessions(new Map(changedSessions).set(session.id, !isForWalkIns(session)))
              }
            />
          </Card>
        ))}
      </ScrollView>
      <View style={[local.foot, styles.safeAreaBottom(Theme.PADDING_MD)]}>
        <Button block type="primary" text="确认选择" disabled={isSaving} onPress={confirm} />
      </View>
    </View>
  );
}

/**
 * The key is the name by which the router knows this scene. The title here is a fixed one, while
 * the screen sets its own with the name of the shop.
 */
export const settingPoolScene = scene({
  key: 'settingPool',
  title: '散客预留时段',
  screen: SwimPoolSettingsScreen,
});

const local = StyleSheet.create({
  foot: { padding: Theme.PADDING_MD, backgroundColor: Theme.WHITE },
  body: { padding: Theme.PADDING_MD, gap: Theme.PADDING_SM },
  head: { ...styles.layoutRow, alignItems: 'center', gap: Theme.PADDING_MD },
  note: { flex: 1, fontSize: 13, lineHeight: 19, color: Theme.CAPTION_TEXT_COLOR },
  box: {
    ...styles.layoutCenterCenter,
    width: 20,
    height: 20,
    borderRadius: 3,
    borderWidth: 1,
    borderColor: Theme.GRAY_5,
  },
  ticked: { borderColor: Theme.DEPUTY_COLOR, backgroundColor: Theme.DEPUTY_COLOR },
});
