/*
 * Chooses the shop and the referrer, who is either a guide from the shop's list or a PLUS member
 * found by phone. The type, guide and shop are local state that starts from the earlier choice and
 * reaches the `plusMemberOpen` slice only on confirmation, so going back without confirming leaves
 * that choice alone. The member search is different: it runs through the `referrerMember` slice,
 * and `useMemberSearch` ties it to the typed phone. Customers can't refer themselves, whichever
 * type is chosen.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Cell } from '#components/layout/Cell.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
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
import { plusMemberOpen, referrerMember, searchOf } from '../store/customer';
import type { MemberByPhone, Referrer, ReferrerType } from '../store/records';
import { FormButton } from './FormButton';
import { FoundReferrer } from './FoundReferrer';
import { PhoneSearch } from './PhoneSearch';
import { ReferrerGuideList } from './ReferrerGuideList';

interface ReferrerChoiceProps {
  /** The customer, with the shop and the guide that were chosen before or are the default. */
  params: { shop?: Shop | null; guide?: Referrer | null; customer: MemberByPhone };
}

const SELF_ERROR = '不能是自己';

/** Chooses the shop for a new PLUS membership, and the guide or member who referred the customer. */
export function ReferrerChoice({ params }: ReferrerChoiceProps) {
  const { customer } = params;
  const dispatch = useDispatch();
  const router = useRouter();
  const { selectedType } = useSlice({ plusMemberOpen });
  const [type, setType] = useState(selectedType);
  const [guide, setGuide] = useState(params.guide);
  const [chosenShop, setChosenShop] = useState(params.shop);
  const ownShops = useLoaded(scope, {});
  // Falls back to the first own shop if none was passed in or chosen. With no own shops either,
  // `shop` stays undefined, the guide list is left out and the confirm button is disabled.
  const shop = chosenShop ?? ownShops.shops[0];
  const memberSearch = useMemberSearch(customer);

  const isGuide = type === 'guide';
  // A guide is compared with the customer by `tl_id`, a member by the typed phone.
  const isSelf = isGuide ? isSameId(guide?.tl_id, customer.tl_id) : memberSearch.isSelf;
  // Unlike a guide, a member needs PLUS to refer customers.
  const hasReferrer = isGuide ? !!guide : memberSearch.search.result?.channel === 'plus';
  const chooseType = (next: ReferrerType) => {
    // Pressing the current type again must not discard a member who has already been found.
    if (next === type) return;
    setType(next);
    // Resets the member search in the store at once, without waiting for the confirmation. The
    // guide in local state stays, so it is still selected when the user switches back.
    dispatch(PlusMemberOpenAction.resetReferrerMember());
  };
  const confirm = () => {
    // `shop!` holds because the confirm button is disabled while there is no shop.
    dispatch(PlusMemberOpenAction.setPlusMemberSelectedShop(shop!));
    dispatch(PlusMemberOpenAction.setPlusMemberSelectedType(type));
    // The guide and the member are both stored, whatever the type is. `useReferral` in the opening
    // form then uses the stored type to pick which of them is the referrer.
    dispatch(PlusMemberOpenAction.setPlusMemberSelectedGuide(guide ?? null));
    dispatch(PlusMemberOpenAction.setPlusMemberSelectedMember(memberSearch.search.result));
    router.back();
  };
  return (
    <View style={styles.navBodyStyle}>
      <LoadedView store={ownShops}>
        <View style={local.background}>
          <TypeCell type={type} onChoose={chooseType} />
          <Cell
            center
            title="选择推荐门店"
            border={!isGuide}
            value={
              <ShopSelect
                // Despite its name, this hides the arrows to the next shop.
                isQuickToggleShow
                shops={ownShops.shops}
                shop={shop}
                onShopItemTap={setChosenShop}
                style={local.shop}
              />
            }
          />
          {isGuide ? (
            isSelf && <Text style={local.self}>{SELF_ERROR}</Text>
          ) : (
            <PhoneSearch
              phone={memberSearch.phone}
              isSearching={memberSearch.search.loading}
              onChange={memberSearch.setPhone}
              onSearch={memberSearch.find}
              inputError={isSelf && SELF_ERROR}
            />
          )}
        </View>
        {isGuide && shop && (
          <ReferrerGuideList shop={shop} guide={guide} onGuiderItemTap={setGuide} />
        )}
        {!isGuide && <FoundReferrer search={memberSearch.search} retry={memberSearch.find} />}
        <View style={[local.background, styles.safeAreaInsetBottom]}>
          <FormButton
            text="确认"
            style={local.confirm}
            disabled={!shop || !hasReferrer || isSelf}
            onPress={confirm}
          />
        </View>
      </LoadedView>
    </View>
  );
}

/** Searches for a member by phone. Starts with the member who was chosen before. */
function useMemberSearch(customer: MemberByPhone) {
  const dispatch = useDispatch();
  const { selectedType, selectedMember } = useSlice({ plusMemberOpen });
  // A stored member counts only if the stored type is 'member'. Otherwise the phone field starts
  // empty, even if a member is still in the slice.
  const previousMember = selectedType === 'member' ? selectedMember : null;
  const [phone, setPhone] = useState(previousMember?.phone ?? '');
  // Passing the typed phone ties the result to it, so a member found for one number can't be
  // confirmed under another.
  const search = searchOf(useSlice({ referrerMember }), phone);
  // Looks at the typed text and not at a search result, so the error appears as soon as the
  // customer's own number is complete, and `find` then sends nothing.
  const isSelf = phone === customer.phone;
  const find = () => {
    if (isMobileNumber(phone) && !isSelf) {
      dispatch(PlusMemberOpenAction.searchReferrerMember(phone));
    }
  };
  // With a member from before, this repeats the search on opening. The confirm button depends on
  // the search result, so the stored member alone wouldn't enable it.
  useLoad(find);
  return { phone, setPhone, search, find, isSelf };
}

/**
 * The `Record` type makes the compiler ask for a label here as soon as `ReferrerType` gains a
 * value. The options of the action sheet are listed separately below and need the new value too.
 */
const typeNames: Record<ReferrerType, string> = { guide: '导购', member: '会员' };

interface TypeCellProps {
  type: ReferrerType;
  onChoose: (type: ReferrerType) => void;
}

function TypeCell({ type, onChoose }: TypeCellProps) {
  // The cell and the sheet are rendered together, so the ref is set by the time the cell can be
  // pressed.
  const sheet = useRef<ActionSheetRef>(null);
  return (
    <>
      <Cell
        center
        title="选择类别"
        value={typeNames[type]}
        rightIcon={<Glyph name="menu-down" size={18} color={Theme.CAPTION_TEXT_COLOR} />}
        onPress={() => sheet.current!.show()}
      />
      <ActionSheet
        ref={sheet}
        closeOnPressAction
        cancelText="取消"
        actions={(['guide', 'member'] as const).map((option) => ({
          name: typeNames[option],
          // Also runs for the type that is already chosen, which `chooseType` ignores.
          callback: () => onChoose(option),
        }))}
      />
    </>
  );
}

export const referrerChoiceScene = scene({
  key: 'referrerList',
  title: '选择推荐人',
  screen: ReferrerChoice,
});

const local = StyleSheet.create({
  background: { backgroundColor: Theme.WHITE },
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
  confirm: { margin: 12 },
});
