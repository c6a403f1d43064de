import dayjs from 'dayjs';
import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import {
  LegacyPopup,
  type LegacyPopupProps,
  type LegacyPopupRef,
} from '#components/popups/LegacyPopup.tsx';
import type { PopupRef } from '#components/popups/Popup.tsx';
import { Text } from '#components/text/Text.tsx';
import { moneyUnit, reachOf } from '#features/boss_home/leaderboard/sales_reach.ts';
import type { LeaderboardRow } from '#features/boss_home/store_sales.ts';
import { monthTargetScene } from '#features/month_target/MonthTargetScreen.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { popupStyles } from './popup_styles';

interface SalesReachPopupProps extends Omit<LegacyPopupProps, 'ref' | 'title' | 'children'> {
  ref?: Ref<PopupRef>;
  selectedItem?: LeaderboardRow;
  /** The month of the sales, such as "2024-05". */
  month: string;
  /** Opens the notice that setting targets for older months will be possible soon. */
  showStoresIndicatorsPopup: () => void;
}

/** Explains how much of its sales target a shop has reached. */
export function SalesReachPopup({
  ref,
  selectedItem,
  month,
  showStoresIndicatorsPopup,
  ...popup
}: SalesReachPopupProps) {
  const router = useRouter();
  const sheet = useRef<LegacyPopupRef>(null);
  useImperativeHandle(ref, () => sheet.current!, []);
  const { total_sales, target } = selectedItem ?? {};
  const pressSetTarget = () =>
    sheet.current?.hideWithoutAnimation(() => {
      if (canSetTarget(month)) router.open(monthTargetScene);
      else showStoresIndicatorsPopup();
    });
  return (
    <LegacyPopup ref={sheet} title="销售达成率" popupStyle={popupStyles.box} {...popup}>
      <Text style={popupStyles.heading}>计算说明</Text>
      <View style={local.formula}>
        <Term
          label="门店交易额"
          value={Formatter.newFormatCurrency(total_sales)}
          unit={moneyUnit(total_sales)}
        />
        <Text style={local.sign}>÷</Text>
        <Term
          label="销售指标"
          value={target ? Formatter.newFormatCurrency(target) : '-'}
          unit={!!target && moneyUnit(target)}
        />
        <Text style={local.sign}>=</Text>
        <Term label="销售达成" value={reachOf({ total_sales, target })} />
      </View>
      <Text style={popupStyles.heading}>如何设置销售指标</Text>
      <Text style={popupStyles.text}>
        系统自动将上一月销售额作为当月销售指标，您也可以手动设置销售指标
      </Text>
      <View style={popupStyles.buttons}>
        <Button
          text="设置销售指标"
          size="small"
          color={Theme.CORVAN_DEPUTY_COLOR}
          style={popupStyles.button}
          onPress={pressSetTarget}
        />
        <Button
          text="关闭"
          size="small"
          style={popupStyles.button}
          onPress={() => sheet.current?.hide()}
        />
      </View>
    </LegacyPopup>
  );
}

/** The target can be set for last month and for later months. */
const canSetTarget = (month: string) => month >= dayjs().subtract(1, 'month').format('YYYY-MM');

interface TermProps {
  label: string;
  value: string;
  unit?: string | false;
}

const Term = ({ label, value, unit }: TermProps) => (
  <View style={local.term}>
    <Text numberOfLines={1} adjustsFontSizeToFit style={local.unit}>
      <Text style={[styles.number, local.value]}>{value}</Text>
      {unit}
    </Text>
    <Text style={local.label}>{label}</Text>
  </View>
);

const local = StyleSheet.create({
  formula: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: Theme.V_SPACING_SM,
    padding: Theme.PADDING_SM,
    borderRadius: 6,
    backgroundColor: Theme.GRAY_1,
  },
  term: { flex: 1, alignItems: 'center', gap: 4 },
  value: { fontSize: Theme.FONT_SIZE_LG, color: Theme.CORVAN_DEPUTY_COLOR },
  unit: { fontSize: Theme.CAPTION_FONT_SIZE_XS, color: Theme.TEXT_COLOR },
  label: { fontSize: Theme.FONT_SIZE_SM, color: Theme.CAPTION_TEXT_COLOR },
  sign: { fontSize: Theme.FONT_SIZE_LG, color: Theme.CAPTION_TEXT_COLOR },
});
