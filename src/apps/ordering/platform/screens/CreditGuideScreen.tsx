/*
 * Shows a help document about credit above a single button. The `code` decides everything: which
 * document is loaded, which title and button text appear, and what the button does. The button
 * leads to another page, opens the deposit scene or goes back. A code that isn't in `texts` is
 * still used to load a document, but it gets the texts and the button of the top-up guide.
 */
import { StyleSheet, View } from 'react-native';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { Image } from '#components/picture/Image.tsx';
import { HtmlText } from '#components/rich_text/HtmlText.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { urlAppend } from '#shell/common/url.ts';
import { useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { Page } from '#shell/services/page.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import type { HelpDocument } from '../product_records';
import { CreditGuideCodes, creditGuide } from '../store/credit_guides';
import { depositScene } from './DepositScreen';

interface CreditGuideProps {
  /** Names the help document. A link that opens the mini app may carry any code. */
  code?: string;
  /** The credit account that a deposit would activate. */
  creditAccountId?: Id;
}

/**
 * The keys are typed as plain strings because a code can come from a link. A lookup may therefore
 * find nothing, and the screen then takes `topUpTexts`. `CreditGuideCodes.TOP_UP` has no entry
 * here and gets its texts in the same way.
 */
const texts: Record<string, { title: string; button: string }> = {
  [CreditGuideCodes.APPLY]: { title: '额度申请引导', button: '申请额度' },
  [CreditGuideCodes.ACTIVATE]: { title: '缴纳平台保证金引导', button: '缴纳平台保证金' },
};
const topUpTexts = { title: '保证金充值引导', button: '返回订单列表' };

/** Explains how to apply for credit, or how to pay or top up its deposit. */
function CreditGuideScreen({ code = CreditGuideCodes.TOP_UP, creditAccountId }: CreditGuideProps) {
  const router = useRouter();
  const store = useLoaded(creditGuide, { code });
  const { title, button } = texts[code] ?? topUpTexts;
  useSceneBar({ title });

  // The deposit scene needs an account, so the activation guide opens it only when an account id
  // was passed. Without one it goes back, as it does for the top-up guide and for unknown codes.
  function goOn() {
    if (code === CreditGuideCodes.APPLY) return Page.jump('/rn.html?app=RetailerMaterial');
    if (code === CreditGuideCodes.ACTIVATE && creditAccountId) {
      return router.open(depositScene, { creditAccountId });
    }
    router.back();
  }

  return (
    <View style={styles.fullScreen}>
      <View style={styles.fill}>
        <LoadedView store={store}>{(document) => <Document document={document} />}</LoadedView>
      </View>
      <ActionBar>
        <Button type="primary" text={button} onPress={goOn} />
      </ActionBar>
    </View>
  );
}

/**
 * The cover picture is there only if the document has a video, and `play` can be reached only from
 * that cover. The video plays on a separate page, which gets its address and orientation as query
 * parameters.
 */
function Document({ document: { title, content, video } }: { document: HelpDocument }) {
  const play = () =>
    Page.jump(
      urlAppend('/rn.html?app=PlayerApp', {
        video_url: video?.source_url,
        orientation: 'landscape',
      }),
    );
  return (
    <ScrollView style={local.page}>
      {video && (
        <Touchable accessibilityLabel="播放视频" onPress={play}>
          <Image src={video.snapshot_url} fit="cover" style={local.cover} />
          <View style={[StyleSheet.absoluteFill, local.shade]}>
            <Glyph name="play-circle-outline" size={56} color={Theme.WHITE} />
          </View>
        </Touchable>
      )}
      <View style={local.text}>
        <Text style={local.title}>{title}</Text>
        <HtmlText content={content} />
      </View>
    </ScrollView>
  );
}

/**
 * No title is set here, because it depends on the code and the screen sets it through
 * `useSceneBar`.
 */
export const creditGuideScene = scene({ key: 'guide', screen: CreditGuideScreen });

/**
 * `shade` lies over the whole cover and darkens it, so the white play icon stands out on a bright
 * picture too.
 */
const local = StyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.WHITE },
  cover: { width: '100%', height: 188 },
  shade: { ...styles.layoutCenterCenter, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  text: { gap: Theme.PADDING_MD, padding: Theme.PADDING_LG },
  title: { fontSize: Theme.HEADING_FONT_SIZE, fontWeight: '600', color: Theme.TEXT_COLOR },
});
