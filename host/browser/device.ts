const sizes = { width: 390, height: 844, lowest: 667, widestWindow: 760 };

/** The phone that is played: a phone-sized window itself, or a phone standing in a wide one. */
export const device = {
  /** Height that the host keeps for its status bar, above the mini apps. */
  statusBar: 0,

  get framed(): boolean {
    return innerWidth > sizes.widestWindow;
  },

  get size() {
    if (!device.framed) return { width: innerWidth, height: innerHeight };
    const height = Math.max(sizes.lowest, Math.min(sizes.height, innerHeight - 32));
    return { width: sizes.width, height };
  },

  /** Slender phones have a notch, as the iPhones do. */
  get notch(): boolean {
    const { width, height } = device.size;
    return height > 2 * width;
  },
};
