/*
 * Checks the first screens on Android with the `failingBackend` option.
 */
import { checkFirstScreens } from '../check_platform.ts';

await checkFirstScreens('android', 'failingBackend');
