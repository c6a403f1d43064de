/*
 * Sets a link to a mall page in one or two steps. The first popup yields a page type, and `choose`
 * either builds the link directly or opens the item picker for that type. The link goes to the
 * form through `setValueFn`, and the row's text is derived from the value that comes back.
 */
import { useRef } from 'react';
import { useDispatch } from 'react-redux';
import { ShareParamConfigsAction } from '#apps/sharing/tasks/actions.ts';
import { shareParamConfigs } from '#apps/sharing/tasks/mall_pages.ts';
import type { PopupRef } from '#components/popups/Popup.tsx';
import {
  APPLET_PAGE_TYPES,
  type AppletPageType,
  getAppletPageLabel,
} from '#features/share_tasks/constants.ts';
import type { AppletPageLink, ShareParamConfig } from '#features/share_tasks/records.ts';
import { useLaunch } from '#shell/launch.ts';
import { useSlice } from '#store/hooks.ts';
import type { FieldProps } from './field';
import { PickerRow } from './InputContainer';
import { MallItemPicker, type MallItemPickerRef } from './MallItemPicker';
import { homeLink, linkToItem, liveRoomsLink } from './mall_links';
import { ShareTaskOptionPopup } from './ShareTaskOptionPopup';

/** Chooses a page of the mall: first the kind of page, then one of the pages if the kind has several. */
export function AppletPage({ label, value, setValueFn, disabled }: FieldProps<AppletPageLink>) {
  const { staff, contentHost } = useLaunch();
  const dispatch = useDispatch();
  const { result: configs } = useSlice(shareParamConfigs);
  const typePopup = useRef<PopupRef>(null);
  const itemPicker = useRef<MallItemPickerRef>(null);

  // Takes the configs as a parameter, because the `configs` of this render are still empty when a
  // load started below succeeds.
  const linkHome = (loaded: ShareParamConfig[]) => setValueFn?.(homeLink(loaded, contentHost));
  const chooseHome = () => {
    // Configs already in the store give the link at once. Otherwise the value changes later, when
    // the load calls `linkHome`.
    if (configs.length > 0) linkHome(configs);
    else dispatch(ShareParamConfigsAction.loadShareParamConfigs({ staff, successFn: linkHome }));
  };
  const choose = (type: AppletPageType) => {
    // Types without a branch of their own go to the item picker, so a type added to
    // `APPLET_PAGE_TYPES` needs a branch here or support in the picker.
    if (type === 'applet_home') chooseHome();
    else if (type === 'live_rooms') setValueFn?.(liveRoomsLink);
    else itemPicker.current?.show(type);
  };
  // Without a `model_type` the row shows no text, and a missing title leaves just the label in
  // brackets. An empty selection in the item picker keeps the present link.
  return (
    <>
      <PickerRow
        label={label}
        text={
          value?.model_type ? `【${getAppletPageLabel(value.model_type)}】${value.title ?? ''}` : ''
        }
        icon="chevron-right"
        disabled={disabled}
        onPress={() => typePopup.current?.show()}
      />
      <ShareTaskOptionPopup
        ref={typePopup}
        data={APPLET_PAGE_TYPES}
        popTitle="选择页面类型"
        selectFn={({ value: type }) => choose(type)}
      />
      <MallItemPicker
        ref={itemPicker}
        selectFn={(type, [item]) => item && setValueFn?.(linkToItem(type, item, contentHost))}
      />
    </>
  );
}
