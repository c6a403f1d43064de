const sizes = { width: 390, height: 844, lowest: 667, widestWindow: 760 };

/** Size of the simulated phone. On a narrow window it fills the window, otherwise it is drawn inside. */
export const device = {
  /** Height of the host's status bar above the mini apps. */
  statusBar: 0,

  get framed(): boolean {
    return innerWidth > sizes.widestWindow;
  },

  get size() {
    if (!device.framed) return { width: innerWidth, height: innerHeight };
    const height = Math.max(sizes.lowest, Math.min(sizes.height, innerHeight - 32));
    return { width: sizes.width, height };
  },

  /** Whether the phone has a notch. Tall ones do, as iPhones. */
  get notch(): boolean {
    const { width, height } = device.size;
    return height > 2 * width;
  },
};
