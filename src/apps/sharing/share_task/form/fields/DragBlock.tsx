import { type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  GestureDetector,
  type PanGestureActiveEvent,
  usePanGesture,
} from 'react-native-gesture-handler';
import type { Spot } from '#features/share_tasks/records.ts';
import { Theme } from '#shell/common/theme.ts';
import { type Corner, moveSpot, resizeSpot } from './poster';

interface DragBlockProps {
  /** Read by screen readers. */
  label: string;
  spot: Spot;
  /** The square stays within an area of this size. */
  area: { width: number; height: number };
  onChange: (spot: Spot) => void;
  /** Called with true when a drag begins, and with false when it ends. */
  onHold: (isHeld: boolean) => void;
  children: ReactNode;
}

/** How far the handles reach beyond the square. If they lay inside, they would cover a small square completely. */
const REACH = 16;

const corners: Corner[] = [
  { x: 'left', y: 'top' },
  { x: 'right', y: 'top' },
  { x: 'left', y: 'bottom' },
  { x: 'right', y: 'bottom' },
];

/** A square on a picture, which a finger can move or resize by its corners. */
export function DragBlock({ label, spot, area, onChange, onHold, children }: DragBlockProps) {
  const move = useDragGesture(spot, onHold, (start, dx, dy) =>
    onChange(moveSpot(start, dx, dy, area)),
  );
  return (
    <View
      style={{
        position: 'absolute',
        left: spot.left - REACH,
        top: spot.top - REACH,
        width: spot.width + 2 * REACH,
        height: spot.width + 2 * REACH,
      }}
    >
      <GestureDetector gesture={move}>
        <View accessible accessibilityLabel={label} collapsable={false} style={local.block}>
          {children}
          <View style={[StyleSheet.absoluteFill, local.frame]} />
        </View>
      </GestureDetector>
      {corners.map((corner) => (
        <Handle
          key={corner.x + corner.y}
          spot={spot}
          onHold={onHold}
          corner={corner}
          label={`${label}：${corner.x === 'left' ? '左' : '右'}${corner.y === 'top' ? '上' : '下'}角`}
          onDrag={(start, dx, dy) => onChange(resizeSpot(start, corner, dx, dy, area))}
        />
      ))}
    </View>
  );
}

/** Called during a drag, with the square as it was before, and how far the finger has moved. */
type OnDrag = (start: Spot, dx: number, dy: number) => void;

interface HandleProps extends Pick<DragBlockProps, 'label' | 'spot' | 'onHold'> {
  corner: Corner;
  onDrag: OnDrag;
}

/** A corner of the square, which a finger can drag. */
function Handle({ label, spot, onHold, corner, onDrag }: HandleProps) {
  return (
    <GestureDetector gesture={useDragGesture(spot, onHold, onDrag)}>
      <View
        accessible
        accessibilityLabel={label}
        collapsable={false}
        style={[local.handle, { [corner.x]: 0, [corner.y]: 0 }]}
      >
        <View style={local.dot} />
      </View>
    </GestureDetector>
  );
}

function useDragGesture(spot: Spot, onHold: DragBlockProps['onHold'], onDrag: OnDrag) {
  const start = useRef(spot);
  return usePanGesture({
    runOnJS: true,
    minDistance: 0,
    onBegin: () => {
      start.current = spot;
      onHold(true);
    },
    onUpdate: ({ translationX, translationY }: PanGestureActiveEvent) =>
      onDrag(start.current, translationX, translationY),
    onFinalize: () => onHold(false),
  });
}

const local = StyleSheet.create({
  block: { flex: 1, margin: REACH },
  frame: { borderWidth: 1, borderColor: Theme.CORVAN_DEPUTY_COLOR },
  handle: {
    position: 'absolute',
    width: 1.5 * REACH,
    height: 1.5 * REACH,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: {
    width: 12,
    height: 12,
    borderWidth: 2,
    borderRadius: 6,
    borderColor: Theme.CORVAN_DEPUTY_COLOR,
    backgroundColor: Theme.WHITE,
  },
});
