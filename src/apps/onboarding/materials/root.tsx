import { miniApp } from '#frame/mini_app.tsx';
import { materialListScene } from './MaterialListPage';
import { materials } from './materials';

/** The documents that a retailer has handed in. */
export default miniApp({ parts: [materials], scenes: [materialListScene] });
