/*
 * Draws a card with five numbered steps for sharing a task by WeChat. The record decides the
 * wording: pictures or video, and the target number of visitors. Step 1 holds a link that calls
 * `onSave`, so the saving itself is left to the parent, which also passes the same callback to its
 * save button.
 */
import { Platform, StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';
import {
  isVideoTask,
  mediaName,
  type ProductSharingTaskRecord,
  saveLabel,
  taskOf,
} from './product_sharing_tasks';

interface InstructionsProps {
  record: ProductSharingTaskRecord;
  onSave: () => void;
}

/** Explains step by step how to share a check-in task. */
export function Instructions({ record, onSave }: InstructionsProps) {
  // Fills steps 1 and 2. Step 3 asks `isVideoTask` itself, because there the pictures are worded
  // as "one or more" and a video is not.
  const media = mediaName(record);
  // May be null. Step 4 then speaks of the target without a number. With a target of 50 it says
  // "超过50人", with the 50 in red. The comparison is with null, so a target of 0 is still shown as a
  // number.
  const { target_visitor_count } = taskOf(record);
  // On Android the link names pictures even if the task has a video.
  const saveLink =
    Platform.OS === 'ios' ? (
      <Touchable onPress={onSave} style={local.inline}>
        <Text style={local.inlineText}>{saveLabel(record)}</Text>
      </Touchable>
    ) : (
      <Text accessibilityRole="button" onPress={onSave} style={local.saveLink}>
        保存图片并复制分享文本
      </Text>
    );
  return (
    <View style={local.card}>
      <Text accessibilityRole="header" style={local.title}>
        分享操作：
      </Text>
      <Text style={local.step}>
        1. 点击{saveLink}，分享{media}将保存至您的相册，分享文字将自动复制到您手机；
      </Text>
      <Text style={local.step}>
        2. 打开微信朋友圈，发布分享内容：依次选择步骤1中保存的{media}
        ，同时在分享内容处“长按”选择粘贴，可自动输入步骤1中的分享文字；
      </Text>
      <Text style={local.step}>
        3. 或，打开微信，发到微信群或单独发给好友，打开手机相册，选择步骤1中的
        {isVideoTask(record) ? '视频' : '1张或多张图片'}
        ，同时在对话框中“长按”选择粘贴，可自动输入步骤1中的分享文字；
      </Text>
      <Text style={local.step}>
        4.
        达到目标后，可至拼购小程序领取打卡奖励金。获奖条件：转发到微信朋友圈、微信群、或单独发给好友，累计人数超过
        {target_visitor_count == null ? (
          '目标'
        ) : (
          <>
            <Text style={local.red}>{target_visitor_count}</Text>人
          </>
        )}
        即可获得奖励。
      </Text>
      <Text style={local.step}>
        5. "<Text style={local.red}>123</Text>"达标秘籍：分享<Text style={local.red}>1</Text>
        次朋友圈、转发<Text style={local.red}>2</Text>个群、单发<Text style={local.red}>3</Text>
        个微信好友。
      </Text>
    </View>
  );
}

/**
 * `inline` and `inlineText` dress the link as a small button on iOS, while `saveLink` merely
 * colours the text elsewhere.
 */
const local = StyleSheet.create({
  card: { padding: 12, borderRadius: 8, backgroundColor: Theme.WHITE },
  red: { color: Theme.DANGER_COLOR },
  title: { marginBottom: 4, fontSize: 15, fontWeight: '600', color: Theme.TEXT_COLOR },
  step: { marginTop: 6, fontSize: 13, lineHeight: 22, color: Theme.TEXT_COLOR },
  inline: {
    marginHorizontal: 4,
    paddingHorizontal: 6,
    borderRadius: 4,
    backgroundColor: Theme.DEPUTY_COLOR,
  },
  inlineText: { fontSize: 12, lineHeight: 18, color: Theme.WHITE },
  saveLink: { color: Theme.DEPUTY_COLOR },
});
