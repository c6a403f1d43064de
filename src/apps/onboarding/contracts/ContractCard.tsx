/*
 * Draws one contract as a card: the name beside a small download button, a row of tags, a line for
 * each fact, and the main button below them. The caller supplies the tags, the facts and what the
 * main button does, so the same card serves current contracts as well as void ones. Only the
 * download button is handled here: it shares the PDF at `preview_url`, and `useAsyncAction` holds
 * the message for a failure.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { WeChatShare } from '#shell/services/wechat_share.ts';
import type { ContractRecord } from './contracts';

interface ContractCardProps {
  contract: ContractRecord;
  /**
   * Laid out in a row with a gap, so several tags can come in one fragment.
   */
  tags: ReactNode;
  /** The lines of the card. A line whose text is `false` is left out. */
  facts: [label: string, text: string | false][];
  buttonText: string;
  /**
   * Gets no contract: the caller has to close over its own.
   */
  onPress: () => void;
}

export function ContractCard({ contract, tags, facts, buttonText, onPress }: ContractCardProps) {
  // The name is both the heading and the file name: "协议" is sent as "协议.pdf".
  const { name, preview_url } = contract;
  // Despite the button's text, the contract is sent to a WeChat chat.
  const [sendToWeChat] = useAsyncAction(
    () =>
      WeChatShare.share('session', {
        type: 'file',
        fileExtension: 'pdf',
        title: `${name}.pdf`,
        url: preview_url,
      }),
    '下载失败',
  );
  // The labels are the keys of the lines, so no two facts of a card may share one. Only `false`
  // drops a line: an empty text still draws its label and the colon.
  return (
    <View style={local.card}>
      <View style={local.head}>
        <Text style={local.name}>{name}</Text>
        <Button
          plain
          round
          size="mini"
          color={Theme.CORVAN_DEPUTY_COLOR}
          text="下载合同"
          style={local.download}
          onPress={sendToWeChat}
        />
      </View>
      <View style={local.tags}>{tags}</View>
      {facts.map(
        ([label, text]) =>
          text !== false && (
            <Text key={label} style={local.fact}>
              {label}：{text}
            </Text>
          ),
      )}
      <Button
        round
        size="small"
        color={Theme.CORVAN_DEPUTY_COLOR}
        text={buttonText}
        style={local.button}
        onPress={onPress}
      />
    </View>
  );
}

const local = StyleSheet.create({
  card: {
    marginTop: Theme.PADDING_MD,
    marginHorizontal: Theme.PADDING_MD,
    padding: Theme.PADDING_LG,
    borderRadius: 8,
    backgroundColor: Theme.WHITE,
  },
  head: { ...styles.layoutRowStartCenter, gap: Theme.PADDING_SM },
  name: {
    flex: 1,
    fontSize: Theme.FONT_SIZE_LG,
    lineHeight: Theme.LINE_HEIGHT_LG,
    fontWeight: '500',
    color: Theme.TEXT_COLOR,
  },
  download: { paddingHorizontal: Theme.PADDING_MD },
  tags: {
    flexDirection: 'row',
    gap: Theme.PADDING_XS,
    marginTop: Theme.V_SPACING_XS,
    marginBottom: Theme.V_SPACING_SM,
  },
  fact: {
    fontSize: Theme.FONT_SIZE_SM,
    lineHeight: Theme.LINE_HEIGHT_MD,
    color: Theme.CAPTION_TEXT_COLOR,
  },
  button: { marginTop: Theme.PADDING_MD },
});
