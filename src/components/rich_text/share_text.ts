const unsupported =
  /[^\r\n\u0020-\u007e\u0080-\u009f\u00a0-\u00be\u2000-\u201f\u2022\u2026\u20ac\u2e80-\ua4cf\uf900-\ufaff\ufe30-\ufe4f\uff00-\uffef]/g;

/** Removes characters that the share channel doesn't support, such as emoji. */
export const removeUnsupported = (text: string) => text.replace(unsupported, '');

/** Removes HTML tags, except those of pictures. */
export const withoutTags = (text: string) => text.replace(/<(?!\/?img.+>)[^<>]*>/gi, '');
