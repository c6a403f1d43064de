/*
 * Draws the activity part of a member's profile as a column of cards. Talks, orders, insurance
 * orders and favourite products come from `detail`, which loads separately from the record, so
 * their lists share one loading flag and one retry. Coupons come with the record itself and need
 * neither. `viewConfig` decides whether orders and insurance orders appear, and whether they share
 * a card with tabs. Each list goes through `ExpandableList`, which picks between spinner, failure,
 * empty text and rows.
 */
import { type ReactNode, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { PlainTabs } from '#components/bars/PlainTabs.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Card } from '#components/layout/Card.tsx';
import { LoadFailed } from '#components/loading/LoadFailed.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { InsuranceRow, OrderRow, ProductRow } from './activity_rows';
import type { LoadedMember } from './member';
import { MemberAction } from './member_actions';
import { openCommunication } from './member_contact';
import { couponsByExpiry, expiryOf } from './member_coupons';

/** Shows the talks with a member, the coupons, the orders and the favourite products. */
export function MemberActivityCards({
  record,
  brands,
  viewConfig,
  detail,
  loadingDetail,
}: LoadedMember) {
  const dispatch = useDispatch();
  // `loadMemberDone` makes the store load `detail` again.
  const retry = () => dispatch(MemberAction.loadMemberDone({ record, brands, viewConfig }));
  // Spread into the lists that are fed by `detail`. One retry dispatches a single action, so it
  // reloads all of them together, not just the list whose button was pressed.
  const state = { loading: loadingDetail, retry };
  const { communicationTasks, orders, insuranceOrders, favoriteProducts } = detail;
  // Without a `viewConfig` both flags are undefined, and neither orders nor insurance orders are
  // drawn.
  const { showMemberOrderDetail: showsOrders, showInsuranceOrders: showsInsurance } =
    viewConfig ?? {};
  const coupons = couponsByExpiry(record.coupons);

  // Built ahead of the layout, because the same element goes either into a tab or into a card of
  // its own. With 5 orders, 3 show at first and a button reveals the other 2.
  const orderRows = (
    <ExpandableList
      {...state}
      rows={orders}
      firstRows={3}
      empty="暂无购买历史"
      drawRow={OrderRow}
    />
  );
  const insuranceRows = (
    <ExpandableList
      {...state}
      rows={insuranceOrders}
      firstRows={3}
      empty="暂无保险订单"
      drawRow={InsuranceRow}
    />
  );
  // The two flags give four cases: both draw one card with tabs, either one alone draws a titled
  // card, and none draws nothing. The coupon card disappears when there are no coupons, so its
  // list needs no empty text.
  return (
    <>
      <Card title="沟通记录" color={BLUE}>
        <ExpandableList
          {...state}
          hasTimeline={false}
          rows={communicationTasks}
          empty="暂无沟通记录"
          drawRow={({ member, created_at, remark }) => (
            <>
              <View style={styles.layoutRowSpaceBetweenCenter}>
                <Text style={local.name}>{member?.name}</Text>
                <Text style={local.caption}>{Formatter.formatMinute(created_at)}</Text>
              </View>
              <Text style={local.text}>{remark}</Text>
            </>
          )}
        />
        <FootButton text="点击查看更多" onPress={() => openCommunication(record.member_no)} />
      </Card>
      {coupons.length > 0 && (
        <Card title="优惠券详情" color={BLUE}>
          <ExpandableList
            rows={coupons}
            drawRow={(coupon) => (
              <>
                <Text style={local.name}>{coupon.name}</Text>
                <Text style={local.text}>{coupon.desc}</Text>
                <Text style={[local.caption, local.right]}>
                  到期时间：{Formatter.formatMinute(expiryOf(coupon))}
                </Text>
              </>
            )}
          />
        </Card>
      )}
      {showsOrders && showsInsurance && (
        <TabCard tabs={{ 购买历史: orderRows, 投保记录: insuranceRows }} />
      )}
      {showsOrders && !showsInsurance && (
        <Card title="购买历史" color={BLUE}>
          {orderRows}
        </Card>
      )}
      {!showsOrders && showsInsurance && (
        <Card title="保险订单" color={BLUE}>
          {insuranceRows}
        </Card>
      )}
      <Card title="最爱购买的商品" color={BLUE}>
        <ExpandableList
          {...state}
          rows={favoriteProducts}
          firstRows={5}
          empty="暂无最爱购买商品"
          drawRow={ProductRow}
        />
      </Card>
    </>
  );
}

/** Shows one tab at a time. The other tabs stay mounted, so that their lists stay expanded. */
function TabCard({ tabs }: { tabs: Record<string, ReactNode> }) {
  // The keys serve as labels, as values and as React keys. Their order in the object is the order
  // of the tabs, so the first key is the tab that is open at the start.
  const names = Object.keys(tabs);
  const [active, activate] = useState(names[0]);
  // Inactive tabs are hidden by `display: 'none'`. Rendering the active one alone would unmount
  // the others and lose the expanded state that `ExpandableList` holds.
  return (
    <Card hideTitle>
      <PlainTabs
        options={names.map((name) => ({ label: name, value: name }))}
        chosen={active}
        onChoose={activate}
        style={local.tabs}
        tabStyle={local.tab}
        chosenStyle={local.activeTab}
        textStyle={local.tabText}
        chosenTextStyle={local.activeText}
      />
      {names.map((name) => (
        <View key={name} style={name !== active && local.hidden}>
          {tabs[name]}
        </View>
      ))}
    </Card>
  );
}

/**
 * `rows` carries three meanings: null is a failed load, undefined or an empty array shows the
 * `empty` text, and anything else is drawn.
 */
interface ExpandableListProps<Row> {
  /** Null if the rows failed to load. */
  rows?: Row[] | null;
  /** The number of rows that show until the user expands the list. */
  firstRows?: number;
  loading?: boolean;
  retry?: () => void;
  empty?: string;
  /** Whether a line with dots connects the rows at the left. */
  hasTimeline?: boolean;
  /**
   * Called as a plain function with the row, not mounted as a component. A hook inside it would
   * run as a hook of `ExpandableList`, and the number of hooks would change with the number of
   * rows.
   */
  drawRow: (row: Row) => ReactNode;
}

function ExpandableList<Row>({
  rows,
  firstRows = Number.POSITIVE_INFINITY,
  loading,
  retry,
  empty,
  hasTimeline = true,
  drawRow,
}: ExpandableListProps<Row>) {
  // Must stay above the early returns, since React needs the same hooks in every render. It also
  // lets an expanded list stay expanded through a reload.
  const [isExpanded, setExpanded] = useState(false);
  // Comes before the check for null, so that a retry shows the spinner even while `rows` still
  // holds the null of the failed load.
  if (loading) return <ActivityIndicator style={local.state} color={BLUE} />;
  if (rows === null) return <LoadFailed onRetry={retry} />;
  if (!rows?.length) return <Text style={[local.state, local.none]}>{empty}</Text>;
  // With the default `firstRows` of infinity, `slice` returns every row, and the comparison below
  // never shows the button.
  const shownRows = isExpanded ? rows : rows.slice(0, firstRows);
  // The line below a row depends on the length of the whole list, not of the shown part. With 3
  // rows the last has no line; with 5 rows collapsed to 3, the third keeps its line above the
  // button. Without a timeline, every row has one.
  return (
    <>
      {shownRows.map((row, index) => (
        <View key={index} style={hasTimeline && local.timeline}>
          {hasTimeline && <View style={local.dot} />}
          <View style={[local.row, (!hasTimeline || index < rows.length - 1) && local.lineBelow]}>
            {drawRow(row)}
          </View>
        </View>
      ))}
      {rows.length > firstRows && (
        <FootButton
          text={isExpanded ? '点击收起' : '展开更多'}
          onPress={() => setExpanded(!isExpanded)}
        />
      )}
    </>
  );
}

const FootButton = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Touchable onPress={onPress} style={local.foot}>
    <Text style={local.footText}>{text}</Text>
  </Touchable>
);

