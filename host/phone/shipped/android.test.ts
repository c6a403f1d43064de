/*
 * Runs the program check for Android while the module loads.
 */
import { checkProgram } from '../check_platform.ts';

await checkProgram('android');
