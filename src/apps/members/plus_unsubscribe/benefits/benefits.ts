import type { StorePart } from '../../../../store/create_store';

/** The lists behind the benefits of a PLUS member. */
export const benefitsPart: StorePart = {};
