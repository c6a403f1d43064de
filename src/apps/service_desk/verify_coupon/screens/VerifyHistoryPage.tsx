/*
 * Shows past verifications page by page, under two tabs that switch between the user's own and all
 * of them. The chosen tab and the `kind` prop form the query of `couponUses`, so another tab asks
 * for another list. Each record passes through a thin card for its kind, which settles the tag and
 * the name, and then reaches one shared card that turns it into labelled rows.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Tabs } from '#components/bars/Tabs.tsx';
import { Cell } from '#components/layout/Cell.tsx';
import { CellGroup } from '#components/layout/CellGroup.tsx';
import { Tag } from '#components/layout/Tag.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { Indicator } from '#components/loading/Indicator.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { type CouponKind, type CouponUse, couponUses } from '../store/coupons';

/**
 * `value` goes to the back-end as `only_self`, so it is not a position: the first tab has 1 and
 * the second 0.
 */
const tabs = [
  { title: '我核销的', value: 1 as const },
  { title: '全部', value: 0 as const },
];
/** The tags of coupons, by `resource_type`. */
const couponLabels: Record<string, string> = { coupon: '代金券', ticket: '兑换券' };

/** The verified coupons, or proofs of orders. One tab shows those that the user has verified, the other all. */
function VerifyHistoryPage({ kind }: { kind: CouponKind }) {
  const [only_self, setOnlySelf] = useState<0 | 1>(1);
  const uses = useLoaded(couponUses, { kind, only_self });
  return (
    <View style={styles.navBodyStyle}>
      <Tabs data={tabs} value={only_self} onChange={({ value }) => setOnlySelf(value)} />
      <SimplePagedList
        store={uses}
        itemView={kind === 'proof' ? ProofUseCard : CouponUseCard}
        empty={<Indicator.Empty message="暂无销券历史" onRetry={uses.reload} />}
      />
    </View>
  );
}

interface Row {
  item: CouponUse;
}

/**
 * A proof gets a fixed tag and no `name`, so its head shows the tag with an empty text beside it.
 */
const ProofUseCard = ({ item }: Row) => <VerificationCard {...item} tag="提货券" />;
/**
 * The tag depends on the record here: `ticket` gives 兑换券, while a type that `couponLabels` doesn't
 * list gives undefined, and the card then leaves the tag out.
 */
const CouponUseCard = ({ item }: Row) => (
  <VerificationCard
    {...item}
    tag={couponLabels[item.resource_type]}
    name={item.resource?.definition?.name}
  />
);

interface VerificationCardProps extends CouponUse {
  tag?: string;
  /** The name of the coupon. */
  name?: string;
}

/**
 * `in` is a reserved word and can't name a variable, hence `shop`.
 */
function VerificationCard({
  tag,
  name,
  resource_type,
  resource,
  in: shop,
  by,
  at,
}: VerificationCardProps) {
  // A record may come without its resource or member. The empty object keeps the destructuring
  // from throwing.
  const { name: member, phone } = resource?.member ?? {};
  // The keys are the labels on the screen, and their order is the order of the rows. A row with an
  // empty value is left out below. A member "A" with phone "1" gives "A (1)", and one with neither
  // gives "", which drops the row.
  const facts = {
    券号: resource?.code,
    会员: [member, phone && `(${phone})`].filter(Boolean).join(' '),
    订单号: resource_type === 'proof' ? resource?.order_no : undefined,
    核销门店: shop?.name,
    核销人: by?.name,
    核销时间: Formatter.formatDateTime(at),
  };
  return (
    <View style={local.card}>
      <CellGroup inset>
        <Cell
          title={
            <View style={local.head}>
              {!!tag && <Tag>{tag}</Tag>}
              <Text style={local.name}>{name}</Text>
            </View>
          }
        />
        {Object.entries(facts).map(
          ([label, value]) =>
            !!value && <Cell key={label} size="small" border={false} title={label} value={value} />,
        )}
      </CellGroup>
    </View>
  );
}

export const verifyHistoryScene = scene({
  key: 'history',
  title: '销券历史',
  screen: VerifyHistoryPage,
});

const local = StyleSheet.create({
  card: { marginTop: Theme.PADDING_MD },
  head: { ...styles.layoutRowStartCenter, gap: Theme.PADDING_SM },
  name: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: Theme.TEXT_COLOR },
});
