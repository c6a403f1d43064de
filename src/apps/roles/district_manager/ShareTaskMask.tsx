import { type RefObject, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { sameContent } from '#shell/common/same_content.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface ShareTaskMaskProps {
  /** Of the share tasks: their picture lies upon it. */
  entry: ViewRef;
  /** Brings the entry into view. The same at each draw. */
  showEntry: () => void;
  onClose: () => void;
}

/** Introduces the new share tasks. */
export function ShareTaskMask({ entry, showEntry, onClose }: ShareTaskMaskProps) {
  const mask = useRef<View>(null);
  const [place, setPlace] = useState<Place>();
  useEffect(() => {
    // The cards above the entry grow as their figures come.
    const timer = setInterval(() => {
      showEntry();
      measure(entry, mask, (next) => setPlace((last) => (sameContent(last, next) ? last : next)));
    }, 150);
    return () => clearInterval(timer);
  }, [entry, showEntry]);
  return (
    <View ref={mask} accessibilityViewIsModal style={local.mask}>
      <View style={[local.above, place && { height: place.top }]}>
        <Text numberOfLines={1} adjustsFontSizeToFit style={local.title}>
          玩转私域精准营销，数字追踪效果翻倍
        </Text>
        <Text style={[local.title, local.text]}>“分享任务”功能全新改版</Text>
        <Button
          ghost
          round
          text="知道了"
          color={Theme.WHITE}
          style={local.button}
          onPress={onClose}
        />
        {place && (
          <View style={[local.arrow, { marginLeft: place.left, width: place.width }]}>
            <Glyph name="arrow-down" size={40} color={Theme.WHITE} />
          </View>
        )}
      </View>
      {place && (
        <View style={[local.entry, place]}>
          <Glyph name="share-variant" size={22} color={Theme.WHITE} />
          <Text style={local.entryText}>分享任务</Text>
        </View>
      )}
    </View>
  );
}

type ViewRef = RefObject<View | null>;
type Place = Record<'left' | 'top' | 'width' | 'height', number>;

/** Tells where one view lies in another, if both are there. */
function measure(view: ViewRef, frame: ViewRef, tell: (place: Place) => void) {
  frame.current?.measureInWindow((x, y) =>
    view.current?.measureInWindow((left, top, width, height) =>
      tell({ left: left - x, top: top - y, width, height }),
    ),
  );
}

const local = StyleSheet.create({
  mask: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.7)' },
  above: { height: '100%', alignItems: 'center', justifyContent: 'flex-end' },
  entry: {
    ...styles.layoutRowCenterCenter,
    position: 'absolute',
    gap: 6,
    borderRadius: 4,
    backgroundColor: '#1FA3FF',
  },
  entryText: { fontSize: 12, color: Theme.WHITE },
  arrow: { alignSelf: 'flex-start', alignItems: 'center', marginBottom: 12 },
  title: {
    paddingHorizontal: Theme.PADDING_MD,
    fontSize: 19,
    lineHeight: 30,
    fontWeight: '600',
    textAlign: 'center',
    color: Theme.WHITE,
  },
  text: { fontWeight: '400' },
  button: { width: 124, height: 35, marginVertical: 24 },
});
