import { miniApp } from '#frame/mini_app.tsx';
import { PartnerAuthScreen } from './PartnerAuthScreen';
import { retailerPart } from './retailer';

/** Lets a retailer allow partners to see how their brands sell. */
export default miniApp({
  parts: [retailerPart],
  scenes: [{ key: 'home', title: '授权设置', screen: PartnerAuthScreen }],
});
