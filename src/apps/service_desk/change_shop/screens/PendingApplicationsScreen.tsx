/*
 * Lists the unfinished applications, narrowed by a shop and by a search text, and offers what can
 * be done with each. Shop and search text are local state that feeds the query of `useLoaded`; the
 * shop comes back from the picker scene through its `onChoose` callback. Each row is an
 * `UnfinishedCard`, which approves through `useApproval`, opens the rejection scene with the id,
 * or contacts customer service. The navigation bar leads on to the completed applications.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { SimpleSearchBar } from '#components/search/SimpleSearchBar.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import { isSameId } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { type Application, type ApprovalShop, pendingApplications } from '../store/applications';
import { ApplicationCard } from './ApplicationCard';
import { approvalShopsScene } from './ApprovalShopPicker';
import { completedApplicationsScene } from './CompletedApplicationsScreen';
import { contactService, useApproval } from './decisions';
import { applicationStyles, Fact, StateLine } from './parts';
import { rejectionScene } from './RejectReasonScreen';

/** The applications that wait for a decision, are being carried out or have failed. */
export function PendingApplicationsScreen() {
  const router = useRouter();
  const [keywords, setKeywords] = useState<string | null>(null);
  // Undefined stands for all shops. The whole shop is kept rather than its id, because the header
  // shows its nickname ("-" if that is empty) and the picker receives it as `current`.
  const [shop, setShop] = useState<ApprovalShop>();
  // An emptied search box gives '', which is turned into null here, so that clearing the search
  // asks for the same thing as the first load did.
  const store = useLoaded(pendingApplications, { shop_id: shop?.id, keywords: keywords || null });
  // Choosing the shop that is already set would leave `shop_id` and so the query unchanged. The
  // explicit reload makes that choice refresh the list all the same.
  const chooseShop = (next: ApprovalShop) =>
    isSameId(next.id, shop?.id) ? store.reload() : setShop(next);
  useSceneBar({
    right: <NavBarButton text="已完成" onPress={() => router.open(completedApplicationsScene)} />,
  });
  return (
    <View style={styles.navBodyStyle}>
      <View style={local.head}>
        <Touchable
          accessibilityHint="选择门店"
          onPress={() => router.open(approvalShopsScene, { current: shop, onChoose: chooseShop })}
          style={local.shop}
        >
          <Text numberOfLines={1} style={local.shopName}>
            {shop ? shop.nickname || '-' : '全部门店'}
          </Text>
          <Glyph name="chevron-down" size={18} color={Theme.CAPTION_TEXT_COLOR} />
        </Touchable>
        <SimpleSearchBar
          keywords={keywords}
          search={setKeywords}
          placeholder="请输入会员手机号后四位进行搜索"
          textContentType="phone-pad"
          wrapperStyle={local.search}
        />
      </View>
      <SimplePagedList store={store} itemView={UnfinishedCard} empty="暂无记录~" />
    </View>
  );
}

/**
 * Decision buttons appear only while the state is "pending"; "failed" and "executing" offer
 * customer service instead. An approval gives the application the state "executing", for which the
 * box with the state and the reason is left out as well.
 */
function UnfinishedCard({ item }: { item: Application }) {
  const router = useRouter();
  const approve = useApproval();
  const {
    id,
    state,
    created_at,
    audit_person,
    audit_time,
    need_audit: auditReasons,
    failed_reason,
  } = item;
  const isPending = state === 'pending';
  // A pending card explains why a person must decide, any other card why the change failed.
  // `need_audit` may be undefined, and destructuring undefined would throw, hence the empty array.
  // Only the first entry is taken: from two reasons A and B the card shows A, and from an empty
  // list it shows no text.
  const [reason] = (isPending ? auditReasons : failed_reason) ?? [];
  return (
    <ApplicationCard application={item}>
      <Fact label="申请时间" value={Formatter.formatMinute(created_at)} />
      {!isPending && (
        <>
          <Fact label="审批人" value={audit_person} />
          <Fact label="审批时间" value={Formatter.formatMinute(audit_time)} />
        </>
      )}
      {state !== 'executing' && (
        <View style={local.state}>
          <StateLine state={state} color={isPending ? Theme.TEXT_COLOR : undefined} />
          {reason && (
            <Text style={[applicationStyles.caption, !isPending && local.failure]}>
              {reason.description}
            </Text>
          )}
        </View>
      )}
      <View style={applicationStyles.buttons}>
        {isPending ? (
          <>
            <Button size="small" text="驳回" onPress={() => router.open(rejectionScene, { id })} />
            <Button size="small" type="primary" text="同意" onPress={() => approve(item)} />
          </>
        ) : (
          <Button size="small" text="联系客服" onPress={() => contactService(item)} />
        )}
      </View>
    </ApplicationCard>
  );
}

const local = StyleSheet.create({
  head: { ...styles.layoutRowStartCenter, backgroundColor: Theme.WHITE },
  shop: {
    ...styles.layoutRowStartCenter,
    maxWidth: '35%',
    minHeight: 44,
    paddingLeft: Theme.PADDING_MD,
  },
  shopName: { flexShrink: 1, fontSize: 14, color: Theme.TEXT_COLOR },
  search: { flex: 1, paddingLeft: 0 },
  state: {
    padding: Theme.PADDING_SM,
    borderRadius: Theme.RADIUS_SM,
    backgroundColor: Theme.GRAY_1,
  },
  failure: { color: Theme.DANGER_COLOR },
});
