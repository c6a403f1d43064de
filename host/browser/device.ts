const phoneSize = { width: 390, minHeight: 667, maxHeight: 844 };
/** Wider windows show a frame around the phone, and the options beside it. */
const maxUnframedWidth = 760;

/** The simulated phone. It fills a narrow window. */
export const device = {
  /** Height of the host's status bar above the mini apps. The preview sets it for Android. */
  statusBarHeight: 0,

  get isFramed(): boolean {
    return innerWidth > maxUnframedWidth;
  },

  get size() {
    if (!device.isFramed) return { width: innerWidth, height: innerHeight };
    const { width, minHeight, maxHeight } = phoneSize;
    return { width, height: Math.max(minHeight, Math.min(maxHeight, innerHeight - 32)) };
  },

  /** Whether an iPhone of this size has a notch, as all tall ones do. */
  get hasNotch(): boolean {
    const { width, height } = device.size;
    return height > 2 * width;
  },
};
