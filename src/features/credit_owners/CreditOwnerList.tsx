/*
 * Lists the persons of the user's organization and lets the user add, edit, remove or authorize
 * them. The status of a person decides what is possible: swiping a row offers editing and removal,
 * which are refused with a message when the status forbids them, and a button for authorizing
 * appears only for some statuses. Adding and editing happen in the form's scene, and the list is
 * refreshed on return. What differs between mini apps, such as who is the main person and how to
 * authorize, comes in through the props.
 */
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { lightBar } from '#components/bars/light_bar.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { SwipeRow } from '#components/list/SwipeRow.tsx';
import { Text } from '#components/text/Text.tsx';
import { questionWithDetails } from '#shell/common/question_with_details.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLatestCallback } from '#shell/common/use_latest_callback.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter, useSceneReturn } from '#shell/router/hooks.tsx';
import type { Scene } from '#shell/router/router.ts';
import { Notification } from '#shell/services/notification.ts';
import { useLoaded } from '#store/hooks.ts';
import { useSaving } from '#store/use_saving.ts';
import { type CreatedOwnerPopup, creditOwnerFormScene } from './CreditOwnerForm';
import { type CreditOwner, creditOwners, removeCreditOwner } from './credit_owners';
import { creditStatus } from './credit_status';
import { PersonName } from './PersonName';

export interface CreditOwnerListProps {
  /** Whether a person is the main legal person, who can't be removed. */
  isMain: (owner: CreditOwner) => boolean;
  /** Opens the page on which the user permits the bank's credit check, or invites another person to permit it. */
  authorize: (owner: CreditOwner, orgCode: string) => unknown;
  /** Shown over the form after a person was created. */
  CreatedPopup?: CreatedOwnerPopup;
}

/** Lists the persons whose credit a bank checks. */
export function CreditOwnerList({ isMain, authorize, CreatedPopup }: CreditOwnerListProps) {
  // The user's phone number serves to recognize the user's own row in the list.
  const { phone, org } = useLaunch().staff;
  // A removal starts from the list itself, so the page must stay open afterwards.
  const [sendRemoval] = useSaving(removeCreditOwner, { stay: true });
  const router = useRouter();
  const store = useLoaded(creditOwners, { org_code: org.code });
  // Without this, a person who was just created or changed in the form would be missing or
  // outdated here.
  useSceneReturn(store.refresh);
  const showMessage = (message: string) => Notification.alert({ message, okText: '确定' });

  // The async wrapper turns an error that `authorize` throws directly into a rejected promise, so
  // `useAsyncAction` meets both kinds of failure in the same way.
  const [authorizeOwner] = useAsyncAction(
    async (owner: CreditOwner) => authorize(owner, org.code),
    '分享失败',
  );
  // Only "uncredited" persons can be edited. Any other status, "wait_sign_up" included, leads to
  // the message.
  const edit = useLatestCallback((owner: CreditOwner) => {
    if (owner.credit_status === 'uncredited') router.open(creditOwnerFormScene, { payload: owner });
    else showMessage(`当前${owner.name}已做实名认证不可编辑信息`);
  });
  // Two refusals come before the question: first the status, then the main legal person. A main
  // person who is still "uncredited" therefore passes the first and is stopped by the second.
  const remove = useLatestCallback(async (owner: CreditOwner) => {
    const { id, name, credit_status } = owner;
    if (credit_status !== 'uncredited') return showMessage(`当前${name}已做实名认证不可进行删除`);
    if (isMain(owner)) return showMessage('主法人信息不可进行删除操作');
    // The phone number tells persons of the same name apart.
    const message = questionWithDetails(`您确认要删除${name}的信息吗？`, owner.phone);
    // Nothing is sent unless the user confirms.
    if (await Notification.confirm({ message, okText: '确认删除' })) {
      await sendRemoval({ id, org_code: org.code });
    }
  });
  // `edit` and `remove` aren't among the dependencies: `useLatestCallback` lets an old row
  // function still reach their latest version. `phone` must be listed, because it decides which
  // row is the user's own.
  const drawRow = useCallback(
    ({ item }: { item: CreditOwner }) => (
      <SwipeRow
        actions={[
          { text: '编辑', color: '#517EFF', onPress: () => edit(item) },
          { text: '删除', color: '#FF5D5D', onPress: () => remove(item) },
        ]}
      >
        <OwnerRow owner={item} isUser={item.phone === phone} onPress={() => authorizeOwner(item)} />
      </SwipeRow>
    ),
    [phone, authorizeOwner],
  );
  // The button at the bottom passes no `payload`, which makes the form create a person.
  return (
    <View style={styles.fullScreen}>
      <Text style={local.note}>
        授信全称是数据查询授权，用于银行查询借款人是否拥有借款资格，即查询借款人的征信情况，仅用于银行查询所用
      </Text>
      <SimplePagedList store={store} itemView={drawRow} />
      <ActionBar>
        <Button
          round
          text="新建法人进行授信"
          color={Theme.CORVAN_DEPUTY_COLOR}
          onPress={() => router.open(creditOwnerFormScene, { CreatedPopup })}
        />
      </ActionBar>
    </View>
  );
}

interface OwnerRowProps {
  owner: CreditOwner;
  /**
   * Changes only the wording of the button: "我去授信" for the user, "分享" for others. Both call the
   * same `onPress`.
   */
  isUser: boolean;
  onPress: () => void;
}

/**
 * Draws the name, the status if there is one to show, and the button. It decides nothing about
 * editing or removal, which belong to the swipe actions around it.
 */
function OwnerRow({ owner: { name, phone, credit_status }, isUser, onPress }: OwnerRowProps) {
  const status = creditStatus(credit_status);
  // This is wider than the rule for editing and removal: a person with "wait_sign_up" can still be
  // authorized, though no longer edited or removed.
  const canAuthorize = ['uncredited', 'wait_sign_up'].includes(credit_status);
  return (
    <View style={local.row}>
      <View style={styles.fill}>
        <PersonName name={name} phone={phone} />
        {!!status && <Text style={[local.status, { color: status.color }]}>{status.text}</Text>}
      </View>
      {canAuthorize && (
        <Button
          plain
          round
          size="mini"
          color={Theme.CORVAN_DEPUTY_COLOR}
          text={isUser ? '我去授信' : '分享'}
          style={local.button}
          onPress={onPress}
        />
      )}
    </View>
  );
}

/** Each mini app adds its own `props`. */
export const creditOwnersScene = {
  key: 'list',
  title: '待授信人员',
  screen: CreditOwnerList,
  ...lightBar,
} satisfies Scene;

/**
 * `minHeight` lets a row grow with its content, while rows without a status or a button don't
 * shrink below 68.
 */
const local = StyleSheet.create({
  note: {
    padding: Theme.PADDING_MD,
    fontSize: Theme.FONT_SIZE_SM,
    lineHeight: Theme.LINE_HEIGHT_SM,
    color: Theme.CAPTION_TEXT_COLOR,
  },
  row: {
    ...styles.layoutRowStartCenter,
    minHeight: 68,
    paddingHorizontal: Theme.PADDING_LG,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
    backgroundColor: Theme.WHITE,
  },
  status: { marginTop: Theme.V_SPACING_XS, fontSize: Theme.FONT_SIZE_SM },
  button: { paddingHorizontal: Theme.PADDING_MD },
});
