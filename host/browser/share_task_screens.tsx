/*
 * Opens the form of a share task and its poster editor outside their own mini app. `Fields` keeps
 * the whole task in one state and derives a value and a setter from it for each input, so the
 * inputs needn't know the task. `Poster` edits its own copy and hands it to the callback of its
 * opener when it is saved. Both are wrapped in a provider with a separate store, which lives as
 * long as the module and so outlasts a closed screen.
 */
import { useRef, useState } from 'react';
import { ScrollView } from 'react-native';
import { Provider } from 'react-redux';
import { Button } from '../../src/components/Button';
import { Text } from '../../src/components/Text';
import {
  offeredParamsTypes,
  SHARE_TASK_TARGET_TYPES,
  type ShareParamsType,
} from '../../src/share_tasks/constants';
import { ActionSheet } from '../../src/share_tasks/form/ActionSheet';
import { AddImage } from '../../src/share_tasks/form/AddImage';
import { Video } from '../../src/share_tasks/form/AddVideo';
import { AppletPage } from '../../src/share_tasks/form/AppletPage';
import { DatePicker } from '../../src/share_tasks/form/DatePicker';
import { ImageCombine, type ImageCombineRef } from '../../src/share_tasks/form/ImageCombine';
import { Images, type PosterSceneProps } from '../../src/share_tasks/form/Images';
import { Input } from '../../src/share_tasks/form/Input';
import { Micro } from '../../src/share_tasks/form/Micro';
import { posterLayout } from '../../src/share_tasks/form/poster';
import { ShareContain } from '../../src/share_tasks/form/ShareContain';
import { ShopPicker } from '../../src/share_tasks/form/ShopPicker';
import { Switch } from '../../src/share_tasks/form/Switch';
import { Textarea } from '../../src/share_tasks/form/Textarea';
import type { ShareImageMaterial, ShareParams, ShareTask } from '../../src/share_tasks/records';
import { shareTasksPart } from '../../src/share_tasks/share_tasks_part';
import { useLaunch } from '../../src/shell/mini_app';
import { useRouter } from '../../src/shell/router/hooks';
import type { Scene } from '../../src/shell/router/router';
import { createMiniAppStore } from '../../src/store/create_store';
import { day } from '../backend/chance.ts';

/** Their slices have names that other shared screens use as well. */
const store = createMiniAppStore(shareTasksPart);
/**
 * Hooks in the wrapped screen find this nearest provider instead of the surrounding mini app's.
 * Call it once per screen at module level: a call during rendering would make a new component type
 * each time, and React would remount the screen and lose its state.
 */
const withStore =
  <Props extends object>(Screen: React.ComponentType<Props>) =>
  (props: Props) => (
    <Provider store={store}>
      <Screen {...props} />
    </Provider>
  );

/**
 * `share_params_type` tells which entry of `share_params` the form shows. Only `images` has a
 * value at first, so the inputs of the other kinds start with undefined.
 */
const newTask: ShareTask = {
  name: '',
  begin_date: day(),
  end_date: day(7),
  target_type: 'shop_staffs',
  targets: { shop_ids: [] },
  share_text: '',
  share_params_type: 'image',
  share_params: { images: [] },
};

