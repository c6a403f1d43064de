/**
 * Decides which answers count when requests for the same data overlap: the newest load or refresh,
 * and a next page only while the rows that it continues are still there.
 */
export class Newest {
  private load = 0;
  private running = false;
  private pages = new Map<unknown, number>();

  /** A load or refresh begins. The function tells, once its answer is there, whether it counts. */
  begin(): () => boolean {
    const number = ++this.load;
    this.running = true;
    this.pages.clear();
    return () => {
      if (number !== this.load) return false;
      this.running = false;
      return true;
    };
  }

  /** A next page is asked for; asked twice, it counts once. */
  beginPage(page?: unknown): () => boolean {
    const { load, running, pages } = this;
    const number = (pages.get(page) ?? 0) + 1;
    pages.set(page, number);
    return () => !running && load === this.load && number === pages.get(page);
  }
}
