import { miniApp } from '#frame/mini_app.tsx';
import { contractListScene } from './ContractListScreen';
import { contracts, voidContracts } from './contracts';

/** A retailer's contracts: to be signed, signed, and void. */
export default miniApp({ parts: [contracts, voidContracts], scenes: [contractListScene] });
