/*
 * Turns a pasted or shared text into a product listing and reports each stage to the page. A
 * reading goes from "reading" to "writing" once the product is known, then to "ready" or "error".
 * The text and the stage are separate states, so a failure or reset doesn't erase what was typed.
 */
import { useState } from "react";
import { extractFirstUrl } from "../../lib/extract-first-url";
import { attempt, Refused } from "../../lib/result";
import type { Sentence } from "../../lib/sentence";
import type { ProductFromLink } from "../../proxy/product-from-link";
import { readProductLink } from "../../proxy/read-product-link";
import { assistListing, type ImportedListing, listingDraftFromProduct } from "../imported-listing";

/** The progress of turning a page into a listing. */
export type LinkReading =
  | { kind: "idle" }
  | { kind: "reading" }
  | { kind: "writing"; product: ProductFromLink }
  | { kind: "ready"; product: ProductFromLink; listing: ImportedListing }
  | { kind: "error"; problem: Sentence };

/** Reads a link into a listing; `text` is the content of the link's input. */
export function useImportedLink(firstText: string) {
  const [text, setText] = useState(firstText);
  const [reading, setReading] = useState<LinkReading>({ kind: "idle" });

  // Publishes the "writing" stage halfway, so the page can name the shop while the listing is
  // being assisted. A refusal is thrown so that attempt handles it together with unexpected
  // failures.
  async function readInto(link: string): Promise<LinkReading> {
    const read = await readProductLink(link);
    if (!read.ok) throw new Refused(read.reason);
    const product = read.data;
    setReading({ kind: "writing", product });
    const listing = listingDraftFromProduct(product, await assistListing(product));
    return { kind: "ready", product, listing };
  }

  return {
    text,
    setText,
    reading,
    busy: reading.kind === "reading" || reading.kind === "writing",
    async read(source: string) {
      const link = extractFirstUrl(source);
      if (!link) {
        const problem = {
          en: "Paste a full product link — it starts with https://",
          bn: "পণ্যের পুরো লিংক পেস্ট করুন, যা https:// দিয়ে শুরু হয়।",
        };
        return setReading({ kind: "error", problem });
      }
      // The bare link replaces any sentence around it. This happens after the check above, so text
      // without a link stays as typed.
      setText(link);
      setReading({ kind: "reading" });
      const answer = await attempt(() => readInto(link), {
        tag: "[add from link] reading failed:",
        fallback: { en: "Could not read this link.", bn: "এই লিংক পড়া যায়নি।" },
      });
      setReading(answer.ok ? answer.data : { kind: "error", problem: answer.reason });
    },
    stop: () => setReading({ kind: "idle" }),
  };
}
