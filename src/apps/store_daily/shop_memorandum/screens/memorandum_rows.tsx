/*
 * Draws a memo as a list row in two variants around one shared frame with author, time, text,
 * pictures and remarks. An unprocessed memo gets buttons to add a remark, skip it or finish it; a
 * processed one gets its outcome and who chose it. Skipping and finishing ask first and then send
 * execAction, which names the memo list for reloading. The remark button only opens the form's
 * scene.
 */
import dayjs from 'dayjs';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { Glyph, type GlyphName } from '#components/icon/Glyph.tsx';
import { AttachedPictures } from '#components/picture/AttachedPictures.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { Notification } from '#shell/services/notification.ts';
import { useSaving } from '#store/use_saving.ts';
import {
  execAction,
  type MemorandumRecord,
  type MemorandumRecordRemark,
} from '../store/memorandum';
import { memorandumRemarkCreateScene } from './MemorandumRemarkCreateScreen';

interface RowProps {
  item: MemorandumRecord;
}

/** Formats a time of today as "14:05", a day of this year as "05-01", and an earlier day as "2023-05-01". */
function formatRemarkTime(time: string) {
  const now = dayjs();
  // The day must be compared before the year, because a time of today is also one of this year and
  // would otherwise show as a date.
  if (now.isSame(time, 'day')) return Formatter.formatDateTime(time, 'HH:mm');
  return Formatter.formatDateTime(time, now.isSame(time, 'year') ? 'MM-DD' : 'YYYY-MM-DD');
}

export function UnprocessedMemorandum({ item }: RowProps) {
  const [send] = useSaving(execAction, { stay: true });
  const router = useRouter();
  // The verb only words the question, while the type ends up in the request's path: "skip" for
  // memo 41001 sends a PUT to memorandum_records/41001/skip.json. Nothing is sent unless the
  // question is confirmed.
  const [confirmAndSend] = useAsyncAction(async (verb: string, type: 'confirm' | 'skip') => {
    const message = `确定要${verb}此备忘项吗?\n${item.text}`;
    if (await Notification.confirm({ message, okText: '确定' })) {
      await send({ id: item.id, type });
    }
  });
  return (
    <Memorandum item={item}>
      <View style={local.actions}>
        <Action
          label="添加备注"
          icon="square-edit-outline"
          onPress={() => router.open(memorandumRemarkCreateScene, { recordId: item.id })}
        />
        <Action
          label="忽略"
          icon="eye-off-outline"
          onPress={() => confirmAndSend('忽略', 'skip')}
        />
        <Action
          label="完成"
          icon="check-circle-outline"
          onPress={() => confirmAndSend('完成', 'confirm')}
        />
      </View>
    </Memorandum>
  );
}

/**
 * Keyed by the state that the backend reports. The label stands in the row's head, and the verb
 * completes the sentence below it, so "skipped" gives 已忽略 above and 选择忽略此备忘项 below.
 */
const outcomes: Record<string, { label: string; verb: string; color: string }> = {
  skipped: { label: '已忽略', verb: '忽略', color: Theme.DANGER_COLOR },
  confirmed: { label: '已完成', verb: '完成', color: Theme.DEPUTY_COLOR },
};

export function ProcessedMemorandum({ item }: RowProps) {
  const { state, finisher, finished_time } = item;
  // A state that the table doesn't know is shown as it came, as label and as verb. Without this
  // fallback, destructuring undefined would throw and the row could not be drawn.
  const { label, verb, color } = outcomes[state] ?? {
    label: state,
    verb: state,
    color: Theme.DEPUTY_COLOR,
  };
  // Reads as "陈国栋在…选择完成此备忘项", which the tests match word for word. Without a finisher the sentence
  // starts at 在.
  return (
    <Memorandum item={item} status={<Text style={[local.state, { color }]}>{label}</Text>}>
      <Text style={local.faint}>
        {finisher?.name}在{Formatter.formatMinute(finished_time)}选择{verb}此备忘项
      </Text>
    </Memorandum>
  );
}

/**
 * The status comes last in the head, pushed to the right edge because the author's name takes the
 * free width. The children follow the remarks at the foot of the row.
 */
function Memorandum({
  item,
  status,
  children,
}: RowProps & { status?: ReactNode; children: ReactNode }) {
  // The remarks' box is left out when there are none, since its padding of 10 on each side would
  // still show as a grey strip 20 high. Remarks carry no id in the store, so their index serves as
  // the key.
  const { creator, created_at, text, images, remarks } = item;
  return (
    <View style={local.row}>
      <View style={local.head}>
        <Text numberOfLines={1} style={[local.faint, local.author]}>
          {creator?.name}
        </Text>
        <Text style={local.faint}>{Formatter.formatMinute(created_at)}</Text>
        {status}
      </View>
      <View style={local.body}>
        <Text style={local.text}>{text}</Text>
        <AttachedPictures images={images} />
      </View>
      {remarks.length > 0 && (
        <View style={local.remarks}>
          {remarks.map((remark, index) => (
            <Remark key={index} remark={remark} />
          ))}
        </View>
      )}
      {children}
    </View>
  );
}

/**
 * Puts author, time and text in one paragraph, such as "陈国栋(14:05):  价签已经补好". The two spaces are
 * written as an expression because JSX drops blanks at the end of a line.
 */
function Remark({ remark }: { remark: MemorandumRecordRemark }) {
  const { creator, created_at, text, images } = remark;
  return (
    <View>
      <Text style={local.text}>
        {creator?.name}({formatRemarkTime(created_at)}):{'  '}
        {text}
      </Text>
      <AttachedPictures images={images} />
    </View>
  );
}

/**
 * The touch area reaches 6 beyond each side. Neighbouring actions stand 30 apart, so 18 remain
 * between their areas and a tap can't hit two of them.
 */
function Action({ label, icon, onPress }: { label: string; icon: GlyphName; onPress: () => void }) {
  return (
    <Touchable
      hitSlop={{ top: 12, bottom: 12, left: 6, right: 6 }}
      onPress={onPress}
      style={local.action}
    >
      <Glyph name={icon} size={20} color={Theme.DEPUTY_COLOR} />
      <Text style={local.actionText}>{label}</Text>
    </Touchable>
  );
}

const TEXT_COLOR = '#4D4D4D';

const local = StyleSheet.create({
  row: {
    padding: Theme.PADDING_MD,
    gap: Theme.V_SPACING_SM,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '#d9d9d9',
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: Theme.PADDING_SM },
  author: { flex: 1 },
  faint: { fontSize: 14, color: TEXT_COLOR, opacity: 0.6 },
  state: { fontSize: 14 },
  body: { paddingLeft: 20, gap: Theme.V_SPACING_SM },
  text: { fontSize: 14, lineHeight: 18, letterSpacing: 2, color: TEXT_COLOR },
  remarks: { marginLeft: 20, padding: 10, gap: 5, borderRadius: 4, backgroundColor: '#f1f1f1' },
  actions: { flexDirection: 'row', justifyContent: 'flex-end', gap: 30, paddingTop: 4 },
  action: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  actionText: { fontSize: 15, color: Theme.DEPUTY_COLOR },
});
