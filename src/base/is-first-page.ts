/**
 * Whether the page that is being drawn is the first of a visit: the page shell's frame, which the
 * build draws, or what is about to take its place.
 */
export const isFirstPage = (): boolean =>
  !globalThis.document || document.querySelector(".frame") !== null;
