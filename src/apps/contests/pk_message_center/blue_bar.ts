/**
 * Gives screens a blue navigation bar without a bottom border.
 */
export const BLUE = '#517EFF';

export const blueBar = { navBarStyle: { backgroundColor: BLUE, borderBottomWidth: 0 } };
