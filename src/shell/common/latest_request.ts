/**
 * Decides which answers count when requests for the same list overlap: the newest load or refresh, and a next page
 * only if the list hasn't been loaded again meanwhile.
 */
export class LatestRequest {
  private load = 0;
  private running = false;
  private pages = new Map<unknown, number>();

  /** Starts a load or refresh. The returned function tells whether its answer counts. */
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

  /** Starts a request for a next page. If a page is requested twice, only the last answer counts. */
  beginPage(page?: unknown): () => boolean {
    const { load, running, pages } = this;
    const number = (pages.get(page) ?? 0) + 1;
    pages.set(page, number);
    return () => !running && load === this.load && number === pages.get(page);
  }
}
