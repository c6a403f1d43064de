/*
 * Bundles the store part and the pay scenes of big orders; each scene is copied with a key that
 * `sceneOf` makes from the kind and its own key.
 */
import type { Scene } from '#shell/router/router.ts';
import type { StorePart } from '#store/create_store.ts';
import { payScenes } from './big_orders/screens/pay_scenes';
import { BIG_ORDER } from './big_orders/store/pay_ways';
import { bigOrderTradesPart } from './big_orders/store/payments';
import { sceneOf } from './trades/payments';

export const everyTradePart: StorePart = { parts: [bigOrderTradesPart] };

export const everyTradeScenes = payScenes.map(
  (scene): Scene => ({ ...scene, key: sceneOf({ kind: BIG_ORDER, scene: scene.key }) }),
);
