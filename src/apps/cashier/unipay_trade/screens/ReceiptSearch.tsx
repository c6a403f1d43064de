import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { SearchBox } from '#components/search/SearchBox.tsx';
import { Text } from '#components/text/Text.tsx';
import { Regex } from '#shell/common/regex.ts';
import { Theme } from '#shell/common/theme.ts';
import { Toast } from '#shell/services/toast.ts';
import { findReceipt, type ShopReceipt } from '../store/receipts';
import { ReceiptView } from './ReceiptView';
import { receiptCardStyles } from './receipt_card_styles';

interface ReceiptSearchProps {
  shopCode: string;
  onChoose: (receipt: ShopReceipt) => void;
  /** Called when a found receipt is drawn, so that the page can scroll to it. */
  onFound: () => void;
}

interface SearchResult {
  /** The number that was searched, which may be only the last four digits. */
  orderNo: string;
  receipt: ShopReceipt;
}

/** Lets the user find a receipt by its number, if none of the suggested receipts belongs to the payment. */
export function ReceiptSearch({ shopCode, onChoose, onFound }: ReceiptSearchProps) {
  const [text, setText] = useState('');
  const orderNo = Regex.formatCode(text);
  const [searchResult, setSearchResult] = useState<SearchResult | null>(null);
  // Hides the receipt once the user types another number, so that the wrong receipt can't be linked.
  const receipt = searchResult?.orderNo === orderNo ? searchResult.receipt : null;
  const [search, isSearching] = useAsyncAction(async () => {
    if (!orderNo) return Toast.info('请输入正确的小票号信息', 1);
    setSearchResult(null);
    setSearchResult({ orderNo, receipt: await findReceipt({ orderNo, shopCode }) });
  }, '查找小票失败，请重试');
  return (
    <>
      <Text style={receiptCardStyles.heading}>以上订单都不是？</Text>
      <View style={[receiptCardStyles.card, local.search]}>
        <SearchBox
          value={text}
          placeholder="请输入小票号或后4位进行搜索"
          onChange={setText}
          onClear={() => setText('')}
          onSubmit={search}
        />
        <Button size="small" type="primary" text="检查" loading={isSearching} onPress={search} />
      </View>
      {receipt && (
        <>
          <View style={receiptCardStyles.card}>
            <Text style={local.question}>确定要与订单做匹配吗？</Text>
            <ReceiptView receipt={receipt} />
          </View>
          <View onLayout={onFound}>
            <Button
              size="large"
              type="primary"
              text="确认上传并建立匹配关系"
              onPress={() => onChoose(receipt)}
            />
          </View>
        </>
      )}
    </>
  );
}

const local = StyleSheet.create({
  search: { flexDirection: 'row', alignItems: 'center', padding: Theme.PADDING_MD },
  question: { fontSize: Theme.FONT_SIZE_LG, textAlign: 'center', color: Theme.TEXT_COLOR },
});
