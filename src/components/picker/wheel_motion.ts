import { Animated, PanResponder } from 'react-native';
import { Theme } from '#shell/common/theme.ts';

export interface WheelOption<Value = unknown> {
  text: string;
  value: Value;
  /** The original option. */
  source?: object;
}

export interface WheelProps<Value> {
  options: WheelOption<Value>[];
  value: Value;
  rowHeight: number;
  /** Called with the new value when the wheel has stopped. */
  onTurn: (value: Value) => void;
}

/** A flung wheel turns on by the distance that the finger would cover in this time, in milliseconds. */
const FLING_TIME = 350;
/** A finger that was held still this long before its release doesn't fling the wheel, in milliseconds. */
const HOLDING_TIME = 60;
/** A finger that moved less than this only pressed a row. */
const PRESS_TOLERANCE = 4;

/** Moves a wheel under the finger and brings it to rest on a row. */
export class WheelMotion<Value = unknown> {
  /** Position of the wheel in rows. */
  readonly position: Animated.Value;
  /** The props of the last render. */
  props: WheelProps<Value>;
  /** The row at which the wheel is, or will stop. */
  private target: number;
  private turning = false;
  /** The wheel's position when the finger touched it. Phones report it with a delay. */
  private startPosition?: number;
  private movedAt = 0;
  private scrolled = 0;

  readonly gestures = PanResponder.create({
    onStartShouldSetPanResponderCapture: () => this.turning,
    onMoveShouldSetPanResponderCapture: (_, { dy }) => Math.abs(dy) > PRESS_TOLERANCE,
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: () => this.stop(),
    onPanResponderMove: (_, { dy }) => this.drag(dy),
    onPanResponderRelease: (_, { dy, vy }) => this.release(dy, vy),
    onPanResponderTerminate: (_, { dy }) => this.release(dy, 0),
  }).panHandlers;

  constructor(props: WheelProps<Value>) {
    this.props = props;
    this.target = this.row;
    this.position = new Animated.Value(this.target);
  }

  /** The value at which the wheel is, or will stop. */
  get nextValue(): Value {
    return this.props.options[this.limit(this.target)]?.value as Value;
  }

  private get row(): number {
    const { options, value } = this.props;
    return Math.max(
      0,
      options.findIndex((option) => option.value === value),
    );
  }

  /** Moves to a value that was changed from outside. */
  follow() {
    if (this.turning || this.target === this.row) return;
    this.target = this.row;
    this.position.setValue(this.target);
  }

  turnTo(row: number, duration = 200) {
    this.target = this.limit(row);
    this.turning = true;
    Animated.timing(this.position, {
      toValue: this.target,
      duration,
      easing: Theme.EASING_OUT,
      useNativeDriver: true,
    }).start(({ finished }) => finished && this.comeToRest());
  }

  turn(rows: number) {
    this.turnTo(this.target + rows);
  }

  /** Turns row by row with a mouse wheel or a touch pad. */
  scroll(distance: number) {
    this.scrolled += distance / this.props.rowHeight;
    const rows = Math.trunc(this.scrolled);
    this.scrolled -= rows;
    if (rows) this.turn(rows);
  }

  private limit(row: number): number {
    return Math.max(0, Math.min(row, this.props.options.length - 1));
  }

  private stop() {
    this.turning = true;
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
    const row = (this.startPosition ?? this.target) - distance / rowHeight;
    // The speed is no number if two moves came at the same time.
    const isFlung = Date.now() - this.movedAt <= HOLDING_TIME && Number.isFinite(speed);
    const rowsPerMs = isFlung ? -speed / rowHeight : 0;
    const target = this.limit(Math.round(row + rowsPerMs * FLING_TIME));
    // The wheel goes on as fast as the finger was: the easing begins at three times its average speed.
    const duration = rowsPerMs ? Math.abs((3 * (target - row)) / rowsPerMs) : 0;
    this.turnTo(target, Math.max(200, Math.min(duration, 1200)));
  }

  private comeToRest() {
    this.turning = false;
    const { options, value, onTurn } = this.props;
    // Another wheel may have changed the options meanwhile.
    const row = this.limit(this.target);
    if (options[row] && options[row].value !== value) onTurn(options[row].value);
    else this.follow();
  }
}
