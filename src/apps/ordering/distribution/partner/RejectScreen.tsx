import { NoteForm } from '#components/form/NoteForm.tsx';
import { Toast } from '#components/popups/Toast.tsx';
import { DistributionsAction } from '#features/purchase_orders/actions.ts';
import { fromBelow, scene } from '#shell/router/router.ts';
import { useSaving } from '#store/use_saving.ts';
import { useOrderSide } from '../store/order_side';

/** A reviewer says why an order isn't approved. */
function RejectScreen({ id }: { id: number | string }) {
  const side = useOrderSide('review');
  const [operate] = useSaving(DistributionsAction.operateDistribution, { stay: true });
  return (
    <NoteForm
      title="审核不通过"
      placeholder="请输入不通过的原因"
      maxLength={200}
      onMissing={() => Toast.info('请输入不通过的原因')}
      onSubmit={async ({ text }, ended) => {
        const payload = { description: text };
        const ending = await operate({ ...side, id, operate: 'reject', payload });
        ended(!!ending && !ending.error);
      }}
    />
  );
}

export const rejectScene = scene({ key: 'reject', screen: RejectScreen, ...fromBelow });
