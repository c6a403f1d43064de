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
  const [keywords, setKeywords] = useState<string | null>('');
  const drawShop = useCallback(
    ({ item }: { item: ApprovalShop }) => {
      const { id, nickname, pending_record_size, failed_record_size } = item;
      const counts = [
        pending_record_size && `待处理申请:${pending_record_size}`,
        failed_record_size && `换店失败:${failed_record_size}`,
      ];
      return (
        <ChoiceRow
          title={nickname}
          note={counts.filter(Boolean).join(' ')}
          isChosen={isSameId(id, current?.id)}
          onPress={() => {
            onChoose(item);
            router.back();
          }}
        />
      );
    },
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

export const approvalShopsScene = scene({
  key: 'shops',
  screen: ApprovalShopPicker,
  ...fromBelow,
});
