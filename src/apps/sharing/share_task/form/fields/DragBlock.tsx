import { type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  GestureDetector,
  type PanGestureActiveEvent,
  usePanGesture,
} from 'react-native-gesture-handler';
import type { Spot } from '#features/share_tasks/records.ts';
import { Theme } from '#shell/common/theme.ts';
import { type Corner, movedBy, pulledBy } from './poster';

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

const corners: Corner[] = [
  { x: 'left', y: 'top' },
  { x: 'right', y: 'top' },
  { x: 'left', y: 'bottom' },
  { x: 'right', y: 'bottom' },
];

/** A square that a finger moves, or resizes by its corners. */
export function DragBlock({ label, spot, area, onChange, onHold, children }: DragBlockProps) {
  const hold = { spot, onHold };
  const move = useHeldPan(hold, (from, x, y) => onChange(movedBy(from, x, y, area)));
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
          {...hold}
          corner={corner}
          label={`${label}：${corner.x === 'left' ? '左' : '右'}${corner.y === 'top' ? '上' : '下'}角`}
          onPull={(from, x, y) => onChange(pulledBy(from, corner, x, y, area))}
        />
      ))}
    </View>
  );
}

type Drag = (from: Spot, x: number, y: number) => void;
type Hold = Pick<DragBlockProps, 'spot' | 'onHold'>;

function Handle({
  corner,
  label,
  onPull,
  ...hold
}: Hold & { corner: Corner; label: string; onPull: Drag }) {
  const pull = useHeldPan(hold, onPull);
  return (
    <GestureDetector gesture={pull}>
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

/** Reports how far the finger has moved, and where the square was when the drag began. */
function useHeldPan({ spot, onHold }: Hold, drag: Drag) {
  const from = useRef(spot);
  return usePanGesture({
    runOnJS: true,
    minDistance: 0,
    onBegin: () => {
      from.current = spot;
      onHold(true);
    },
    onUpdate: ({ translationX, translationY }: PanGestureActiveEvent) =>
      drag(from.current, translationX, translationY),
    onFinalize: () => onHold(false),
  });
}

/** The handles reach beyond the square. Otherwise they would cover a small one, and it couldn't be moved. */
const REACH = 16;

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
