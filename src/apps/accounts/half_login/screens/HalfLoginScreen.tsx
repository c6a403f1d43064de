/*
 * Tells users that their phone number has no account yet and offers two ways on: asking again once
 * an administrator has registered it, or signing in with another account. Each button runs its
 * request through `useAccountChange`, together with the text to show if a refusal brings no
 * message. A successful answer names a host action, such as `EnterApp` or `Logout`, which is
 * passed to the host.
 */
import { StyleSheet, View } from 'react-native';
import { AccountChoiceApi, useAccountChange } from '#apps/accounts/account_choice.ts';
import { Button } from '#components/buttons/Button.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { StatusBarColor } from '#components/layout/StatusBarColor.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { CustomerService } from '#shell/services/customer_service.ts';

/** Shown after a sign-in with a phone number that belongs to no staff account yet. */
export function HalfLoginScreen() {
  // Without a phone the title reads 手机号还没有注册, which is still a whole sentence.
  const { phone } = useLaunch().params;
  const refresh = useAccountChange(AccountChoiceApi.refresh, '刷新失败');
  const logout = useAccountChange(async () => {
    // Must come first: if the log-out is refused, the throw skips the next line and the chat
    // button stays for the account that is still signed in.
    const hostAction = await AccountChoiceApi.logout();
    CustomerService.closeXN(); // hides the chat button
    // `useAccountChange` needs this answer, just as it gets the one of `refresh` directly.
    return hostAction;
  }, '切换账户失败');
  // The arrow functions on the buttons keep the press event from being passed on as an argument.
  return (
    <View style={[local.page, styles.safeAreaInsetTop, styles.safeAreaInsetBottom]}>
      <StatusBarColor color={Theme.WHITE} />
      <ScrollView contentContainerStyle={local.content}>
        <View style={local.logo}>
          <Glyph name="storefront-outline" size={60} color={Theme.WHITE} />
        </View>
        <Text accessibilityRole="header" style={local.title}>
          手机号{phone}还没有注册
        </Text>
        <Text style={local.text}>请联系商家管理员注册员工账号</Text>
        <Button
          type="primary"
          size="large"
          round
          text="已注册账号，立即刷新"
          onPress={() => refresh()}
        />
        <Button
          type="primary"
          size="large"
          round
          plain
          text="换个账号登录"
          onPress={() => logout()}
        />
      </ScrollView>
    </View>
  );
}

/**
 * `flexGrow` lets the content fill a tall screen, so that it's centred, and still scroll on a
 * screen that is too low for it.
 */
const local = StyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.WHITE },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: Theme.PADDING_LG,
    padding: 24,
  },
  logo: {
    width: 100,
    height: 100,
    borderRadius: 22,
    backgroundColor: Theme.PRIMARY_COLOR,
    ...styles.layoutCenterCenter,
  },
  title: {
    marginTop: Theme.PADDING_SM,
    fontSize: 20,
    lineHeight: 28,
    fontWeight: 'bold',
    textAlign: 'center',
    color: Theme.TEXT_COLOR,
  },
  text: {
    marginBottom: 24,
    fontSize: Theme.BASE_FONT_SIZE,
    textAlign: 'center',
    color: Theme.CAPTION_TEXT_COLOR,
  },
});
