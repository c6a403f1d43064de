import { type Ref, useImperativeHandle, useRef } from 'react';
import { useDispatch } from 'react-redux';
import { CommonSpeechesAction } from '#apps/sharing/tasks/actions.ts';
import { commonSpeeches } from '#apps/sharing/tasks/choices.ts';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import type { PopupRef } from '#components/popups/Popup.tsx';
import type { CommonSpeech } from '#features/share_tasks/records.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useSlice } from '#store/hooks.ts';
import { ChoiceLine, ChoiceSheet } from './ChoiceSheet';

/** The organisation's ready-made texts; they are read anew at each opening. */
export function CommonSpeechesPopup({
  ref,
  selectFn,
}: {
  ref?: Ref<PopupRef>;
  selectFn: (speech: CommonSpeech) => void;
}) {
  const sheet = useRef<PopupRef>(null);
  const { staff } = useLaunch();
  const dispatch = useDispatch();
  const store = useSlice(commonSpeeches);
  const load = () => dispatch(CommonSpeechesAction.loadCommonSpeeches({ staff }));
  const refresh = () => dispatch(CommonSpeechesAction.refreshCommonSpeeches({ staff }));
  useImperativeHandle(ref, () => ({
    show() {
      if (store.loaded) refresh();
      else load();
      sheet.current?.show();
    },
    hide: () => sheet.current?.hide(),
  }));
  return (
    <ChoiceSheet ref={sheet} title="选择常用话术" height={594} fills>
      <SimplePagedList
        store={store}
        load={load}
        refresh={refresh}
        loadMore={() =>
          dispatch(CommonSpeechesAction.loadMoreCommonSpeeches({ staff, page: store.page + 1 }))
        }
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
