/*
 * Shows a paged list of texts in a sheet and hands the pressed one to `selectFn`. The ref it
 * offers wraps the sheet's own, because `show` must also start or repeat the loading.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { commonSpeeches } from '#apps/sharing/tasks/choices.ts';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import type { PopupRef } from '#components/popups/Popup.tsx';
import type { CommonSpeech } from '#features/share_tasks/records.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useLoaded } from '#store/hooks.ts';
import { ChoiceLine, ChoiceSheet } from './ChoiceSheet';

/** Offers the organisation's ready-made texts, and loads them again at each opening. */
export function CommonSpeechesPopup({
  ref,
  selectFn,
}: {
  ref?: Ref<PopupRef>;
  selectFn: (speech: CommonSpeech) => void;
}) {
  const sheet = useRef<PopupRef>(null);
  const { staff } = useLaunch();
  const [hasOpened, setHasOpened] = useState(false);
  // Until the first opening this passes false instead of parameters, so a form that never opens
  // the sheet gives no staff to load for.
  const store = useLoaded(commonSpeeches, hasOpened && { staff });
  // There is no dependency list, so the handle is renewed at each render and `show` sees the
  // current `hasOpened` and `store`.
  useImperativeHandle(ref, () => ({
    show() {
      // The first opening loads through the changed parameters. Later they stay the same, so a
      // reload must be asked for.
      if (hasOpened) store.reload();
      else setHasOpened(true);
      sheet.current?.show();
    },
    hide: () => sheet.current?.hide(),
  }));
  return (
    <ChoiceSheet ref={sheet} title="选择常用话术" height={594} hasFixedHeight>
      <SimplePagedList
        store={store}
        style={{ backgroundColor: Theme.WHITE }}
        itemView={({ item, index }) => (
          <ChoiceLine
            title={item.title}
            text={item.content}
            isLast={index === store.records.length - 1}
            onPress={() => {
              sheet.current?.hide();
              selectFn(item);
            }}
          />
        )}
      />
    </ChoiceSheet>
  );
}
