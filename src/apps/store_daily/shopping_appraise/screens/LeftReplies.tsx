/*
 * Shows the unsent replies of a shop whose appraisals are not in the list, each with a button to
 * copy it and one to discard it. The drafts come from the replyTexts slice and are compared with
 * the records passed in as shown. While there are such drafts, the list of replied appraisals is
 * requested too, and nothing appears until it has loaded.
 */
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { Button } from '#components/buttons/Button.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { copyText } from '#shell/services/copy_text.ts';
import { type Id, isSameId } from '#store/answer.ts';
import { useLoaded, useSlice } from '#store/hooks.ts';
import {
  appraises,
  ReplyTextAction,
  replyTexts,
  type ShoppingAppraisal,
} from '../store/appraisals';

interface LeftRepliesProps {
  shopId: Id;
  shown: ShoppingAppraisal[];
  /** Further pages of the list may hold the others. */
  hasMore: boolean;
}

/** What was written for appraisals that have left the list, since a colleague was faster: it can still be copied. */
export function LeftReplies({ shopId, shown, hasMore }: LeftRepliesProps) {
  const dispatch = useDispatch();
  // A draft passes if it has text, belongs to this shop and matches no shown appraisal.
  // Object.entries turns the ids into strings, so isSameId compares them with ids that may be
  // numbers. Returning [] drops an entry, and the others get their id back as a field.
  const drafts = Object.entries(useSlice({ replyTexts })).flatMap(([id, draft]) =>
    draft?.text && isSameId(draft.shopId, shopId) && !shown.some((one) => isSameId(one.id, id))
      ? { ...draft, id }
      : [],
  );
  // Some may have been published all the same.
  const { loading } = useLoaded(appraises, drafts.length > 0 && { shopId });
  if (loading) return null;
  // With hasMore the appraisal may simply be on a later page, so the hint claims less than it does
  // for a complete list.
  return drafts.map(({ id, text, member }) => (
    <View key={id} style={local.box}>
      <Text style={local.hint}>
        {member || '会员'}
        {hasMore
          ? '的评价可能在列表后面，也可能已被回复。您写的回复可以拷贝：'
          : '的评价已不在此列表中，可在“已回复”中核对。您写的回复可以拷贝：'}
      </Text>
      <Text selectable style={local.text}>
        {text}
      </Text>
      <View style={local.buttons}>
        <Button size="small" text="拷贝回复" onPress={() => copyText(text)} style={styles.fill} />
        <Button
          ghost
          size="small"
          text="不需要了"
          onPress={() => dispatch(ReplyTextAction.writeReply(id))}
          style={styles.fill}
        />
      </View>
    </View>
  ));
}

const local = StyleSheet.create({
  box: {
    marginTop: Theme.PADDING_SM,
    padding: Theme.PADDING_MD,
    gap: Theme.PADDING_SM,
    backgroundColor: Theme.WHITE,
  },
  hint: { fontSize: 13, lineHeight: 18, color: Theme.DANGER_COLOR },
  text: { fontSize: 14, lineHeight: 20, color: Theme.TEXT_COLOR },
  buttons: { flexDirection: 'row', gap: Theme.PADDING_MD },
});
