import { useEffect, useRef, useState } from 'react';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { BusinessContractApi } from '#features/legal_persons/legal_persons.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { useStillHere } from '#shell/router/use_still_here.ts';
import { BackHandler } from '#shell/services/device.ts';
import { Page } from '#shell/services/page.ts';
import { withLoadingToast } from '#shell/services/toast.ts';
import type { Id } from '#store/answer.ts';

/** Milliseconds until the web page covers the mini app. */
export const OPENING_TIME = 2000;

/**
 * Starts a signing and opens its web page, whose address `addressOf` returns. `asksUserForResult` becomes true while
 * the page covers the mini app. So when the user comes back, the screen already asks how the signing ended.
 */
export function useSigningPage(addressOf: (signId: Id) => string) {
  const { staff } = useLaunch();
  const [asksUserForResult, setAsksUserForResult] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const ifStillHere = useStillHere();
  const [sign] = useAsyncAction(async () => {
    const { id } = await ifStillHere(
      withLoadingToast(() =>
        BusinessContractApi.businessContracts({
          org_code: staff.retailer.code,
          name: staff.nick_name,
          phone: staff.phone,
        }),
      ),
    );
    Page.jump(addressOf(id), () => {
      timer.current = setTimeout(() => setAsksUserForResult(true), OPENING_TIME);
    });
  }, '操作失败，请稍后重试');
  return { sign, asksUserForResult, setAsksUserForResult };
}

/** Returns a function that leads back to the payments of the order, or closes the mini app if there is no order. */
export function useReturnToPayments(id?: Id) {
  const router = useRouter();
  return () => (id ? router.backTo('smartPayment', { id, back: true }) : BackHandler.exitApp());
}
