/*
 * Lets the user edit a draft of the member filter and search with it. The draft lives in three
 * local states that are filled once from the `memberFilter` slice, and toggles, pickers and a
 * reset change nothing but the draft. A search checks the ranges, writes the draft to the slice,
 * dispatches the search for `searchUrl` and goes back, in this order. The tag groups come from the
 * `tags` slice and are requested only if they aren't loaded yet.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { Button } from '#components/buttons/Button.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Card } from '#components/layout/Card.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { Indicator } from '#components/loading/Indicator.tsx';
import { LoadFailed } from '#components/loading/LoadFailed.tsx';
import { Text } from '#components/text/Text.tsx';
import { ChoiceTag } from '#features/member_profiles/fields/ChoiceTag.tsx';
import { MemberAction, TagAction } from '#features/member_profiles/member_actions.ts';
import {
  filterOf,
  memberFilter,
  memberSearchParams,
  type Range,
  type TagSelection,
} from '#features/member_profiles/member_filter.ts';
import { type MemberTag, tags } from '#features/member_profiles/member_list.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import type { Scene } from '#shell/router/router.ts';
import { Notification } from '#shell/services/notification.ts';
import { useLoad, useSlice } from '#store/hooks.ts';
import { BirthdayRangePicker, MonthAgeRangePicker } from './range_pickers';

interface MemberFilterScreenProps {
  /** The path of the list to search. */
  searchUrl: string;
}

/** Narrows the member search by tags, by the baby's age in months, and by its birthday. */
export function MemberFilterScreen({ searchUrl }: MemberFilterScreenProps) {
  const { staff } = useLaunch();
  const router = useRouter();
  const dispatch = useDispatch();
  const { q, filters } = useSlice({ memberFilter });
  const { loading, loaded, error, groups } = useSlice(tags);
  const loadTags = () => void dispatch(TagAction.loadTags());
  // Tags that an earlier visit has loaded are used again without a request. After a failure
  // `loaded` is still false, so the next visit tries once more.
  useLoad(() => {
    if (!loaded) loadTags();
  });

  // The function runs on the first render only, so later changes of the slice don't overwrite the
  // draft. The slice lists the chosen codes of each group; the draft holds a flag for each code,
  // which makes a toggle a single flip.
  const [selection, setSelection] = useState(() => selectionOf(filters.tags));
  // The filter `birthday` is the baby's age in months, and `birthday_md` the days of the year.
  const [ages, setAges] = useState(filters.birthday);
  const [birthdays, setBirthdays] = useState(filters.birthday_md);
  // Copies the outer object and the group, because React state must not be changed in place. A
  // second press keeps the code with the flag false: `{ ML: { a: true } }` becomes `{ ML: { a:
  // false } }`. A group without any choice so far starts from an empty object.
  const toggle = ({ groupCode, code }: MemberTag) => {
    const group = selection[groupCode] ?? {};
    setSelection({ ...selection, [groupCode]: { ...group, [code]: !group[code] } });
  };
  // Touches the draft only. The slice keeps the former filter until the user searches, so a cancel
  // after a reset brings the old choices back at the next visit.
  const reset = () => {
    // What is chosen in the tag group "ML", the member structure, stays.
    setSelection(selection.ML ? { ML: selection.ML } : {});
    setAges({});
    setBirthdays({});
  };
  // The check comes first, so a half-filled or reversed range never gets into the slice or a
  // request. The screen then stays open with the draft as it was, ready to be corrected.
  const search = () => {
    const mistake = mistakeIn(birthdays, ages);
    if (mistake) return Notification.alert({ message: mistake, okText: '确定' });
    const chosen = { tags: selection, birthday: ages, birthday_md: birthdays };
    dispatch(MemberAction.setMemberFilters({ q, filters: chosen }));
    // Built from `chosen` and not from `filters`, which in this render still holds the values from
    // before the dispatch above. The text `q` is carried over unchanged, so the filter narrows the
    // search that was typed before.
    const params = memberSearchParams(filterOf(q, chosen));
    dispatch(MemberAction.searchMembers(searchUrl, params, staff));
    router.back();
  };
  // Goes back without a dispatch, and the draft is lost with the screen.
  useSceneBar({ left: <CancelButton onPress={router.back} /> });

  // Must stay below all the hooks: React needs the same hooks to run on each render, whether the
  // tags are loading or not.
  if (loading) return <DataLoadingView />;
  return (
    <View style={styles.navBodyStyle}>
      <ScrollView>
        <Card hideTitle style={local.ranges}>
          <View style={local.stripe} />
          <Section title="月龄">
            <MonthAgeRangePicker value={ages} onChange={setAges} />
          </Section>
          <Section title="生日范围">
            <BirthdayRangePicker value={birthdays} onChange={setBirthdays} />
          </Section>
        </Card>
        {groups.map((group, index) => (
          <Card key={index} title={group.name} color={group.color} bodyStyle={local.tags}>
            {group.items.map((tag) => (
              <ChoiceTag
                key={`${tag.groupCode} ${tag.code}`}
                text={tag.name}
                isChosen={!!selection[tag.groupCode]?.[tag.code]}
                onPress={() => toggle(tag)}
              />
            ))}
          </Card>
        ))}
        {!!error && <LoadFailed onRetry={loadTags} />}
      </ScrollView>
      <View style={[styles.bt, local.buttons, styles.safeAreaInsetBottom]}>
        <Button text="重置" style={local.button} textStyle={local.buttonText} onPress={reset} />
        <Button text="搜索" style={local.button} textStyle={local.buttonText} onPress={search} />
      </View>
    </View>
  );
}

