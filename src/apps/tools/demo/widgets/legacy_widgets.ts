/**
 * The widgets that mini apps shared before there was a component kit. Most of them belong to the kit now. Screens
 * import each widget from its own file.
 */

export { LoadMore } from '#components/list/LoadMore.tsx';
export { ErrorIndicator } from '#components/loading/ErrorIndicator.tsx';
export { LoadEmptyView } from '#components/loading/LoadEmptyView.tsx';
export { LoadingView } from '#components/loading/LoadingView.tsx';
export { ActionSheet } from '#components/popups/ActionSheet.tsx';
export { LegacyPopup as Popup } from '#components/popups/LegacyPopup.tsx';
export { Prompt } from '#components/popups/Prompt.tsx';
export { Loading } from './Loading';
export { TitleBar } from './TitleBar';
