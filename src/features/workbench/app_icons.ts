/*
 * Translates the back-end's icon names into glyph names by a fixed table, with one default glyph.
 */
import type { GlyphName } from '#components/icon/Glyph.tsx';

/** The back-end's icon names that we can draw. */
const appIcons: Record<string, GlyphName> = {
  assignment: 'clipboard-text',
  'account-balance-wallet': 'wallet',
  'card-giftcard': 'gift',
  event: 'calendar',
  history: 'history',
  home: 'home',
  'local-offer': 'tag',
  'local-shipping': 'truck',
  message: 'chat',
  notifications: 'bell',
  payment: 'credit-card-outline',
  people: 'account-multiple',
  person: 'account',
  phone: 'phone',
  poll: 'poll',
  receipt: 'receipt-text-outline',
  school: 'school',
  settings: 'cog',
  share: 'share-variant',
  'shopping-cart': 'cart',
  star: 'star',
  store: 'store',
  'trending-up': 'trending-up',
};

/**
 * Underscores become hyphens before the lookup: 'shopping_cart' finds 'shopping-cart' and gives
 * 'cart'. Without a name the key is '', which has no entry, so the default applies.
 */
export function appIcon(name?: string | null): GlyphName {
  return appIcons[name?.replaceAll('_', '-') ?? ''] ?? 'clipboard-text';
}
