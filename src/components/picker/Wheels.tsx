import { type Ref, useImperativeHandle, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { Wheel } from './Wheel';
import type { WheelMotion, WheelOption } from './wheel_motion';

export interface WheelsRef<Value> {
  /** Returns the values of all wheels. For a turning wheel, the value at which it will stop. */
  nextValues(): Value[];
}

interface WheelsProps<Value> {
  ref?: Ref<WheelsRef<Value>>;
  columns: WheelOption<Value>[][];
  /** The value of each column. */
  values: Value[];
  /** Index of a column that keeps its value but isn't shown. */
  hiddenColumn?: number;
  /** Names of the columns for screen readers. */
  labels?: string[];
  /** Called when a wheel has stopped at another value. */
  onTurn: (column: number, value: Value) => void;
  rowHeight?: number;
  style?: StyleProp<ViewStyle>;
}

/** Wheels side by side. */
export function Wheels<Value>({
  ref,
  columns,
  values,
  hiddenColumn,
  labels = [],
  onTurn,
  rowHeight = 44,
  style,
}: WheelsProps<Value>) {
  const wheels = useRef<(WheelMotion<Value> | null)[]>([]);
  useImperativeHandle(ref, () => ({
    nextValues: () =>
      values.map((value, column) => {
        const wheel = wheels.current[column];
        return wheel ? wheel.nextValue : value;
      }),
  }));
  return (
    <View style={[local.wheels, style]}>
      <View style={[local.middleRow, { height: rowHeight, marginTop: -rowHeight / 2 }]} />
      {columns.map(
        (options, column) =>
          column !== hiddenColumn && (
            <Wheel<Value>
              key={column}
              ref={(wheel) => {
                wheels.current[column] = wheel;
              }}
              label={labels[column] ?? `第${column + 1}列`}
              options={options}
              value={values[column]!}
              rowHeight={rowHeight}
              onTurn={(value) => onTurn(column, value)}
            />
          ),
      )}
      {/* Veils that make rows paler the further they are from the middle. */}
      {[0.5, 1.5].flatMap((rows) => [
        <View
          key={`above ${rows}`}
          pointerEvents="none"
          style={[local.veil, local.above, { marginBottom: rows * rowHeight }]}
        />,
        <View
          key={`below ${rows}`}
          pointerEvents="none"
          style={[local.veil, local.below, { marginTop: rows * rowHeight }]}
        />,
      ])}
    </View>
  );
}

const local = StyleSheet.create({
  wheels: { flexDirection: 'row', overflow: 'hidden', backgroundColor: Theme.WHITE },
  middleRow: {
    position: 'absolute',
    top: '50%',
    left: 0,
    right: 0,
    borderRadius: Theme.RADIUS_SM,
    backgroundColor: Theme.GRAY_1,
  },
  veil: { position: 'absolute', left: 0, right: 0, backgroundColor: Theme.WHITE, opacity: 0.45 },
  above: { top: 0, bottom: '50%' },
  below: { top: '50%', bottom: 0 },
});
