/**
 * True for the first page of a visit: while the build renders the page shell, and until the page
 * has replaced it.
 */
export const isFirstPage = (): boolean =>
  !globalThis.document || document.querySelector(".frame") !== null;
