/** Number of parts of a version that are compared. */
const VERSION_PARTS = 4;
/** Larger parts of a version count as this number. */
const HIGHEST_PART = 9999;

/** Moves the decimal point of a number. Unlike a multiplication by 10 this has no rounding errors. */
function movePoint(value: number, places: number): number {
  const [digits, exponent = '0'] = String(value).split('e');
  return Number(`${digits}e${Number(exponent) + places}`);
}

/** Rounds a number. A half is rounded away from zero: 1.005 to 1.01, and -1.005 to -1.01. */
function toFixed(value: number, digits: number): number {
  // Drops the 16th digit, which can be a rounding error of earlier calculations.
  const size = Number(Math.abs(value).toPrecision(15));
  const rounded = movePoint(Math.round(movePoint(size, digits)), -digits);
  // Unlike `-rounded` this never returns -0.
  return value < 0 ? 0 - rounded : rounded;
}

export const Utils = {
  toFixed,

  /** Turns a version into a number, so that versions can be compared: "2.30.2" is above "2.29". */
  getVersionNumber(version?: string): number {
    const parts = (version ?? '').split('.');
    let number = 0;
    for (let i = 0; i < VERSION_PARTS; i++) {
      const part = Number.parseInt(parts[i] ?? '', 10) || 0;
      number = number * (HIGHEST_PART + 1) + Math.min(part, HIGHEST_PART);
    }
    return number;
  },

  delay(milliseconds: number): Promise<void> {
    return new Promise((resolve) => setTimeout(resolve, milliseconds));
  },

  /**
   * Returns a function that ignores calls within the interval after the last accepted one. `owner` is the `this` of
   * `run`.
   */
  throttle<Args extends unknown[]>(
    run: (...args: Args) => unknown,
    milliseconds: number,
    owner?: unknown,
  ): (...args: Args) => void {
    let isWaiting = false;
    return (...args) => {
      if (isWaiting) return;
      isWaiting = true;
      setTimeout(() => {
        isWaiting = false;
      }, milliseconds);
      run.apply(owner, args);
    };
  },

  /** Prepares a share text for the clipboard: turns "\r\n" and "\r" into "\n", and removes spaces at both ends. */
  bzd(text?: string | null): string {
    return (text ?? '').replace(/\r\n?/g, '\n').trim();
  },
};
