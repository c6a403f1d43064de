/*
 * Lets the user pick a smart screen for one video and sends the play command to it. `useLoaded`
 * fetches the screens for the given shop and video, and a row's button hands its own device to
 * `play`. A failed command lands in `failure`, which swaps the whole list for an error page until
 * `retry` clears it. Success needs no step here, because `startPlay` shows its own notice.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { SheetBar } from '#components/bars/SheetBar.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { FlatList } from '#components/list/ScrollView.tsx';
import { ErrorIndicator } from '#components/loading/ErrorIndicator.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { fromBelow, scene } from '#shell/router/router.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { dispatchAndWait } from '#store/submit.ts';
import type { StbDevice } from '../store/records';
import { playableDevices, startPlay } from '../store/train_videos';
import { DeviceRow } from './DeviceRow';

interface TVideoChooseDeviceScreenProps {
  title?: string;
  shopId: Id;
  /** Identifies the video. */
  md5: string;
}

/** The smart screens that can play a video. */
export function TVideoChooseDeviceScreen({ title, shopId, md5 }: TVideoChooseDeviceScreenProps) {
  const devices = useLoaded(playableDevices, { shopId, md5 });
  // Null means that no command has failed. The render compares with null, so even an empty error
  // message brings up the error page.
  const [failure, setFailure] = useState<string | null>(null);
  const dispatch = useDispatch();
  // The promise settles only once the command has succeeded or failed, and the row gets it through
  // `send`, so a silent screen keeps its own row busy while the other rows stay usable. A device
  // without `local_ip` or `control_url` gets no button text, as there is no address to send to.
  const play = async ({ control_url }: StbDevice) => {
    const { error } = await dispatchAndWait(dispatch, startPlay.send({ control_url, md5 }));
    // The smart screen may have left the network, so the error page offers to load the list again.
    if (error) setFailure(error.message);
  };
  // Both steps are needed: with `failure` still set the error page would stay after a good reload,
  // and without the reload the list would offer the same addresses again.
  const retry = () => {
    setFailure(null);
    devices.reload();
  };
  return (
    <View style={styles.fullScreen}>
      <SheetBar title={title} side="right" />
      <View style={local.notice}>
        <Glyph name="bullhorn-outline" size={18} color={Theme.DANGER_COLOR} />
        <Text style={local.text}>请确保手机和智慧屏在同一网络下</Text>
      </View>
      {failure === null ? (
        <LoadedView store={devices} isEmpty={!devices.result.length} empty="暂无数据...">
          <FlatList
            data={devices.result}
            keyExtractor={({ id }) => String(id)}
            renderItem={({ item }) => (
              <DeviceRow
                lines={[
                  ['设备名称', item.name],
                  ['设备位置', item.position],
                  ['IP', item.local_ip],
                ]}
                buttonText={item.local_ip && item.control_url ? '播放' : undefined}
                question="确定要播放吗？"
                send={() => play(item)}
              />
            )}
          />
        </LoadedView>
      ) : (
        <ErrorIndicator message={failure} onRetry={retry} style={styles.fill} />
      )}
    </View>
  );
}

export const chooseDeviceScene = scene({
  key: 'chooseDevice',
  title: '选择播放设备',
  screen: TVideoChooseDeviceScreen,
  ...fromBelow,
});

/**
 * `flex: 1` gives the text the width left beside the icon, so a long hint wraps.
 */
const local = StyleSheet.create({
  notice: {
    ...styles.layoutRowStartCenter,
    gap: Theme.PADDING_SM,
    margin: Theme.PADDING_MD,
    padding: Theme.PADDING_MD,
    borderRadius: Theme.RADIUS_SM,
    backgroundColor: Theme.WHITE,
  },
  text: { flex: 1, fontSize: Theme.BASE_FONT_SIZE, color: Theme.TEXT_COLOR },
});
