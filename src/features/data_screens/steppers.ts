import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { useRouter } from '#shell/router/hooks.tsx';
import { useLoad, useSlice } from '#store/hooks.ts';
import { guideSelectScene, shopSelectScene } from '../shop_data/pickers';
import type { Code } from '../shop_data/records';
import { scopes } from '../shop_data/scopes';
import { ShopDataActions } from '../shop_data/shop_data_actions';
import { guides } from '../shop_data/shop_guides';
import type { Scope } from './scope';

/** The shop or guide that a card shows, with functions that change to another one. */
export interface Stepper {
  name?: string;
  /** Opens the list to choose from. */
  pick: () => void;
  /** Changes to the previous entry. Undefined at the start of the list, as `next` is at the end. */
  previous?: () => void;
  next?: () => void;
}

const ALL_GUIDES = '所有导购';

/** Steps through the guides of a shop. Before the first guide comes an entry for all guides. */
export function useGuideStepper({ query }: Scope): Stepper & { guideId: Code | null } {
  const router = useRouter();
  const dispatch = useDispatch();
  const shopCode = query?.shopCode;
  const [chosen, setChosen] = useState({ shopCode, guideId: null as Code | null });
  useLoad(() => {
    if (shopCode) dispatch(ShopDataActions.GuideAction.loadGuides({ shopCode }));
  }, [shopCode]);
  const { guides: guidesByShop } = useSlice({ guides });
  const { records = [] } = guidesByShop[shopCode ?? ''] ?? {};
  // The choice counts only for the shop in which it was made.
  const guideId = chosen.shopCode === shopCode ? chosen.guideId : null;
  const choose = (guideId: Code | null) => setChosen({ shopCode, guideId });
  // For all guides the index is -1, so the next guide is the first one.
  const index = records.findIndex(({ id }) => id === guideId);
  const nextGuide = records[index + 1];
  return {
    guideId,
    name: records[index]?.name ?? ALL_GUIDES,
    pick() {
      if (shopCode)
        router.open(guideSelectScene, { params: { shopCode, guideId, onChoose: choose } });
    },
    previous: guideId == null ? undefined : () => choose(records[index - 1]?.id ?? null),
    next: nextGuide && (() => choose(nextGuide.id)),
  };
}

/** Steps through the shops of a district. Before the first shop comes an entry for all shops. */
export function useShopStepper(): Stepper {
  const router = useRouter();
  const dispatch = useDispatch();
  const { currentShop, previousShop, nextShop } = useSlice({ scopes });
  const stepTo = (shop: typeof nextShop) =>
    shop && (() => void dispatch(ShopDataActions.ScopeAction.setCurrentShop(shop)));
  return {
    name: currentShop?.nickname,
    pick: () => router.open(shopSelectScene),
    previous: stepTo(previousShop),
    next: stepTo(nextShop),
  };
}
