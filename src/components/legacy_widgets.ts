/** The older widgets, as screens take them. */
export { ActionSheet } from './ActionSheet';
export { ErrorIndicator } from './ErrorIndicator';
export { LegacyPopup as Popup } from './LegacyPopup';
export { LoadEmptyView } from './LoadEmptyView';
export { Loading } from './Loading';
export { LoadingView } from './LoadingView';
export { LoadMore } from './LoadMore';
export { Prompt } from './Prompt';
export { TitleBar } from './TitleBar';
