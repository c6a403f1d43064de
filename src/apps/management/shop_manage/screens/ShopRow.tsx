/*
 * Draws one shop of the list as a card with its business state, manager, code and a link for its
 * payments. Two independent fields control it: `buz_state` selects the label and decides whether
 * the menu is offered, and `state` decides what `PaymentLink` shows. A press on the card opens the
 * detail, while the payment link leads to the codes or to the choice of an account.
 */
import { StyleSheet, View } from 'react-native';
import { RecordCard } from '#apps/management/RecordCard.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import type { ListedShop } from '#features/shop_records/shop_records.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { Notification } from '#shell/services/notification.ts';
import { ManagerPhone } from './ManagerPhone';
import { receiveAccountScene } from './ReceiveAccountPicker';
import { shopDetailScene } from './ShopDetailScreen';
import { receiveInfoScene } from './ShopReceiveInfo';

/**
 * The keys are the values of `buz_state`. A value that isn't listed gives undefined, and the card
 * then has neither a state label nor a menu. A new state must also be added to a tab in
 * `ShopHomeScreen`, or its shops won't be asked for.
 */
const businessStates: Record<string, { label: string; color: string; canOpen?: boolean }> = {
  opened: { label: '已上线', color: Theme.SUCCESS_COLOR },
  resting: { label: '已休业', color: Theme.DEPUTY_COLOR },
  closing: { label: '闭店中', color: Theme.WARNING_COLOR, canOpen: true },
  closed: { label: '已闭店', color: Theme.DANGER_COLOR, canOpen: true },
  preparing: { label: '待上线', color: Theme.CAPTION_TEXT_COLOR, canOpen: true },
};

// The states of a shop's aggregated payment.
const PAYMENT_REQUESTED = 0;
/**
 * This state controls both the label at the top of the card and the link to the codes.
 */
const PAYMENT_READY = 1;
const PAYMENT_MISSING = 4;

interface ShopRowProps {
  shop: ListedShop;
  /** Opens the menu that offers to open the shop for business. */
  onMore: () => void;
}

export function ShopRow({ shop, onMore }: ShopRowProps) {
  const router = useRouter();
  const { id, nickname, code, buz_state } = shop;
  // `canOpen` decides whether the card gets `onMore`: "closed" passes the handler on, while
  // "resting" passes undefined.
  const businessState = businessStates[buz_state];
  return (
    <RecordCard
      name={nickname}
      onPress={() => router.open(shopDetailScene, { params: { id } })}
      onMore={businessState?.canOpen && onMore}
      status={
        <>
          <Text style={local.payment}>{shop.state === PAYMENT_READY && '聚合已配置'}</Text>
          {businessState && (
            <Text style={[local.state, { color: businessState.color }]}>{businessState.label}</Text>
          )}
        </>
      }
    >
      <ManagerPhone manager={shop.manager} />
      <View style={local.line}>
        <Text style={local.text}>门店编码：{code}</Text>
        <View style={styles.fill} />
        <PaymentLink shop={shop} />
      </View>
    </RecordCard>
  );
}

/** Leads to the shop's payment codes, or to the choice of its receiving account. */
function PaymentLink({ shop: { id, state } }: { shop: ListedShop }) {
  const router = useRouter();
  // The codes are reachable just in this state. The other branches explain why there are none yet,
  // or show nothing.
  if (state === PAYMENT_READY) {
    return (
      <Touchable
        accessibilityLabel="门店聚合收款码"
        hitSlop={8}
        onPress={() => router.open(receiveInfoScene, { shop_id: id })}
        style={local.line}
      >
        <Text style={local.text}>门店聚合收款码:</Text>
        <Glyph name="qrcode-scan" size={20} color={Theme.TEXT_COLOR} />
      </Touchable>
    );
  }
  // This state is 0, so it must be compared with `===`. A test for truth would mix it up with a
  // missing state.
  if (state === PAYMENT_REQUESTED) {
    return (
      <>
        <Help text="当前聚合支付在申请中，预计3~5天可申请完成" />
        <Text style={local.text}>聚合支付申请中</Text>
      </>
    );
  }
  // After a change of account `withOtherAccount` sets `state` to undefined, which matches none of
  // the three constants. The row then shows no payment link until the list brings the new state.
  if (state !== PAYMENT_MISSING) return null;
  return (
    <>
      <Help text="此门店未配置聚合收单，请设置该门店收款对应的聚合收款账户" />
      <Touchable
        accessibilityRole="link"
        hitSlop={8}
        onPress={() => router.open(receiveAccountScene, { shop_id: id })}
      >
        <Text style={local.link}>去配置收款账户&gt;</Text>
      </Touchable>
    </>
  );
}

/**
 * The glyph is small, so the touch area is widened by 12 on each side: 18 + 12 + 12 = 42.
 */
const Help = ({ text }: { text: string }) => (
  <Touchable accessibilityLabel="说明" hitSlop={12} onPress={() => Notification.alert(text)}>
    <Glyph name="help-circle-outline" size={18} color={Theme.CAPTION_TEXT_COLOR} />
  </Touchable>
);

const local = StyleSheet.create({
  line: { ...styles.layoutRowStartCenter, gap: 6 },
  payment: { fontSize: 12, color: Theme.SUCCESS_COLOR },
  state: { fontSize: 13 },
  text: { fontSize: 13, lineHeight: 22, color: Theme.PARAGRAPH_TEXT_COLOR },
  link: { fontSize: 13, lineHeight: 22, color: Theme.PRIMARY_COLOR },
});
