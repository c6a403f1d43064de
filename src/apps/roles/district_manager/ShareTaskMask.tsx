import { type RefObject, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  ShareTaskAnnouncement,
  ShareTaskEntryReplica,
} from '#apps/roles/share_task_announcement.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { isEqual } from '#shell/common/is_equal.ts';
import { Theme } from '#shell/common/theme.ts';

interface ShareTaskMaskProps {
  /** The workbench entry of the share tasks. The mask draws a copy of it at the same place. */
  entry: ViewRef;
  /** Scrolls the entry into view. Must be memoized. */
  showEntry: () => void;
  onClose: () => void;
}

/** Darkens the home, and points at the workbench entry of the redesigned share tasks. */
export function ShareTaskMask({ entry, showEntry, onClose }: ShareTaskMaskProps) {
  const mask = useRef<View>(null);
  const [place, setPlace] = useState<Place>();
  useEffect(() => {
    // The entry moves while the cards above it load.
    const timer = setInterval(() => {
      showEntry();
      measure(entry, mask, (next) => setPlace((last) => (isEqual(last, next) ? last : next)));
    }, 150);
    return () => clearInterval(timer);
  }, [entry, showEntry]);
  return (
    <View ref={mask} accessibilityViewIsModal style={local.mask}>
      <View style={[local.above, place && { height: place.top }]}>
        <ShareTaskAnnouncement onClose={onClose} />
        {place && (
          <View style={[local.arrow, { marginLeft: place.left, width: place.width }]}>
            <Glyph name="arrow-down" size={40} color={Theme.WHITE} />
          </View>
        )}
      </View>
      {place && <ShareTaskEntryReplica style={[local.entry, place]} />}
    </View>
  );
}

type ViewRef = RefObject<View | null>;
type Place = Record<'left' | 'top' | 'width' | 'height', number>;

/** Measures where a view lies within a frame. */
function measure(view: ViewRef, frame: ViewRef, onMeasured: (place: Place) => void) {
  frame.current?.measureInWindow((frameLeft, frameTop) =>
    view.current?.measureInWindow((left, top, width, height) =>
      onMeasured({ left: left - frameLeft, top: top - frameTop, width, height }),
    ),
  );
}

const local = StyleSheet.create({
  mask: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.7)' },
  above: { height: '100%', alignItems: 'center', justifyContent: 'flex-end' },
  entry: { position: 'absolute' },
  arrow: { alignSelf: 'flex-start', alignItems: 'center', marginBottom: 12 },
});
