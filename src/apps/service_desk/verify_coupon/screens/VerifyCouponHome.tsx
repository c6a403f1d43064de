/*
 * Takes a code that was typed or scanned, searches for the matching coupons or proofs, and
 * verifies the one that is confirmed. `code` is the text in the field, while `lookup` is what has
 * been asked for; only `lookup` drives the query, so typing alone starts no search. From a found
 * card the path splits: normally the shop picker supplies the shop, but across retailers the first
 * loaded shop is taken after a question. Both paths meet in `verifyIn`, which sends the request
 * and passes its outcome to `VerifyResult`.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { Tabs } from '#components/bars/Tabs.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { Field } from '#components/form/Field.tsx';
import { CellGroup } from '#components/layout/CellGroup.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadFailed } from '#components/loading/LoadFailed.tsx';
import { Text } from '#components/text/Text.tsx';
import { formatYuan } from '#shell/common/money.ts';
import { noop } from '#shell/common/noop.ts';
import { questionWithDetails } from '#shell/common/question_with_details.ts';
import { Regex } from '#shell/common/regex.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { failureOrDefault } from '#shell/failure_text.ts';
import { useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import { useStillHere } from '#shell/router/use_still_here.ts';
import { Notification } from '#shell/services/notification.ts';
import { Scanner } from '#shell/services/scanner.ts';
import { Toast } from '#shell/services/toast.ts';
import { useLoaded } from '#store/hooks.ts';
import { type Outcome, saveErrorText } from '#store/submit.ts';
import { useSaving } from '#store/use_saving.ts';
import {
  type CouponInfo,
  type CouponKind,
  type CouponUse,
  foundCoupons,
  type Shop,
  verificationShops,
  verifyCoupon,
} from '../store/coupons';
import { CouponCard, isVerifiable } from './CouponCard';
import { verifyHistoryScene } from './VerifyHistoryPage';
import { VerifyResult } from './VerifyResult';
import { verificationShopScene } from './VerifyShopPicker';

const kindNames: Record<CouponKind, string> = { coupon: '兑换券', proof: '提货券' };
const tabs = [
  { title: kindNames.coupon, value: 'coupon' as const },
  { title: kindNames.proof, value: 'proof' as const },
];

interface VerifyCouponHomeProps {
  /** Takes proofs of any retailer, but no coupons. The user's first shop verifies them. */
  acrossRetailers?: boolean;
}

