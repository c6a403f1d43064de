import type { Ref } from 'react';
import { ActionSheet, type ActionSheetRef } from '#components/popups/ActionSheet.tsx';
import type { PictureSource } from './upload';

/** Asks whether to pick a picture from the album or to take one. */
export const PictureSourceSheet = ({
  ref,
  onChoose,
}: {
  ref?: Ref<ActionSheetRef>;
  onChoose: (source: PictureSource) => void;
}) => (
  <ActionSheet
    ref={ref}
    closeOnPressAction
    cancelText="取消"
    actions={[
      { name: '从相册选择', callback: () => onChoose('album') },
      { name: '拍照', callback: () => onChoose('camera') },
    ]}
  />
);
