import { StyleSheet, View } from 'react-native';
import { formatTaskReward } from '#apps/sharing/format_task_reward.ts';
import { TrackableTouchableOpacity } from '#components/buttons/TrackableTouchableOpacity.tsx';
import { Glyph, type GlyphName } from '#components/icon/Glyph.tsx';
import type {
  RewardFigures,
  ShareFigures,
  ShopOfRow,
  StaffOfRow,
} from '#features/share_tasks/figures.ts';
import { Theme } from '#shell/common/theme.ts';
import { callUp } from '#shell/services/dialler.ts';
import { formatCount, formatSales, ratio } from './figures';
import { CellText, type DataColumn, FigureText } from './ShareDataTable';
import { backOffice } from './ShareSearchPicker';

interface PersonLineProps {
  name?: string;
  phone?: string;
  icon?: GlyphName;
  event?: string;
  properties?: Record<string, unknown>;
}

/** A person's name. A press calls the phone number if there is one. */
export const PersonLine = ({
  name = '',
  phone,
  icon = phone ? 'phone' : undefined,
  ...press
}: PersonLineProps) => (
  <TrackableTouchableOpacity
    {...press}
    accessibilityLabel={phone ? `拨打${name}的电话` : name}
    disabled={!phone}
    hitSlop={{ top: 4, bottom: 4 }}
    onPress={() => phone && callUp(phone)}
    style={local.person}
  >
    {!!name && (
      <CellText
        adjustsFontSizeToFit
        numberOfLines={1}
        style={[local.name, !!phone && local.callable]}
      >
        {name.length > 3 ? `${name.slice(0, 3)}...` : name}
      </CellText>
    )}
    {!!icon && <Glyph name={icon} size={14} color={Theme.CORVAN_DEPUTY_COLOR} />}
  </TrackableTouchableOpacity>
);

/**
 * Shows a shop's name on up to three lines, because the names of a chain often differ only at the end. Staff without a
 * shop belong to the back office.
 */
export const ShopName = ({ shop }: { shop?: { name?: string } | null }) => (
  <CellText numberOfLines={3} style={local.shop}>
    {(shop ?? backOffice).name}
  </CellText>
);

interface ShopManagerInfoProps {
  record: { shop?: ShopOfRow | null };
  /** The event of a call to the manager. */
  callPhoneEvent: string;
}

/** A shop's name, and its manager with a phone number to call. */
function ShopManagerInfo({ record: { shop }, callPhoneEvent }: ShopManagerInfoProps) {
  const manager = shop?.manager;
  const properties = { shop_id: shop?.id ?? null, shop_manager_user_id: manager?.id ?? null };
  return (
    <View>
      <ShopName shop={shop} />
      {!!manager?.phone && (
        <PersonLine
          name={manager.name}
          phone={manager.phone}
          event={callPhoneEvent}
          properties={properties}
        />
      )}
    </View>
  );
}

// Columns that several tables share.

export const shopColumn = (callPhoneEvent: string): DataColumn<{ shop?: ShopOfRow | null }> => ({
  title: '门店',
  type: 'txt',
  renderColumn: (record) => <ShopManagerInfo record={record} callPhoneEvent={callPhoneEvent} />,
});

export const staffColumn = (
  title: string,
  callPhoneEvent: string,
): DataColumn<{ staff?: StaffOfRow }> => ({
  title,
  type: 'txt',
  renderColumn: ({ staff }) => (
    <PersonLine
      name={staff?.name}
      phone={staff?.phone}
      event={callPhoneEvent}
      properties={{ shop_id: staff?.shop?.id, guide_user_id: staff?.id }}
    />
  ),
});

export const rateColumn: DataColumn<ShareFigures> = {
  title: '员工\n执行率',
  code: 'share_ratio',
  sort: 'asc',
  renderColumn: ({ shared_staffs_num, total_staffs_num }) =>
    `${(ratio(shared_staffs_num, total_staffs_num) * 100).toFixed(1)}%`,
};

export const visitorsColumn: DataColumn<ShareFigures> = {
  title: '总访问\n人数',
  code: 'shared_num',
  renderColumn: ({ shared_num }) => formatCount(shared_num),
};

export const onlineSalesColumn: DataColumn<ShareFigures> = {
  title: '线上\n销售额\n(元)',
  renderColumn: ({ total_ordered_amount }) => formatSales(total_ordered_amount),
};

export const shopSalesColumn: DataColumn<ShareFigures> = {
  title: '3天内返店\n销售额\n(元)',
  renderColumn: ({ three_days_total_shopped_amount }) =>
    formatSales(three_days_total_shopped_amount),
};

/** Writes a reward, and on a second line its withdrawn and its remaining part: "5.0\n2.0/3.0". */
function rewardLines(amount?: number, withdrawn?: number): string {
  const remaining = Number(amount) - Number(withdrawn);
  return `${formatTaskReward(amount)}\n${formatTaskReward(withdrawn)}/${formatTaskReward(remaining)}`;
}

export const platformRewardColumn: DataColumn<RewardFigures> = {
  title: '平台奖励金额\n平台已提/未\n提金额（元)',
  flexGrow: 1.5,
  renderColumn: ({ platform_amount, platform_withdrawn_amount }) =>
    rewardLines(platform_amount, platform_withdrawn_amount),
};

/** With `satisfies` the cells keep the type `string`, so that `RewardDataScreen` can make links of the texts. */
export const retailerRewardColumn = {
  title: '商户奖励金额\n商户已提/未\n提金额（元)',
  flexGrow: 1.5,
  renderColumn: ({ retailer_amount, retailer_withdrawn_amount }: RewardFigures) =>
    rewardLines(retailer_amount, retailer_withdrawn_amount),
} satisfies DataColumn<RewardFigures>;

interface LinkCellProps {
  text: string;
  color: string;
  label: string;
  event: string;
  onPress?: () => void;
}

/** A figure that opens its details when pressed. Without `onPress` it is plain text. */
export const LinkCell = ({ text, color, label, event, onPress }: LinkCellProps) => (
  <TrackableTouchableOpacity
    accessibilityLabel={onPress && label}
    disabled={!onPress}
    hitSlop={{ top: 8, bottom: 8 }}
    event={event}
    onPress={onPress}
    style={local.link}
  >
    <FigureText style={[local.figure, { color }]}>{text}</FigureText>
    {!!onPress && <Glyph name="chevron-right" size={14} color={color} />}
  </TrackableTouchableOpacity>
);

const local = StyleSheet.create({
  person: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 2 },
  name: { flexShrink: 1, color: Theme.TEXT_COLOR },
  callable: { color: Theme.CORVAN_DEPUTY_COLOR },
  shop: { color: '#707D90' },
  link: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  figure: { flexShrink: 1, textAlign: 'right' },
});
