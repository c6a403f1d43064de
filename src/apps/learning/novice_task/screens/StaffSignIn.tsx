/*
 * Shows the active staff whose login state is still 'init', and lets the task be completed once
 * none are left. Two stores feed the screen: one holds the list and its total, the other the
 * finished count in the band. A check refreshes both, and the total alone decides what the button
 * at the foot does.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { Text } from '#components/text/Text.tsx';
import type { NoviceTask } from '#features/novice_tasks/novice_tasks.ts';
import { type StaffListRow, signedInCount, staffs } from '#features/staff_records/staff_records.ts';
import { Settings } from '#settings.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { Notification } from '#shell/services/notification.ts';
import { WeChatShare } from '#shell/services/wechat_share.ts';
import { useLoaded } from '#store/hooks.ts';
import { useCompletion } from '../completion';
import { CountBand } from './CountBand';
import { StaffLine } from './StaffLine';
import { TaskFoot } from './TaskFoot';

/** Lists the staff who haven't signed in to the host app yet. */
export function StaffSignIn({ task }: { task: NoviceTask }) {
  // `total` of this store drives the invitation, the alert and the completion.
  const notSignedIn = useLoaded(staffs, { state: 'active', loginState: 'init' });
  const signedIn = useLoaded(signedInCount, { state: 'active' });
  const { total, loaded } = notSignedIn;
  const complete = useCompletion(task);
  // Refreshes both stores, so that the finished count and the list don't show different moments.
  // The band and the list share it.
  const check = () => {
    notSignedIn.refresh();
    signedIn.refresh();
  };
  // A total of 0 leads to the question whether to complete; a total of 3 only shows an alert that
  // 3 people are missing. `!total` would also accept a total that isn't there yet, which is why
  // the button stays disabled until the list has loaded.
  const finish = () => {
    if (!total) return complete('确定要完成吗？');
    return Notification.alert({ message: `有${total}人未完成，无法执行该操作！`, okText: '确定' });
  };
  return (
    <>
      <CountBand label="完成人数" count={signedIn.result.finishedTotal} onCheck={check} />
      {loaded && <Invitation notSignedInCount={total} />}
      {/* A toast already shows that the staff are loading. */}
      <SimplePagedList store={{ ...notSignedIn, loading: false }} refresh={check} itemView={Row} />
      <TaskFoot task={task} label="确认完成" disabled={!loaded} onPress={finish} />
    </>
  );
}

/** Shows how many staff haven't signed in yet, and sends them the address of the host app over WeChat. */
function Invitation({ notSignedInCount }: { notSignedInCount: number }) {
  const { nick_name } = useLaunch().staff;
  const address = Settings.staffHostDownload;
  // The line break puts the address on a line of its own in the message.
  const text = `${nick_name}邀请你登录velora\r\n${address}`;
  const [invite] = useAsyncAction(
    () => WeChatShare.share('session', { type: 'Text', text }),
    '分享失败',
  );
  // With 3 people left the title reads "以下3人未完成", with 0 it reads "全部完成". The button stays in both
  // cases.
  return (
    <View style={local.band}>
      <View style={styles.fill}>
        <Text style={local.title}>
          {notSignedInCount ? `以下${notSignedInCount}人未完成` : '全部完成'}
        </Text>
        <Text style={local.text}>
          velora登录链接:{'  '}
          <Text style={local.link}>{address}</Text>
        </Text>
      </View>
      <Button
        round
        plain
        size="small"
        color={Theme.CORVAN_DEPUTY_COLOR}
        text="一键发送"
        onPress={() => invite()}
      />
    </View>
  );
}

/**
 * Defined outside the screen so that it stays the same component on each render; a new function
 * each time would make React mount the rows again.
 */
const Row = ({ item }: { item: StaffListRow }) => <StaffLine staff={item} note={item.phone} />;

const local = StyleSheet.create({
  band: {
    ...styles.layoutRowStartCenter,
    gap: Theme.PADDING_SM,
    padding: Theme.PADDING_MD,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
    backgroundColor: Theme.WHITE,
  },
  title: { fontSize: 16, lineHeight: 24, fontWeight: '600', color: Theme.TEXT_COLOR },
  text: { fontSize: 13, lineHeight: 20, color: Theme.TEXT_COLOR },
  link: { color: Theme.CORVAN_DEPUTY_COLOR },
});
