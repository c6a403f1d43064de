/** Names of fields and parameters whose values stay out of the log. */
const secret = /pass|pwd|secret|token|captcha|(sms|verify|auth)_?code/i;

const shorten = (text: string) => (text.length > 300 ? `${text.slice(0, 300)}…` : text);

function masked(value: unknown): string {
  if (value === undefined) return '';
  return shorten(
    JSON.stringify(value, (name, inner) => {
      if (secret.test(name)) return '***';
      return typeof inner === 'string' ? shorten(inner) : inner;
    }),
  );
}

/** Describes a call in one line: its name or address, its arguments and its result, with secrets masked. */
export function describeCall(name: string, values: unknown, result: string): string {
  const maskedName = name.replace(/([?&])([^=&]*)=([^&]*)/g, (parameter, separator, key) =>
    secret.test(key) ? `${separator}${key}=***` : parameter,
  );
  return [maskedName, masked(values), '→', result].filter(Boolean).join(' ');
}
