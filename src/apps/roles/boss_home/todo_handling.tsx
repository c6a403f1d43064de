import { type ReactElement, useCallback, useRef, useState } from 'react';
import type { PopupRef } from '#components/popups/Popup.tsx';
import type { Todo } from '#features/boss_home/todos.ts';
import { PurchaseOrderConstants } from '#features/purchase_orders/constants.ts';
import { urlAppend } from '#shell/common/url.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { Page } from '#shell/services/page.ts';
import { SigningGuidePopup } from './SigningGuidePopup';
import { signSmsScene } from './SignSmsNotice';

const DISTRIBUTION_APP = '/rn.html?app=DistributionManagementApp';

/** The kind of a to-do, such as "finance unipay_sign". */
const kindOf = ({ catalog, properties }: Todo) => `${catalog} ${properties.type}`;

/** The link to the mini app where the user does the to-do. Some to-dos have none. */
function linkOf(todo: Todo, orgCode: string): string | undefined {
  const { purchase_type, purchase_order_id } = todo.properties;
  switch (kindOf(todo)) {
    case 'purchase_order pay':
    case 'purchase_order confirm_receipt':
      return urlAppend(DISTRIBUTION_APP, {
        initialScene: 'distributionDetail',
        id: purchase_order_id,
        orgCode,
        title: `${PurchaseOrderConstants.SPREAD_TYPE[purchase_type] ?? ''}详情`,
      });
    case 'finance credit_account_apply':
      return urlAppend('/rn.html?app=Finance', { initialScene: 'financeManage' });
    case 'finance business_contract':
      return urlAppend(DISTRIBUTION_APP, { initialScene: 'cue' });
    case 'system sms_recharge':
      return '/rn.html?app=NoteRechargeApp';
    default:
      return undefined;
  }
}

/**
 * Returns a function that opens the page or popup where a to-do is done. The caller has to draw the
 * returned popup.
 */
export function useTodoHandling(): [handle: (todo: Todo) => void, popup: ReactElement] {
  const router = useRouter();
  const { staff } = useLaunch();
  const signingGuide = useRef<PopupRef>(null);
  const [signingTodo, setSigningTodo] = useState<Todo>();
  // Memoized, so that a list doesn't draw all its rows again.
  const handle = useCallback(
    (todo: Todo) => {
      const link = linkOf(todo, staff.retailer.code);
      if (link) return Page.jump(link);
      switch (kindOf(todo)) {
        case 'finance unipay_wxpay_authentication':
          setSigningTodo(todo);
          return signingGuide.current?.show();
        case 'finance unipay_sign':
          return router.open(signSmsScene, { todo });
      }
    },
    [router, staff],
  );
  const popup = <SigningGuidePopup ref={signingGuide} todo={signingTodo} />;
  return [handle, popup];
}
