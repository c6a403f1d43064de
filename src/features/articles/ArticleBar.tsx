/*
 * Draws the row of buttons under an article and turns presses into calls of `appraise`. Collecting
 * and praising call it at once, while criticising first goes through `ArticleFeedbackPopup`, which
 * calls the same function with the typed comment. The bar keeps no state of its own: which buttons
 * are active, and the counts, come from `document`, so a press shows only when a new `document` is
 * passed in. Both popups stay mounted and are opened through refs.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph, type GlyphName } from '#components/icon/Glyph.tsx';
import type { PopupRef } from '#components/popups/Popup.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { ArticleFeedbackPopup, type ArticleFeedbackPopupRef } from './ArticleFeedbackPopup';
import { AttachmentSharePopup } from './AttachmentSharePopup';
import type { BusinessDocument } from './documents';

/** "tread" is a thumbs-down. */
export type AppraisalKind = 'collection' | 'praise' | 'tread';

interface ArticleBarProps {
  document: BusinessDocument;
  /**
   * `comment` comes only with a criticism from the popup. Taking a criticism back sends 'tread'
   * without one.
   */
  appraise: (kind: AppraisalKind, comment?: string) => void;
}

/** The buttons to collect, praise and criticise an article, and to open its attachments. */
export function ArticleBar({ document, appraise }: ArticleBarProps) {
  // The document's field `appraise` is renamed because the prop of that name is the function. It
  // may be missing, and then no button is active.
  const { appraise: appraisal, collect_count, praise_count, files } = document;
  const feedback = useRef<ArticleFeedbackPopupRef>(null);
  const attachments = useRef<PopupRef>(null);
  // Praise and criticism share the one field `operate_state`, so the two thumbs are never active
  // together. Collecting has its own flag and combines with either.
  const isCriticized = appraisal?.operate_state === 'criticize';
  // A second press takes the criticism back.
  const criticize = () => (isCriticized ? appraise('tread') : feedback.current?.setVisible(true));
  return (
    <View style={[local.bar, styles.safeAreaInsetBottom]}>
      <BarButton
        label="收藏"
        icon="star"
        isActive={!!appraisal?.is_collect}
        count={collect_count}
        onPress={() => appraise('collection')}
      />
      <BarButton
        label="点赞"
        icon="thumb-up"
        isActive={appraisal?.operate_state === 'praise'}
        count={praise_count}
        onPress={() => appraise('praise')}
      />
      <BarButton label="提建议" icon="thumb-down" isActive={isCriticized} onPress={criticize} />
      {files.length > 0 && (
        <BarButton
          label="附件"
          icon="tray-arrow-down"
          onPress={() => attachments.current?.show()}
        />
      )}
      <ArticleFeedbackPopup ref={feedback} appraise={appraise} />
      <AttachmentSharePopup ref={attachments} files={files} />
    </View>
  );
}

interface BarButtonProps {
  label: string;
  icon: 'star' | 'thumb-up' | 'thumb-down' | 'tray-arrow-down';
  /** Whether the user has collected, praised or criticised the article. */
  isActive?: boolean;
  /**
   * Left out, no number is drawn or read out. A count of 0 is still shown, because the checks
   * compare with undefined.
   */
  count?: number;
  onPress: () => void;
}

/**
 * The screen reader hears the count as part of the label: "点赞" with a count of 12 becomes "点赞，12".
 * An inactive 'star' is drawn as 'star-outline'.
 */
function BarButton({ label, icon, isActive, count, onPress }: BarButtonProps) {
  // An icon is an outline until it is active. Only the attachments' icon has no outlined form.
  const name: GlyphName = icon === 'tray-arrow-down' || isActive ? icon : `${icon}-outline`;
  const color = isActive ? Theme.CORVAN_PRIMARY_COLOR : Theme.PARAGRAPH_TEXT_COLOR;
  return (
    <Touchable
      accessibilityLabel={count === undefined ? label : `${label}，${count}`}
      accessibilityState={{ selected: isActive }}
      onPress={onPress}
      style={local.button}
    >
      <Glyph name={name} color={color} />
      {count !== undefined && <Text style={[styles.number, local.count, { color }]}>{count}</Text>}
    </Touchable>
  );
}

const local = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Theme.BORDER_COLOR,
  },
  button: { ...styles.layoutRowCenterCenter, flex: 1, gap: 6, height: 52 },
  count: { fontSize: Theme.BASE_FONT_SIZE },
});
