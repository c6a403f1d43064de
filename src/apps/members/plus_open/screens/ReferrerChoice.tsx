import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Cell } from '#components/layout/Cell.tsx';
import { ErrorIndicator } from '#components/loading/ErrorIndicator.tsx';
import { LoadingView } from '#components/loading/LoadingView.tsx';
import type { Shop } from '#components/picker/ShopPickerModal.tsx';
import { ShopSelect } from '#components/picker/ShopSelect.tsx';
import { ActionSheet, type ActionSheetRef } from '#components/popups/ActionSheet.tsx';
import { Text } from '#components/text/Text.tsx';
import { scope } from '#features/own_shops/scope.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { isMobileNumber } from '#shell/common/validator.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { isSameId } from '#store/answer.ts';
import { useLoad, useLoaded, useSlice } from '#store/hooks.ts';
import { PlusMemberOpenAction } from '../store/actions';
import { plusMemberOpen, referrerMember, type Search, searchOf } from '../store/customer';
import type { MemberByPhone, Referrer, ReferrerType } from '../store/records';
import { Blank } from './Blank';
import { ConfirmButton } from './ConfirmButton';
import { PhoneSearch } from './PhoneSearch';
import { ReferrerGuideList } from './ReferrerGuideList';

interface ReferrerChoiceProps {
  /** What was chosen so far. */
  params: { shop?: Shop | null; guide?: Referrer | null; customer: MemberByPhone };
}

const types: Record<ReferrerType, string> = { guide: '导购', member: '会员' };

/** Chooses the shop of an opening, and who referred the customer. */
export function ReferrerChoice({ params: { customer, ...given } }: ReferrerChoiceProps) {
  const dispatch = useDispatch();
  const router = useRouter();
  const sheet = useRef<ActionSheetRef>(null);
  const { selectedType, selectedMember } = useSlice({ plusMemberOpen });
  const [type, setType] = useState(selectedType);
  const [guide, setGuide] = useState(given.guide);
  const [picked, setPicked] = useState(given.shop);
  const [phone, setPhone] = useState((type === 'member' && selectedMember?.phone) || '');
  const search = searchOf(useSlice({ referrerMember }), phone);
  const { shops, loading, refreshing, error, reload } = useLoaded(scope, {});
  const shop = picked ?? shops[0];

  const isGuide = type === 'guide';
  const isSelf = isGuide ? isSameId(guide?.tl_id, customer.tl_id) : phone === customer.phone;
  const find = () => {
    if (isMobileNumber(phone) && !isSelf) {
      dispatch(PlusMemberOpenAction.searchReferrerMember(phone));
    }
  };
  useLoad(find);
  const hasReferrer = isGuide ? !!guide : search.result?.channel === 'plus';
  const canConfirm = !!shop && hasReferrer && !isSelf;

  const choose = (next: ReferrerType) => {
    if (next === type) return;
    setType(next);
    dispatch(PlusMemberOpenAction.resetReferrerMember());
  };
  const confirm = () => {
    dispatch(PlusMemberOpenAction.setPlusMemberSelectedShop(shop!));
    dispatch(PlusMemberOpenAction.setPlusMemberSelectedType(type));
    dispatch(PlusMemberOpenAction.setPlusMemberSelectedGuide(guide ?? null));
    dispatch(PlusMemberOpenAction.setPlusMemberSelectedMember(search.result));
    router.back();
  };

  if (loading || refreshing) return <LoadingView />;
  if (error) {
    return <ErrorIndicator message={error} onRetry={reload} style={styles.fill} />;
  }
  return (
    <View style={styles.navBodyStyle}>
      <View style={local.ground}>
        <Cell
          center
          title="选择类别"
          value={types[type]}
          rightIcon={<Glyph name="caret-down" size={18} color={Theme.CAPTION_TEXT_COLOR} />}
          onPress={() => sheet.current!.show()}
        />
        <Cell
          center
          title="选择推荐门店"
          value={
            <ShopSelect
              isQuickToggleShow
              shops={shops}
              shop={shop}
              onShopItemTap={setPicked}
              style={local.shop}
            />
          }
        />
        {isGuide ? (
          <>
            <Cell center title="推荐人" value={guide?.name || '请选择导购'} border={false} />
            {isSelf && <Text style={local.self}>不能是自己</Text>}
          </>
        ) : (
          <PhoneSearch
            phone={phone}
            search={search}
            onChange={setPhone}
            onSearch={find}
            fault={isSelf && '不能是自己'}
          />
        )}
      </View>
      {isGuide && shop && (
        <ReferrerGuideList shop={shop} guide={guide} onGuiderItemTap={setGuide} />
      )}
      {!isGuide && <FoundReferrer search={search} retry={find} />}
      <View style={[local.ground, styles.safeAreaInsetBottom]}>
        <ConfirmButton text="确认" style={local.confirm} disabled={!canConfirm} onPress={confirm} />
      </View>
      <ActionSheet
        ref={sheet}
        closeOnPressAction
        cancelText="取消"
        actions={(['guide', 'member'] as const).map((one) => ({
          name: types[one],
          callback: () => choose(one),
        }))}
      />
    </View>
  );
}

interface FoundReferrerProps {
  search: Search;
  retry: () => void;
}

function FoundReferrer({ search: { loading, error, result }, retry }: FoundReferrerProps) {
  if (loading) return <LoadingView />;
  if (error) return <ErrorIndicator message={error} onRetry={retry} style={styles.fill} />;
  if (!result) return <Blank text="请输完整手机号搜索推荐人信息" />;
  if (result.channel === 'none') return <Blank text="会员不存在" />;
  return (
    <View style={styles.fill}>
      <View style={local.card}>
        <Text style={local.text}>会员姓名：{result.name}</Text>
        <Text style={local.text}>会员手机号：{result.phone}</Text>
        <Text style={local.text}>
          PLUS方案：
          {result.channel === 'plus' ? (
            result.config_name
          ) : (
            <Text style={local.fault}>该会员不是PLUS</Text>
          )}
        </Text>
      </View>
    </View>
  );
}

export const referrerListScene = scene({
  key: 'referrerList',
  title: '选择推荐人',
  screen: ReferrerChoice,
});

const local = StyleSheet.create({
  shop: {
    flex: 2,
    height: 36,
    marginRight: -10,
    paddingHorizontal: 0,
    backgroundColor: Theme.WHITE,
  },
  self: {
    paddingHorizontal: 16,
    paddingBottom: 8,
    fontSize: 12,
    lineHeight: 18,
    color: Theme.DANGER_COLOR,
  },
  card: { gap: 8, margin: 12, padding: 16, borderRadius: 8, backgroundColor: Theme.WHITE },
  text: { fontSize: 14, lineHeight: 20, color: Theme.TEXT_COLOR },
  fault: { color: Theme.DANGER_COLOR },
  ground: { backgroundColor: Theme.WHITE },
  confirm: { margin: 12 },
});
