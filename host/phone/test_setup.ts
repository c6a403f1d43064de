/*
 * Hands `TEST_DAY`, undefined when unset, to `fixDay` during setup.
 */
import { fixDay } from '../fixed_day.ts';

fixDay(globalThis, process.env.TEST_DAY);
