export { Audio } from './audio';
export { Camera } from './camera';
export { Content } from './content';
export {
  BackHandler,
  Clipboard,
  DrawerLayout,
  Dudod,
  FileStorage,
  OpenSms,
  WeChatLaunchMiniProgram,
} from './device';
export { Http } from './http';
export { Notification } from './notification';
export { Page } from './page';
export { UMSPay } from './payment';
export { Scanner } from './scanner';
export { SmartEye } from './smart_eye';
export { WeChatShare, WeChatShare as WeChat } from './wechat_share';
