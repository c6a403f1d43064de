/*
 * Lets the user type a reply to an appraisal or pick a ready-made one, then sends it through
 * replyAppraise. Each change goes both to the component's state, which drives the field, and to
 * the shared draft map, from which a card mounted again takes its first text. Sending leaves the
 * draft in place, so the text is still there after a failure.
 */
import { createContext, useContext, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text, TextInput } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Toast } from '#shell/services/toast.ts';
import type { Id } from '#store/answer.ts';
import { useSaving } from '#store/use_saving.ts';
import { replyAppraise } from '../store/appraisals';

/**
 * Each text is also the React key of its button, so no two may be equal.
 */
export const QuickReplies = [
  '您好, 感谢您对我们长期的关注与厚爱, 我们会更加努力做到最好！',
  '感谢亲的惠顾与支持,您的满意是我们永恒的追求!',
  '感谢支持，欢迎下次再来哟！~',
];

/** Keeps the typed replies by the id of their appraisal, because the list unmounts cards out of sight. */
export const ReplyDrafts = createContext(new Map<Id, string>());

/** The field and the ready-made texts for a reply. */
export function AppraiseReply({ id }: { id: Id }) {
  const drafts = useContext(ReplyDrafts);
  // The initial value is read only on mount. A component that stayed mounted while its id changed
  // would keep the former text.
  const [text, setText] = useState(drafts.get(id) ?? '');
  const change = (next: string) => {
    // Writing to the map causes no render, so setText has to follow. Map keys are compared
    // strictly: 7 and "7" would be two drafts.
    drafts.set(id, next);
    setText(next);
  };
  const [reply, isSending] = useSaving(replyAppraise, { stay: true });
  const send = () => {
    // An empty text ends here with a toast, and replyAppraise is not called.
    if (!text) return Toast.info('回复内容不能为空', 1);
    void reply({ appraiseId: id, context: text });
  };
  return (
    <View style={local.box}>
      <TextInput
        multiline
        value={text}
        onChangeText={change}
        placeholder="请输入评价回复..."
        placeholderTextColor={Theme.CAPTION_TEXT_COLOR}
        accessibilityLabel="请输入评价回复..."
        submitBehavior="newline"
        clearButtonMode="while-editing"
        underlineColorAndroid={Theme.TRANSPARENT}
        textAlignVertical="top"
        style={local.field}
      />
      <Touchable hitSlop={8} disabled={isSending} onPress={send} style={local.send}>
        <Glyph name="chat" size={18} color={Theme.DEPUTY_COLOR} />
        <Text style={local.sendText}>发送回复</Text>
      </Touchable>
      <Text style={local.caption}>常用回复</Text>
      {QuickReplies.map((quickReply) => (
        <Touchable
          key={quickReply}
          hitSlop={{ top: 3, bottom: 3 }}
          onPress={() => change(quickReply)}
          style={local.chip}
        >
          <Text numberOfLines={1} style={local.chipText}>
            {quickReply}
          </Text>
        </Touchable>
      ))}
    </View>
  );
}

/**
 * The field's height of 48 holds two lines: 2 * 20 line height + 2 * 4 padding. A chip is 16 + 2 *
 * 8 = 32 high, and its hitSlop of 3 above and below makes 38 touchable.
 */
const local = StyleSheet.create({
  box: { gap: Theme.V_SPACING_SM },
  field: {
    height: 48,
    paddingHorizontal: Theme.PADDING_SM,
    paddingVertical: 4,
    borderRadius: 4,
    fontSize: 14,
    lineHeight: 20,
    color: Theme.TEXT_COLOR,
    backgroundColor: Theme.GRAY_2,
  },
  send: { ...styles.layoutRowCenterCenter, alignSelf: 'flex-end', gap: 4, paddingVertical: 4 },
  sendText: { fontSize: 15, color: Theme.DEPUTY_COLOR },
  caption: { fontSize: 12, color: Theme.CAPTION_TEXT_COLOR },
  chip: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    paddingHorizontal: 10,
    paddingVertical: 8,
    borderRadius: 16,
    backgroundColor: Theme.GRAY_1,
  },
  chipText: { fontSize: 12, lineHeight: 16, color: Theme.PARAGRAPH_TEXT_COLOR },
});
