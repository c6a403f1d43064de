/*
 * Draws one found coupon or pickup proof for checking before it is verified, and decides whether
 * it may be verified. Whether `order` is present tells the two apart throughout: a coupon shows
 * its name and description, a proof the goods of its order. The card has no actions of its own;
 * the parent passes the buttons as children and uses `isVerifiable` to disable the confirming one.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Cell } from '#components/layout/Cell.tsx';
import { CellGroup } from '#components/layout/CellGroup.tsx';
import { ProductImage } from '#components/picture/ProductImage.tsx';
import { Price } from '#components/text/Price.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import type { CouponInfo } from '../store/coupons';

/** Coupons can always be verified by a scan, pickup proofs only if their order has the scene "di". */
const supportsScan = ({ order }: CouponInfo) => !order || order.scene === 'di';

/**
 * `is_finished` blocks proofs only. A coupon that is already used still returns true, while its
 * card shows the title "该券码已被核销。".
 */
export function isVerifiable(coupon: CouponInfo): boolean {
  const isPickupProof = !!coupon.order;
  // The back-end checks whether a coupon is still valid.
  if (!isPickupProof) return true;
  // Both conditions must hold: an unfinished proof with the scene "di" gives true, the same proof
  // once finished gives false, and another scene gives false in either case.
  return supportsScan(coupon) && !coupon.is_finished;
}

interface CouponCardProps {
  coupon: CouponInfo;
  /** The buttons. */
  children: ReactNode;
}

/** A coupon, or a pickup proof with the goods of its order. */
export function CouponCard({ coupon, children }: CouponCardProps) {
  // The description falls back to `desc` when `use_norm` is empty as well as when it is missing.
  // The count of goods below uses `??` instead, so that a count of 0 shows as "x 0" and only a
  // missing one as "x -".
  const { code, phone, is_finished, name, use_norm, desc, order } = coupon;
  return (
    <View style={local.block}>
      <Text style={local.notice}>
        {supportsScan(coupon) ? '请确认以下信息。' : '当前订单不支持扫码核销。'}
      </Text>
      <CellGroup
        inset
        title={is_finished ? <Text style={local.finished}>该券码已被核销。</Text> : undefined}
      >
        {!order && <Cell title="券名称" value={name} />}
        <Cell title="券号" value={code} />
        {!order && <Cell title="券说明" value={use_norm || desc} />}
        <Cell title="会员手机号" value={phone} />
        {order && <Cell title="商品信息" />}
        {order?.order_items.map(({ product, price, num }, index) => (
          <View key={index} style={local.item}>
            <ProductImage size="small" images={product?.images} />
            <Text numberOfLines={2} style={local.name}>
              {product?.name}
            </Text>
            <View style={local.figures}>
              <Price value={price} />
              <Text style={local.count}>x {num ?? '-'}</Text>
            </View>
          </View>
        ))}
      </CellGroup>
      <View style={local.buttons}>{children}</View>
    </View>
  );
}

const local = StyleSheet.create({
  block: { gap: Theme.PADDING_SM },
  notice: {
    marginHorizontal: Theme.PADDING_MD,
    fontSize: 14,
    lineHeight: 20,
    color: Theme.IMPORTANT_COLOR,
  },
  finished: { fontSize: 14, lineHeight: 20, color: Theme.WARNING_COLOR },
  item: {
    ...styles.layoutRowStartCenter,
    gap: Theme.PADDING_SM,
    paddingHorizontal: Theme.CELL_HORIZONTAL_PADDING,
    paddingBottom: Theme.PADDING_MD,
  },
  name: { flex: 1, fontSize: 14, lineHeight: 20, color: Theme.TEXT_COLOR },
  figures: { alignItems: 'flex-end' },
  count: { fontSize: 13, lineHeight: 20, color: Theme.CAPTION_TEXT_COLOR },
  buttons: { gap: Theme.PADDING_SM, paddingHorizontal: Theme.PADDING_MD },
});
