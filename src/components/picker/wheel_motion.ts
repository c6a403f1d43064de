import { Animated, PanResponder } from 'react-native';
import { Theme } from '#shell/common/theme.ts';

export interface WheelOption<Value = unknown> {
  text: string;
  value: Value;
  /** The option as the picker's caller wrote it. */
  source?: object;
}

export interface WheelProps<Value> {
  options: WheelOption<Value>[];
  value: Value;
  rowHeight: number;
  /** Called with the new value when the wheel has stopped. */
  onTurn: (value: Value) => void;
}

/** Milliseconds. A flung wheel turns as far as the finger would have moved in this time. */
const FLING_TIME = 350;
/** Milliseconds. A finger that rests longer than this before its release doesn't fling the wheel. */
const REST_TIME = 60;
/** Milliseconds. How long the shortest and the longest turn take. */
const MIN_TURN_TIME = 200;
const MAX_TURN_TIME = 1200;
/** Points. A finger that moves less than this presses a row. */
const PRESS_TOLERANCE = 4;

/** Moves a wheel under the finger and brings it to rest on a row. */
export class WheelMotion<Value = unknown> {
  /** Position of the wheel in rows. */
  readonly position: Animated.Value;
  /** The props of the last render. */
  props: WheelProps<Value>;
  /** The row at which the wheel is, or will stop. */
  private targetRow: number;
  /** False while the wheel turns or a finger holds it. */
  private isAtRest = true;
  /** The wheel's position when the finger touched it. Undefined at first: phones report it with a delay. */
  private startPosition?: number;
  /** When the finger moved last. */
  private movedAt = 0;
  /** How far a mouse wheel has scrolled since the last turn, in rows. Always less than one row. */
  private scrolledRows = 0;

  readonly gestures = PanResponder.create({
    onStartShouldSetPanResponderCapture: () => !this.isAtRest,
    onMoveShouldSetPanResponderCapture: (_, { dy }) => Math.abs(dy) > PRESS_TOLERANCE,
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: () => this.grab(),
    onPanResponderMove: (_, { dy }) => this.drag(dy),
    onPanResponderRelease: (_, { dy, vy }) => this.release(dy, vy),
    onPanResponderTerminate: (_, { dy }) => this.release(dy, 0),
  }).panHandlers;

  constructor(props: WheelProps<Value>) {
    this.props = props;
    this.targetRow = this.chosenRow;
    this.position = new Animated.Value(this.targetRow);
  }

  /** The value at which the wheel is, or will stop. */
  get nextValue(): Value {
    return this.props.options[this.limit(this.targetRow)]?.value as Value;
  }

  /** The row of the value in `props`, or the first one. */
  private get chosenRow(): number {
    const { options, value } = this.props;
    const row = options.findIndex((option) => option.value === value);
    return Math.max(0, row);
  }

  /** Moves a resting wheel to the value in `props`, without an animation. */
  showValue() {
    if (!this.isAtRest || this.targetRow === this.chosenRow) return;
    this.targetRow = this.chosenRow;
    this.position.setValue(this.targetRow);
  }

  turnTo(row: number, duration = MIN_TURN_TIME) {
    this.targetRow = this.limit(row);
    this.isAtRest = false;
    Animated.timing(this.position, {
      toValue: this.targetRow,
      duration,
      easing: Theme.EASING_OUT,
      useNativeDriver: true,
    }).start(({ finished }) => finished && this.comeToRest());
  }

  turn(rows: number) {
    this.turnTo(this.targetRow + rows);
  }

  /** Turns by whole rows when a mouse wheel or a touch pad scrolls by `distance` points. */
  scroll(distance: number) {
    this.scrolledRows += distance / this.props.rowHeight;
    const rows = Math.trunc(this.scrolledRows);
    this.scrolledRows -= rows;
    if (rows) this.turn(rows);
  }

  private limit(row: number): number {
    return Math.max(0, Math.min(row, this.props.options.length - 1));
  }

  /** Stops the wheel under the finger that touches it. */
  private grab() {
    this.isAtRest = false;
    this.startPosition = undefined;
    this.position.stopAnimation((row) => {
      this.startPosition = row;
    });
  }

  private drag(distance: number) {
    this.movedAt = Date.now();
    if (this.startPosition === undefined) return;
    const row = this.startPosition - distance / this.props.rowHeight;
    // Beyond its ends the wheel moves only a third of the distance.
    this.position.setValue(this.limit(row) + (row - this.limit(row)) / 3);
  }

  private release(distance: number, speed: number) {
    const { rowHeight } = this.props;
    const row = (this.startPosition ?? this.targetRow) - distance / rowHeight;
    // React Native divides by the time between two moves: the speed isn't finite if they came at the same time.
    const isFlung = Date.now() - this.movedAt <= REST_TIME && Number.isFinite(speed);
    const rowsPerMs = isFlung ? -speed / rowHeight : 0;
    const targetRow = this.limit(Math.round(row + rowsPerMs * FLING_TIME));
    // The easing starts at three times its average speed. With this duration the wheel starts at the finger's speed.
    const duration = rowsPerMs ? Math.abs((3 * (targetRow - row)) / rowsPerMs) : 0;
    this.turnTo(targetRow, Math.max(MIN_TURN_TIME, Math.min(duration, MAX_TURN_TIME)));
  }

  private comeToRest() {
    this.isAtRest = true;
    const { options, value, onTurn } = this.props;
    // Another wheel may have changed the options while this one was turning.
    const option = options[this.limit(this.targetRow)];
    if (option && option.value !== value) onTurn(option.value);
    else this.showValue();
  }
}
