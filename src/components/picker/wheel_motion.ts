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

/** How far a flung wheel keeps turning: the distance that the finger would cover in this time, in milliseconds. */
const RUN_ON = 350;
/** A finger that was held still this long before its release doesn't fling, in milliseconds. */
const REST = 60;
/** A finger that moved less than this only pressed a row. */
const PRESS_TOLERANCE = 4;

/** Moves a wheel under the finger and brings it to rest on a row. */
export class WheelMotion<Value = unknown> {
  /** Position of the wheel in rows. */
  readonly position: Animated.Value;
  /** The props of the last render. */
  wheel: WheelProps<Value>;
  /** The row at which the wheel is, or will stop. */
  private target: number;
  private turning = false;
  /** Position at which the finger took hold. Phones report it with a delay. */
  private grip?: number;
  private movedAt = 0;
  private scrolled = 0;

  readonly gestures = PanResponder.create({
    onStartShouldSetPanResponderCapture: () => this.turning,
    onMoveShouldSetPanResponderCapture: (_, { dy }) => Math.abs(dy) > PRESS_TOLERANCE,
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: () => this.take(),
    onPanResponderMove: (_, { dy }) => this.drag(dy),
    onPanResponderRelease: (_, { dy, vy }) => this.release(dy, vy),
    onPanResponderTerminate: (_, { dy }) => this.release(dy, 0),
  }).panHandlers;

  constructor(wheel: WheelProps<Value>) {
    this.wheel = wheel;
    this.target = this.row;
    this.position = new Animated.Value(this.target);
  }

  /** The value at which the wheel is, or will stop. */
  get heading(): Value {
    return this.wheel.options[this.within(this.target)]?.value as Value;
  }

  private get row(): number {
    const { options, value } = this.wheel;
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
    this.target = this.within(row);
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
    this.scrolled += distance / this.wheel.rowHeight;
    const rows = Math.trunc(this.scrolled);
    this.scrolled -= rows;
    if (rows) this.turn(rows);
  }

  private within(row: number): number {
    return Math.max(0, Math.min(row, this.wheel.options.length - 1));
  }

  private take() {
    this.turning = true;
    this.grip = undefined;
    this.position.stopAnimation((row) => {
      this.grip = row;
    });
  }

  private drag(distance: number) {
    this.movedAt = Date.now();
    if (this.grip === undefined) return;
    const row = this.grip - distance / this.wheel.rowHeight;
    // Beyond its ends the wheel moves only a third of the distance.
    this.position.setValue(this.within(row) + (row - this.within(row)) / 3);
  }

  private release(distance: number, speed: number) {
    const { rowHeight } = this.wheel;
    const row = (this.grip ?? this.target) - distance / rowHeight;
    // Two moves at the same time give no valid speed.
    const flung = Date.now() - this.movedAt <= REST && Number.isFinite(speed);
    const rowsPerMs = flung ? -speed / rowHeight : 0;
    const target = this.within(Math.round(row + rowsPerMs * RUN_ON));
    // The easing starts at three times its average speed. With this duration the wheel starts as fast as the finger
    // was.
    const duration = rowsPerMs ? Math.abs((3 * (target - row)) / rowsPerMs) : 0;
    this.turnTo(target, Math.max(200, Math.min(duration, 1200)));
  }

  private comeToRest() {
    this.turning = false;
    const { options, value, onTurn } = this.wheel;
    // Another wheel may have changed the options meanwhile.
    const row = this.within(this.target);
    if (options[row] && options[row].value !== value) onTurn(options[row].value);
    else this.follow();
  }
}
