import { Tag } from '#components/layout/Tag.tsx';
import { PurchaseOrderConstants } from '#features/purchase_orders/constants.ts';

const { PARTNER_PURCHASE, PARTNER_ONE_TIMES, QUOTA_ACTIVATION, EOS, EOS_LOAN } =
  PurchaseOrderConstants;

const blue = { color: '#00ABE0', background: 'rgba(4, 154, 255, 0.14)' };
const green = { color: '#29CB6A', background: 'rgba(41, 203, 106, 0.14)' };

const subsidised = { label: '贴息', ...blue };
const orderingPlatform = { label: '采货台', ...green };

type Tags = Record<string, typeof subsidised>;

const interestTags: Tags = {
  [PARTNER_PURCHASE]: subsidised,
  [PARTNER_ONE_TIMES]: subsidised,
  [QUOTA_ACTIVATION]: { label: '免息', ...green },
};
const tags: Tags = {
  ...interestTags,
  [EOS]: orderingPlatform,
  [EOS_LOAN]: orderingPlatform,
};

/** Returns "贴息" or "免息", or undefined for orders without special interest terms. */
export const interestTerms = (buzType = ''): string | undefined => interestTags[buzType]?.label;

/** Marks orders with special interest terms, and those from the ordering platform. */
export function BusinessTag({ buzType = '' }: { buzType?: string }) {
  const tag = tags[buzType];
  return tag ? (
    <Tag color={tag.background} textColor={tag.color} style={{ alignSelf: 'center' }}>
      {tag.label}
    </Tag>
  ) : null;
}
