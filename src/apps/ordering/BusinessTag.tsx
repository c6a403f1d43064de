import { Tag } from '#components/layout/Tag.tsx';
import { PurchaseOrderConstants } from '#features/purchase_orders/constants.ts';

const { PARTNER_PURCHASE, PARTNER_ONE_TIMES, QUOTA_ACTIVATION, EOS, EOS_LOAN } =
  PurchaseOrderConstants;

const subsidised = { label: '贴息', color: '#00ABE0', background: 'rgba(4, 154, 255, 0.14)' };
const free = { label: '免息', color: '#29CB6A', background: 'rgba(41, 203, 106, 0.14)' };
const platform = { ...free, label: '采货台' };

const tags: Record<string, typeof free> = {
  [PARTNER_PURCHASE]: subsidised,
  [PARTNER_ONE_TIMES]: subsidised,
  [QUOTA_ACTIVATION]: free,
  [EOS]: platform,
  [EOS_LOAN]: platform,
};

/** The word for who bears the interest of an order, if its kind of business has one. */
export const interestOf = (buzType = ''): string | undefined =>
  tags[buzType] === platform ? undefined : tags[buzType]?.label;

/** Centres the tag in a line with larger texts. */
const beside = { alignSelf: 'center' } as const;

/** The kind of business of an order. */
export function BusinessTag({ buzType = '' }: { buzType?: string }) {
  const tag = tags[buzType];
  return tag ? (
    <Tag color={tag.background} textColor={tag.color} style={beside}>
      {tag.label}
    </Tag>
  ) : null;
}
