import { scope } from '#features/own_shops/scope.ts';
import { miniApp } from '#frame/mini_app.tsx';
import { MemorandumHomeScreen } from './screens/MemorandumHomeScreen';
import { memorandumPart } from './store/memorandum';

/** Memos that the staff of a shop write for each other. */
export default miniApp({
  parts: [scope, memorandumPart],
  scenes: [{ key: 'home', title: '备忘录', screen: MemorandumHomeScreen }],
});
