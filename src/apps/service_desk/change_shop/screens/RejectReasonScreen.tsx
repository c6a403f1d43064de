/*
 * Lets an employee compose the reason for rejecting one application and send it. The detail
 * record, loaded by id, supplies the ready-made reasons and the facts for the confirmation
 * question. Pressing a reason rebuilds the text, which can also be edited by hand, and `submit` in
 * the navigation bar sends it. `submit` runs in a fixed order: question, request, success message,
 * closing the scene.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { cutText } from '#components/text/cut_text.ts';
import { Text, TextInput } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';
import { useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { Notification } from '#shell/services/notification.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { useSaving } from '#store/use_saving.ts';
import { application, rejectApplication } from '../store/applications';
import { questionAbout } from './decisions';
import { applicationStyles } from './parts';

/**
 * These 27 characters count towards `MAX_LENGTH`, which leaves 93 of the 120 for the reasons and
 * the commas between them.
 */
const OPENING = '驳回原因：您的订单商品存在以下问题，无法进行换店取货，';
const MAX_LENGTH = 120;

/** Asks for the reason of a rejection, which is shown to the member. */
function RejectReasonScreen({ id }: { id: Id }) {
  const router = useRouter();
  const detail = useLoaded(application, { id });
  const [reason, setReason] = useState(OPENING);
  // Kept apart from `reason`, because the text may be edited by hand and the chosen reasons could
  // not be read back from it.
  const [chosen, setChosen] = useState<string[]>([]);
  const [reject] = useSaving(rejectApplication, { stay: true });
  const [submit] = useAsyncAction(async () => {
    const question = '您确认驳回换店申请吗?';
    // The request needs only the id and the text, so a rejection can be sent before the detail has
    // loaded. The question then lacks the order, the member and the price.
    const withDetails = detail.loaded ? questionAbout(question, detail.result) : question;
    if (!(await Notification.confirm(withDetails))) return;
    const outcome = await reject({ id, reason });
    // Without a successful outcome the scene stays open and the text is kept, so that it can be
    // sent again. The message for an error comes from the options of `rejectApplication`.
    if (!outcome || outcome.error) return;
    await Notification.alert('驳回换店申请成功');
    router.close();
  });
  useSceneBar({ right: <NavBarButton text="提交" onPress={submit} /> });

  /** Writes the text anew from all reasons chosen so far. What was typed is lost. */
  const addReason = (text: string) => {
    // Built first and used twice: `setChosen` takes effect with the next render, so `chosen` would
    // still lack the new text when the reasons are joined.
    const all = [...chosen, text];
    setChosen(all);
    // With A chosen before and B pressed now, the text is the opening followed by "A，B". The
    // length is cut here because this text is composed by code and not typed into the field with
    // its `maxLength`.
    setReason(cutText(OPENING + all.join('，'), MAX_LENGTH));
  };
  return (
    <View style={local.page}>
      <LoadedView store={detail}>
        {({ reasons }) => (
          <ScrollView contentContainerStyle={local.content} keyboardShouldPersistTaps="handled">
            <Text accessibilityRole="header" style={local.heading}>
              话术概览
            </Text>
            <TextInput
              multiline
              value={reason}
              onChangeText={setReason}
              maxLength={MAX_LENGTH}
              accessibilityLabel="话术概览"
              underlineColorAndroid={Theme.TRANSPARENT}
              textAlignVertical="top"
              style={local.text}
            />
            <Text style={local.warning}>*驳回原因将直接展示给会员，请注意话术</Text>
            <Text accessibilityRole="header" style={local.heading}>
              驳回原因
            </Text>
            <View style={local.chips}>
              {reasons.map((text) => (
                <Touchable
                  key={text}
                  hitSlop={{ top: 4, bottom: 4 }}
                  onPress={() => addReason(text)}
                  style={local.chip}
                >
                  <Text numberOfLines={1} ellipsizeMode="middle" style={applicationStyles.fact}>
                    {text}
                  </Text>
                </Touchable>
              ))}
            </View>
          </ScrollView>
        )}
      </LoadedView>
    </View>
  );
}

export const rejectionScene = scene({
  key: 'rejected',
  title: '驳回原因',
  screen: RejectReasonScreen,
});

const local = StyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.WHITE },
  content: { padding: Theme.PADDING_LG, gap: Theme.PADDING_MD },
  heading: { fontSize: 15, lineHeight: 22, fontWeight: '600', color: Theme.TEXT_COLOR },
  text: {
    height: 180,
    padding: Theme.PADDING_MD,
    borderRadius: Theme.RADIUS_SM,
    fontSize: 14,
    lineHeight: 22,
    color: Theme.TEXT_COLOR,
    backgroundColor: Theme.GRAY_1,
  },
  warning: { fontSize: 13, lineHeight: 20, color: Theme.DANGER_COLOR },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: Theme.PADDING_SM },
  chip: {
    maxWidth: '100%',
    paddingVertical: 8,
    paddingHorizontal: Theme.PADDING_MD,
    borderRadius: 18,
    backgroundColor: Theme.GRAY_2,
  },
});
