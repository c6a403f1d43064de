/** Number of version parts that are compared, and the highest value of each. */
const VERSION_PARTS = 4;
const HIGHEST_PART = 9999;

/** Moves the decimal point. Multiplying by a power of ten would give rounding errors. */
function shift(value: number, places: number): number {
  const [digits, exponent = '0'] = String(value).split('e');
  return Number(`${digits}e${Number(exponent) + places}`);
}

/** Rounds half up, away from zero: 1.005 to 1.01, and -1.005 to -1.01. */
function toFixed(value: number, digits: number): number {
  // The 16th digit is only a rounding error of earlier calculations.
  const size = Number(Math.abs(value).toPrecision(15));
  const rounded = shift(Math.round(shift(size, digits)), -digits);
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

  /** Returns a function that ignores calls within the interval after the last accepted one. */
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

  /** Cleans up a share text for the clipboard: one kind of line break, no spaces at the ends. */
  bzd(text?: string | null): string {
    return (text ?? '').replace(/\r\n?/g, '\n').trim();
  },
};
