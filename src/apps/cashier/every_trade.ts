import type { Scene } from '#shell/router/router.ts';
import type { StorePart } from '#store/create_store.ts';
import { payScenes } from './big_orders/screens/pay_scenes';
import { BIG_ORDER } from './big_orders/store/pay_ways';
import { bigOrderTradesPart } from './big_orders/store/payments';
import { sceneOf } from './trades/payments';
import { payScene } from './unipay/screens/CashierPayScreen';
import { instalmentPayScene } from './unipay/screens/InstalmentPayScreen';
import { INSTALMENT, instalmentPayPart } from './unipay/store/instalment_pay';
import { TILL, tillPart } from './unipay/store/till';

// Each cashier app asks about what is open, whichever of them has begun it: the buyer could pay in both.

export const everyTradePart: StorePart = {
  parts: [tillPart, instalmentPayPart, bigOrderTradesPart],
};

const scenes: Record<string, Scene[]> = {
  [TILL]: [payScene],
  [INSTALMENT]: [instalmentPayScene],
  [BIG_ORDER]: payScenes,
};
export const everyTradeScenes = Object.entries(scenes).flatMap(([kind, own]) =>
  own.map((scene): Scene => ({ ...scene, key: sceneOf({ kind, scene: scene.key }) })),
);
