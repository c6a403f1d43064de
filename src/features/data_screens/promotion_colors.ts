/** The colour of a promotion by its kind. */
export const promotionColors = new Map<string, string>([
  ['dm', '#4CAF50'],
  ['hot', '#F44336'],
  ['weekend', '#0091ea'],
  ['supplement', '#ff9800'],
]);
