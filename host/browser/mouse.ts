export interface Drag {
  /** Whether the element has moved. The click at the end of the drag is then ignored. */
  readonly hasMoved: boolean;
  move(event: PointerEvent): void;
  end(): void;
}

/** Lets the mouse drag like a finger. `begin` is called for each press, and returns a drag if the press starts one. */
export function followMouse(
  target: HTMLElement | Window,
  begin: (event: PointerEvent) => Drag | undefined,
  signal?: AbortSignal,
) {
  const press = (event: PointerEvent) => {
    const drag = event.pointerType === 'mouse' && !event.button ? begin(event) : undefined;
    if (!drag) return;
    const done = new AbortController();
    const untilDone = { signal: signal ? AbortSignal.any([done.signal, signal]) : done.signal };
    const release = () => {
      const stopClick = (click: Event) => click.stopPropagation();
      if (drag.hasMoved) addEventListener('click', stopClick, { capture: true, ...untilDone });
      // The click comes right after this event, so its listener is removed a moment later.
      setTimeout(() => done.abort());
      drag.end();
    };
    addEventListener('pointermove', drag.move, untilDone);
    addEventListener('pointerup', release, untilDone);
  };
  target.addEventListener('pointerdown', press as EventListener, { signal });
}

const scrollsSideways = (element: EventTarget) =>
  element instanceof HTMLElement &&
  element.scrollWidth > element.clientWidth &&
  getComputedStyle(element).overflowX !== 'hidden' &&
  getComputedStyle(element).overflowX !== 'visible';

/** Lets a mouse swipe carousels, wide tables and other views that scroll sideways. */
export function swipeByMouse() {
  followMouse(window, (press) => {
    const row = press.composedPath().find(scrollsSideways) as HTMLElement | undefined;
    if (!row) return undefined;
    const start = row.scrollLeft;
    const hasPages = getComputedStyle(row).scrollSnapType !== 'none';
    return {
      get hasMoved() {
        return Math.abs(row.scrollLeft - start) > 4;
      },
      move({ clientX }) {
        // Snapping to pages would hold the row in place.
        row.style.scrollSnapType = 'none';
        row.scrollLeft = start + press.clientX - clientX;
      },
      end() {
        if (!hasPages) return;
        const draggedPages = (row.scrollLeft - start) / row.clientWidth;
        const turnedPages = Math.abs(draggedPages) > 0.15 ? Math.sign(draggedPages) : 0;
        const page = Math.round(start / row.clientWidth) + turnedPages;
        row.scrollBy({ left: page * row.clientWidth - row.scrollLeft, behavior: 'smooth' });
        // Snapping would stop the smooth scrolling, so it returns afterwards.
        setTimeout(() => {
          row.style.scrollSnapType = '';
        }, 500);
      },
    };
  });
}
