/** Parts of a version that count, and how high each may go. */
const VERSION_PARTS = 4;
const HIGHEST_PART = 9999;

/** Moves the decimal point, which multiplying by powers of ten doesn't do exactly. */
function shift(value: number, places: number): number {
  const [digits, exponent = '0'] = String(value).split('e');
  return Number(`${digits}e${Number(exponent) + places}`);
}

/** Rounds as people do: 1.005 to 1.01, and -1.005 to -1.01. */
function toFixed(value: number, digits: number): number {
  // The 16th digit is only what earlier arithmetic left behind.
  const size = Number(Math.abs(value).toPrecision(15));
  const rounded = shift(Math.round(shift(size, digits)), -digits);
  return value < 0 ? 0 - rounded : rounded;
}

export const Utils = {
  toFixed,

  /** A number that orders versions: "2.30.2" is above "2.29". */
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

  /** Drops the calls that come sooner than this after one that went through. */
  throttle<Args extends unknown[]>(
    run: (...args: Args) => unknown,
    milliseconds: number,
    owner?: unknown,
  ): (...args: Args) => void {
    let resting = false;
    return (...args) => {
      if (resting) return;
      resting = true;
      setTimeout(() => {
        resting = false;
      }, milliseconds);
      run.apply(owner, args);
    };
  },

  /** A share text as it goes to the clipboard: one kind of line break, no blank edges. */
  bzd(text?: string | null): string {
    return (text ?? '').replace(/\r\n?/g, '\n').trim();
  },
};
