/*
 * Draws a card that opens the company's diagnosis report in another mini app. One load supplies
 * the line about the latest report and the red dot for an unread one. It is repeated when the user
 * returns to this scene or presses retry, and the link works whatever its state.
 */
import { StyleSheet, View } from 'react-native';
import { companyEye } from '#apps/roles/boss_home/company_eye.ts';
import { homeCardStyles } from '#apps/roles/home_card_styles.ts';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { LoadFailed } from '#components/loading/LoadFailed.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useSceneReturn } from '#shell/router/hooks.tsx';
import { Page } from '#shell/services/page.ts';
import { useLoaded } from '#store/hooks.ts';

/** Links to the monthly diagnosis report of the company, and marks an unread one. */
export function CompanyEyeCard() {
  const { staff } = useLaunch();
  // `isRed` gets a clearer name below, as it only decides whether the dot is drawn.
  const { result, loaded, error, reload } = useLoaded(companyEye, {
    orgCode: staff.retailer.code,
  });
  const { month, isRed: isUnread, visitCount } = result;
  // The user may have read the report meanwhile.
  useSceneReturn(reload);

  // Without a report there is no count of its visits.
  const hasReport = visitCount != null;
  // The order matters: a report already known is named first, even while a reload runs or after it
  // failed. Only without one do the load states decide. A count of 0 still means that there is a
  // report, since `hasReport` tests for null and undefined alone.
  const reportLine = () => {
    if (hasReport) return `${month}诊断报告 已生成`;
    if (loaded) return '暂无诊断报告';
    // An empty string is falsy, so the line is left out and `LoadFailed` below tells of the
    // failure. The single space in the next case is truthy and is therefore drawn.
    if (error) return '';
    return ' '; // keeps the line's height until the report is loaded
  };
  const report = reportLine();
  return (
    <View style={homeCardStyles.card}>
      <Touchable onPress={() => Page.jump('/rn.html?app=CompanyEyeApp')} style={local.row}>
        <Glyph name="eye-outline" size={32} color={Theme.CORVAN_DEPUTY_COLOR} />
        <View style={local.divider} />
        <View style={local.texts}>
          <View style={local.line}>
            <Text style={local.badge}>最新</Text>
            <Text style={local.text}>每月来企业深度诊断！看自己,看行业！</Text>
          </View>
          {!!report && <Text style={local.report}>{report}</Text>}
        </View>
        {isUnread && <View accessibilityLabel="未查看" style={local.dot} />}
        <Glyph name="chevron-right" size={18} color={Theme.CAPTION_TEXT_COLOR} />
      </Touchable>
      {!!error && <LoadFailed onRetry={reload} />}
    </View>
  );
}

/**
 * `texts` takes the width left over, which keeps the dot and the arrow at the right edge. The
 * description may shrink and wrap beside its badge.
 */
const local = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  divider: {
    width: 1,
    height: 28,
    marginHorizontal: Theme.H_SPACING_MD,
    backgroundColor: Theme.BORDER_COLOR,
  },
  texts: { flex: 1, gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  badge: {
    paddingHorizontal: 4,
    borderRadius: 3,
    overflow: 'hidden',
    fontSize: Theme.CAPTION_FONT_SIZE_XS,
    lineHeight: Theme.LINE_HEIGHT_XS,
    color: Theme.WHITE,
    backgroundColor: Theme.IMPORTANT_COLOR,
  },
  text: {
    flexShrink: 1,
    fontSize: Theme.FONT_SIZE_SM,
    lineHeight: Theme.LINE_HEIGHT_SM,
    color: Theme.TEXT_COLOR,
  },
  report: {
    fontSize: Theme.FONT_SIZE_SM,
    lineHeight: Theme.LINE_HEIGHT_XS,
    color: Theme.CAPTION_TEXT_COLOR,
  },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: Theme.DANGER_COLOR },
});
