/*
 * Shows a searchable, paged list of shops in a sheet that comes from below. A search changes the
 * keywords, which load the matching shops, and a press hands the shop to the caller and closes the
 * sheet.
 */
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { SheetBar } from '#components/bars/SheetBar.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { ChoiceRow } from '#components/picker/ChoiceRow.tsx';
import { SimpleSearchBar } from '#components/search/SimpleSearchBar.tsx';
import { styles } from '#shell/common/styles.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { fromBelow, scene } from '#shell/router/router.ts';
import { isSameId } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { type ApprovalShop, approvalShops } from '../store/applications';

interface ApprovalShopPickerProps {
  current?: ApprovalShop;
  onChoose: (shop: ApprovalShop) => void;
}

/** Picks a shop. Each shop shows how many applications are pending or have failed. */
function ApprovalShopPicker({ current, onChoose }: ApprovalShopPickerProps) {
  const router = useRouter();
  // Null stands for no search. Emptied keywords are turned into null as well, so clearing the
  // search asks for the same list as at the start.
  const [keywords, setKeywords] = useState<string | null>(null);
  const drawShop = useCallback(
    ({ item }: { item: ApprovalShop }) => (
      <ChoiceRow
        title={item.nickname}
        note={countsText(item)}
        isChosen={isSameId(item.id, current?.id)}
        onPress={() => {
          // The caller gets the shop before the sheet closes.
          onChoose(item);
          router.back();
        }}
      />
    ),
    [router, current, onChoose],
  );
  return (
    <View style={styles.fullScreen}>
      <SheetBar title="选择门店" />
      <SimpleSearchBar keywords={keywords} search={setKeywords} />
      <SimplePagedList
        store={useLoaded(approvalShops, { keywords: keywords || null })}
        itemView={drawShop}
        empty="暂无记录~"
      />
    </View>
  );
}

/**
 * Leaves out a count that is 0 or unknown. With 3 pending and 0 failed only "待处理申请:3" remains, and
 * without either the note is empty.
 */
function countsText({ pending_record_size: pending, failed_record_size: failed }: ApprovalShop) {
  const counts = [pending && `待处理申请:${pending}`, failed && `换店失败:${failed}`];
  return counts.filter(Boolean).join(' ');
}

export const approvalShopsScene = scene({
  key: 'shops',
  screen: ApprovalShopPicker,
  ...fromBelow,
});
