let owner = '';

/** Whose data the mini app that was opened last shows. What outlives a screen is kept under this. */
export const presentOwner = () => owner;

export function setPresentOwner(next: string) {
  owner = next;
}
