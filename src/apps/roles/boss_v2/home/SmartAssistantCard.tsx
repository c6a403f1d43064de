/*
 * Lists the setup entries a retailer still has to configure, in the shared checklist frame. A row
 * opens the help for its entry, and the header opens the screen with the checklist.
 */
import { openSetupHelp, setupChecklist } from '#apps/roles/boss_home/assistant.ts';
import { smartAssistantScene } from '#apps/roles/boss_home/SmartAssistantScreen.tsx';
import { NoviceTaskRow } from '#features/novice_tasks/NoviceTaskRow.tsx';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { useLoaded } from '#store/hooks.ts';
import { ChecklistCard } from './ChecklistCard';

/** The unfinished entries of the setup checklist, with their help articles. */
export function SmartAssistantCard() {
  const router = useRouter();
  const { staff } = useLaunch();
  const store = useLoaded(setupChecklist, { orgCode: staff.retailer.code });
  // Read before the load is complete too, so the initial result must already hold an array here.
  const { unfinished } = store.result;
  // Hides the card only when a finished load proves that nothing is left. While loading or after a
  // failure it stays, so that its load state and the reload remain available.
  if (store.loaded && !unfinished.length) return null;
  return (
    <ChecklistCard
      title="智能助手"
      store={store}
      unfinishedCount={unfinished.length}
      rows={unfinished}
      drawRow={(item, isLast) => (
        <NoviceTaskRow
          label={item.config_name}
          action="去配置"
          isLast={isLast}
          onPress={() => openSetupHelp(item)}
        />
      )}
      onOpenAll={() => router.open(smartAssistantScene)}
      onReload={store.reload}
    />
  );
}
