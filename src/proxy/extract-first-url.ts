/** No address is longer, and a text of dots would take ever longer to end. */
const RUN = /https?:\/\/[^\s<>"'「」『』（）()【】、。]{1,4000}/i;

/**
 * The first web address in a text; null when there is none. It ends before brackets and Japanese
 * punctuation too, so that it can be found within a sentence.
 */
export function extractFirstUrl(text: string | null | undefined): string | null {
  const [run] = RUN.exec(text ?? "") ?? [];
  return run?.replace(/[.,;:!?…]+$/, "") || null;
}

/** What a phone's "Share" hands over: apps put the link into any of these. */
export const sharedLinkFromParams = (params: URLSearchParams): string | null =>
  ["url", "text", "title"].map((name) => extractFirstUrl(params.get(name))).find(Boolean) ?? null;
