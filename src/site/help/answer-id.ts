import type { FaqEntry } from "./faq";

/** What an answer is called in an address: "how-do-i-get-a-refund". Every question is asked once. */
export const answerId = ({ q }: Pick<FaqEntry, "q">): string =>
  q
    .toLowerCase()
    .replace(/['’]/g, "")
    .replace(/[^a-z0-9]+/g, "-")
    .replace(/^-|-$/g, "");
