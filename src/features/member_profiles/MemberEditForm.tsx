/*
 * Edits a copy of a member and hands the whole copy to the caller's `save`. Each field shows a
 * value of the `form` state and reports changes through `change`, which merges them into that
 * state. Nothing is sent until the user presses the save button in the scene's bar. After a
 * successful save an alert appears, and the screen closes once it is done. The form is generic, so
 * extra fields of the caller's member type travel through to `save` untouched.
 */
import dayjs from 'dayjs';
import { type ReactNode, useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { CalendarPicker, type CalendarPickerRef } from '#components/calendar/CalendarPicker.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { Text, TextInput } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import { Notification } from '#shell/services/notification.ts';
import { useSaving } from '#store/use_saving.ts';
import { ChoiceText } from './fields/ChoiceText';
import { MemberDateField, type MemberDateFieldProps } from './fields/MemberDateField';
import { MemberMultiSelect } from './fields/MemberMultiSelect';
import { MemberSingleSelect } from './fields/MemberSingleSelect';
import type { BrandOptions, EditableMember, MemberBrands } from './member_records';
import { RoundPicture } from './RoundPicture';

export interface MemberEditFormProps<Member extends EditableMember> {
  member: Member;
  brands?: BrandOptions | null;
  /** The action that saves the member. */
  save: (member: Member) => { type: string };
}

/**
 * Applies to milk powder and diapers separately, so a member can have up to 3 brands of each.
 */
const MAX_BRANDS = 3;

/**
 * The values are texts, so the form converts a sex of 2 to '2', which matches 女宝宝. A missing sex
 * or 0 becomes null and shows the placeholder.
 */
const sexes = [
  { label: '男宝宝', value: '1' },
  { label: '女宝宝', value: '2' },
  { label: '备孕中', value: '3' },
];

/** Edits a member's profile. */
export function MemberEditForm<Member extends EditableMember>({
  member,
  brands: brandOptions,
  save,
}: MemberEditFormProps<Member>) {
  const router = useRouter();
  // `member` is just the starting value. If the prop changes while the form is open, the edits
  // stay and the new prop is ignored.
  const [form, setForm] = useState(member);
  // Merges into the latest state and not into the `form` of this render, so two changes in a row
  // don't overwrite each other.
  const change = (changes: Partial<EditableMember>) => setForm((now) => ({ ...now, ...changes }));
  // `change` merges the top level alone, so the other kind of brand has to be copied here.
  // Choosing diapers without this spread would drop the chosen milk powder. Spreading a missing
  // `brands` adds nothing and does no harm.
  const chooseBrands = (chosen: Partial<MemberBrands>) =>
    change({ brands: { ...form.brands, ...chosen } });

  const [send, isSaving] = useSaving(save, {
    stay: true,
    // The alert comes first and the screen closes when its promise resolves, so the user gets to
    // see the confirmation.
    onSaved() {
      void Notification.alert({ message: '保存成功', okText: '确定' }).then(router.close);
    },
  });
  // Set again with each render, because the handler closes over `form`. A button from an earlier
  // render would send outdated values.
  useSceneBar({
    right: <NavBarButton text={isSaving ? '保存中' : '保存'} onPress={() => send(form)} />,
  });

  return (
    <ScrollView style={styles.navBodyStyle}>
      <Row label="会员头像" style={local.avatarRow}>
        <View style={local.avatar}>
          <RoundPicture avatar={form.avatar} size={48} />
        </View>
      </Row>
      <Row label="会员姓名">
        <TextInput
          value={form.name ?? ''}
          onChangeText={(name) => change({ name })}
          accessibilityLabel="会员姓名"
          placeholder="建议使用您的真名"
          placeholderTextColor={PLACEHOLDER_COLOR}
          underlineColorAndroid="transparent"
          style={local.input}
        />
      </Row>
      <Row label="宝宝生日">
        <Birthday
          label="宝宝生日"
          // The back-end may add a time to the date.
          value={form.birthday?.slice(0, 10)}
          onChange={(birthday) => change({ birthday })}
        />
      </Row>
      <Row label="宝宝性别">
        <MemberSingleSelect
          options={sexes}
          // The back-end may send a number.
          value={form.sex ? String(form.sex) : null}
          placeholder="请选择性别"
          label="宝宝性别"
          textStyle={local.value}
          onChange={(sex) => change({ sex })}
        />
      </Row>
      <Row label="奶粉品牌">
        <MemberMultiSelect
          options={brandOptions?.milk_powder ?? []}
          value={form.brands?.milk_powder}
          placeholder="请选择奶粉品牌"
          label="奶粉品牌"
          maxCount={MAX_BRANDS}
          textStyle={local.value}
          onChange={(milk_powder) => chooseBrands({ milk_powder })}
        />
      </Row>
      <Row label="尿裤品牌">
        <MemberMultiSelect
          options={brandOptions?.diaper ?? []}
          value={form.brands?.diaper}
          placeholder="请选择尿裤品牌"
          label="尿裤品牌"
          maxCount={MAX_BRANDS}
          textStyle={local.value}
          onChange={(diaper) => chooseBrands({ diaper })}
        />
      </Row>
      <Row label="备注信息" style={local.remarkRow}>
        <TextInput
          value={form.remark ?? ''}
          onChangeText={(remark) => change({ remark })}
          accessibilityLabel="备注信息"
          placeholder="请填写会员备注信息"
          placeholderTextColor={PLACEHOLDER_COLOR}
          underlineColorAndroid="transparent"
          multiline
          numberOfLines={4}
          style={[local.input, local.remark]}
        />
      </Row>
    </ScrollView>
  );
}

interface RowProps {
  label: string;
  style?: object;
  children: ReactNode;
}

/**
 * `style` comes after the row's own style and overrides it, as the remark row does to put its
 * label above the field.
 */
const Row = ({ label, style, children }: RowProps) => (
  <View style={[local.row, style]}>
    <Text style={local.label}>{label}</Text>
    <View style={local.field}>{children}</View>
  </View>
);

/**
 * Both limits are worked out once, when the module loads. Loaded in May 2024, the calendar runs
 * from 201605 to 202505. The year ahead leaves room for a birthday that is still to come.
 */
const firstMonth = dayjs().subtract(8, 'year').format('YYYYMM');
const lastMonth = dayjs().add(1, 'year').format('YYYYMM');

/** Chooses the birthday, on wheels on iOS and in a calendar on Android. */
function Birthday({ value, label, onChange }: MemberDateFieldProps) {
  // Stands before the platform check so that the hook runs on both platforms. On iOS it stays
  // null, as no calendar is mounted there.
  const calendar = useRef<CalendarPickerRef>(null);
  if (Platform.OS === 'ios') {
    return (
      <MemberDateField
        value={value}
        label={label}
        onChange={onChange}
        inputStyle={local.noBox}
        textStyle={local.value}
      />
    );
  }
  // The calendar is mounted next to the text and not on demand, so its ref is set by the time the
  // text can be pressed. `open` relies on that.
  return (
    <>
      <ChoiceText
        text={value || '选择日期'}
        label={label}
        onPress={() => calendar.current!.open()}
        textStyle={local.value}
      />
      <CalendarPicker
        ref={calendar}
        minMonth={firstMonth}
        maxMonth={lastMonth}
        date={value}
        onConfirm={onChange}
      />
    </>
  );
}

const PLACEHOLDER_COLOR = '#999';

/**
 * `remark` is applied after `input`, so it replaces the fixed height of 44 and the alignment to
 * the right. `noBox` removes the border and padding of the iOS date field, to line it up with the
 * other values.
 */
const local = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    paddingHorizontal: Theme.PADDING_LG,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
    backgroundColor: Theme.WHITE,
  },
  avatarRow: { height: 68 },
  avatar: { alignSelf: 'flex-end' },
  label: { width: 64, fontSize: 13, color: Theme.CAPTION_TEXT_COLOR },
  field: { flex: 1 },
  input: { height: 44, fontSize: 14, textAlign: 'right', color: Theme.TEXT_COLOR },
  value: { textAlign: 'right' },
  noBox: { paddingHorizontal: 0, borderWidth: 0 },
  remarkRow: { flexDirection: 'column', alignItems: 'stretch', paddingVertical: 12 },
  remark: { height: 88, marginTop: 8, textAlign: 'left', textAlignVertical: 'top' },
});
