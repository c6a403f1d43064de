import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { Button } from '#components/buttons/Button.tsx';
import { Press } from '#components/buttons/Press.tsx';
import { Checkbox } from '#components/form/Checkbox.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Cell } from '#components/layout/Cell.tsx';
import { CellGroup } from '#components/layout/CellGroup.tsx';
import { ErrorIndicator } from '#components/loading/ErrorIndicator.tsx';
import { LoadingView } from '#components/loading/LoadingView.tsx';
import { Price } from '#components/text/Price.tsx';
import { Text } from '#components/text/Text.tsx';
import { scope } from '#features/own_shops/scope.ts';
import { formatFenPlain } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { Page } from '#shell/services/page.ts';
import { Toast } from '#shell/services/toast.ts';
import { isSameId } from '#store/answer.ts';
import { useLoaded, useSlice } from '#store/hooks.ts';
import { useSaving } from '#store/use_saving.ts';
import { PlusMemberOpenAction } from '../store/actions';
import { defaultGuide, plusMemberConfigs, plusMemberOpen } from '../store/customer';
import { canOpen, openParams, openPlus, updateMember } from '../store/opening';
import type { PlusBuyPlan } from '../store/plans';
import { babySexLabel, type MemberByPhone } from '../store/records';
import { ConfirmButton } from './ConfirmButton';
import { memberDetailScene } from './MemberDetailForm';
import { referrerListScene } from './ReferrerChoice';

/** Chooses the plan, the shop and the referrer, and opens PLUS. */
export function OpeningForm({ customer }: { customer: MemberByPhone }) {
  const { staff } = useLaunch();
  const dispatch = useDispatch();
  const router = useRouter();
  const chosen = useSlice({ plusMemberOpen });
  const plans = useLoaded(plusMemberConfigs, {});
  const own = useLoaded(defaultGuide, staff.phone);
  const launchShop = staff.shop.id == null ? null : staff.shop;
  const { shops } = useLoaded(scope, !launchShop && {});

  const isOnly = plans.result.length === 1;
  const plan = plans.result.find(
    ({ id, config_id }) =>
      isOnly ||
      (isSameId(id, chosen.selectedConfig?.id) &&
        isSameId(config_id, chosen.selectedConfig?.config_id)),
  );
  const shop = chosen.selectedShop ?? launchShop ?? shops[0];
  const guide = chosen.selectedGuide ?? own.result;
  const referrer = chosen.selectedType === 'guide' ? guide : chosen.selectedMember;
  const opening = { customer, plan, shop, referrer };
  const isComplete = canOpen(opening);
  const isOffline = customer.channel === 'offline';
  const missing = !customer.sex ? '请填写宝宝性别' : !customer.birthday && '宝宝生日/预产期';
  const unknown = isOffline && missing;
  const [upgrade, isUpgrading] = useSaving(updateMember, { stay: true });
  const [open, isOpening] = useSaving(openPlus, { stay: true });

  const confirm = async () => {
    const { phone, name, sex, birthday, member_no } = customer;
    if (unknown) return Toast.info(unknown, 1);
    if (!isComplete) return;
    const plus = openParams(opening, staff);
    if (isOffline) {
      const upgraded = await upgrade({ obj: { name, sex, birthday, phone, member_no } });
      if (!upgraded?.answer) return;
      plus.tl_id = upgraded.answer.tl_id;
    }
    await open({ plus, phone });
  };
  const chooseReferrer = () =>
    router.open(referrerListScene, { params: { shop, guide, customer } });

  return (
    <View style={local.form}>
      <CustomerCard
        customer={customer}
        onEdit={isOffline ? () => router.open(memberDetailScene) : undefined}
      />
      <CellGroup inset>
        <View style={local.heading}>
          <Text style={local.title}>选择PLUS套餐</Text>
          {!plan && !!plans.result.length && <Text style={local.fault}>请选择套餐</Text>}
        </View>
        {plans.loading && <LoadingView height={96} />}
        {!!plans.error && (
          <ErrorIndicator message={plans.error} onRetry={plans.reload} style={local.error} />
        )}
        {plans.loaded && !plans.result.length && <Text style={local.none}>暂无可开通的套餐</Text>}
        {plans.result.map((one) => (
          <PlanRow
            key={`${one.config_id} ${one.id}`}
            plan={one}
            isChosen={one === plan}
            onChoose={() => dispatch(PlusMemberOpenAction.setSelectedPlusMemberConfig(one))}
          />
        ))}
      </CellGroup>
      <CellGroup inset>
        <Cell
          title="门店"
          value={shop?.nickname || shop?.name || '选择推荐门店'}
          valueTextStyle={local.link}
          isLink
          onPress={chooseReferrer}
        />
        <Cell
          title="推荐人"
          value={referrer?.name || '选择推荐人'}
          valueTextStyle={local.link}
          isLink
          onPress={chooseReferrer}
        />
        <Cell title="代开期限" value={plan?.deadlineName} />
        <Cell title="代开金额" value={<Price value={Number(plan?.open_fee) / 100 || '--'} />} />
      </CellGroup>
      <View style={local.foot}>
        <ConfirmButton
          text={isOffline ? '升级并代开PLUS会员' : '代开PLUS会员'}
          loading={isUpgrading || isOpening}
          disabled={!isComplete && !unknown}
          onPress={confirm}
        />
      </View>
    </View>
  );
}

