/*
 * Shows a searchable, paged list of ERP guides and hands the pressed one to the opener through
 * onChoose, then goes back. Guides who already have an account stay visible with a tag but can't
 * be chosen. The search text is the parameter of the list's store, so a new search asks for other
 * rows.
 */
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { Tag } from '#components/layout/Tag.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { ChoiceRow } from '#components/picker/ChoiceRow.tsx';
import { SimpleSearchBar } from '#components/search/SimpleSearchBar.tsx';
import { styles } from '#shell/common/styles.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { Toast } from '#shell/services/toast.ts';
import { useLoaded } from '#store/hooks.ts';
import { type ErpGuide, erpGuides } from '../store/accounts';

interface ErpStaffPickerProps {
  onChoose: (guide: ErpGuide) => void;
}

/** Chooses a guide of the retailer's ERP system who has no account yet. */
export function ErpStaffPicker({ onChoose }: ErpStaffPickerProps) {
  const router = useRouter();
  const [keywords, setKeywords] = useState<string | null>(null);
  // Keeps the same function when only the search text changes. It reads router and onChoose, so
  // both must stay in the dependency list.
  const drawRow = useCallback(
    ({ item }: { item: ErpGuide }) => (
      <ChoiceRow
        title={(item.guider_name || '-') + (item.shop_name ? `（${item.shop_name}）` : '')}
        tag={
          item.exist && (
            <Tag color="#E4F4F6" textColor="#48ACBA">
              已注册
            </Tag>
          )
        }
        label={item.guider_code}
        onPress={() => {
          // Returns before onChoose, so a press on a registered guide only shows a hint and leaves
          // the page open.
          if (item.exist) return Toast.info('不能重复注册', 1);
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
      <SimplePagedList store={useLoaded(erpGuides, { keywords })} itemView={drawRow} />
    </View>
  );
}

export const erpStaffScene = scene({ key: 'staffList', title: '选择员工', screen: ErpStaffPicker });
