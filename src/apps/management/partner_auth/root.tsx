import { miniApp } from '#frame/mini_app.tsx';
import { PartnerAuthScreen } from './PartnerAuthScreen';
import { retailerPart } from './retailer';

/** A retailer lets its partners see how their brands sell, or no longer does. */
export default miniApp({
  parts: [retailerPart],
  scenes: [{ key: 'home', title: '授权设置', screen: PartnerAuthScreen }],
});
