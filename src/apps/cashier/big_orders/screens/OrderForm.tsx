import type { RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { PlanRow } from '#apps/cashier/PlanRow.tsx';
import { formatCollected } from '#apps/cashier/trades/amounts.ts';
import { Button } from '#components/buttons/Button.tsx';
import { Press } from '#components/buttons/Press.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { Text, TextInput, type TextInputProps } from '#components/text/Text.tsx';
import { formatMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { useSlice } from '#store/hooks.ts';
import { products, type useCoupons } from '../store/form_data';
import { amountOf, discountOf, OrderAction, order, type Stage } from '../store/order_form';
import { rewardScene } from './RewardQRCodePage';
import { couponSelectScene, productSelectScene } from './select_scenes';
import { useProductScan } from './use_product_scan';

const steps = [
  '第一步：扫描或手动输入分期付商品码',
  '第二步：填写顾客手机号',
  '第三步：选择分期支付方式',
  '第四步：引导顾客扫描分期付二维码，完成付款',
];

type Input = RefObject<TextInput | null>;

type Coupons = ReturnType<typeof useCoupons>;

interface OrderFormProps {
  mobile: Input;
  name: Input;
  coupons: Coupons;
}

/** What is sold, to whom, and how it is paid. */
export function OrderForm({ mobile, name, coupons }: OrderFormProps) {
  const present = useSlice({ order });
  const { product, member, stage } = present;
  const dispatch = useDispatch();
  const router = useRouter();
  const scan = useProductScan(useSlice(products).result);
  const amount = amountOf(present);
  const ways: [stage: Stage, title: string, note: string][] = [
    ...(product?.stages ?? [])
      .filter((count) => count > 0)
      .map((count): [number, string, string] => [
        count,
        `花呗分${count}期支付`,
        `${formatCollected(amount / count)}元 x ${count}期`,
      ]),
    ['aliPay', '支付宝一次性支付', '顾客扫描二维码付款'],
    [0, '微信一次性支付', '扫描顾客微信付款码'],
  ];
  return (
    <ScrollView contentContainerStyle={local.page} keyboardShouldPersistTaps="handled">
      <Text style={local.caption}>活动商品</Text>
      <Choice
        title={product?.product_name ?? '暂无活动商品'}
        value={product ? formatMoney(product.price) : ''}
        isPrice
        onPress={() => router.open(productSelectScene)}
      />
      <View style={local.scans}>
        <Button size="small" text="手动输入" onPress={() => scan(true)} />
        <Button size="small" type="primary" text="扫描商品码" onPress={() => scan(false)} />
      </View>
      <Text style={local.caption}>顾客信息</Text>
      <MemberInput
        ref={mobile}
        label="手机号"
        value={member.member_mobile}
        keyboardType="phone-pad"
        placeholder="请填写顾客手机号"
        onChangeText={(text) => {
          dispatch(OrderAction.changeMemberInfo({ member_mobile: text.trim() }));
          // It is complete.
          if (text.length === 11) mobile.current?.blur();
        }}
      />
      <MemberInput
        ref={name}
        label="姓名"
        value={member.member_name}
        placeholder="请填写顾客姓名"
        onChangeText={(text) =>
          // Names may have a space in the middle.
          dispatch(OrderAction.changeMemberInfo({ member_name: text.trimStart() }))
        }
      />
      <CouponChoice {...coupons} />
      {!!present.orderTotal && (
        <View style={local.row}>
          <Text style={local.label}>调整后实付</Text>
          <Text style={[local.value, local.price]}>{formatMoney(present.orderTotal)}</Text>
        </View>
      )}
      <Text style={local.caption}>支付方式</Text>
      {ways.map(([way, title, note]) => (
        <PlanRow
          key={way}
          title={title}
          note={note}
          isChosen={way === stage}
          onPress={() => dispatch(OrderAction.selectStage(way))}
        />
      ))}
      <View style={local.help}>
        <Text style={local.heading}>花呗分期付操作说明：</Text>
        {steps.map((step) => (
          <Text key={step} style={local.step}>
            {step}
          </Text>
        ))}
        <Text style={[local.step, local.warning]}>
          注：如果顾客无法使用花呗分期，可扫描顾客支付宝、微信付款码一次性支付
        </Text>
        <Press hitSlop={8} onPress={() => router.open(rewardScene)}>
          <Text style={local.link}>扫码领奖励</Text>
        </Press>
      </View>
    </ScrollView>
  );
}

function CouponChoice({ loading, error, result }: Coupons) {
  const { member, coupon } = useSlice({ order });
  const router = useRouter();
  if (member.member_mobile.length !== 11) return null;
  const none = error ? '查询失败，点击重试' : result.length ? '不使用券' : '暂无可用优惠券';
  const value = coupon?.code ? `${coupon.name} ${formatMoney(-discountOf({ coupon }))}` : none;
  return (
    <Choice
      title="优惠券"
      value={loading ? '查询中' : value}
      isPrice={!!coupon?.code}
      onPress={() => router.open(couponSelectScene)}
    />
  );
}

interface ChoiceProps {
  title: string;
  value: string;
  isPrice?: boolean;
  onPress: () => void;
}

const Choice = ({ title, value, isPrice, onPress }: ChoiceProps) => (
  <Press onPress={onPress} style={local.row}>
    <Text style={local.title}>{title}</Text>
    <Text style={[local.value, isPrice && local.price]}>{value}</Text>
    <Glyph name="chevron-right" size={20} color={Theme.GRAY_5} />
  </Press>
);

const MemberInput = ({ label, ...input }: TextInputProps & { label: string; ref: Input }) => (
  <View style={local.row}>
    <Text style={local.label}>{label}</Text>
    <TextInput
      accessibilityLabel={label}
      placeholderTextColor={Theme.DISABLED_TEXT_COLOR}
      style={local.input}
      {...input}
    />
  </View>
);

const local = StyleSheet.create({
  page: { paddingBottom: Theme.PADDING_LG },
  caption: {
    padding: Theme.PADDING_LG,
    paddingBottom: Theme.PADDING_SM,
    fontSize: 14,
    color: Theme.CAPTION_TEXT_COLOR,
  },
  row: {
    ...styles.layoutRowStartCenter,
    gap: Theme.PADDING_SM,
    minHeight: 52,
    paddingHorizontal: Theme.PADDING_LG,
    paddingVertical: Theme.PADDING_SM,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
    backgroundColor: Theme.WHITE,
  },
  title: { flexShrink: 1, flexGrow: 1, fontSize: 16, color: Theme.TEXT_COLOR },
  label: { width: 80, fontSize: 16, color: Theme.TEXT_COLOR },
  // An amount stays in one line; a long name beside it wraps.
  value: { maxWidth: '70%', marginLeft: 'auto', fontSize: 16, color: Theme.CAPTION_TEXT_COLOR },
  price: { color: Theme.DANGER_COLOR },
  input: { flex: 1, minWidth: 0, height: 36, fontSize: 16, color: Theme.TEXT_COLOR },
  scans: {
    flexDirection: 'row',
    justifyContent: 'flex-end',
    gap: Theme.PADDING_SM,
    paddingHorizontal: Theme.PADDING_LG,
    paddingVertical: Theme.PADDING_SM,
    backgroundColor: Theme.WHITE,
  },
  help: { gap: Theme.PADDING_SM, padding: Theme.PADDING_LG },
  heading: { fontSize: 14, color: Theme.TEXT_COLOR },
  step: { fontSize: 12, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
  warning: { color: Theme.DANGER_COLOR },
  link: { fontSize: 14, lineHeight: 24, color: Theme.PRIMARY_COLOR },
});
