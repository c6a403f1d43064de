/*
 * Draws a button that opens a sheet with two ways to share a journey: to a friend or to the
 * timeline. The content comes from the journey in `store`; without it, a press shows a notice
 * instead of the sheet.
 */
import { useRef } from 'react';
import { ActionSheet, type ActionSheetRef } from '#components/popups/ActionSheet.tsx';
import { noop } from '#shell/common/noop.ts';
import { Toast } from '#shell/services/toast.ts';
import { type ShareScene, WeChatShare } from '#shell/services/wechat_share.ts';
import type { Reloads } from '#store/hooks.ts';
import type { RecordSlice } from '#store/loaded_slices.ts';
import { ArrowButton } from './journey_pieces';
import type { JourneyPolicy } from './journey_records';

interface ShareJourneyButtonProps {
  /** The slice that holds the journey. */
  store: RecordSlice<JourneyPolicy> & Reloads;
}

/** Shares a journey with customers over WeChat. */
export function ShareJourneyButton({ store }: ShareJourneyButtonProps) {
  // `share_params` is read without a check for null, so the slice has to supply a record even
  // before the journey is loaded.
  const { result: journey, loaded, loading, reload } = store;
  const sheet = useRef<ActionSheetRef>(null);
  const content = journey.share_params;
  // WeChat shows the user whether sharing has worked.
  const share = (scene: ShareScene) => content && WeChatShare.share(scene, content).catch(noop);
  const openSheet = () => {
    if (content) return sheet.current!.show();
    // Neither loaded nor loading means that the last attempt failed or none was made, so the press
    // starts one. A loaded journey without content isn't requested again.
    if (!loaded && !loading) reload();
    Toast.show(loaded ? '该活动暂不能分享' : '活动内容正在加载，请稍后再试');
  };
  return (
    <>
      <ArrowButton text="分享活动" onPress={openSheet} />
      <ActionSheet
        ref={sheet}
        closeOnPressAction
        actions={[
          { name: '分享给好友', callback: () => share('session') },
          { name: '分享到朋友圈', callback: () => share('timeline') },
        ]}
        cancelText="取消"
      />
    </>
  );
}
