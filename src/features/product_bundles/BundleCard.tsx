import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Text } from '#components/text/Text.tsx';
import { formatExactYuan } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { bundleIntroScene } from './ProductBundleIntroScreen';
import type { Bundle } from './product_bundles';

interface BundleCardProps {
  bundle: Bundle;
  /** Shown before the name. */
  mark?: ReactNode;
  /** Shown after the name. */
  note?: ReactNode;
}

/** A product bundle with its price, and a link to its introduction. */
export function BundleCard({ bundle, mark, note }: BundleCardProps) {
  const router = useRouter();
  const { id, name, selling_point, introduce, price, marked_price } = bundle;
  return (
    <View style={local.card}>
      <View style={styles.layoutRowStartCenter}>
        {mark}
        <Text style={local.name}>{name}</Text>
        {note}
      </View>
      {!!selling_point && <Text style={local.sellingPoint}>{selling_point}</Text>}
      {!!introduce && (
        <Text numberOfLines={3} style={local.introduce}>
          {introduce}
        </Text>
      )}
      <View style={local.footer}>
        <View style={local.prices}>
          <Text style={local.price}>
            <Text style={[styles.number, local.amount]}>{formatExactYuan(price ?? 0, '￥')}</Text>
            /年
          </Text>
          <Text style={local.markedPrice}>
            原价<Text style={local.struck}>{formatExactYuan(marked_price ?? 0, '￥')}</Text>
          </Text>
        </View>
        <Touchable
          accessibilityLabel={`${name}，更多详情`}
          onPress={() => router.open(bundleIntroScene, { package_id: id })}
          style={local.link}
        >
          <Text style={local.linkText}>更多详情</Text>
        </Touchable>
      </View>
    </View>
  );
}

const local = StyleSheet.create({
  card: {
    marginBottom: Theme.V_SPACING_MD,
    paddingTop: Theme.PADDING_LG,
    paddingHorizontal: Theme.PADDING_LG,
    borderRadius: Theme.RADIUS_SM,
    backgroundColor: Theme.WHITE,
  },
  name: {
    flexShrink: 1,
    marginRight: Theme.H_SPACING_SM,
    fontSize: Theme.FONT_SIZE_LG,
    fontWeight: 'bold',
    color: Theme.TEXT_COLOR,
  },
  sellingPoint: {
    marginTop: Theme.V_SPACING_SM,
    fontSize: Theme.FONT_SIZE_MD,
    fontWeight: 'bold',
    color: Theme.CAPTION_TEXT_COLOR,
  },
  introduce: {
    marginTop: Theme.V_SPACING_XS,
    fontSize: Theme.FONT_SIZE_SM,
    lineHeight: Theme.LINE_HEIGHT_SM,
    color: Theme.CAPTION_TEXT_COLOR,
  },
  footer: {
    flexDirection: 'row',
    alignItems: 'baseline',
    gap: Theme.H_SPACING_SM,
    marginTop: Theme.V_SPACING_XS,
  },
  prices: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    columnGap: Theme.H_SPACING_SM,
  },
  price: { fontSize: Theme.FONT_SIZE_SM, color: Theme.PRICE_COLOR },
  amount: { fontSize: 22 },
  markedPrice: { fontSize: Theme.FONT_SIZE_SM, color: Theme.CAPTION_TEXT_COLOR },
  struck: { textDecorationLine: 'line-through' },
  link: { height: 44, justifyContent: 'center' },
  linkText: { fontSize: Theme.FONT_SIZE_MD, color: Theme.CORVAN_PRIMARY_COLOR },
});
