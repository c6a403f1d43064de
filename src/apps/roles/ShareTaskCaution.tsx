/*
 * Decides whether to show a reminder of running share tasks, and tells the parent through `onEnd`
 * when the matter is over. A flag in AsyncStorage is read first, and only if it allows the
 * reminder are the tasks requested. They go into state if there is at least one, which makes
 * `Reminder` appear. Both of its buttons and the back key end in `hide`, which clears the flag, so
 * that a later check stops before the request.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Overlay } from '#components/overlay/Overlay.tsx';
import { Text } from '#components/text/Text.tsx';
import { VireonBackendApiPath } from '#shell/common/api_paths.ts';
import { noop } from '#shell/common/noop.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { Page } from '#shell/services/page.ts';
import { page, record, text } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { useLoad } from '#store/hooks.ts';

/**
 * An empty `end_date` is allowed for: the reminder then leaves out the days left for that task.
 */
const shareTask = record({ name: text, end_date: text });

/** Loads the running share tasks that staff must be reminded of. */
const queryUrgentTasks = endpoint<{ code: string }>(
  VireonBackendApiPath,
  'GET {code}/share/staff_tasks.json',
  { query: () => ({ state: 'going', alert: true, pagination: 'body' }) },
).answers(page(shareTask));
/**
 * Derived from the endpoint, so the state and the props below follow a change of `shareTask`.
 */
type UrgentTasks = Awaited<ReturnType<typeof queryUrgentTasks>>;

/** `src/index.ts` stores "true" when the program starts. Closing the reminder stores "false". */
const STORAGE_KEY = 'shareTaskCautionVisible';

interface ShareTaskCautionProps {
  /** Called when the user has closed the reminder, or when there is nothing to remind of. */
  onEnd?: () => void;
}

/** Reminds the user of share tasks, at most once for each start of the program. */
export function ShareTaskCaution({ onEnd = noop }: ShareTaskCautionProps) {
  const { staff } = useLaunch();
  // Undefined during the check, and also after it if there is nothing to show. Both cases draw
  // nothing.
  const [tasks, setTasks] = useState<UrgentTasks>();
  useLoad(() => {
    const remind = async () => {
      // A missing flag ends the check as well, since `getItem` gives null for it.
      if ((await AsyncStorage.getItem(STORAGE_KEY)) !== 'true') return onEnd();
      const urgentTasks = await queryUrgentTasks({ code: staff.org.code });
      if (urgentTasks.total > 0) setTasks(urgentTasks);
      else onEnd();
    };
    // A failure of the storage or the request counts as nothing to remind of. Without this, a
    // parent that waits for `onEnd` would wait forever.
    remind().catch(onEnd);
  });
  return tasks ? <Reminder tasks={tasks} onEnd={onEnd} /> : null;
}

/** The reminder names this many tasks, and only counts the others. */
const MAX_NAMED = 3;

interface ReminderProps {
  tasks: UrgentTasks;
  onEnd: () => void;
}

/**
 * The rest is counted from `total`: if it is 5, three tasks are named and the last line speaks of
 * 2 more. The days left run until the midnight that ends `end_date` and are cut to whole days, so
 * at noon a task that ends today shows 0 and one that ends tomorrow shows 1.
 */
function Reminder({ tasks: { total, records }, onEnd }: ReminderProps) {
  const [visible, setVisible] = useState(true);
  // Hides the overlay and reports the end at once, without waiting for the storage. If the write
  // fails, the error is dropped and the flag stays "true", so the reminder can come back during
  // the same run.
  const hide = () => {
    setVisible(false);
    onEnd();
    return AsyncStorage.setItem(STORAGE_KEY, 'false').catch(noop);
  };
  // Closes the reminder first, so that it isn't still open when the user returns from the tasks.
  // The jump doesn't wait for the flag to be stored.
  const openShareTasks = () => {
    void hide();
    Page.jump('/rn.html?app=ShareTaskApp&page=Popup');
  };
  return (
    <Overlay visible={visible} side="center" onBackKey={hide}>
      <View accessibilityRole="alert" style={local.card}>
        <View style={local.banner}>
          <Glyph name="bullhorn-outline" size={56} color={Theme.WHITE} />
        </View>
        <View style={local.content}>
          <Text style={local.text}>您有以下重要的分享必须完成，请注意任务完成时间：</Text>
          {records.slice(0, MAX_NAMED).map(({ name, end_date }, index) => (
            <View key={index}>
              <Text numberOfLines={1} style={local.name}>
                {index + 1}.{name}
              </Text>
              {!!end_date && <Text style={local.days}>还剩{daysLeft(end_date)}天到期</Text>}
            </View>
          ))}
          {total > MAX_NAMED && <Text style={local.text}>等{total - MAX_NAMED}个任务</Text>}
          <Text style={local.text}>快去看看吧！</Text>
          <View style={local.buttons}>
            <Button text="稍后再说" style={local.button} onPress={hide} />
            <Button
              text="立即查看"
              color={Theme.CORVAN_PRIMARY_COLOR}
              style={local.button}
              onPress={openShareTasks}
            />
          </View>
        </View>
      </View>
    </Overlay>
  );
}

/** Whole days from now until the end of `date`. */
const daysLeft = (date: string) => dayjs(date).startOf('day').add(1, 'day').diff(dayjs(), 'day');

const local = StyleSheet.create({
  card: { width: 300, borderRadius: 12, overflow: 'hidden', backgroundColor: Theme.WHITE },
  banner: {
    height: 110,
    ...styles.layoutCenterCenter,
    backgroundColor: Theme.CORVAN_PRIMARY_COLOR,
  },
  content: { padding: Theme.PADDING_LG, gap: Theme.V_SPACING_SM },
  text: {
    fontSize: Theme.BASE_FONT_SIZE,
    lineHeight: Theme.LINE_HEIGHT_MD,
    color: Theme.PARAGRAPH_TEXT_COLOR,
  },
  name: { fontSize: Theme.BASE_FONT_SIZE, fontWeight: '600', color: Theme.TEXT_COLOR },
  days: { marginTop: 2, fontSize: Theme.FONT_SIZE_SM, color: Theme.IMPORTANT_COLOR },
  buttons: { flexDirection: 'row', gap: Theme.PADDING_MD, marginTop: Theme.PADDING_SM },
  button: { flex: 1 },
});
