/*
 * Shows a searchable, paged list of manager candidates and hands the pressed one to the caller.
 * The search bar sets `keywords`, which together with the organisation code of the signed-in staff
 * select the store that the list draws. The choice leaves through `onChoose`, after which the
 * scene closes itself.
 */
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { ChoiceRow } from '#components/picker/ChoiceRow.tsx';
import { SimpleSearchBar } from '#components/search/SimpleSearchBar.tsx';
import { styles } from '#shell/common/styles.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { type ManagerCandidate, managers } from './shop_records';

interface ManagerPickerProps {
  onChoose: (manager: ManagerCandidate) => void;
}

/** Lists the persons who can manage a shop, for choosing one. */
export function ManagerPicker({ onChoose }: ManagerPickerProps) {
  const org_code = useLaunch().staff.org.code;
  const router = useRouter();
  // Null until the first search, so the first list is requested without a search text.
  const [keywords, setKeywords] = useState<string | null>(null);
  // Memoised so that the list gets the same row function after a search, as long as the router and
  // `onChoose` stay the same.
  const drawRow = useCallback(
    ({ item }: { item: ManagerCandidate }) => (
      <ChoiceRow
        title={item.nick_name}
        note={item.phone}
        label={item.no}
        isChosen={item.isSelected}
        onPress={() => {
          // The caller gets the whole candidate before the scene closes, so it can take both the
          // id and the name from it.
          onChoose(item);
          router.back();
        }}
      />
    ),
    [router, onChoose],
  );
  return (
    <View style={styles.fullScreen}>
      <SimpleSearchBar keywords={keywords} search={setKeywords} />
      <SimplePagedList store={useLoaded(managers, { org_code, keywords })} itemView={drawRow} />
    </View>
  );
}

export const managerScene = scene({ key: 'managerlist', title: '选择店长', screen: ManagerPicker });
