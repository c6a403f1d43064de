const secret = /pass|pwd|secret|token|captcha|(sms|verify|auth)_?code/i;

const short = (text: string) => (text.length > 300 ? `${text.slice(0, 300)}…` : text);

function masked(value: unknown): string {
  if (value === undefined) return '';
  return short(
    JSON.stringify(value, (name, inner) => {
      if (secret.test(name)) return '***';
      return typeof inner === 'string' ? short(inner) : inner;
    }),
  );
}

/** Describes a call in one line: its name, its arguments and its result, with secrets masked. */
export function describe(asked: string, values: unknown, outcome: unknown): string {
  const readable = asked.replace(/([?&])([^=&]*)=([^&]*)/g, (whole, mark, name) =>
    secret.test(name) ? `${mark}${name}=***` : whole,
  );
  return [readable, masked(values), '→', String(outcome)].filter(Boolean).join(' ');
}
