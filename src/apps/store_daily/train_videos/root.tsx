import { miniApp } from '#frame/mini_app.tsx';
import { TVideoHomeScreen } from './screens/TVideoHomeScreen';
import { trainVideosPart } from './store/train_videos';

/** Training videos, for the smart screens of a shop or the phone. */
export default miniApp({
  parts: [trainVideosPart],
  scenes: [{ key: 'home', title: '培训视频', screen: TVideoHomeScreen }],
});
