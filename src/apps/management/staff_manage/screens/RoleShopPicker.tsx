/*
 * Lets the user tick shops in a searchable, paged list and returns their codes through onSave.
 * Ticks change only a local draft, which starts from the role's present shops, so leaving without
 * saving reports nothing. The role matters in toggleShop alone, where a guide's new shop replaces
 * the old one.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { ChoiceRow } from '#components/picker/ChoiceRow.tsx';
import { SimpleSearchBar } from '#components/search/SimpleSearchBar.tsx';
import { styles } from '#shell/common/styles.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { type ShopChoice, shopChoices } from '../store/accounts';
import { GUIDE_ROLE } from '../store/staff_checks';

interface RoleShopPickerProps {
  /** Code of the role. */
  role: string;
  /** Codes of the role's shops. */
  selected?: string[];
  onSave: (codes: string[]) => void;
}

/** Adds or removes a shop. A guide has at most one. */
export function toggleShop(role: string, selected: string[], code: string): string[] {
  // Removal comes first, so a guide can also give up the only shop: ['S001'] with S001 gives an
  // empty array.
  if (selected.includes(code)) return selected.filter((other) => other !== code);
  return role === GUIDE_ROLE ? [code] : [...selected, code];
}

/** Chooses the shops that a role is tied to. */
export function RoleShopPicker({ role, selected = [], onSave }: RoleShopPickerProps) {
  const router = useRouter();
  const [keywords, setKeywords] = useState<string | null>(null);
  // Held apart from the search, so shops ticked under one search text stay ticked when the list
  // shows others.
  const [codes, setCodes] = useState(selected);
  // Reads codes, so it is built anew on each render. A stale copy would show old ticks and toggle
  // an old selection.
  const drawRow = ({ item: { code, nickname } }: { item: ShopChoice }) => (
    <ChoiceRow
      title={nickname}
      isChosen={codes.includes(code)}
      multi
      onPress={() => setCodes(toggleShop(role, codes, code))}
    />
  );
  return (
    <View style={styles.fullScreen}>
      <SimpleSearchBar keywords={keywords} search={setKeywords} />
      <SimplePagedList store={useLoaded(shopChoices, { keywords })} itemView={drawRow} />
      <ActionBar>
        <Button
          type="primary"
          text="保存信息"
          onPress={() => {
            onSave(codes);
            router.back();
          }}
        />
      </ActionBar>
    </View>
  );
}

export const roleShopScene = scene({ key: 'shoplist', title: '选择门店', screen: RoleShopPicker });
