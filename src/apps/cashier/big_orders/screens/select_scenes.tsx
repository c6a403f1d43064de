/*
 * Lets staff pick a product or a coupon for the order. Both scenes fill the generic `SelectPage`
 * with rows from a store, mark the row whose code equals the one in the `pay` slice, and dispatch
 * the choice. With `required` they first drop entries without a code. If no rows are left,
 * `NoChoices` explains why and offers to load again.
 */
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { formatCashierAmount, formatCashierYuan } from '#apps/cashier/shared/amounts.ts';
import { ErrorIndicator } from '#components/loading/ErrorIndicator.tsx';
import { LoadingView } from '#components/loading/LoadingView.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import type { Failure } from '#shell/failure_text.ts';
import { fromBelow, scene } from '#shell/router/router.ts';
import { useSlice } from '#store/hooks.ts';
import { CouponAction, PayAction, ProductAction } from '../store/actions';
import { products, useCoupons } from '../store/form_data';
import { pay } from '../store/pay';
import { SelectPage } from './SelectPage';

/**
 * Loading wins over the other two cases. After that a failure's own text is shown if there is one,
 * and `message` only if the load succeeded without choices.
 */
interface NoChoicesProps {
  store: { loading: boolean; error: Failure };
  message: string;
  reload: () => void;
}

/** Shown while the choices are loading, after a failed load, and if there are no choices. */
const NoChoices = ({ store: { loading, error }, message, reload }: NoChoicesProps) =>
  loading ? (
    <LoadingView />
  ) : (
    <ErrorIndicator message={error || message} onRetry={reload} style={styles.fill} />
  );

interface SelectProps {
  params?: {
    /** Leaves out entries without a code, such as the entry to use no coupon. */
    required?: boolean;
  };
}

/**
 * An entry with the code '' passes the filter only if `required` is not set: '' || !true is false,
 * '' || !undefined is true. The code also serves as the key, so two entries without a code would
 * clash.
 */
function ProductSelect({ params }: SelectProps) {
  // Reads the slice without loading it, so whoever opens the scene must have loaded the products.
  // Only the retry button dispatches a load here.
  const store = useSlice(products);
  // Before any choice this is undefined, and its code is too. That differs from '', so the entry
  // without a code isn't marked by mistake.
  const { product: current } = useSlice({ pay });
  const dispatch = useDispatch();
  return (
    <SelectPage
      title="选择活动商品"
      rows={store.result.filter(({ product_code }) => product_code || !params?.required)}
      keyOf={({ product_code }) => product_code}
      isCurrent={({ product_code }) => product_code === current?.product_code}
      onSelect={(product) => dispatch(ProductAction.selectProduct(product))}
      empty={
        <NoChoices
          store={store}
          message="暂无活动商品"
          reload={() => dispatch(products.load({}))}
        />
      }
      drawRow={({ product_name, price, stages, description }) => (
        <>
          <Text style={local.name}>{product_name}</Text>
          <View style={local.prices}>
            <Text style={local.price}>{formatCashierAmount(price)}</Text>
            {stages.map((stage) => (
              <Text key={stage} style={local.tag}>
                分{stage}期
              </Text>
            ))}
          </View>
          {!!description && <Text style={local.note}>{description}</Text>}
        </>
      )}
    />
  );
}

/**
 * Works like the product list, but `useCoupons` supplies both the rows and the `reload` for the
 * retry button. If `required` leaves only the entry for no coupon, the filter removes that as
 * well, and the page says that there are no coupons.
 */
function CouponSelect({ params }: SelectProps) {
  const store = useCoupons();
  const { coupon: current } = useSlice({ pay });
  const dispatch = useDispatch();
  // The value and the description of a coupon are optional. The `!!` matters for a value of 0: a
  // bare 0 before `&&` would itself be rendered, outside a `Text`.
  return (
    <SelectPage
      title="选择优惠券"
      rows={store.result.filter(({ code }) => code || !params?.required)}
      keyOf={({ code }) => code}
      isCurrent={({ code }) => code === current?.code}
      onSelect={(coupon) => {
        dispatch(CouponAction.selectCoupon(coupon));
        // A total agreed with the buyer belongs to the earlier choice of coupon, so it is dropped.
        // This also happens if the current coupon is chosen again.
        dispatch(PayAction.clearOrderTotal());
      }}
      empty={<NoChoices store={store} message="暂无可用优惠券" reload={store.reload} />}
      drawRow={({ name, coupon_definition: { discount, desc } }) => (
        <>
          <Text style={local.name}>{name}</Text>
          {!!discount.content_value && (
            <Text style={local.price}>{formatCashierYuan(discount.content_value)}</Text>
          )}
          {!!desc && <Text style={local.note}>{desc}</Text>}
        </>
      )}
    />
  );
}

/**
 * Neither scene needs `params`. Without them `required` counts as not set, and the list keeps its
 * entry without a code.
 */
export const productSelectScene = scene({
  key: 'productSelect',
  screen: ProductSelect,
  ...fromBelow,
});
export const couponSelectScene = scene({
  key: 'couponSelect',
  screen: CouponSelect,
  ...fromBelow,
});

/**
 * `prices` wraps, so a product with many instalment tags continues on a further line instead of
 * running out of the row.
 */
const local = StyleSheet.create({
  name: { fontSize: Theme.FONT_SIZE_LG, color: Theme.TEXT_COLOR },
  prices: { ...styles.layoutRowStartCenter, flexWrap: 'wrap', gap: Theme.PADDING_SM },
  price: { ...styles.number, fontSize: Theme.FONT_SIZE_LG, color: Theme.DANGER_COLOR },
  tag: {
    paddingHorizontal: 4,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Theme.DANGER_COLOR,
    borderRadius: 2,
    fontSize: 12,
    lineHeight: 18,
    color: Theme.DANGER_COLOR,
  },
  note: { fontSize: 12, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
});
