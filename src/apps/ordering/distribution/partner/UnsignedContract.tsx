import { Indicator } from '#components/loading/Indicator.tsx';
import { openPartnerContractForm } from '#features/legal_persons/partner_contract.ts';
import { styles } from '#shell/common/styles.ts';
import { useLaunch } from '#shell/launch.ts';

/** Replaces the list of orders until the distributor has signed its contract. */
export function UnsignedContract() {
  const { isBoss, code } = useLaunch().partner;
  return (
    <Indicator
      style={styles.fill}
      message={`尚未完成经销商合作合同签约，${isBoss ? '请先签约后' : '请等待法人签约后'}，再使用此功能，谢谢`}
      okText="前去签约"
      onOk={isBoss ? () => openPartnerContractForm(code) : undefined}
    />
  );
}
