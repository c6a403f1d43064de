/*
 * Lists the applicants for aggregated payment and marks who still has to sign. The contract can't
 * be signed from here, as its link reaches the applicants by text message, so the note above the
 * list explains this and opens a popup with a sample message. The list takes its rows, and the
 * text for an empty result, through `SimplePagedList`, which draws each person with
 * `LegalPersonRow`.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { lightBar } from '#components/bars/light_bar.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { LegacyPopup, type LegacyPopupRef } from '#components/popups/LegacyPopup.tsx';
import { Text } from '#components/text/Text.tsx';
import { PersonName } from '#features/credit_owners/PersonName.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { type LegalPerson, legalPersons } from '../store/tasks';

/** Tells which applicants for aggregated payment still have to sign the contract. */
function LegalPersonsScreen() {
  // The organisation comes from the launch, so the list belongs to the retailer that the user has
  // opened the mini app for.
  const store = useLoaded(legalPersons, { org_code: useLaunch().staff.org.code });
  // The popup is shown and hidden through this ref, without state in the screen. The whole note
  // reacts to a press, not just the coloured words at its end.
  const samplePopup = useRef<LegacyPopupRef>(null);
  return (
    <View style={styles.fullScreen}>
      <Touchable onPress={() => samplePopup.current?.show()} style={local.note}>
        <Text style={local.text}>
          以下聚合支付的申请人待签约聚合支付合同，需要下面申请人注意手机短信，聚合支付签约链接通过短信方式发送
          <Text style={local.link}>{'  查看短信示意'}</Text>
        </Text>
      </Touchable>
      <SimplePagedList
        store={store}
        itemView={LegalPersonRow}
        empty="当前暂无待签约聚合支付申请人"
      />
      <LegacyPopup ref={samplePopup} popupStyle={local.popup}>
        <Text style={local.text}>短信样式示意如下：</Text>
        <Text style={local.message}>
          【聚合支付】尊敬的客户，您申请的聚合支付业务待签约，请点击短信中的链接完成电子合同签署。
        </Text>
        <Text style={local.text}>
          注：如果收集短信中没有此项，请注意查看短信垃圾箱，有可能被手机系统拦截在短信垃圾箱中
        </Text>
        <Button
          round
          size="small"
          text="我知道了"
          color={Theme.CORVAN_DEPUTY_COLOR}
          style={local.button}
          onPress={() => samplePopup.current?.hide()}
        />
      </LegacyPopup>
    </View>
  );
}

/**
 * Draws one person of the list. The phone stands beside the name, so that the user can tell whose
 * messages to look for.
 */
function LegalPersonRow({ item: { name, phone, state } }: { item: LegalPerson }) {
  // The state is a text, so a number 5 would not match. Every other value counts as signed: "5"
  // gives "待签约" in yellow, and "6" or an empty text gives "已签约".
  const isWaiting = state === '5';
  return (
    <View style={local.row}>
      <PersonName name={name} phone={phone} />
      <Text style={[local.state, { color: isWaiting ? '#F7B500' : '#48ACBA' }]}>
        {isWaiting ? '待签约' : '已签约'}
      </Text>
    </View>
  );
}

/**
 * `AllItemsList` opens this scene from the step "open_unipay", whatever the state of that step.
 */
export const legalPersonsScene = scene({
  key: 'legalPersons',
  title: '聚合支付待签约列表',
  screen: LegalPersonsScreen,
  ...lightBar,
});

const local = StyleSheet.create({
  note: { padding: Theme.PADDING_MD, backgroundColor: Theme.WHITE },
  text: {
    fontSize: Theme.FONT_SIZE_SM,
    lineHeight: Theme.LINE_HEIGHT_SM,
    color: Theme.CAPTION_TEXT_COLOR,
  },
  link: { color: Theme.CORVAN_DEPUTY_COLOR },
  row: {
    marginTop: Theme.PADDING_SM,
    paddingHorizontal: Theme.PADDING_LG,
    paddingVertical: Theme.PADDING_MD,
    backgroundColor: Theme.WHITE,
  },
  state: { marginTop: Theme.V_SPACING_XS, fontSize: Theme.FONT_SIZE_SM },
  popup: { width: 290, padding: Theme.PADDING_LG },
  message: {
    marginVertical: Theme.PADDING_MD,
    padding: Theme.PADDING_SM,
    borderRadius: 8,
    fontSize: Theme.FONT_SIZE_SM,
    lineHeight: Theme.LINE_HEIGHT_SM,
    color: Theme.TEXT_COLOR,
    backgroundColor: Theme.GRAY_2,
  },
  button: { alignSelf: 'center', width: 120, marginTop: Theme.PADDING_MD },
});
