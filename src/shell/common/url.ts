function queryText(value: unknown): string {
  return typeof value === 'object' ? JSON.stringify(value) : String(value);
}

/**
 * Adds parameters to the query of an address, before its "#…" part. Parameters that are null or undefined are left out.
 * Records and lists are written as JSON.
 */
export function urlAppend(url: string, params?: object | null): string {
  const fields = Object.entries(params ?? {})
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(queryText(value))}`);
  if (fields.length === 0) return url;
  const [address = '', ...fragment] = url.split('#');
  const separator = address.includes('?') ? '&' : '?';
  return [address + separator + fields.join('&'), ...fragment].join('#');
}

export function urlPageParams(page: number, limit: number, prefix = '&'): string {
  return `${prefix}page=${page}&limit=${limit}`;
}

/** Reads the parameters of a query, which is passed without its "?". */
export function urlDecode(query?: string | null): Record<string, string> {
  const fields = (query ?? '').split('&').filter(Boolean);
  return Object.fromEntries(
    fields.map((field) => {
      const [name = '', ...value] = field.split('=');
      return [decode(name), decode(value.join('='))];
    }),
  );
}

/** Decodes a text. A text that was never encoded, such as "50%", stays unchanged. */
function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

export const Url = { urlAppend, urlPageParams, urlDecode };
