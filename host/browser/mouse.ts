interface Drag {
  /** True once something moves, so that the press under the mouse is none. */
  readonly moving: boolean;
  move(event: PointerEvent): void;
  end(): void;
}

/** A mouse stands in for a finger: `begin` tells what it moves from its place on. */
export function followMouse(
  place: HTMLElement | Window,
  begin: (event: PointerEvent) => Drag | undefined,
  signal?: AbortSignal,
) {
  const take = (event: PointerEvent) => {
    const drag = event.pointerType === 'mouse' && !event.button ? begin(event) : undefined;
    if (!drag) return;
    const over = new AbortController();
    const during = { signal: signal ? AbortSignal.any([over.signal, signal]) : over.signal };
    const release = () => {
      const stopClick = (click: Event) => click.stopPropagation();
      if (drag.moving) addEventListener('click', stopClick, { capture: true, ...during });
      setTimeout(() => over.abort());
      drag.end();
    };
    addEventListener('pointermove', drag.move, during);
    addEventListener('pointerup', release, during);
  };
  place.addEventListener('pointerdown', take as EventListener, { signal });
}

const scrollsSideways = (element: EventTarget) =>
  element instanceof HTMLElement &&
  element.scrollWidth > element.clientWidth &&
  getComputedStyle(element).overflowX !== 'hidden' &&
  getComputedStyle(element).overflowX !== 'visible';

/** Lets a mouse swipe carousels, wide tables and whatever else scrolls sideways. */
export function swipeByMouse() {
  followMouse(window, (event) => {
    const row = event.composedPath().find(scrollsSideways) as HTMLElement | undefined;
    if (!row) return undefined;
    const from = row.scrollLeft;
    const hasPages = getComputedStyle(row).scrollSnapType !== 'none';
    return {
      get moving() {
        return Math.abs(row.scrollLeft - from) > 4;
      },
      move({ clientX }) {
        // Snapping would hold each page in its place.
        row.style.scrollSnapType = 'none';
        row.scrollLeft = from + event.clientX - clientX;
      },
      end() {
        if (!hasPages) return;
        const pulled = (row.scrollLeft - from) / row.clientWidth;
        const turn = Math.abs(pulled) > 0.15 ? Math.sign(pulled) : 0;
        const page = Math.round(from / row.clientWidth) + turn;
        row.scrollBy({ left: page * row.clientWidth - row.scrollLeft, behavior: 'smooth' });
        setTimeout(() => {
          row.style.scrollSnapType = '';
        }, 500);
      },
    };
  });
}
