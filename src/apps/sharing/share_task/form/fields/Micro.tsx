/*
 * Edits an article link together with the title and picture of its share card, all held in one
 * `MicroLink` value. Typing, the article look-up and the three picture sources all end in
 * `change`, which merges a partial update into the latest value and hands the whole object to the
 * form. The look-up goes through the store and comes back later by a callback, so it must check
 * that the link is still the same. Buttons that set a picture first pass through
 * `confirmReplacing`.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { MicroInfoAction } from '#apps/sharing/tasks/actions.ts';
import { microInfo } from '#apps/sharing/tasks/lookups.ts';
import { TrackableTouchableOpacity } from '#components/buttons/TrackableTouchableOpacity.tsx';
import { Text } from '#components/text/Text.tsx';
import type { ArticleInfo, MicroLink } from '#features/share_tasks/records.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { pictureAddress } from '#shell/services/content.ts';
import { Notification } from '#shell/services/notification.ts';
import { useSlice } from '#store/hooks.ts';
import { AddImage, type AddImageRef } from './AddImage';
import { type FieldProps, type TrackedFieldProps, usageEvent } from './field';
import { Input } from './Input';
import { InputContainer } from './InputContainer';

/**
 * Spread below the form's value, so that a null value or a missing property still gives the inputs
 * a text.
 */
const empty: MicroLink = { link: '', title: '', image_url: '' };

/** Asks before `replace` overwrites a picture. Without a picture it runs at once. */
async function confirmReplacing(picture: string, replace: () => void) {
  const message = '重新生成分享参数会覆盖您当前填写的参数，是否覆盖？ ';
  // The confirmation is awaited only if there is a picture. When the user declines, `replace`
  // isn't called and the value stays as it was.
  if (!picture || (await Notification.confirm({ message, okText: '确定' }))) replace();
}

