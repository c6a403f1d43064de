/*
 * Lets the user make or change a poster: link a page, upload a background, and place the avatar
 * and the code on it. The edits are collected in the local state `poster`, and the caller gets
 * them through `onSave` when the checks in `save` pass. A new link or picture goes through
 * `withPage` or `withBackground`, which set `image_url`, `bg_image` and the places together. The
 * image editor is opened through its ref and writes its result straight into the same state.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { AppletCodeAction } from '#apps/sharing/tasks/actions.ts';
import { appletCode } from '#apps/sharing/tasks/lookups.ts';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { BottomButton } from '#components/buttons/BottomButton.tsx';
import { TrackableTouchableOpacity } from '#components/buttons/TrackableTouchableOpacity.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { Text } from '#components/text/Text.tsx';
import type { ShareImageMaterial } from '#features/share_tasks/records.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { Notification } from '#shell/services/notification.ts';
import { Toast } from '#shell/services/toast.ts';
import type { Id } from '#store/answer.ts';
import { useSlice } from '#store/hooks.ts';
import { defaultSize, withBackground, withPage } from './backgrounds';
import { AddImage } from './fields/AddImage';
import { AppletPage } from './fields/AppletPage';
import { usageEvent } from './fields/field';
import { ImageCombine, type ImageCombineRef } from './fields/ImageCombine';
import { InputContainer } from './fields/InputContainer';
import { posterLayout } from './fields/poster';

/**
 * The distances hold for a background of 750 × 1334. There the code's top edge is at 1334 − 74 −
 * 210 = 1050. The texts also serve as React keys, so no two may be equal.
 */
const tips = [
  '建议750*1334，不超过1M, 支持格式:png/jpg 默认会在图片上填充员工头像与带员工信息的商城小程序码，请在图上留出对应空位',
  '员工头像为80px的圆形，距离左边距30px，上边距30px',
  '小程序码为210px的圆形，距离左边距30px，下边距74px',
  '若背景海报不是建议尺寸，系统会为你自动适配小程序码小大，避免微信无法识别，你也可以自行调整大小和位置',
];

export interface PosterSceneProps {
  /** The task's id. Missing for a new task. */
  id?: Id;
  /** The poster to edit. A new poster has only its type. */
  item: ShareImageMaterial;
  /**
   * Called with the finished poster after the checks. Leaving the screen in another way does not
   * call it, and the edits are dropped.
   */
  onSave: (poster: ShareImageMaterial) => void;
}

/** Makes a poster, on which the back-end draws each sharer's avatar and mini program code. */
function BackgroundPosterScreen({ id, item, onSave }: PosterSceneProps) {
  const dispatch = useDispatch();
  const { result: code } = useSlice(appletCode);
  const editor = useRef<ImageCombineRef>(null);
  const router = useRouter();
  // The usual places come first, so that those saved in `item` replace them; a new poster, which
  // has just its type, keeps the usual ones. The setters further down build on the last state, so
  // an upload that ends late does not undo a page chosen in the meantime.
  const [poster, setPoster] = useState<ShareImageMaterial>({
    ...posterLayout(defaultSize),
    ...item,
  });
  // Decides on the title, on the field for the page and on the second check in `save`.
  const isApplet = poster.type === 'applet';
  useSceneBar({ title: isApplet ? '小程序页面' : '活动海报页面' });

  // The places are relative to the background, so there is nothing to adjust without one. The code
  // is requested if its address is not in the store yet, but the editor opens without waiting for
  // it.
  const adjust = () => {
    if (!poster.bg_image?.url) return Toast.info('请先上传图片', 1);
    if (!code.url) dispatch(AppletCodeAction.loadAppletCode());
    editor.current?.show(poster);
  };
  // `image_url` is enough to check, as it is set and removed together with `bg_image`. A page
  // whose kind has a default background fills it too, so such a poster can be saved without an
  // upload.
  const save = () => {
    if (!poster.image_url) return Notification.alert('请添加背景图片');
    if (isApplet && !poster.link?.model_type) return Notification.alert('请添加一个小程序页面');
    // `poster` is the value of the render in which the button was pressed, so closing first does
    // not lose it.
    router.close();
    onSave(poster);
  };
  return (
    <View style={styles.navBodyStyle}>
      <ScrollView>
        {isApplet && (
          <AppletPage
            label="小程序页面"
            value={poster.link}
            setValueFn={(link) => setPoster((last) => withPage(last, link))}
          />
        )}
        <InputContainer label="活动海报" style={local.noBorder}>
          <TrackableTouchableOpacity
            {...usageEvent('set_position', id)}
            hitSlop={12}
            onPress={adjust}
          >
            <Text style={local.adjust}>调整头像和小程序码大小和位置</Text>
          </TrackableTouchableOpacity>
        </InputContainer>
        <View style={local.poster}>
          <AddImage
            value={poster.bg_image}
            width={165}
            height={200}
            setValueFn={(picture) => setPoster((last) => withBackground(last, picture))}
          />
          <View style={local.tips}>
            {tips.map((tip, index) => (
              <Text key={tip} style={local.tip}>
                {index + 1}. {tip}
              </Text>
            ))}
          </View>
        </View>
      </ScrollView>
      <ActionBar border contentContainerStyle={local.bar}>
        <BottomButton button={{ label: '保存', onPress: save }} />
      </ActionBar>
      <ImageCombine ref={editor} setValueFn={setPoster} />
    </View>
  );
}

const local = StyleSheet.create({
  /** `BottomButton` brings its own left margin. */
  bar: { gap: 0, paddingLeft: 0 },
  noBorder: { borderBottomWidth: 0 },
  adjust: { fontSize: Theme.FONT_SIZE_SM, color: Theme.CORVAN_DEPUTY_COLOR },
  poster: {
    alignItems: 'center',
    paddingHorizontal: Theme.PADDING_LG,
    paddingVertical: Theme.PADDING_MD,
    backgroundColor: Theme.WHITE,
  },
  tips: { alignSelf: 'stretch', gap: Theme.PADDING_SM, marginTop: Theme.PADDING_LG },
  tip: {
    fontSize: Theme.FONT_SIZE_SM,
    lineHeight: Theme.LINE_HEIGHT_SM,
    color: Theme.CAPTION_TEXT_COLOR,
  },
});

/**
 * This title is replaced by `useSceneBar` as soon as the screen is drawn for a poster of type
 * `applet`.
 */
export const backgroundPosterScene = scene({
  key: 'backgroundPoster',
  title: '活动海报页面',
  screen: BackgroundPosterScreen,
  navBarStyle: styles.newNavBarStyle,
});