function Fields() {
  const { appInfo } = useLaunch();
  const [task, setTask] = useState(newTask);
  const [disabled, setDisabled] = useState(false);
  // Makes the properties that are spread into an input. `Name` ties the type of the value to the
  // field, so `field('alert')` can't be given a setter for a text.
  const field = <Name extends keyof ShareTask>(name: Name) => ({
    disabled,
    value: task[name],
    // Builds on the latest state and not on the rendered `task`. Two inputs that report before the
    // next render would otherwise undo each other's change.
    setValueFn: (value: ShareTask[Name]) => setTask((last) => ({ ...last, [name]: value })),
  });
  // Does the same one level deeper, for the material to share.
  const shared = <Name extends keyof ShareParams>(name: Name) => ({
    disabled,
    value: task.share_params[name],
    // Both levels are copied, so the entries of other kinds survive. Someone who picks images,
    // switches to a video and comes back finds the images again.
    setValueFn: (value: ShareParams[Name]) =>
      setTask((last) => ({ ...last, share_params: { ...last.share_params, [name]: value } })),
  });
  // The shop picker deals with the bare array of ids, so the object around it is taken off here
  // and put back in its setter.
  const { value: targets, setValueFn: setTargets } = field('targets');
  // The record type demands an input for each kind. The unchosen ones are created but not mounted,
  // and lose nothing by that, as their values live in `task`.
  const kinds: Record<ShareParamsType, React.ReactNode> = {
    image: <Images label="图片素材（可多选）" {...shared('images')} />,
    video: <Video label="分享视频" {...shared('video')} />,
    activity: <AppletPage label="小程序页面" {...shared('activity')} />,
    micro: <Micro label="微刊链接" {...shared('micro')} />,
  };
  return (
    <ScrollView keyboardShouldPersistTaps="handled">
      <Switch label="只读" value={disabled} setValueFn={setDisabled} />
      <Input label="任务名称" placeholder="20字以内" maxLength={20} {...field('name')} />
      <DatePicker label="开始日期" {...field('begin_date')} />
      <DatePicker label="结束日期" {...field('end_date')} />
      <ActionSheet label="目标员工" options={SHARE_TASK_TARGET_TYPES} {...field('target_type')} />
      <ShopPicker
        label="指定门店"
        disabled={disabled}
        value={targets.shop_ids}
        setValueFn={(shop_ids) => setTargets({ shop_ids })}
      />
      <Switch label="强制分享" tip="员工不分享会一直收到首页弹框提醒" {...field('alert')} />
      <Textarea
        placeholder="导购在velora下载分享任务素材时，会自动为导购复制分享文本，导购可粘贴给朋友或朋友圈"
        editable={!disabled}
        {...field('share_text')}
      />
      <ShareContain
        label="选择分享类型"
        popTitle="选择分享类型"
        options={offeredParamsTypes(appInfo.soft_version)}
        {...field('share_params_type')}
      />
      {kinds[task.share_params_type]}
    </ScrollView>
  );
}

/** Stands in for the poster scene of the share tasks' own mini app. */
function Poster({ item, ...opening }: PosterSceneProps) {
  // `item` is split off, so `opening` is left with the callbacks and what belongs to them.
  const router = useRouter();
  const editor = useRef<ImageCombineRef>(null);
  // The opener's item is just the starting value. Its own copy stays unchanged until the callback
  // gets the edited poster.
  const [poster, setPoster] = useState<ShareImageMaterial>(item);
  const { bg_image } = poster;
  // A new picture replaces the whole poster, including any layout set before. Without a width,
  // `width && …` gives 0, and spreading 0 adds nothing: the poster then has no `bg_image`, which
  // disables both buttons. With a width, `posterLayout` computes a fresh layout from the size.
  return (
    <ScrollView contentContainerStyle={{ padding: 16, gap: 16 }}>
      <AddImage
        value={bg_image}
        width={165}
        height={200}
        setValueFn={({ width = 0, height = 0, ...picture }) =>
          setPoster({
            type: poster.type,
            image_url: picture.url,
            ...(width && {
              bg_image: { ...picture, width, height },
              ...posterLayout({ width, height }),
            }),
          })
        }
      />
      <Button
        text="调整头像和小程序码大小和位置"
        disabled={!bg_image}
        onPress={() => editor.current?.show(poster)}
      />
      <Button
        type="primary"
        text="保存"
        disabled={!bg_image}
        onPress={() => {
          // An opener that sets `method` is changing an existing poster, so it gets the index back
          // as well. The scene below sets none, so saving there calls its empty `addFn` and goes
          // back.
          if (opening.method) opening.editFn(poster, opening.index);
          else opening.addFn(poster);
          router.back();
        }}
      />
      <Text>{JSON.stringify(poster, null, 2)}</Text>
      <ImageCombine ref={editor} setValueFn={setPoster} />
    </ScrollView>
  );
}

const sheet = 'https://content.sample.test/content_node/contents/sheet-年货节/access';
/**
 * Has a background with its size from the start, so that both buttons can be used without adding a
 * picture first.
 */
const sample: ShareImageMaterial = {
  type: 'fill_image',
  image_url: sheet,
  bg_image: { url: sheet, width: 750, height: 1334 },
};

/** The fields of a share task, and the editor of its posters. */
export const shareTaskScreens: Scene[] = [
  { key: 'shareTaskFields', title: '分享任务的表单', screen: withStore(Fields) },
  {
    key: 'backgroundPoster',
    title: '活动海报页面',
    screen: withStore(Poster),
    props: { item: sample, addFn: () => {} },
  },
];
