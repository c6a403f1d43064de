import { NoteForm } from '#components/form/NoteForm.tsx';
import { DistributionsAction } from '#features/purchase_orders/actions.ts';
import { fromBelow, scene } from '#shell/router/router.ts';
import { Toast } from '#shell/services/toast.ts';
import type { Id } from '#store/answer.ts';
import { useOrderSide } from '../store/order_side';

interface RejectProps {
  id: Id;
  /** The retailer and the amount of the order, shown above the text. */
  about: string;
}

/** The form in which a reviewer rejects an order and gives the reason. */
function RejectScreen({ id, about }: RejectProps) {
  const side = useOrderSide('review');
  return (
    <NoteForm
      title="审核不通过"
      subject={id}
      hint={about}
      placeholder="请输入不通过的原因"
      maxLength={200}
      onMissing={() => Toast.info('请输入不通过的原因')}
      send={({ text }) => {
        const payload = { description: text };
        return DistributionsAction.operateDistribution({ ...side, id, operate: 'reject', payload });
      }}
    />
  );
}

export const rejectScene = scene({ key: 'reject', screen: RejectScreen, ...fromBelow });
