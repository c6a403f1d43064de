/*
 * Sets up the shared note form for a remark on one memo. The row of an unprocessed memo opens the
 * scene with that memo's id, which is sent as record_id beside the note's fields. Unlike the form
 * for a new memo, this one passes no question to confirm.
 */
import { NoteForm } from '#components/form/NoteForm.tsx';
import { fromBelow, scene } from '#shell/router/router.ts';
import { Toast } from '#shell/services/toast.ts';
import type { Id } from '#store/answer.ts';
import { createMemorandumRemark } from '../store/memorandum';

interface MemorandumRemarkCreateScreenProps {
  recordId: Id;
}

export function MemorandumRemarkCreateScreen({ recordId }: MemorandumRemarkCreateScreenProps) {
  return (
    <NoteForm
      title="添加备注"
      subject={recordId}
      placeholder="请输入备注内容, 最多100个字..."
      maxLength={100}
      picturesHint="请上传备注相关图片（如无可以不上传）"
      maxPictures={4}
      submitText="添加"
      onMissing={() => Toast.info('备注内容不能为空', 1)}
      send={(note) => createMemorandumRemark.send({ record_id: recordId, ...note })}
    />
  );
}

export const memorandumRemarkCreateScene = scene({
  key: 'memorandumRemarkCreate',
  screen: MemorandumRemarkCreateScreen,
  ...fromBelow,
});
