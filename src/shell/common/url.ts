function queryText(value: unknown): string {
  return typeof value === 'object' ? JSON.stringify(value) : String(value);
}

/**
 * The address with the parameters in its query, before a "#..." part. Those without a value are left
 * out; records and lists go as JSON.
 */
export function urlAppend(url: string, params?: object | null): string {
  const fields = Object.entries(params ?? {})
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(queryText(value))}`);
  if (fields.length === 0) return url;
  const [address = '', ...fragment] = url.split('#');
  const query = `${address}${address.includes('?') ? '&' : '?'}${fields.join('&')}`;
  return [query, ...fragment].join('#');
}

export function urlPageParams(page: number, limit: number, prefix = '&'): string {
  return `${prefix}page=${page}&limit=${limit}`;
}

/** The fields of a query, given without its "?". */
export function urlDecode(query?: string | null): Record<string, string> {
  const fields = (query ?? '').split('&').filter(Boolean);
  return Object.fromEntries(
    fields.map((field) => {
      const [name = '', ...value] = field.split('=');
      return [decode(name), decode(value.join('='))];
    }),
  );
}

/** Text that was never encoded may hold a "%" of its own. */
function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

export const Url = { urlAppend, urlPageParams, urlDecode };
