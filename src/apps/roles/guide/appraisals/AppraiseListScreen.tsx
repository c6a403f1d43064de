/*
 * Shows the guide's appraisals as a paged list of cards. `AppraiseListScreen` sets the bar's title
 * and hands the loaded store to `SimplePagedList`, which draws each item through `drawAppraisal`.
 * A card names the member and the sales day, followed by the comments about service, each with its
 * optional stars and reply.
 */
import { StyleSheet, View } from 'react-native';
import { Stars } from '#components/layout/Stars.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useSceneBar } from '#shell/router/hooks.tsx';
import type { Scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { type GuideAppraisal, guideAppraisals } from './appraisals';

interface AppraiseListScreenProps {
  params?: { title?: string };
}

/** Lists what customers wrote about the guide's service. */
export function AppraiseListScreen({ params }: AppraiseListScreenProps) {
  // Uses `||`, so an empty title from the caller gives way to the default as well.
  useSceneBar({ title: params?.title || '导购接待评价' });
  return (
    <View style={styles.navBodyStyle}>
      <SimplePagedList
        store={useLoaded(guideAppraisals, {})}
        empty="没有找到相关订单评价"
        itemView={drawAppraisal}
      />
    </View>
  );
}

/**
 * Keeps only comments of type 'service'; an appraisal without any still gets its card, with just
 * the head. Stars need both numbers, and the test is against undefined, so a score of 0 out of 5
 * is still drawn. An empty comment is replaced by a grey placeholder text, while an empty reply is
 * left out. Declared outside the component, the function stays the same between renders.
 */
const drawAppraisal = ({ item }: { item: GuideAppraisal }) => (
  <View style={local.card}>
    <View style={local.head}>
      <View style={local.stripe} />
      <Text numberOfLines={1} style={local.name}>
        会员: {item.member?.name}
      </Text>
      <Text style={local.date}>{Formatter.formatDay(item.order_sales_date)}</Text>
    </View>
    {item.comments
      .filter(({ type }) => type === 'service')
      .map(({ id, score, max_score, comment, reply }) => (
        <View key={id} style={local.comment}>
          {score !== undefined && max_score !== undefined && <Stars score={score} of={max_score} />}
          <Text style={[local.text, !comment && local.noText]}>{comment || '暂无评价内容'}</Text>
          {!!reply && (
            <Text style={[local.text, local.reply]}>
              {reply.by?.name}
              <Text style={local.replyLabel}> 回复: </Text>
              {reply.context}
            </Text>
          )}
        </View>
      ))}
  </View>
);

/**
 * The scene's title equals the screen's own default, so the bar reads the same when no title is
 * passed in `params`.
 */
export const appraiseScene: Scene<AppraiseListScreenProps> = {
  key: 'appraise',
  title: '导购接待评价',
  screen: AppraiseListScreen,
};

const local = StyleSheet.create({
  card: {
    marginTop: 8,
    marginHorizontal: 8,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Theme.BORDER_COLOR,
    borderRadius: 5,
    overflow: 'hidden',
    backgroundColor: Theme.WHITE,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8, height: 40, paddingRight: 12 },
  stripe: { width: 4, height: 20, backgroundColor: Theme.DEPUTY_COLOR },
  name: { flex: 1, fontSize: 15, color: Theme.TEXT_COLOR },
  date: { fontSize: 13, color: Theme.CAPTION_TEXT_COLOR },
  comment: {
    gap: 8,
    padding: 12,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Theme.BORDER_COLOR,
  },
  text: { fontSize: 14, lineHeight: 20, color: Theme.TEXT_COLOR },
  noText: { color: Theme.CAPTION_TEXT_COLOR },
  reply: { padding: 8, borderRadius: 4, backgroundColor: Theme.GRAY_1 },
  replyLabel: { color: Theme.DEPUTY_COLOR },
});
