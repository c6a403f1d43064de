/**
 * Sets the clock to a fixed day, because the sample data depends on the date. Time goes on from there. The function
 * is also sent to the browser as text, so it uses nothing from outside.
 */
export function fixDay(realm: any, day = '2026-12-23T15:00:00') {
  const Real = realm.Date;
  // Follows `performance.now`, in case a test sets the clock.
  const clock = realm.performance ?? Real;
  const ahead = new Real(day).getTime() - clock.now();
  const now = () => Math.floor(clock.now() + ahead);
  realm.Date = new Proxy(Real, {
    construct: (_, parts, made) => Reflect.construct(Real, parts.length ? parts : [now()], made),
    get: (_, name) => (name === 'now' ? now : Real[name]),
  });
}
