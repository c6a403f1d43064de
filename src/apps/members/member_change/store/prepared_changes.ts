import dayjs from 'dayjs';
import { cardKey } from '#features/member_profiles/card_changes.ts';
import { changeSameCard, changesLately } from '#features/member_profiles/queued_changes.ts';
import { journal } from '#store/journal.ts';
import { CLOCKS, LONGEST_BOOKING } from '#store/old_once.ts';
import { changeDetail } from './change_plan';
import type { ChangeWizard, PreparedChange } from './change_wizard';

const prepared = () => journal<{ at: number; change: PreparedChange }>('prepared-member-change');
/** Who begins anew for a member means the same change, whatever he corrects. */
const keyOf = ({ cards }: PreparedChange) => cardKey(cards[0]!);

/** From then on the till may have the change. Until it is submitted, or given up, the records online differ. */
export function keepPrepared(wizard: ChangeWizard) {
  const { changeGuideDiagrams, changeGuideDiagramsLoading, changeGuideDiagramsLoaded, ...change } =
    wizard;
  void prepared().hold(keyOf(change), { at: Date.now(), change });
}

export const forgetPrepared = (change: PreparedChange) => void prepared().forget(keyOf(change));

/** For who cancels it, or goes back to correct it. Who has tried in vain is told again the next time. */
export function giveUpPrepared(wizard: ChangeWizard) {
  if (!wizard.submitError) forgetPrepared(wizard);
}

/** Those that the phone has interrupted, unless the cards were changed since: by a colleague, or without an answer. */
export async function listInterrupted() {
  const kept = await prepared().list();
  if (!kept.length) return [];
  const since = Math.min(...kept.map(({ at }) => at)) - CLOCKS;
  const history = await changesLately(Math.min(Date.now() - since, LONGEST_BOOKING));
  const isOver = ({ at, change }: (typeof kept)[number]) =>
    history.some(
      ({ created_at, detail }) =>
        dayjs(created_at).valueOf() > at - CLOCKS && changeSameCard(changeDetail(change), detail),
    );
  for (const one of kept.filter(isOver)) void prepared().forget(one);
  return kept.filter((one) => !isOver(one));
}
