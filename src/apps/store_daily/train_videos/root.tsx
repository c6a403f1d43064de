import { miniApp } from '#frame/mini_app.tsx';
import { TVideoHomeScreen } from './screens/TVideoHomeScreen';
import { trainVideosPart } from './store/train_videos';

/** Plays training videos on the smart screens of a shop or on the phone. */
export default miniApp({
  parts: [trainVideosPart],
  scenes: [{ key: 'home', title: '培训视频', screen: TVideoHomeScreen }],
});
