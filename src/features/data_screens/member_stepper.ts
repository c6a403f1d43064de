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

/** The shop or guide that a card shows, and the steps to its neighbours. */
export interface Stepper {
  name?: string;
  pick: () => void;
  /** Missing at the ends of the list. */
  previous?: () => void;
  next?: () => void;
}

const ALL_GUIDES = '所有导购';

/** Steps through the guides of a shop. The first step stands for all guides. */
export function useGuideStepper({ query }: Scope): Stepper & { guideId: Code | null } {
  const router = useRouter();
  const dispatch = useDispatch();
  const shopCode = query?.shopCode;
  const [chosen, setChosen] = useState<{ shopCode: unknown; guideId: Code | null }>();
  useLoad(() => {
    if (shopCode) dispatch(ShopDataActions.GuideAction.loadGuides({ shopCode }));
  }, [shopCode]);
  const { records = [] } = useSlice({ guides }).guides[shopCode ?? ''] ?? {};
  // A guide of another shop isn't kept.
  const guideId = chosen?.shopCode === shopCode ? (chosen?.guideId ?? null) : null;
  const choose = (guideId: Code | null) => setChosen({ shopCode, guideId });
  const place = records.findIndex(({ id }) => id === guideId);
  const following = records[place + 1];
  return {
    guideId,
    name: records[place]?.name ?? ALL_GUIDES,
    pick() {
      if (shopCode)
        router.open(guideSelectScene, { params: { shopCode, guideId, onChoose: choose } });
    },
    previous: guideId == null ? undefined : () => choose(records[place - 1]?.id ?? null),
    next: following && (() => choose(following.id)),
  };
}

/** Steps through the shops of a district. The first step stands for all shops. */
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
