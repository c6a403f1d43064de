/**
 * Decides which answers count if requests for the same data overlap. Of the loads and refreshes only the newest counts.
 * The next page of a list doesn't count if a load or refresh was pending when it was requested, or has started since.
 */
export class LatestRequest {
  /** Number of the newest load or refresh. */
  private newestLoad = 0;
  private isLoading = false;
  /** How often each page was requested since the last load. */
  private pages = new Map<unknown, number>();

  /**
   * Starts a load or refresh. Call the returned function when the answer arrives: it tells whether the answer counts.
   */
  begin(): () => boolean {
    const load = ++this.newestLoad;
    this.isLoading = true;
    this.pages.clear();
    return () => {
      if (load !== this.newestLoad) return false;
      this.isLoading = false;
      return true;
    };
  }

  /** Starts a request for a next page. Of two requests for the same page only the second counts. */
  beginPage(page?: unknown): () => boolean {
    const { newestLoad: loadBefore, isLoading: wasLoading, pages } = this;
    const number = (pages.get(page) ?? 0) + 1;
    pages.set(page, number);
    return () => !wasLoading && loadBefore === this.newestLoad && number === pages.get(page);
  }
}
