import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { Button } from '#components/buttons/Button.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { TextInput } from '#components/text/Text.tsx';
import { Regex } from '#shell/common/regex.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { scene } from '#shell/router/router.ts';
import { Toast } from '#shell/services/toast.ts';
import { useLoaded } from '#store/hooks.ts';
import { order, RefundAction } from './refund';
import { SearchedOrder } from './SearchedOrder';

interface RefundScreenProps {
  /** The order number, if it was scanned before the screen opened. */
  refundCode?: string;
}

/** Finds a payment by its order number, and refunds it. */
export function RefundScreen({ refundCode = '' }: RefundScreenProps) {
  const [text, setText] = useState(refundCode);
  /** The order number of the last search. Null before the first search. */
  const [searchedNo, setSearchedNo] = useState(refundCode || null);
  const store = useLoaded(order, searchedNo);
  const dispatch = useDispatch();

  const search = (typed: string) => {
    const orderNo = Regex.formatCode(typed);
    setText(orderNo);
    if (!orderNo) return Toast.info('请输入交易订单号');
    // Unlike a refresh, this also forgets the last refund.
    if (orderNo === searchedNo) dispatch(order.load(orderNo));
    else setSearchedNo(orderNo);
  };
  const scan = () => {
    const hideToast = Toast.waiting('加载中...');
    // A cancelled scan doesn't call back.
    setTimeout(hideToast, 2000);
    dispatch(
      RefundAction.scanRefundCode({
        callbackFn(code) {
          hideToast();
          search(code);
        },
      }),
    );
  };

  return (
    <View style={local.page}>
      <View style={local.bar}>
        <TextInput
          value={text}
          onChangeText={setText}
          placeholder="请输入交易订单号或点击右侧扫一扫"
          placeholderTextColor={Theme.DISABLED_TEXT_COLOR}
          style={[local.input, !text && local.hint]}
        />
        <Touchable accessibilityLabel="扫一扫" hitSlop={10} onPress={scan}>
          <Glyph name="credit-card-scan" size={25} color={Theme.GRAY_6} />
        </Touchable>
        <Button size="small" type="primary" text="搜索" onPress={() => search(text)} />
      </View>
      {searchedNo !== null && <SearchedOrder store={store} searchedNo={searchedNo} scan={scan} />}
    </View>
  );
}

/** The scene for refunds. A mini app can give it another title. */
export const refundScene = scene({
  key: 'refund',
  title: '订单信息',
  screen: RefundScreen,
  fromBelow: true,
  swipeBack: false,
});

const local = StyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.WHITE },
  bar: {
    ...styles.layoutRowStartCenter,
    gap: Theme.PADDING_SM,
    padding: Theme.PADDING_MD,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
  },
  input: {
    flex: 1,
    height: 36,
    paddingHorizontal: Theme.PADDING_SM,
    paddingVertical: 0,
    borderRadius: Theme.RADIUS_SM,
    fontSize: Theme.BASE_FONT_SIZE,
    color: Theme.TEXT_COLOR,
    backgroundColor: Theme.GRAY_1,
  },
  // A smaller text, so that the placeholder isn't cut off on small phones.
  hint: { fontSize: 12 },
});
