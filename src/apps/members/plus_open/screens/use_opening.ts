import { useOnce } from '#components/buttons/use_once.ts';
import { useSaving } from '#store/use_saving.ts';
import { openPlus, type Upgrade, updateMember } from '../store/opening';
import type { PlusOpening } from '../store/sent_orders';

/** Opens PLUS for a customer, who becomes a member of the mall first if `upgrading` is given. */
export function useOpening() {
  const [upgrade] = useSaving(updateMember, { stay: true });
  const [open] = useSaving(openPlus, { stay: true });
  return useOnce(async (opening: PlusOpening, upgrading?: Upgrade) => {
    const upgraded = upgrading && (await upgrade(upgrading));
    if (upgraded?.error) return;
    const { order } = opening;
    await open({
      ...opening,
      isUpgraded: !!upgraded,
      order: { ...order, ...(upgraded && { tl_id: upgraded.answer.tl_id }) },
    });
  });
}
