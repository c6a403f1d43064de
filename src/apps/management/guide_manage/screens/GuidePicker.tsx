/*
 * Lists guides as rows with at most one marked, and hands the marked one to the opener through
 * `onChoose` when the page is confirmed. A press on a row changes local state only, so the
 * opener's value stays as it was until then.
 */
import { useState } from 'react';
import { PickerPage } from '#apps/management/PickerPage.tsx';
import { FlatList } from '#components/list/ScrollView.tsx';
import { LoadEmptyView } from '#components/loading/LoadEmptyView.tsx';
import { ChoiceRow } from '#components/picker/ChoiceRow.tsx';
import { fromBelow, scene } from '#shell/router/router.ts';
import { isSameId } from '#store/answer.ts';
import type { ManagedGuide } from '../store/guides';

interface GuidePickerProps {
  guides: ManagedGuide[];
  chosen?: ManagedGuide;
  onChoose: (guide?: ManagedGuide) => void;
}

/** Chooses the guide who takes over the members. */
export function GuidePicker({ guides, chosen, onChoose }: GuidePickerProps) {
  // Starts from the earlier choice. Confirming without a press therefore gives back that same
  // guide, or undefined if there was none.
  const [choice, setChoice] = useState(chosen);
  return (
    <PickerPage title="选择导购" backText="返回" onConfirm={() => onChoose(choice)}>
      <FlatList
        data={guides}
        keyExtractor={({ id }) => String(id)}
        ListEmptyComponent={<LoadEmptyView message="暂无导购" />}
        renderItem={({ item }) => (
          <ChoiceRow
            title={item.name}
            note={`工号 ${item.user_no || '-'}`}
            label={`手机号 ${item.phone || '-'}`}
            isChosen={isSameId(item.id, choice?.id)}
            onPress={() => setChoice(item)}
          />
        )}
      />
    </PickerPage>
  );
}

export const guidePickerScene = scene({ key: 'guideSelect', screen: GuidePicker, ...fromBelow });
