import { miniApp } from '#frame/mini_app.tsx';
import { companyEyePart } from './indicators';
import { CompanyEyeHomeScreen } from './screens/CompanyEyeHomeScreen';

/** A boss sees in what the company stands out among similar ones, and why. */
export default miniApp({
  parts: [companyEyePart],
  scenes: [{ key: 'home', title: '企业天眼', screen: CompanyEyeHomeScreen }],
});
