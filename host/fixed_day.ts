/**
 * Lets a realm's clock start on a certain day, for the sample world is made from today's date. The time goes on from
 * there. It runs in the browser as text, so it uses nothing from outside.
 */
export function fixDay(realm: any, day = '2026-12-23T15:00:00') {
  const Real = realm.Date;
  // Where a test sets the clock, the date goes with it.
  const clock = realm.performance ?? Real;
  const ahead = new Real(day).getTime() - clock.now();
  const now = () => Math.floor(clock.now() + ahead);
  realm.Date = new Proxy(Real, {
    construct: (_, parts, made) => Reflect.construct(Real, parts.length ? parts : [now()], made),
    get: (_, name) => (name === 'now' ? now : Real[name]),
  });
}
