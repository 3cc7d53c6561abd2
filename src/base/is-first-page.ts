/**
 * Whether the page that is being drawn is about to replace the page shell's frame, as the first page
 * of a visit does.
 */
export const isFirstPage = (): boolean => Boolean(globalThis.document?.querySelector(".frame"));