function CustomerCard({ customer, onEdit }: { customer: MemberByPhone; onEdit?: () => void }) {
  const { name, sex, birthday, phone } = customer;
  const detail = `/webapps/h5/member_detail_v2/app.html?rn=false&memberPhone=${encodeURIComponent(phone)}`;
  return (
    <CellGroup inset>
      <View style={local.customer}>
        <View style={local.person}>
          <Text style={[local.title, local.name]}>{name ? `姓名：${name}` : '姓名未填'}</Text>
          {onEdit && (
            <Press accessibilityLabel="修订会员信息" hitSlop={12} onPress={onEdit}>
              <Glyph name="pencil-square-o" color={Theme.DEPUTY_COLOR} />
            </Press>
          )}
          <Button
            link
            size="small"
            text="会员详情"
            style={local.more}
            textStyle={local.link}
            onPress={() => Page.jump(detail)}
          />
        </View>
        <Text style={local.detail}>宝宝性别：{babySexLabel(sex) ?? '暂无'}</Text>
        <Text style={local.detail}>宝宝生日/预产期：{birthday || '暂无'}</Text>
      </View>
    </CellGroup>
  );
}

interface PlanRowProps {
  plan: PlusBuyPlan;
  isChosen: boolean;
  onChoose: () => void;
}

const PlanRow = ({ plan, isChosen, onChoose }: PlanRowProps) => (
  <Press
    accessibilityRole="radio"
    accessibilityState={{ checked: isChosen }}
    disabled={isChosen}
    onPress={onChoose}
    style={local.plan}
  >
    <Checkbox touchable={false} value={isChosen} />
    <Text style={local.planName}>{plan.name}</Text>
    <Price value={Number(plan.open_fee) / 100} />
    <Text style={local.original}>¥{formatFenPlain(plan.original_fee)}</Text>
  </Press>
);

const local = StyleSheet.create({
  form: { gap: 12 },
  customer: { gap: 4, padding: 16 },
  person: { ...styles.layoutRowStartCenter, gap: 12 },
  name: { flex: 1 },
  title: { fontSize: 16, lineHeight: 24, fontWeight: '500', color: Theme.TEXT_COLOR },
  detail: { fontSize: 14, lineHeight: 20, color: Theme.PARAGRAPH_TEXT_COLOR },
  heading: { ...styles.layoutRowStartCenter, gap: 8, paddingTop: 12, paddingHorizontal: 16 },
  fault: { fontSize: 12, color: Theme.DANGER_COLOR },
  error: { paddingVertical: 16 },
  none: { padding: 16, color: Theme.CAPTION_TEXT_COLOR },
  plan: {
    ...styles.layoutRowStartCenter,
    gap: 8,
    minHeight: 48,
    paddingVertical: 6,
    paddingHorizontal: 16,
  },
  planName: { flex: 1, fontSize: 14, lineHeight: 20, color: Theme.TEXT_COLOR },
  original: {
    fontSize: 12,
    color: Theme.CAPTION_TEXT_COLOR,
    textDecorationLine: 'line-through',
  },
  link: { color: Theme.DEPUTY_COLOR },
  more: { paddingHorizontal: 0 },
  foot: { paddingHorizontal: 12, paddingBottom: 16 },
});