/** Marks the chosen codes of each tag group: `{ ML: ['a'] }` becomes `{ ML: { a: true } }`. */
const selectionOf = (chosen: Record<string, string[]>): TagSelection =>
  Object.fromEntries(
    Object.entries(chosen).map(([group, codes]) => [
      group,
      Object.fromEntries(codes.map((code) => [code, true])),
    ]),
  );

/** Tells the user what is wrong with the chosen ranges; undefined if nothing is. */
function mistakeIn(birthdays: Range, ages: Range): string | undefined {
  // The first entry that is true wins, so a missing end is reported before a wrong order. If both
  // ends of a range are undefined, `Number` gives NaN, each comparison with it is false, and the
  // empty range passes. Ages from -1 to 6 pass, as do equal ends such as 3 and 3, while 6 to 3
  // brings the last message.
  const mistakes: [isMade: boolean, message: string][] = [
    [birthdays.start != null && birthdays.end == null, '请选择生日范围结束日期'],
    [birthdays.start == null && birthdays.end != null, '请选择生日范围开始日期'],
    [ages.start != null && ages.end == null, '请选择结束月龄'],
    [ages.start == null && ages.end != null, '请选择开始月龄'],
    [Number(birthdays.start) > Number(birthdays.end), '生日结束日期不得早于开始日期'],
    [Number(ages.start) > Number(ages.end), '结束月龄不得小于开始月龄'],
  ];
  // Without a mistake `find` gives undefined, and `?.` passes that on, which lets `search`
  // continue.
  return mistakes.find(([isMade]) => isMade)?.[1];
}

const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={local.section}>
    <Text style={local.heading}>{title}</Text>
    {children}
  </View>
);

const CancelButton = ({ onPress }: { onPress: () => void }) => (
  <Touchable onPress={onPress} style={styles.titleBarButtonStyle}>
    <Text style={local.cancel}>取消</Text>
  </Touchable>
);

const DataLoadingView = () => (
  <View style={local.loading}>
    <Indicator.Loading message="数据加载中..." />
  </View>
);

/**
 * Whoever opens this scene must hand over `searchUrl`, since the screen has no list of its own to
 * fall back on.
 */
export const memberFilterScene: Scene<MemberFilterScreenProps> = {
  key: 'filter',
  title: '高级筛选',
  screen: MemberFilterScreen,
};

/**
 * The stripe is positioned absolutely, so it takes no room from the sections. The hidden overflow
 * of `ranges` cuts it off at the edge of the card.
 */
const local = StyleSheet.create({
  ranges: { overflow: 'hidden' },
  stripe: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: 40,
    height: 4,
    backgroundColor: '#FF5C8C',
  },
  section: { paddingHorizontal: 12, paddingTop: 14, paddingBottom: 12 },
  heading: { marginBottom: 10, fontSize: 15, color: Theme.TEXT_COLOR },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, padding: 12 },
  buttons: {
    flexDirection: 'row',
    gap: 16,
    paddingTop: 8,
    paddingHorizontal: 16,
    backgroundColor: Theme.WHITE,
  },
  button: {
    flex: 1,
    height: 40,
    marginBottom: 8,
    borderWidth: 0,
    borderRadius: 20,
    backgroundColor: Theme.DEPUTY_COLOR,
  },
  buttonText: { fontSize: 16, color: Theme.WHITE },
  cancel: { fontSize: 18, color: Theme.WHITE },
  loading: { ...styles.layoutCenterCenter, flex: 1, backgroundColor: Theme.WHITE },
});
