/*
 * Lets the user edit how sales are compared by day and by month, in a popup that the parent opens
 * through a ref. Opening copies the current settings into local state, the fields change only that
 * copy, and saving sends it to the store action. Closing without a save therefore leaves the
 * stored settings as they were. The default for the member day is filled in at three points: on
 * opening, on leaving the field and on saving.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Checkbox } from '#components/form/Checkbox.tsx';
import { RadioButtonGroup } from '#components/form/RadioButtonGroup.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { Popup, type PopupRef } from '#components/popups/Popup.tsx';
import { Text, TextInput } from '#components/text/Text.tsx';
import { TargetAction } from '#features/boss_home/home_actions.ts';
import type { CompareTargetConfig } from '#features/boss_home/store_sales.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useSaving } from '#store/use_saving.ts';
import { withDefaultMemberDay } from './compare_target';

/**
 * `as const` keeps the values as literal types; otherwise they would widen to `string`.
 */
const dayOptions = [
  { value: 'daily', label: '对比前一日' },
  { value: 'weekly', label: '对比上周同日' },
] as const;
const monthOptions = [
  { value: 'monthly', label: '对比前一月' },
  { value: 'yearly', label: '对比去年同月' },
] as const;

/** A day of the month. The field may also be empty while the user types. */
const DAY_OF_MONTH = /^([12]?\d|3[01])?$/;

interface CompareTargetSettingsProps {
  /**
   * Gives the parent `show` and `hide`. The parent should open the popup only when `target.result`
   * holds loaded settings, because `show` copies them.
   */
  ref?: Ref<PopupRef>;
  /** The current settings. `loading` is also true during a save. */
  target: { loading: boolean; result: CompareTargetConfig };
  /** Runs after a successful save. */
  callbackFn?: () => void;
}

/** Settings for the earlier periods with which the sales are compared. */
export function CompareTargetSettings({ ref, target, callbackFn }: CompareTargetSettingsProps) {
  const { org } = useLaunch().staff;
  const sheet = useRef<PopupRef>(null);
  // Undefined until the first `show`, and the popup has no content until then.
  const [config, setConfig] = useState<CompareTargetConfig>();
  const hide = () => sheet.current?.hide();
  // There is no dependency list, so the handle is renewed after each render and `show` reads the
  // latest `target`.
  useImperativeHandle(ref, () => ({
    show() {
      // Starts afresh from the stored settings at each opening, which drops edits left from an
      // earlier one.
      setConfig(withDefaultMemberDay(target.result));
      sheet.current?.show();
    },
    hide,
  }));
  // Merges into the `config` of the current render. Two calls within one event would both start
  // from the same copy, and the second would undo the first, so pass all changes of one event
  // together.
  const change = (changes: CompareTargetConfig) => setConfig({ ...config, ...changes });
  const [send] = useSaving(TargetAction.setTarget, { stay: true });
  // `config!` holds because the save button is drawn only when `config` is set.
  const save = () =>
    send({
      // The field for the member day gets its default when it loses the focus, but a press on the button doesn't take
      // the focus away.
      params: { ...withDefaultMemberDay(config!), org_code: org.code },
      callbackFn,
      hideFn: hide,
    });
  // The day field checks the whole text at each key. After "3", typing "1" gives "31" and is
  // stored, while "32" fails the pattern and the field keeps "3". Cleared text is stored as 0,
  // which `|| ''` shows as an empty field, so the user can delete the old day before typing a new
  // one. The save button takes its loading state from `target`, so it also shows a load of the
  // settings.
  return (
    <Popup ref={sheet} position="center" title="对比指标设置" round style={local.box}>
      {config && (
        <>
          <ScrollView style={local.settings}>
            <RadioButtonGroup
              title="日指标对比"
              options={dayOptions}
              value={config.day_type}
              onSelect={(day_type) => change({ day_type })}
              titleStyle={local.title}
              radioButtonStyle={local.option}
            />
            <Text style={local.note}>说明：假如今日/昨日星期六，则对比上周六的业绩</Text>
            <CheckRow
              value={config.enable_member_day}
              label="启用会员日对比，会员日为每月"
              onPress={() => change({ enable_member_day: !config.enable_member_day })}
            >
              <TextInput
                accessibilityLabel="会员日"
                editable={!!config.enable_member_day}
                keyboardType="number-pad"
                selectTextOnFocus
                maxLength={2}
                value={String(config.member_day || '')}
                onChangeText={(text) =>
                  DAY_OF_MONTH.test(text) && change({ member_day: Number(text) })
                }
                onBlur={() => setConfig(withDefaultMemberDay(config))}
                style={[local.day, !config.enable_member_day && local.off]}
              />
              <Text style={local.text}>日</Text>
            </CheckRow>
            <CheckRow
              value={config.enable_holiday}
              label="启用法定假日对比：启用后，国家法定假日对比去年同一假日"
              onPress={() => change({ enable_holiday: !config.enable_holiday })}
            />
            <Text style={local.note}>
              说明：日指标对比优先级，法定节假日 &gt; 会员日 &gt; 日指标对比
            </Text>
            <RadioButtonGroup
              title="月指标对比"
              options={monthOptions}
              value={config.month_type}
              onSelect={(month_type) => change({ month_type })}
              titleStyle={local.title}
              radioButtonStyle={local.option}
            />
            <Text style={local.note}>说明：当月指标对比去年同月份 同时间天数</Text>
          </ScrollView>
          <View style={local.buttons}>
            <Button text="关闭" size="small" style={local.button} onPress={hide} />
            <Button
              text="保存设置"
              size="small"
              color={Theme.CORVAN_DEPUTY_COLOR}
              loading={target.loading}
              style={local.button}
              onPress={save}
            />
          </View>
        </>
      )}
    </Popup>
  );
}