/** The link to an article, with the title and picture of its share card. */
export function Micro({
  label,
  value,
  setValueFn,
  disabled,
  id,
}: FieldProps<MicroLink> & TrackedFieldProps) {
  const { staff, contentHost } = useLaunch();
  const dispatch = useDispatch();
  const article = useSlice(microInfo);
  const imageField = useRef<AddImageRef>(null);
  const micro = { ...empty, ...value };
  // The user may type while a picture or an article is loading. The result is added to the latest value.
  const latest = useRef(micro);
  // Each render takes over the form's value again, so changes that the form makes itself are not
  // lost at the next `change`.
  latest.current = micro;
  // Updates the ref before telling the form. Two changes before the next render therefore both
  // survive: after `{ title }` and then `{ image_url }`, the second call already contains the new
  // title.
  const change = (changes: Partial<MicroLink>) => {
    latest.current = { ...latest.current, ...changes };
    setValueFn?.(latest.current);
  };

  const { logo } = staff.retailer;
  // Stays empty if the retailer has no logo. Choosing the logo then clears the picture.
  const logoAddress = logo ? pictureAddress(logo, contentHost) : '';
  // Fills in title and picture from the article behind the link. The link is read once and kept,
  // and `successFn` compares it with the current one: if the user has edited the link meanwhile,
  // the answer is dropped. A missing title keeps the present one, while a missing image becomes
  // the logo.
  const lookUp = () => {
    const { link } = latest.current;
    if (!link) return Notification.alert('请先输入微刊链接');
    if (!/^https?:\/\//.test(link)) return Notification.alert('链接必须以http://或https://开头');
    // Also called after a failure, without a title and an image. The typed title then stays.
    const successFn = ({ title, image }: Partial<ArticleInfo>) => {
      if (latest.current.link !== link) return;
      change({ title: title || latest.current.title, image_url: image || logoAddress });
    };
    dispatch(MicroInfoAction.loadMicroInfo({ url: link, successFn }));
  };
  // Reuses the article in the store only if it was loaded for exactly the present link; the store
  // may still hold the answer for another one. Otherwise, or if that article has no image, a new
  // look-up runs, which can also change the title.
  const takeArticlePicture = () => {
    const isLoaded = article.loaded && article.request?.url === micro.link;
    if (isLoaded && article.result.image) change({ image_url: article.result.image });
    else lookUp();
  };
  // The local picture differs from the other two: its entry only starts the choice in `AddImage`,
  // and the address arrives later through that field's `setValueFn`.
  const sources: [text: string, event: string, apply: () => void][] = [
    ['使用微刊图片', 'picture_from_micropublishing', takeArticlePicture],
    ['使用商户logo', 'picture_from_logo', () => change({ image_url: logoAddress })],
    ['使用本地图片', 'picture_from_native', () => imageField.current?.add('album')],
  ];
  return (
    <View style={local.field}>
      <Input
        label={label}
        value={micro.link}
        disabled={disabled}
        placeholder="请输入微刊链接"
        autoCapitalize="none"
        autoCorrect={false}
        keyboardType="url"
        setValueFn={(link) => change({ link })}
      />
      <View style={local.lookUp}>
        <SmallButton
          text="快速生成分享参数"
          {...usageEvent('generate_share_params', id)}
          disabled={disabled || !micro.link}
          onPress={lookUp}
        />
      </View>
      <Text style={local.tip}>
        链接请以http://或https://开头，外部微刊链接无法获取访问情况，故此类型分享无法获取分享效果数据。获取微刊链接，可在微刊中，点击右上角，选择复制链接即可
      </Text>
      <Input
        label="内容名称"
        value={micro.title}
        disabled={disabled}
        setValueFn={(title) => change({ title })}
      />
      <InputContainer label="分享图片" style={local.noBorder} />
      <View style={local.sources}>
        {sources.map(([text, event, apply]) => (
          <SmallButton
            key={text}
            text={text}
            {...usageEvent(event, id)}
            disabled={disabled}
            onPress={() => confirmReplacing(micro.image_url, apply)}
          />
        ))}
      </View>
      <View style={local.picture}>
        <AddImage
          ref={imageField}
          value={micro.image_url}
          disabled={disabled}
          setValueFn={({ url = '' }) => change({ image_url: url })}
        />
      </View>
      <Text style={local.tip}>
        分享的图片大小不超过100K，分辨率大小不超过100x100，支持格式png/jpg
      </Text>
    </View>
  );
}

/**
 * Takes `event` and `properties` from the return type of `usageEvent`, so a button can't be
 * written without its usage event.
 */
interface SmallButtonProps extends ReturnType<typeof usageEvent> {
  text: string;
  disabled?: boolean;
  onPress: () => void;
}

/**
 * `button` carries the event, its properties and `onPress` on to the trackable touchable.
 * `disabled` is taken out because the styles need it too.
 */
const SmallButton = ({ text, disabled, ...button }: SmallButtonProps) => (
  <TrackableTouchableOpacity
    {...button}
    disabled={disabled}
    hitSlop={6}
    style={[local.button, disabled && local.disabled]}
  >
    <Text style={[local.buttonText, disabled && local.disabledText]}>{text}</Text>
  </TrackableTouchableOpacity>
);

const local = StyleSheet.create({
  field: { backgroundColor: Theme.WHITE },
  lookUp: { alignItems: 'flex-end', paddingHorizontal: Theme.PADDING_LG, paddingTop: 12 },
  tip: {
    paddingHorizontal: Theme.PADDING_LG,
    paddingVertical: Theme.PADDING_MD,
    fontSize: Theme.FONT_SIZE_SM,
    lineHeight: Theme.LINE_HEIGHT_SM,
    color: Theme.CAPTION_TEXT_COLOR,
  },
  noBorder: { borderBottomWidth: 0 },
  sources: { ...styles.layoutRowSpaceBetweenCenter, paddingHorizontal: Theme.PADDING_LG },
  picture: { alignItems: 'center', paddingTop: Theme.PADDING_LG },
  button: {
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderRadius: 14,
    backgroundColor: Theme.OPACITY_PRIMARY_COLOR,
  },
  buttonText: { fontSize: Theme.FONT_SIZE_SM, color: Theme.CORVAN_DEPUTY_COLOR },
  disabled: { backgroundColor: Theme.GRAY_2 },
  disabledText: { color: Theme.CAPTION_TEXT_COLOR },
});
