/*
 * Gives the shared note form its texts, limits and save action for a new memo, and wraps it in a
 * scene. The home screen opens the scene with a shop id, which is sent as shop_id beside the
 * note's own fields, so the memo belongs to the shop that was current then.
 */
import { NoteForm } from '#components/form/NoteForm.tsx';
import { fromBelow, scene } from '#shell/router/router.ts';
import { Toast } from '#shell/services/toast.ts';
import type { Id } from '#store/answer.ts';
import { createMemorandum } from '../store/memorandum';

interface MemorandumCreateScreenProps {
  shopId: Id;
}

export function MemorandumCreateScreen({ shopId }: MemorandumCreateScreenProps) {
  return (
    <NoteForm
      title="新建备忘项"
      subject={shopId}
      placeholder="请输入备忘项内容, 最多100个字..."
      maxLength={100}
      picturesHint="请上传备忘项相关图片（如无可以不上传）"
      maxPictures={4}
      onMissing={() => Toast.info('请填写备忘项内容！', 1)}
      question="确定要创建备忘项吗?"
      send={(note) => createMemorandum.send({ shop_id: shopId, ...note })}
    />
  );
}

export const memorandumCreateScene = scene({
  key: 'memorandumCreate',
  screen: MemorandumCreateScreen,
  ...fromBelow,
});
