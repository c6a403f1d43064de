/*
 * Opens a full-screen editor in which two round pictures are dragged and resized over a poster's
 * background. The places are kept in pixels of the background, converted to screen points for
 * `DragBlock`, and converted back at each change. `show` must come first, since it sets the poster
 * and the starting places. Nothing reaches the form before the confirm button; cancelling or the
 * back key just closes the editor.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { appletCode } from '#apps/sharing/tasks/lookups.ts';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph, type GlyphName } from '#components/icon/Glyph.tsx';
import { StatusBarColor } from '#components/layout/StatusBarColor.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { Overlay } from '#components/overlay/Overlay.tsx';
import { Text } from '#components/text/Text.tsx';
import type { ShareImageMaterial, Spot } from '#features/share_tasks/records.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { pictureAddress } from '#shell/services/content.ts';
import { useSlice } from '#store/hooks.ts';
import { DragBlock } from './DragBlock';
import { atBottomEdge, posterLayout, scaleSpot } from './poster';

export interface ImageCombineRef {
  /** Opens the editor. The avatar and the code start at their usual places, even if they were moved before. */
  show(poster: ShareImageMaterial): void;
}

interface ImageCombineProps {
  ref?: Ref<ImageCombineRef>;
  /** Called with the changed poster once the user confirms. */
  setValueFn: (poster: ShareImageMaterial) => void;
}

/**
 * The keys are also field names of the poster, so `confirm` can spread the places straight into
 * it.
 */
type Places = Record<'staff_photo' | 'applet_code', Spot>;

/** Lets the user place the sharer's avatar and code on a poster. */
export function ImageCombine({ ref, setValueFn }: ImageCombineProps) {
  const { staff, contentHost } = useLaunch();
  const { result: code } = useSlice(appletCode);
  const window = useWindowDimensions();
  const [visible, setVisible] = useState(false);
  // True while a finger holds a square. Scrolling is off during that time, or a vertical drag
  // would move the poster as well.
  const [isHeld, setHeld] = useState(false);
  const [poster, setPoster] = useState<ShareImageMaterial>();
  /** The places in pixels of the background, not of the screen. */
  const [places, setPlaces] = useState<Places>();
  useImperativeHandle(ref, () => ({
    show(opened) {
      const { width, height } = opened.bg_image ?? {};
      // A background with a missing or zero size can't be laid out or scaled, so the editor stays
      // closed and its state unchanged.
      if (!width || !height) return;
      setPoster(opened);
      setPlaces(posterLayout({ width, height }));
      setVisible(true);
    },
  }));
  const { url, width, height } = poster?.bg_image ?? {};
  // This return has to stay below the hooks, which must run in the same order at each render.
  if (!poster || !places || !width || !height) return null;

  // The background fills the width of the window. For a picture of 750 × 1200 pixels on a window
  // 375 points wide this is 2, and the area is 375 × 600 points. A square 100 pixels from the left
  // is drawn at 50 points.
  const pixelsPerPoint = width / window.width;
  const area = { width: window.width, height: height / pixelsPerPoint };
  const dragProps = (name: keyof Places) => ({
    spot: scaleSpot(places[name], 1 / pixelsPerPoint),
    area,
    onHold: setHeld,
    // Works on the latest places, so the other square keeps its position even if several drag
    // events arrive before a render. With 2 pixels per point, a square dragged to 60.3 points is
    // stored at 121 pixels. The rounding doesn't add up during a drag, because `DragBlock`
    // computes each step from where the drag began.
    onChange: (spot: Spot) =>
      setPlaces((now) => now && { ...now, [name]: roundSpot(scaleSpot(spot, pixelsPerPoint)) }),
  });
  const close = () => setVisible(false);
  const confirm = () => {
    close();
    // The code always goes to the lower edge. Only its size and its distance from the left are the user's choice.
    setValueFn({ ...poster, ...places, applet_code: atBottomEdge(places.applet_code, height) });
  };
  // This is the organisation's default avatar. If there is none, `Disc` shows its text instead.
  const avatar = staff.org_config.default_avatar;
  return (
    <Overlay visible={visible} onBackKey={close}>
      <StatusBarColor color={Theme.WHITE} />
      <GestureHandlerRootView
        style={[
          local.page,
          { width: window.width, height: window.height },
          styles.safeAreaInsetTop,
          styles.safeAreaInsetBottom,
        ]}
      >
        <ScrollView scrollEnabled={!isHeld} style={local.scroll}>
          <View style={area}>
            <Image source={{ uri: url }} style={area} />
            <DragBlock label="导购头像" {...dragProps('staff_photo')}>
              <Disc picture={avatar && pictureAddress(avatar, contentHost)} text="导购头像" />
            </DragBlock>
            <DragBlock label="小程序码" {...dragProps('applet_code')}>
              <Disc picture={code.url} text="小程序码" />
            </DragBlock>
          </View>
        </ScrollView>
        <View style={local.bar}>
          <BarButton icon="close" label="取消" onPress={close} />
          <BarButton icon="check" label="确定" onPress={confirm} />
        </View>
      </GestureHandlerRootView>
    </Overlay>
  );
}

/**
 * Keeps whole pixels in the stored places. A spot has no height, since `DragBlock` draws it as a
 * square of its width.
 */
const roundSpot = ({ width, left, top }: Spot): Spot => ({
  width: Math.round(width),
  left: Math.round(left),
  top: Math.round(top),
});

/** The avatar or the code, or a text in place of a missing picture. */
const Disc = ({ picture, text }: { picture?: string; text: string }) =>
  picture ? (
    <Image source={{ uri: picture }} style={local.disc} />
  ) : (
    <View style={[local.disc, styles.layoutCenterCenter]}>
      <Text numberOfLines={2} adjustsFontSizeToFit style={local.text}>
        {text}
      </Text>
    </View>
  );

/**
 * The button shows just an icon, so the label is what a screen reader can announce.
 */
const BarButton = (props: { icon: GlyphName; label: string; onPress: () => void }) => (
  <Touchable accessibilityLabel={props.label} onPress={props.onPress} style={local.button}>
    <Glyph name={props.icon} />
  </Touchable>
);

/**
 * The disc takes its size from the square around it and so follows each resize. The very large
 * radius keeps it round at those sizes.
 */
const local = StyleSheet.create({
  page: { flexShrink: 1, backgroundColor: Theme.WHITE },
  scroll: { flex: 1 },
  disc: {
    width: '100%',
    height: '100%',
    borderRadius: 999,
    overflow: 'hidden',
    backgroundColor: Theme.WHITE,
  },
  text: { padding: 2, fontSize: 12, textAlign: 'center', color: Theme.PARAGRAPH_TEXT_COLOR },
  bar: { ...styles.layoutRowSpaceBetweenCenter, height: 52 },
  button: { ...styles.layoutCenterCenter, width: 64, height: 52 },
});
