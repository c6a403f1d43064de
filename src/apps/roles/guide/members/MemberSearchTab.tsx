/*
 * Searches members by a typed text together with the stored filter. The text is local until it is
 * submitted; then it becomes `q` in the `memberFilter` slice, and a load for the `members` slice
 * starts. The filter screen works on the same `memberFilter` slice, so a search from either place
 * combines text and filter. When the tab opens, the old members and the old text are cleared
 * first, and the list is drawn only after that.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { SearchBar } from '#components/search/SearchBar.tsx';
import { Text } from '#components/text/Text.tsx';
import { MemberAction } from '#features/member_profiles/member_actions.ts';
import { memberFilter, memberSearchParams } from '#features/member_profiles/member_filter.ts';
import { members } from '#features/member_profiles/member_list.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { useLoad, useSlice } from '#store/hooks.ts';
import { MemberCardList } from './MemberCardList';
import { memberFilterScene } from './MemberFilterScreen';

/**
 * Shared by the search here, the list below and the filter screen, so that all of them ask for the
 * same list.
 */
const searchUrl = '/members/members_with_tags.json';

/** Finds the guide's members by name, phone and filter. */
export function MemberSearchTab() {
  const { staff } = useLaunch();
  const router = useRouter();
  const dispatch = useDispatch();
  const results = useSlice(members);
  const filter = useSlice({ memberFilter });
  // What is in the search field, while `filter.q` is the text last searched for. Typing alone
  // sends no request.
  const [text, setText] = useState('');
  // The slice may still hold the members of another list.
  const isCleared = useLoad(() => {
    // `isCleared` holds the list back until this has run, so the members of another list don't
    // appear here first.
    dispatch(MemberAction.clearMembers());
    // The field starts empty, so the stored text must be empty as well, or the list would search
    // for a text that isn't on the screen.
    dispatch(MemberAction.setMemberFilters({ q: '' }));
  });
  const search = (q: string) => {
    dispatch(MemberAction.setMemberFilters({ q }));
    // `filter` belongs to the current render and still has the former `q` even after the dispatch
    // above, so the new text is laid over it. Without that, the request would repeat the previous
    // text.
    dispatch(MemberAction.loadMembers(searchUrl, memberSearchParams({ ...filter, q }), staff));
  };
  const openFilter = () => {
    // Text that was typed but not searched yet must count for the filter too.
    if (text !== filter.q) search(text);
    // The screen reads `q` from the slice, which by now holds the text from the field.
    router.open(memberFilterScene, { searchUrl });
  };
  // The tag group "ML", the member structure, doesn't count as a filter.
  const isFiltered = filter.filterKeys.some((key) => key !== 'ML');
  // If the back-end sends no total, `total` is 0 or infinite.
  const isTotalKnown = results.total > 0 && Number.isFinite(results.total);
  return (
    <View style={styles.fill}>
      <View style={local.bar}>
        <SearchBar
          value={text}
          placeholder="输入会员姓名或手机号进行搜索"
          onChange={setText}
          onSubmit={search}
          wrapperStyle={styles.fill}
        />
        <Touchable
          accessibilityState={{ selected: isFiltered }}
          onPress={openFilter}
          style={local.filter}
        >
          <Glyph
            name={isFiltered ? 'filter' : 'filter-outline'}
            size={20}
            color={Theme.DEPUTY_COLOR}
          />
          <Text style={local.filterText}>筛选</Text>
        </Touchable>
      </View>
      {isFiltered && isTotalKnown && <Text style={local.total}>搜索到{results.total}条记录</Text>}
      {isCleared && (
        <MemberCardList members={results} searchUrl={searchUrl} searchParams={filter} />
      )}
    </View>
  );
}

const local = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', backgroundColor: Theme.WHITE },
  filter: { ...styles.layoutRowCenterCenter, height: 44, paddingLeft: 4, paddingRight: 12 },
  filterText: { marginLeft: 2, fontSize: 14, color: Theme.DEPUTY_COLOR },
  total: { padding: 8, fontSize: 12, textAlign: 'center', color: Theme.DANGER_COLOR },
});
