/*
 * Shows the reference figures for the indicator in front, a popup that explains the indicator, and
 * for a weak one two buttons that lead to the advice scenes. The indicator and the store of
 * figures arrive separately from the home screen. Title, popup and buttons need just the
 * indicator, so they don't wait for the figures, which alone sit inside LoadedView. A press on the
 * help icon or a button first reports its usage event and then opens the popup or scene.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { JumpPopup, type JumpPopupRef } from '#components/popups/JumpPopup.tsx';
import { Text } from '#components/text/Text.tsx';
import type {
  CompanyEyeIndicator,
  CompanyEyeReference,
} from '#features/company_diagnosis/company_diagnosis.ts';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import type { Reloads } from '#store/hooks.ts';
import type { RecordSlice } from '#store/loaded_slices.ts';
import { reportIndicatorEvent } from '../usage';
import { reasonScene, suggestionScene } from './AdviceScreen';
import { Block } from './Block';

interface ReferenceCardProps {
  indicator: CompanyEyeIndicator;
  month: string;
  /**
   * The figures are shown with their unit; if value_type is 'percent', that is "%", whatever
   * `unit` holds. The labels serve as React keys, so they must differ within one reference.
   */
  reference: RecordSlice<CompanyEyeReference> & Reloads;
}

/** Shows what similar companies reach, and for a weak indicator how to improve. */
export function ReferenceCard({ indicator, month, reference }: ReferenceCardProps) {
  const router = useRouter();
  const help = useRef<JumpPopupRef>(null);
  // This is the id of the definition, by which the advice scenes load their text. It is a separate
  // field from indicator.id, which the home screen uses to query the reference and trend. The
  // default covers a description that is undefined, but not one that is null.
  const { id, name, description = '' } = indicator.data_indicator_definition;
  return (
    <Block
      title={indicator.is_excellent ? '行业参考' : '行业参考及指标改进'}
      help={
        <Touchable
          accessibilityLabel="指标说明"
          hitSlop={14}
          onPress={() => {
            // Sent without a month, unlike the events of the two buttons below.
            reportIndicatorEvent('view_rde_indicator_declaration', indicator);
            // The popup is opened through its ref, so this card needs no state for it.
            help.current?.show();
          }}
        >
          <Glyph name="help-circle-outline" size={18} color={Theme.CAPTION_TEXT_COLOR} />
        </Touchable>
      }
    >
      <LoadedView store={reference} style={local.state}>
        {({ items, value_type, unit }) => (
          <View style={local.values}>
            {items.map(({ value, label }) => (
              <View key={label} style={local.value}>
                <Text numberOfLines={1} adjustsFontSizeToFit style={local.figure}>
                  {Formatter.formatNumber(value, 1)}
                  <Text style={local.unit}>{value_type === 'percent' ? '%' : unit}</Text>
                </Text>
                <Text style={local.label}>{label}</Text>
              </View>
            ))}
          </View>
        )}
      </LoadedView>
      {!indicator.is_excellent && (
        <View style={local.links}>
          <Button
            text="找原因"
            type="primary"
            icon={<Glyph name="magnify" size={16} color={Theme.WHITE} />}
            color={Theme.CORVAN_DEPUTY_COLOR}
            style={local.link}
            onPress={() => {
              reportIndicatorEvent('view_rde_weak_indicator_causes', indicator, { month });
              // The id is all that the scene needs: its kind of advice is fixed, and it takes the
              // company's code from the launch data.
              router.open(reasonScene, { id });
            }}
          />
          <Button
            text="学方案"
            type="primary"
            icon={<Glyph name="lightbulb" size={16} color={Theme.WHITE} />}
            color={Theme.CORVAN_DEPUTY_COLOR}
            style={local.link}
            onPress={() => {
              reportIndicatorEvent('view_rde_weak_indicator_suggestions', indicator, { month });
              router.open(suggestionScene, { id });
            }}
          />
        </View>
      )}
      <JumpPopup ref={help} title={`什么是“${name}”？`} content={description} />
    </Block>
  );
}

/**
 * The state style gives LoadedView a fixed height that doesn't grow, as a scrolling page has no
 * set height to fill.
 */
const local = StyleSheet.create({
  state: { minHeight: 0, height: 148, flexGrow: 0 },
  values: {
    flexDirection: 'row',
    paddingVertical: Theme.PADDING_MD,
    borderRadius: 4,
    backgroundColor: Theme.GRAY_1,
  },
  value: { flex: 1, alignItems: 'center', gap: 4, paddingHorizontal: 4 },
  figure: { ...styles.number, fontSize: 16, lineHeight: 22, color: Theme.TEXT_COLOR },
  unit: { fontSize: 11, fontWeight: '400' },
  label: { fontSize: 12, lineHeight: 16, textAlign: 'center', color: Theme.CAPTION_TEXT_COLOR },
  links: { flexDirection: 'row', gap: Theme.PADDING_MD },
  link: { flex: 1, height: 36 },
});
