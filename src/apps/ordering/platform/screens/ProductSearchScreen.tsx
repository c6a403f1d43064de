import { useEffect, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { SearchDataView, type SearchDataViewRef } from '#components/search/SearchDataView.tsx';
import { searchHistory } from '#components/search/search_history.ts';
import { scene } from '#shell/router/router.ts';
import { useLoaded, useSlice } from '#store/hooks.ts';
import { ProductList } from '../products/ProductList';
import { foundProducts } from '../store/catalogue';

function ProductSearchScreen({ partnerCode }: { partnerCode?: string }) {
  const [keywords, setKeywords] = useState<string>();
  const store = useLoaded(foundProducts, keywords !== undefined && { partnerCode, keywords });
  const history = useSlice({ searchHistory });
  const dispatch = useDispatch();
  const searchView = useRef<SearchDataViewRef>(null);
  useEffect(() => searchView.current?.focus(), []);
  const search = (text: string) => (text === keywords ? store.reload() : setKeywords(text));
  return (
    <SearchDataView
      ref={searchView}
      store={store}
      namespace="eos/product"
      history={history}
      placeholder="请输入商品名称或条码"
      emptyText="抱歉，没有找到商品额~"
      dispatch={dispatch}
      onSearch={search}
      onRefresh={store.reload}
    >
      <ProductList store={store} />
    </SearchDataView>
  );
}

export const productSearchScene = scene({
  key: 'productSearch',
  title: '商品搜索',
  screen: ProductSearchScreen,
  withoutAnimation: true,
});
