import { StyleSheet, View } from 'react-native';
import { BackButton } from '#components/bars/BackButton.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { Text } from '#components/text/Text.tsx';
import type { Todo } from '#features/boss_home/todos.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';

/** Shows who gets the text message for signing the payment contract. */
export function SignSmsNotice({ todo }: { todo: Todo }) {
  // `router.back` is passed to the button as a bare function, so it has to work without `this`.
  const router = useRouter();
  // The to-do must have an owner, or this line throws, so open the scene only for one that does.
  // The name is used twice: in the request to look out for the message, and in the sample of it.
  const { phone, name } = todo.properties.owner;
  return (
    <ScrollView
      style={local.page}
      contentContainerStyle={[local.content, styles.safeAreaBottom(24)]}
    >
      <Text style={local.text}>签约短信将会以短信形式通知到手机:</Text>
      <Text selectable style={[styles.number, local.phone]}>
        {phone}
      </Text>
      <Text style={[local.text, local.quiet]}>请{name}注意查收并签约</Text>
      <Text style={local.hint}>
        如果收集短信中没有此项，请注意查看短信垃圾箱，有可能被手机系统拦截在短信垃圾箱中
      </Text>
      <Text style={[local.text, local.caption]}>短信示意</Text>
      <View style={local.message}>
        <Text style={local.messageText}>
          【聚合支付】尊敬的{name}，您申请的聚合支付业务待签约，请点击短信中的链接完成电子合同签署。
        </Text>
      </View>
      <Button
        plain
        color={Theme.CORVAN_DEPUTY_COLOR}
        text="我知道了"
        style={local.button}
        onPress={router.back}
      />
    </ScrollView>
  );
}

/**
 * The colours of the bar belong together: the title and the back button take the text colour so
 * that they stand out on white. Change all three at once.
 */
export const signSmsScene = scene({
  key: 'nodeDetail',
  title: '聚合支付未签约',
  screen: SignSmsNotice,
  navBarStyle: { backgroundColor: Theme.WHITE },
  titleStyle: { color: Theme.TEXT_COLOR },
  left: <BackButton color={Theme.TEXT_COLOR} />,
});

/**
 * `content` centres its children, which would shrink `message` to the width of its text, so it has
 * to stretch itself. Its small bottom left corner, 2 against 12 for the others, makes it look like
 * a chat bubble.
 */
const local = StyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.WHITE },
  content: { alignItems: 'center', padding: 24 },
  text: {
    fontSize: Theme.BASE_FONT_SIZE,
    lineHeight: Theme.LINE_HEIGHT_MD,
    textAlign: 'center',
    color: Theme.TEXT_COLOR,
  },
  phone: { marginVertical: Theme.V_SPACING_MD, fontSize: 24, color: Theme.TEXT_COLOR },
  quiet: { color: Theme.CAPTION_TEXT_COLOR },
  hint: {
    marginTop: Theme.V_SPACING_SM,
    fontSize: Theme.FONT_SIZE_SM,
    lineHeight: Theme.LINE_HEIGHT_SM,
    textAlign: 'center',
    color: Theme.CAPTION_TEXT_COLOR,
  },
  caption: { marginTop: 32 },
  message: {
    alignSelf: 'stretch',
    marginTop: Theme.V_SPACING_MD,
    padding: Theme.PADDING_MD,
    borderRadius: 12,
    borderBottomLeftRadius: 2,
    backgroundColor: Theme.GRAY_2,
  },
  messageText: {
    fontSize: Theme.BASE_FONT_SIZE,
    lineHeight: Theme.LINE_HEIGHT_MD,
    color: Theme.TEXT_COLOR,
  },
  button: { width: 130, marginTop: 32 },
});
