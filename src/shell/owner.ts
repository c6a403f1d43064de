let owner = '';
let retailer = '';

/** Whose data the mini app that was opened last shows. What outlives a screen is kept under this. */
export const presentOwner = () => owner;

/**
 * The retailer, or the partner, whom that user works for: what belongs to all its people, such as an open order, is
 * kept under this.
 */
export const presentRetailer = () => retailer;

export function setPresentOwner(next: string, nextRetailer = next) {
  owner = next;
  retailer = nextRetailer;
}