const BLUE = '#517EFF';

/**
 * The dot is 7 wide and starts 4 left of the inner edge of the 1 wide border, so it spans -4 to 3.
 * Its centre at -0.5 is the middle of the line. Changing the width of either means moving `left`.
 */
const local = StyleSheet.create({
  state: { padding: 16 },
  none: { fontSize: 14, textAlign: 'center', color: Theme.CAPTION_TEXT_COLOR },
  timeline: { marginLeft: 16, borderLeftWidth: 1, borderLeftColor: '#C9D6FF' },
  dot: {
    position: 'absolute',
    top: 18,
    left: -4,
    width: 7,
    height: 7,
    borderRadius: 4,
    backgroundColor: BLUE,
  },
  row: { marginHorizontal: 12, paddingVertical: 10, gap: 4 },
  lineBelow: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: '#dadada' },
  name: { fontSize: 14, lineHeight: 22, color: Theme.DEPUTY_COLOR },
  text: { fontSize: 13, lineHeight: 20, color: Theme.TEXT_COLOR },
  caption: { fontSize: 12, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
  right: { textAlign: 'right' },
  foot: { ...styles.layoutCenterCenter, height: 44 },
  footText: { fontSize: 14, color: Theme.DEPUTY_COLOR },
  tabs: { flexDirection: 'row' },
  tab: { ...styles.layoutCenterCenter, flex: 1, height: 40, backgroundColor: Theme.WHITE },
  activeTab: { backgroundColor: Theme.DEPUTY_COLOR },
  tabText: { fontSize: 14, color: Theme.DEPUTY_COLOR },
  activeText: { color: Theme.WHITE },
  hidden: { display: 'none' },
});
