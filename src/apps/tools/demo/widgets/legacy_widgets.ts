/** The widgets that mini apps shared before the component kit, under one import. New screens don't use it. */

export { LoadMore } from '#components/list/LoadMore.tsx';
export { ErrorIndicator } from '#components/loading/ErrorIndicator.tsx';
export { LoadEmptyView } from '#components/loading/LoadEmptyView.tsx';
export { LoadingView } from '#components/loading/LoadingView.tsx';
export { ActionSheet } from '#components/popups/ActionSheet.tsx';
export { LegacyPopup as Popup } from '#components/popups/LegacyPopup.tsx';
export { Prompt } from '#components/popups/Prompt.tsx';
export { Loading } from './Loading';
export { TitleBar } from './TitleBar';
