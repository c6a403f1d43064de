/*
 * Lists people whom the shop keeper can mark as present in an attendance item. The list holds
 * either the candidates for the shop or, once keywords were submitted, the results of a search. A
 * tap goes to `toggle` from `useAttendance`, which also tells who is present and whether a change
 * is being sent. The screen itself remembers only the text, the keywords and the last tapped
 * person.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { TextInput } from '#components/text/Text.tsx';
import type { TaskItem } from '#features/routine_tasks/task_record.ts';
import type { ScopeShop } from '#features/shop_data/records.ts';
import { replacedStaffs, searchStaffs } from '#features/shop_data/shop_data.ts';
import { Settings } from '#settings.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { scene } from '#shell/router/router.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { useAttendance } from './attendance';
import { StaffFace } from './StaffFace';

interface ReplacedStaffScreenProps {
  /** The attendance item. */
  stepItem: TaskItem;
  shop: ScopeShop;
}

/** Marks substitutes from other shops as present. */
export function ReplacedStaffScreen({ stepItem, shop }: ReplacedStaffScreenProps) {
  // The text follows each keystroke, whereas `keywords` changes only on submit. Typing alone
  // therefore starts no search and leaves the list as it is.
  const [text, setText] = useState('');
  const [keywords, setKeywords] = useState('');
  const { isPresent, isSending, toggle } = useAttendance(stepItem);
  // It isn't cleared after a request. An old id does no harm, because it counts only together with
  // `isSending`.
  const [tappedId, setTappedId] = useState<Id>();

  const candidates = useLoaded(replacedStaffs, { shopCode: shop.code });
  // Without keywords the parameters are null, so there is no search to describe.
  const searchResults = useLoaded(
    searchStaffs,
    keywords ? { keywords, shopCode: shop.code } : null,
  );
  // Both loads are set up in every render, as hooks must be, and only the choice between them
  // depends on the keywords.
  const staffs = keywords ? searchResults : candidates;
  // Spaces around a name don't count: " 李 " searches for "李". Submitting nothing but spaces leaves
  // no keywords and brings the candidates back.
  const submit = () => setKeywords(text.trim());
  // The text for an empty list depends on the keywords too, so a search without a match reads
  // differently from a shop without candidates.
  return (
    <View style={styles.navBodyStyle}>
      <View style={local.bar}>
        <TextInput
          value={text}
          onChangeText={setText}
          onSubmitEditing={submit}
          returnKeyType="search"
          clearButtonMode="while-editing"
          placeholder="请输入员工姓名"
          placeholderTextColor={Theme.WHITE}
          accessibilityLabel="请输入员工姓名"
          underlineColorAndroid={Theme.TRANSPARENT}
          style={[local.field, { backgroundColor: Theme.OPACITY_DEPUTY_COLOR() }]}
        />
        <Button link text="搜索" textStyle={local.search} onPress={submit} />
      </View>
      <LoadedView
        store={staffs}
        isEmpty={!staffs.data.length}
        empty={keywords ? '没有找到这位员工' : '暂无数据'}
      >
        <ScrollView contentContainerStyle={local.people}>
          {staffs.data.map(({ id, name, avatar }) => {
            // The received record may have more fields, which must not be sent with the attendance.
            const person = { id, name, avatar };
            // The mark changes with the tap. After a failure it changes back.
            const isChanging = isSending && id === tappedId;
            // The `!==` flips the mark of the person whose change is on its way. Someone absent
            // gives `false !== true` and appears marked, someone present gives `true !== true` and
            // appears unmarked. For all others `isChanging` is false, which leaves `isPresent` as
            // it is.
            return (
              <StaffFace
                key={id}
                person={person}
                imageSite={Settings.imageSite}
                isMarked={isPresent(person) !== isChanging}
                onPress={() => {
                  // Set together with the call of `toggle`, so that the flipped mark belongs to
                  // this person once sending begins. Otherwise the person tapped before would seem
                  // to change.
                  setTappedId(id);
                  toggle(person, { isFromOtherShop: true });
                }}
              />
            );
          })}
        </ScrollView>
      </LoadedView>
    </View>
  );
}

export const replacedStaffScene = scene({
  key: 'replacedStaff',
  title: '帮忙代班',
  screen: ReplacedStaffScreen,
});

/**
 * The faces wrap into rows. Each cell is 68 wide, so five of them need 340 beside the padding.
 */
const local = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: Theme.PADDING_MD,
    paddingBottom: Theme.PADDING_SM,
    backgroundColor: Theme.PRIMARY_COLOR,
  },
  field: {
    flex: 1,
    height: 36,
    paddingHorizontal: Theme.PADDING_MD,
    borderRadius: 4,
    fontSize: 14,
    color: Theme.WHITE,
  },
  search: { fontSize: 15, color: Theme.WHITE },
  people: { flexDirection: 'row', flexWrap: 'wrap', padding: Theme.PADDING_MD },
});
