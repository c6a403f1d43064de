import { useOnce } from '#components/buttons/use_once.ts';
import { useSaving } from '#store/use_saving.ts';
import { openPlus, updateMember } from '../store/opening';
import type { MemberUpgradeData, OpenPlusRequest } from '../store/records';

/** Opens PLUS for a customer, who becomes a member of the mall first if `member` is given. */
export function useOpening() {
  const [upgrade] = useSaving(updateMember, { stay: true });
  const [open] = useSaving(openPlus, { stay: true });
  return useOnce(async (order: OpenPlusRequest, phone: string, member?: MemberUpgradeData) => {
    const upgraded = member && (await upgrade(member));
    if (upgraded?.error) return;
    await open({ order: { ...order, ...(upgraded && { tl_id: upgraded.answer.tl_id }) }, phone });
  });
}
