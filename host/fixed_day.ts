/**
 * Sets the clock to a fixed day, because the sample data depends on the date. Time goes on from there. The text of
 * this function is also sent to the browser, so it uses nothing from outside.
 */
export function fixDay(globals: any, day = '2026-12-23T15:00:00') {
  const RealDate = globals.Date;
  const { performance } = globals;
  const offset = new RealDate(day).getTime() - performance.now();
  // Tests replace `performance.now` by a faster clock, and dates have to follow it.
  const now = () => Math.floor(performance.now() + offset);
  globals.Date = new Proxy(RealDate, {
    construct: (_, parts, newTarget) =>
      Reflect.construct(RealDate, parts.length ? parts : [now()], newTarget),
    get: (_, name) => (name === 'now' ? now : RealDate[name]),
  });
}
