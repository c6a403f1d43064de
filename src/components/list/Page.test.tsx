/*
 * Runs a `Page` with a real array store and a fake api, from the first request to a refresh. The
 * page loads its store on mount, `List` draws the rows from the state and asks for the next page,
 * and the api notes the parameters of each request. The test compares these notes at the end, so
 * their order matters.
 */
import { createRef } from 'react';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { type ArrayStore, DataStore } from '#shell/common/data_store.ts';
import { draw } from '../testing';
import { Text } from '../text/Text';
import { List } from './List';
import { Page } from './Page';

const requests: object[] = [];
/**
 * One row per page and a total of 2: the list is complete after the second page.
 */
const api = {
  async query(params: { page: number; shop: string }) {
    requests.push(params);
    return { records: [`${params.shop}${params.page}`], total: 2 };
  },
};

class Goods extends Page<{ shop: string }> {
  /** The store, which `Page` creates. Its rows and loading state are in `this.state.goods`. */
  declare goods: ArrayStore;
  override stores = {
    goods: () =>
      DataStore.createArrayStore(api, {
        paged: true,
        pageSize: 1,
        // Runs for each request, not once: the third request below carries the new word.
        extraParams: (state: any, props: any) => ({ shop: props.shop, word: state.word }),
      }),
  };
  override state: any = { word: '奶粉' };

  override componentDidMount() {
    this.goods.load();
  }

  override render() {
    return (
      <List
        store={this.state.goods}
        renderItem={({ item }: { item: string }) => <Text>{item}</Text>}
        onLoadMore={() => this.goods.next()}
      />
    );
  }
}

test('a page draws the rows of its store, which sends the current state and properties', async () => {
  const screen = createRef<Goods>();
  draw(<Goods ref={screen} shop="静安" />);
  // Nobody scrolls here. A single row leaves the end of the list near, so `List` calls
  // `onLoadMore` by itself.
  await expect.element(page.getByText('静安2')).toBeVisible();
  // Has to be awaited, since the refresh reads the word from the state that is applied by then.
  await screen.current!.setStateAsync({ word: '尿不湿' });
  await screen.current!.goods.refresh();
  expect(requests).toEqual([
    { page: 1, limit: 1, shop: '静安', word: '奶粉' },
    { page: 2, limit: 1, shop: '静安', word: '奶粉' },
    { page: 1, limit: 1, shop: '静安', word: '尿不湿' },
  ]);
});
