interface Drag {
  /** Whether the element is being moved. The click at the end is then ignored. */
  readonly moving: boolean;
  move(event: PointerEvent): void;
  end(): void;
}

/** Lets a mouse drag like a finger. `begin` returns the element to move. */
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

/** Lets a mouse swipe carousels, wide tables and other views that scroll sideways. */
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
        // With snapping, each page would resist the drag.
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
