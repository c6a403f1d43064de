import { miniApp } from '#frame/mini_app.tsx';
import { companyEyePart } from './indicators';
import { CompanyEyeHomeScreen } from './screens/CompanyEyeHomeScreen';

/** Compares the company with similar ones, for its boss. */
export default miniApp({
  parts: [companyEyePart],
  scenes: [{ key: 'home', title: '企业天眼', screen: CompanyEyeHomeScreen }],
});
