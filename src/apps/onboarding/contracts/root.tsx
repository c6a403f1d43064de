import { miniApp } from '#frame/mini_app.tsx';
import { contractListScene } from './ContractListScreen';
import { contracts, voidContracts } from './contracts';

/** What a retailer has to sign, has signed, and what is void. */
export default miniApp({ parts: [contracts, voidContracts], scenes: [contractListScene] });