/** Finds the coupon or proof of a customer, and verifies it. */
export function VerifyCouponHome({ acrossRetailers = false }: VerifyCouponHomeProps) {
  const router = useRouter();
  // Across retailers the tabs, the only place that changes the kind, aren't drawn, so it stays
  // "proof".
  const [kind, setKind] = useState<CouponKind>(acrossRetailers ? 'proof' : 'coupon');
  const [code, setCode] = useState('');
  /** The code to search for. A new attempt searches again, even for the same code. */
  const [lookup, setLookup] = useState({ attempt: 0, code: '' });
  // False takes the place of a query while there is no code to search for. `attempt` is part of
  // the query, which is what makes a repeated search differ from the one before.
  const coupons = useLoaded(foundCoupons, !!lookup.code && { ...lookup, kind, acrossRetailers });
  const shops = useLoaded(verificationShops, { acrossRetailers });
  const [lastShop, setLastShop] = useState<Shop>();
  const [verify] = useSaving(verifyCoupon, { stay: true });
  // Null while there is nothing to show, an empty object while the answer is awaited, and then the
  // outcome with its data or error.
  const [result, setResult] = useState<Partial<Outcome<CouponUse | null>> | null>(null);

  useSceneBar({
    right: (
      <NavBarButton text="销券历史" onPress={() => router.open(verifyHistoryScene, { kind })} />
    ),
  });
  // Runs when the error changes and not on each render, so typing after a failed search doesn't
  // bring the message up again.
  useEffect(() => {
    if (coupons.error) Notification.alert(failureOrDefault(coupons.error));
  }, [coupons.error]);

  const find = (text: string) => {
    const cleaned = Regex.formatCode(text);
    if (!cleaned) return Toast.info('请先填写或扫描券号!');
    // A first search for "A1" gives attempt 1, and pressing the button again gives attempt 2 with
    // the same code.
    setLookup(({ attempt }) => ({ attempt: attempt + 1, code: cleaned }));
  };
  /** Clears the found coupons when the code changes, so that the wrong coupon can't be verified. */
  const changeCode = (text: string) => {
    setCode(text);
    // Compares the cleaned text, because `lookup` holds cleaned codes; an edit that cleaning
    // removes keeps the found coupons. The attempt number is kept while the code is emptied.
    // Starting again from 0 would make the next search for "A1" equal to an earlier query.
    if (Regex.formatCode(text) !== lookup.code) setLookup(({ attempt }) => ({ attempt, code: '' }));
  };
  const reset = () => changeCode('');
  const ifStillHere = useStillHere(kind);
  // A scan that is rejected ends in `noop`, and the field and the found coupons stay as they were.
  const scan = () =>
    ifStillHere(Scanner.scan()).then((text) => {
      setCode(text);
      // Gets the text as an argument, since `code` still has its old value until the next render.
      find(text);
    }, noop);

  const verifyIn = async (shop: Shop, { id, code, phone }: CouponInfo) => {
    setResult({}); // covers the screen until the answer comes
    const outcome = await verify({ id, code, phone, shop, kind, acrossRetailers });
    if (!outcome) return;
    setResult(outcome);
    const { error } = outcome;
    if (!error) return;
    // With an unknown outcome the verification may have gone through, so the title claiming a
    // failure is left out.
    const title = error.isOutcomeUnknown ? undefined : '核销失败';
    Notification.alert({ title, message: saveErrorText(error, '核销失败') });
  };
  const verifyInChosenShop = (coupon: CouponInfo) =>
    router.open(verificationShopScene, {
      chosen: lastShop,
      reload: shops.reload,
      onConfirm: (shop: Shop) => {
        // Remembered so that the picker can preselect it for the next coupon. The verification
        // gets `shop` itself, because `lastShop` changes only with the next render.
        setLastShop(shop);
        void verifyIn(shop, coupon);
      },
    });
  const verifyInFirstShop = async (coupon: CouponInfo) => {
    // Undefined if the list is empty; the message then ends the attempt before anything is asked
    // or sent.
    const [shop] = shops.result;
    if (!shop) return Toast.info('请选择核销门店');
    // No picker is shown on this path, so this question is where the user sees which shop will
    // verify the proof.
    const details = [shop.name, `券号${coupon.code}`, totalText(coupon)];
    const question = questionWithDetails('您确认核销吗？', ...details);
    if (await Notification.confirm(question)) void verifyIn(shop, coupon);
  };

  return (
    <View style={styles.navBodyStyle}>
      {!acrossRetailers && (
        <Tabs
          data={tabs}
          value={kind}
          onChange={({ value }) => {
            setKind(value);
            // Empties the field and the lookup. Otherwise the code of the old tab would be
            // searched for again as the other kind.
            reset();
          }}
        />
      )}
      <ScrollView contentContainerStyle={styles.groups} keyboardShouldPersistTaps="handled">
        <Tip name={acrossRetailers ? '订单' : kindNames[kind]} />
        {!!shops.error && !shops.loading && <LoadFailed onRetry={shops.reload} />}
        <CellGroup inset>
          <Field
            label="券号"
            labelWidth={48}
            value={code}
            onChange={changeCode}
            placeholder={acrossRetailers ? '请填写顾客完整手机号或扫券号' : '请填写或扫描券号'}
            center
            rightIcon={
              <Button
                link
                size="mini"
                type="primary"
                icon="Scan"
                accessibilityLabel="扫描券号"
                onPress={scan}
              />
            }
          />
        </CellGroup>
        <View style={local.buttons}>
          <Button
            block
            type="primary"
            text="验证"
            loading={coupons.loading}
            loadingText="验证中..."
            onPress={() => find(code)}
          />
        </View>
        {coupons.result.map((coupon) => (
          <CouponCard key={coupon.id} coupon={coupon}>
            <Button
              block
              type="primary"
              text="确认核销"
              disabled={!isVerifiable(coupon)}
              onPress={() =>
                acrossRetailers ? verifyInFirstShop(coupon) : verifyInChosenShop(coupon)
              }
            />
            <Button block text="取消" onPress={reset} />
          </CouponCard>
        ))}
      </ScrollView>
      <VerifyResult
        result={result}
        onBack={() => setResult(null)}
        onConfirm={() => {
          // Confirming also clears the code and with it the verified coupon. Going back hides only
          // the result and leaves the found coupons on the screen.
          setResult(null);
          reset();
        }}
      />
    </View>
  );
}

/** The total price of a proof's goods. The total is "-" if a price is missing, and the question then leaves it out. */
function totalText({ order }: CouponInfo): string | null {
  const items = order?.order_items ?? [];
  // Two goods at 12.5 and one at 3 give 28. An undefined price or count becomes NaN, which carries
  // through the rest of the sum.
  const total = items.reduce((sum, { price, num }) => sum + Number(price) * Number(num), 0);
  // Tests the number of goods and not the total, so goods that cost 0 still show an amount, while
  // a coupon without an order gives null.
  return items.length > 0 ? formatYuan(total) : null;
}

/** Explains the steps of a verification. */
const Tip = ({ name }: { name: string }) => (
  <View style={local.tip}>
    <Text style={local.tipTitle}>销{name}流程:</Text>
    <Text style={local.tipText}>
      扫描顾客手机上的{name}，确认{name}
      信息无误后，选择核销门店，确认核销即可完成销券，销券成功后系统会自动生成销券记录。
    </Text>
  </View>
);

const local = StyleSheet.create({
  tip: {
    marginHorizontal: Theme.PADDING_MD,
    padding: Theme.PADDING_MD,
    gap: Theme.PADDING_XS,
    borderRadius: Theme.RADIUS_SM,
    backgroundColor: Theme.OPACITY_PRIMARY_COLOR,
  },
  tipTitle: { fontSize: 14, lineHeight: 20, fontWeight: '600', color: Theme.TEXT_COLOR },
  tipText: { fontSize: 13, lineHeight: 20, color: Theme.PARAGRAPH_TEXT_COLOR },
  buttons: { paddingHorizontal: Theme.PADDING_MD },
});
