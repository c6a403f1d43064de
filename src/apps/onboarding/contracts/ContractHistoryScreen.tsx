/*
 * Lists the void contracts of the user's organisation, for reading only. The organisation's code
 * from the launch data selects them, `SimplePagedList` draws each one through `VoidContract`, and
 * the button of a card opens its `preview_url`.
 */
import { lightBar } from '#components/bars/light_bar.tsx';
import { Tag } from '#components/layout/Tag.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { useLaunch } from '#shell/launch.ts';
import { scene } from '#shell/router/router.ts';
import { Page } from '#shell/services/page.ts';
import { useLoaded } from '#store/hooks.ts';
import { ContractCard } from './ContractCard';
import { type ContractRecord, voidContracts } from './contracts';
import { NoContracts } from './NoContracts';

const ContractHistoryScreen = () => (
  <SimplePagedList
    store={useLoaded(voidContracts, { org_code: useLaunch().staff.org.code })}
    itemView={VoidContract}
    empty={<NoContracts />}
  />
);

/**
 * Declared outside the screen, so that the list gets the same function on each render.
 */
const VoidContract = ({ item }: { item: ContractRecord }) => (
  <ContractCard
    contract={item}
    tags={<Tag color="#98A2B3">已废弃</Tag>}
    facts={[
      ['完成时间', item.sign_at],
      ['甲方', item.one_signer_owner_name],
      ['乙方', item.another_signer_owner_name],
    ]}
    buttonText="查看合同"
    onPress={() => Page.jump(item.preview_url)}
  />
);

/**
 * Has to stay below the screen: a `const` can't be read before its line has run.
 */
export const contractHistoryScene = scene({
  key: 'history',
  title: '合同历史记录',
  screen: ContractHistoryScreen,
  ...lightBar,
});
