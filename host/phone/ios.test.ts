import { checkPlatform } from './check_platform.ts';

await checkPlatform('ios');
