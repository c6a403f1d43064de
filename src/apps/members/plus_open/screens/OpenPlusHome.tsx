/*
 * Takes a phone number, searches for the customer and shows what the answer allows: the details of
 * an existing PLUS membership, the form that opens one, or a link to get a member card first. The
 * typed phone is local state, while the latest search lives in the `plusMemberOpen` slice, and
 * `searchOf` brings the two together for display. Searches start by dispatching an action, and
 * their outcome comes back through the slice.
 */
import { useState } from 'react';
import { RefreshControl, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Cell } from '#components/layout/Cell.tsx';
import { CellGroup } from '#components/layout/CellGroup.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { ErrorIndicator } from '#components/loading/ErrorIndicator.tsx';
import { LoadingView } from '#components/loading/LoadingView.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { isMobileNumber } from '#shell/common/validator.ts';
import { useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { Page } from '#shell/services/page.ts';
import { useLoad, useSlice } from '#store/hooks.ts';
import { PlusMemberOpenAction } from '../store/actions';
import { plusMemberOpen, type Search, searchOf } from '../store/customer';
import { babySexLabel, type MemberByPhone } from '../store/records';
import { Blank } from './Blank';
import { OpeningForm } from './OpeningForm';
import { PhoneSearch } from './PhoneSearch';
import { plusHelpScene } from './PlusHelpScreen';

/** Finds a customer by phone, and shows the form that opens PLUS. */
export function OpenPlusHome() {
  const dispatch = useDispatch();
  const router = useRouter();
  const latestSearch = useSlice({ plusMemberOpen });
  // Starts with the phone of the latest search, which lets the load below repeat that search when
  // the screen is opened again.
  const [phone, setPhone] = useState(latestSearch.phone);
  const searchCustomer = () => {
    // An incomplete number dispatches nothing. The search button, the pull to refresh, the retry
    // and the first load can therefore share this function without checks of their own.
    if (isMobileNumber(phone)) dispatch(PlusMemberOpenAction.searchPlusMember(phone));
  };
  // Searches for the last customer again: PLUS may have been opened since.
  useLoad(searchCustomer);
  useSceneBar({
    right: (
      <NavBarButton accessibilityLabel="帮助" onPress={() => router.open(plusHelpScene)}>
        <Glyph name="help-circle" size={20} />
      </NavBarButton>
    ),
  });
  // The result disappears as soon as another phone is typed.
  const search = searchOf(latestSearch, phone);
  return (
    <View style={styles.navBodyStyle}>
      <PhoneSearch
        phone={phone}
        isSearching={search.loading}
        onChange={setPhone}
        onSearch={searchCustomer}
      />
      <ScrollView
        // While a search runs, `SearchResult` shows the spinner.
        refreshControl={<RefreshControl refreshing={false} onRefresh={searchCustomer} />}
        contentContainerStyle={[local.content, styles.safeAreaInsetBottom]}
      >
        <SearchResult search={search} retry={searchCustomer} />
      </ScrollView>
    </View>
  );
}

/**
 * The order of the checks matters: a running or failed search hides the result, and `channel` can
 * be read only once a result is there.
 */
function SearchResult({ search: { phone, loading, error, result }, retry }: SearchResultProps) {
  if (loading) return <LoadingView />;
  if (error) return <ErrorIndicator message={error} onRetry={retry} style={styles.fill} />;
  if (!result) return <Blank text="输入顾客的手机号，搜索后即可代开PLUS会员" />;
  if (result.channel === 'plus') return <PlusMemberCard member={result} />;
  // 'plus' is handled above, so this takes the members who don't have PLUS yet, such as those with
  // the channel 'offline'. Only 'none' falls through to the link for a member card.
  if (result.channel !== 'none') return <OpeningForm customer={result} />;
  return (
    <Blank text="该手机号还不是会员，请先办理会员卡">
      <Button
        round
        size="small"
        color={Theme.DEPUTY_COLOR}
        text="办理会员卡"
        onPress={() =>
          Page.jump(
            `/webapps/member/app#members/member_card?memberPhone=${encodeURIComponent(phone)}`,
          )
        }
      />
    </Blank>
  );
}

interface SearchResultProps {
  search: Search;
  retry: () => void;
}

function PlusMemberCard({ member }: { member: MemberByPhone }) {
  // The keys are the titles of the cells. Text keys like these keep their order in
  // `Object.entries`, so the order here is the order on the screen. A title also serves as the
  // React key. Values that are empty or missing show as '暂无'.
  const rows = {
    姓名: member.name,
    宝宝性别: babySexLabel(member.sex),
    '宝宝生日/预产期': member.birthday,
    PLUS套餐名称: member.config_name,
    开通PLUS时间: member.begin_date,
    结束时间: member.end_date,
    门店: member.buy_shop,
    推荐人: member.referee,
  };
  return (
    <CellGroup inset>
      {Object.entries(rows).map(([title, value]) => (
        <Cell key={title} title={title} value={value || '暂无'} />
      ))}
    </CellGroup>
  );
}

export const openPlusHomeScene = scene({
  key: 'home',
  title: '代开PLUS会员',
  screen: OpenPlusHome,
});

/**
 * `flexGrow` stretches short content to the full height of the scroll view, which gives `Blank`
 * the room to centre its picture and text.
 */
const local = StyleSheet.create({
  content: { flexGrow: 1, paddingTop: 12 },
});