/**
 * `children` stand beside the pressable part, not within it.
 */
interface CheckRowProps {
  value?: boolean;
  label: string;
  onPress: () => void;
  children?: React.ReactNode;
}

/**
 * A setting that is still undefined counts as off, and the first press turns it on. The row's
 * `Touchable` handles the press and tells screen readers the state, so the checkbox itself isn't
 * touchable. The day field is kept outside it, so that a tap to edit the day doesn't switch the
 * option.
 */
function CheckRow({ value = false, label, onPress, children }: CheckRowProps) {
  return (
    <View style={local.row}>
      <Touchable
        accessibilityRole="checkbox"
        accessibilityState={{ checked: value }}
        accessibilityLabel={label}
        onPress={onPress}
        style={local.check}
      >
        <Checkbox value={value} touchable={false} size={18} checkedColor={Theme.PRIMARY_COLOR} />
        <Text style={[local.text, local.label]}>{label}</Text>
      </Touchable>
      {children}
    </View>
  );
}

/**
 * The popup's height follows its content. `settings` may shrink and then scrolls, which leaves
 * room for the buttons on a low screen.
 */
const local = StyleSheet.create({
  box: {
    width: 350,
    maxWidth: '94%',
    height: 'auto',
    paddingVertical: 8,
    paddingHorizontal: Theme.PADDING_LG,
  },
  settings: { flexShrink: 1 },
  title: { fontSize: 13, fontWeight: '600' },
  option: { marginRight: 0, paddingHorizontal: 8 },
  text: { fontSize: 13, lineHeight: Theme.LINE_HEIGHT_MD, color: Theme.TEXT_COLOR },
  note: {
    marginTop: 2,
    marginBottom: Theme.V_SPACING_MD,
    fontSize: Theme.FONT_SIZE_SM,
    lineHeight: Theme.LINE_HEIGHT_SM,
    color: Theme.CAPTION_TEXT_COLOR,
  },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  check: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  label: { flexShrink: 1, marginLeft: 6 },
  day: {
    width: 40,
    height: 32,
    marginHorizontal: 6,
    padding: 0,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Theme.BORDER_COLOR,
    fontSize: Theme.BASE_FONT_SIZE,
    textAlign: 'center',
    color: Theme.TEXT_COLOR,
  },
  off: { backgroundColor: Theme.GRAY_1, color: Theme.CAPTION_TEXT_COLOR },
  buttons: { flexDirection: 'row', gap: Theme.PADDING_LG, paddingVertical: Theme.PADDING_SM },
  button: { flex: 1 },
});
