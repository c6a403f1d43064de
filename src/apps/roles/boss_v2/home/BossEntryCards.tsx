/*
 * Draws two columns of cards that lead a boss to other tools. Two loads feed it: the finance data
 * decides whether the finance card exists, and the credit quota supplies that card's second line.
 * Most cards go through `openTool`, which reports the visit and then jumps to a mini app, while
 * the performance card opens a scene through the router. One failure line below the columns covers
 * both loads.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';
import { EntryCard } from '#apps/roles/EntryCard.tsx';
import { hasShareTasks } from '#apps/roles/host_version.ts';
import { LoadFailed } from '#components/loading/LoadFailed.tsx';
import { creditQuota } from '#features/boss_home/home_figures.ts';
import { financeData } from '#features/finance_data/finance_data.ts';
import { Theme } from '#shell/common/theme.ts';
import { urlAppend } from '#shell/common/url.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { Page } from '#shell/services/page.ts';
import { useLoaded } from '#store/hooks.ts';
import { leaderboardScene } from '../leaderboard/PerformanceMagnifier';
import { reportVisit } from './report_visit';

/** Names the usable credit, such as "剩余1.3万元可用", if it is more than ten thousand yuan. */
function usableText(fen: number) {
  // 100 fen make a yuan, so this counts thousands of yuan. For 1,300,000 fen it is 13, and 13 / 10
  // gives 1.3. Exactly 10 gives `false`, as does the NaN that comes from an amount not loaded yet.
  const thousandYuan = fen / 100_000;
  // `toFixed` doesn't always round halves up.
  return thousandYuan > 10 && `剩余${Math.round(thousandYuan) / 10}万元可用`;
}

/**
 * Opens another mini app, and names this one in `page`. All tools except the contests (`SuperBossApp`) are reported as
 * the same kind of visit.
 */
function openTool(url: string) {
  reportVisit(url.includes('SuperBossApp') ? 'visit_sales_pk' : 'visit_super_manager');
  Page.jump(urlAppend(url, { page: 'DezovOdarI2' }));
}

/** The cards that open the boss's other tools. */
export function BossEntryCards() {
  const router = useRouter();
  const { staff, appInfo } = useLaunch();
  const org = staff.retailer.code;
  // The first of the current month by the device's clock, so in May it ends in "-05-01 00:00:00".
  const month = `${dayjs().format('YYYY-MM')}-01 00:00:00`;
  const finance = useLoaded(financeData, { params: { org_code: org, month } });
  const usableCredit = useLoaded(creditQuota, { org });

  // A missing quota becomes NaN, which isn't above 0, so the finance card stays hidden until its
  // data has arrived.
  const hasCredit = Number(finance.result.quota?.credit_quota) > 0;
  // Reloads only what failed, so a good result isn't fetched again.
  const retry = () => {
    if (finance.error) finance.reload();
    if (usableCredit.error) usableCredit.reload();
  };
  // The right column has two cards in either case. Without credit the left one has a single card,
  // and `isTall` is set for just that case.
  return (
    <View>
      <View style={local.columns}>
        <View style={local.column}>
          <EntryCard
            title="老板洞察器"
            lines={['经营情况不太好？', '想看更多的数据找原因']}
            icon="poll"
            isTall={!hasCredit}
            onPress={() => openTool('/rn.html?app=VovavIdorereApp&source=superBoss')}
          />
          {hasCredit && (
            <EntryCard
              title="智慧金融"
              lines={[
                '高额度 循环用 随借随还',
                usableText(Number(usableCredit.result.usable_quota_amount)),
              ]}
              icon="wallet"
              onPress={() => openTool('/rn.html?app=FinanceDataApp&type=home')}
            />
          )}
        </View>
        <View style={local.column}>
          <EntryCard
            title="业绩放大镜"
            lines={['销售业绩不理想', '看看是谁在拖后腿！']}
            icon="magnify"
            onPress={() => {
              reportVisit('visit_kpi_lens');
              router.open(leaderboardScene);
            }}
          />
          {hasShareTasks(appInfo) ? (
            <EntryCard
              title="玩转朋友圈"
              lines={['推广是业绩动力源', '帮员工经营好朋友圈吧！']}
              icon="share-variant"
              isNew
              onPress={() => openTool('/rn.html?app=ShareTaskApp')}
            />
          ) : (
            <EntryCard
              title="运营PK赛"
              lines={['想追销售？', '设指标，追指标']}
              icon="trophy"
              onPress={() => openTool('/rn.html?app=SuperBossApp')}
            />
          )}
        </View>
      </View>
      {(!!finance.error || !!usableCredit.error) && <LoadFailed onRetry={retry} />}
    </View>
  );
}

const local = StyleSheet.create({
  columns: { flexDirection: 'row', gap: Theme.PADDING_SM },
  column: { flex: 1, gap: Theme.PADDING_SM },
});
