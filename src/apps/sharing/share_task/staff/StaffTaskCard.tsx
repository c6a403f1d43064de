/*
 * Draws one share task as a card: a head with name, tip and dates, then the picture and the text,
 * and in some tabs a row of figures. The tab comes in as `state` and decides on the tip, the share
 * button and the figures, while the task supplies the content. The head and the share button open
 * the share screen, and the figure for member purchases opens the list of visits. The card holds
 * no state of its own.
 */
import { StyleSheet, View } from 'react-native';
import { HighlightedText } from '#apps/sharing/HighlightedText.tsx';
import { staffShareScene } from '#apps/sharing/share_screen/StaffShareScreen.tsx';
import { TrackableTouchableOpacity } from '#components/buttons/TrackableTouchableOpacity.tsx';
import type { TrackableProps } from '#components/buttons/tracked_press.ts';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Image } from '#components/picture/Image.tsx';
import { emotionText } from '#components/rich_text/WxText.tsx';
import { Text } from '#components/text/Text.tsx';
import type { StaffShareTask } from '#features/share_tasks/records.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { formatSales } from '../data/figures';
import { type StaffTaskState, taskTip } from './task_tip';
import { visitLogsScene } from './VisitLogsScreen';

interface StaffTaskCardProps {
  task: StaffShareTask;
  /** The current tab. */
  state: StaffTaskState;
}

export function StaffTaskCard({ task, state }: StaffTaskCardProps) {
  const router = useRouter();
  // Spread into both the head and the share button, so that both report the same event and open
  // the same screen. The head can be pressed in every tab, but the button is drawn only under
  // 'going'.
  const openTaskProps = {
    event: 'share_task_share_go_to_share',
    properties: { task_id: task.id },
    // The share screen gets the whole record, whereas the list of visits gets only the task's id
    // and loads its own data.
    onPress: () => router.open(staffShareScene, { item: task }),
  };
  // Under 'going' the figures wait until the user has shared the task. Under 'history' and
  // 'cancel' they appear even if it was never shared, and under 'will_begin' they don't appear.
  const hasFigures =
    state === 'history' || state === 'cancel' || (state === 'going' && task.shared);
  return (
    <View style={local.card}>
      <TrackableTouchableOpacity {...openTaskProps} style={local.head}>
        <View style={local.icon}>
          <Glyph name="share-variant" size={18} color={Theme.WHITE} />
        </View>
        <View style={local.titles}>
          <View style={local.firstLine}>
            <Text numberOfLines={2} style={local.name}>
              {task.name}
            </Text>
            <HighlightedText style={local.tip} text={taskTip(task, state).trim()} />
          </View>
          <Text style={local.dates}>
            {task.begin_date} ~ {task.end_date}
          </Text>
        </View>
      </TrackableTouchableOpacity>
      <View style={local.content}>
        <View>
          <Image fit="cover" src={pictureOf(task)} style={local.picture} />
          {task.share_params_type === 'video' && (
            <View pointerEvents="none" style={local.play}>
              <Glyph name="play-circle-outline" size={24} color={Theme.WHITE} />
            </View>
          )}
        </View>
        <View style={local.words}>
          <Text numberOfLines={3} style={local.text}>
            {emotionText(task.share_text)}
          </Text>
          {state === 'going' && (
            <TrackableTouchableOpacity {...openTaskProps} hitSlop={8} style={local.button}>
              <Text style={local.buttonText}>去分享</Text>
            </TrackableTouchableOpacity>
          )}
        </View>
      </View>
      {hasFigures && <Figures {...task} />}
    </View>
  );
}

/**
 * Chooses the card's picture by the kind of content. `share_params` itself must be present,
 * because it is destructured without a fallback, but a missing part inside it only leads to
 * `undefined`.
 */
function pictureOf({ share_params_type, share_params }: StaffShareTask): string | undefined {
  const { images, video, micro, activity } = share_params;
  // All four addresses are worked out before one is picked, so each needs its own optional
  // chaining: a video task without `images` would otherwise fail on the line for images. If there
  // are several images, the first one stands for the task.
  return {
    image: images?.[0]?.image_url,
    video: video?.snapshot_url,
    micro: micro?.image_url,
    activity: activity?.share_params?.image,
  }[share_params_type];
}

/**
 * The widths add up to the full row, 18 + 30 + 22 + 30 = 100, so widening one figure means
 * narrowing another. The second value is a pair and not a percentage: 2 buyers among 5 members are
 * shown as `2/5人`. It is the only figure with `onPress`, and so the only one that can be pressed.
 */
