import { Indicator } from '#components/loading/Indicator.tsx';
import { styles } from '#shell/common/styles.ts';
import { urlAppend } from '#shell/common/url.ts';
import { useLaunch } from '#shell/mini_app.tsx';
import { Page } from '#shell/services/page.ts';

/** Stands in place of the orders until the distributor has signed its contract. */
export function UnsignedContract({ loading }: { loading: boolean }) {
  const { isBoss, code } = useLaunch().partner;
  const sign = () => {
    const form = urlAppend('/form', {
      partnerCode: code,
      partnerId: code,
      banCrossWalk: true,
      type: 'retailer',
      showNavBar: false,
      keepDefaultUA: true,
    });
    Page.jump(`/h5-vue-redirect/contract.html#${form}`);
  };
  return (
    <Indicator
      style={styles.fill}
      loading={loading}
      message={`尚未完成经销商合作合同签约，${isBoss ? '请先签约后' : '请等待法人签约后'}，再使用此功能，谢谢`}
      okText="前去签约"
      onOk={isBoss ? sign : undefined}
    />
  );
}
