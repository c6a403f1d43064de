const FIGURE = /(^|_)(amount|price|quantity|stock|period|size)$/;

function read(this: unknown, name: string, value: unknown) {
  const isText = typeof value === 'string' && value.trim() !== '' && FIGURE.test(name);
  return isText && Number.isFinite(Number(value)) ? Number(value) : value;
}

/** For a call that may answer its amounts and quantities as texts: added up, these would make other sums. */
export const withFigures =
  <Params, Answer>(ask: (params: Params) => Promise<Answer>) =>
  async (params: Params): Promise<Answer> =>
    JSON.parse(JSON.stringify((await ask(params)) ?? null), read);
