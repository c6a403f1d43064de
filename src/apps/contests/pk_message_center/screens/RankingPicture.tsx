/*
 * Asks the back-end for a picture of a ranking and shows it in a box over the screen, with the
 * ways to share it below. The picture and the sharing buttons use the same loaded store. The
 * component keeps no state about being open: the parent mounts it to open it and removes it in
 * `onClose`.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { Overlay } from '#components/overlay/Overlay.tsx';
import { ImageAutoSize } from '#components/picture/ImageAutoSize.tsx';
import { ShareWays } from '#components/picture/ShareWays.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Toast } from '#shell/services/toast.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { rankingPicture } from '../store/contests';

interface RankingPictureProps {
  id?: Id;
  /** 0 for the ranking of the legions, 1 of the shops, 2 of the guides. */
  level: number;
  /**
   * Part of the request for the picture, together with the contest and the level.
   */
  role: number;
  onClose: () => void;
}

/** Shows a ranking as a picture, which can be shared. */
export function RankingPicture({ id, level, role, onClose }: RankingPictureProps) {
  // The box follows the window: at 400 × 800 it measures 336 × 592. A picture taller than the
  // space above the foot scrolls.
  const { width, height } = useWindowDimensions();
  const picture = useLoaded(rankingPicture, { id, status: level, role });
  // `visible` is constant, so each way out has to call `onClose`: a press outside, the back key,
  // the end of sharing and the button. The foot stands outside `LoadedView` and can close the box
  // while the picture loads; until then `ShareWays` gets null instead of an image.
  return (
    <Overlay visible side="center" onPressOutside={onClose} onBackKey={onClose}>
      <View style={[local.box, { width: width * 0.84, height: height * 0.74 }]}>
        <View style={styles.fill}>
          <LoadedView store={picture}>
            {({ thumb_image }) => (
              <ScrollView>
                <ImageAutoSize source={{ uri: thumb_image }} />
              </ScrollView>
            )}
          </LoadedView>
        </View>
        <View style={local.foot}>
          <ShareWays
            picture={picture.loaded ? picture.result.thumb_image : null}
            onMissing={() => Toast.info('图片正在加载，请稍后再试', 1)}
            onEnd={onClose}
          />
          <Button link text="关闭" onPress={onClose} />
        </View>
      </View>
    </Overlay>
  );
}

/**
 * `overflow` clips the picture to the rounded corners of the box.
 */
const local = StyleSheet.create({
  box: { borderRadius: 8, overflow: 'hidden', backgroundColor: Theme.WHITE },
  foot: { alignItems: 'center', paddingVertical: 8 },
});
