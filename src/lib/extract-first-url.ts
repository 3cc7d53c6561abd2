/** The limit keeps the search fast for very long texts; no real URL is longer. */
const RUN = /https?:\/\/[^\s<>"'「」『』（）()【】、。]{1,4000}/i;

/**
 * The first URL in a text; null when there is none. It ends at brackets and Japanese punctuation,
 * so that it can be part of a sentence.
 */
export function extractFirstUrl(text: string | null | undefined): string | null {
  const [run] = RUN.exec(text ?? "") ?? [];
  return run?.replace(/[.,;:!?…]+$/, "") || null;
}

/** The link from a phone's "Share" menu, which apps put into different parameters. */
export const sharedLinkFromParams = (params: URLSearchParams): string | null =>
  ["url", "text", "title"].map((name) => extractFirstUrl(params.get(name))).find(Boolean) ?? null;