function Figures({ id, ...task }: StaffShareTask) {
  const router = useRouter();
  return (
    <View style={local.figures}>
      <Figure widthPercent={18} label="访问人数" value={task.shared_num} unit="人" />
      <Figure
        widthPercent={30}
        label="会员购买转化率"
        value={`${task.total_shopped_member_num}/${task.shared_members_num}`}
        unit="人"
        event="share_task_share_view_member"
        properties={{ task_id: id }}
        onPress={() => router.open(visitLogsScene, { id })}
      />
      <Figure
        widthPercent={22}
        label="线上销售额"
        value={formatSales(task.total_ordered_amount)}
        unit="元"
      />
      <Figure
        widthPercent={30}
        label="3天内返店销售额"
        value={formatSales(task.three_days_total_shopped_amount)}
        unit="元"
      />
    </View>
  );
}

/**
 * The press and tracking props are optional, and a figure that is only to be read leaves them out.
 */
interface FigureProps extends TrackableProps {
  /** The part of the row's width. Fixed widths align the figures of all cards in columns. */
  widthPercent: number;
  label: string;
  value: string | number;
  /**
   * Drawn smaller and directly behind the value, inside the same text, so that the two share a
   * baseline.
   */
  unit: string;
}

/**
 * Whatever isn't named here goes on to the touchable as `press`. Without `onPress` the figure is
 * disabled, isn't exposed as one accessible element and has no arrow, so it doesn't pose as a
 * link. `disabled` and `accessible` stand after the spread and therefore win over the same props
 * in `press`.
 */
const Figure = ({ widthPercent, label, value, unit, ...press }: FigureProps) => (
  <TrackableTouchableOpacity
    {...press}
    disabled={!press.onPress}
    accessible={!!press.onPress}
    hitSlop={6}
    style={[local.figure, { width: `${widthPercent}%` }]}
  >
    <View style={styles.layoutRowStartCenter}>
      <Text style={local.value}>
        {value}
        <Text style={local.unit}>{unit}</Text>
      </Text>
      {!!press.onPress && <Glyph name="chevron-right" size={16} color={Theme.GRAY_5} />}
    </View>
    <Text style={local.label}>{label}</Text>
  </TrackableTouchableOpacity>
);

/**
 * The picture's height leaves room for the column beside it: three lines of text (3 × 20) and the
 * button (18 + 2 × 5) take 88 of its 100. `space-between` then puts the text at the top and the
 * button at the bottom. Larger type or a fourth line would make the column taller than the
 * picture.
 */
const local = StyleSheet.create({
  card: {
    marginTop: 8,
    marginHorizontal: 8,
    padding: 12,
    borderRadius: 8,
    backgroundColor: Theme.WHITE,
  },
  head: { ...styles.layoutRowStartCenter, gap: 8 },
  icon: {
    ...styles.layoutCenterCenter,
    width: 32,
    height: 32,
    borderRadius: 16,
    backgroundColor: Theme.CORVAN_DEPUTY_COLOR,
  },
  titles: { flex: 1, gap: 2 },
  // On narrow phones the tip wraps to a second line.
  firstLine: { ...styles.layoutRowSpaceBetweenCenter, flexWrap: 'wrap', columnGap: 8 },
  name: {
    flexGrow: 1,
    flexShrink: 1,
    // `minWidth` repeats `flexBasis`, which Yoga ignores if only one child of a row can shrink.
    flexBasis: 110,
    minWidth: 110,
    fontSize: 15,
    lineHeight: 22,
    fontWeight: '600',
    color: Theme.TEXT_COLOR,
  },
  tip: { fontSize: 12, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
  dates: { fontSize: 12, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
  content: { flexDirection: 'row', gap: 12, marginTop: 12 },
  picture: { width: 100, height: 100, borderRadius: 6, overflow: 'hidden' },
  /** A dark disc behind the white sign, for light pictures. */
  play: {
    position: 'absolute',
    left: 4,
    bottom: 4,
    borderRadius: 12,
    backgroundColor: 'rgba(0, 0, 0, 0.35)',
  },
  words: { flex: 1, justifyContent: 'space-between' },
  text: { fontSize: 14, lineHeight: 20, color: Theme.PARAGRAPH_TEXT_COLOR },
  button: {
    alignSelf: 'flex-end',
    paddingVertical: 5,
    paddingHorizontal: 16,
    borderRadius: 16,
    backgroundColor: Theme.CORVAN_DEPUTY_COLOR,
  },
  buttonText: { fontSize: 13, lineHeight: 18, color: Theme.WHITE },
  figures: {
    ...styles.bt,
    flexDirection: 'row',
    marginTop: 12,
    paddingTop: 12,
  },
  figure: { gap: 2 },
  value: { ...styles.number, fontSize: 15, lineHeight: 20, color: Theme.TEXT_COLOR },
  unit: { fontSize: 11, fontWeight: '400', color: Theme.CAPTION_TEXT_COLOR },
  label: { fontSize: 11, lineHeight: 16, color: Theme.CAPTION_TEXT_COLOR },
});
