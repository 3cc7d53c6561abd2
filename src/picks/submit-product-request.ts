/*
 * Stores a visitor's wish for a product as a new document. The field readers of the stored record
 * also shape the input, so both keep the same limits, and a failed write comes back as a Result.
 */
import { collection, serverTimestamp } from "firebase/firestore";
import { attempt, type Result, refuse } from "../lib/result";
import { db } from "../platform/handles";
import { addNow } from "../platform/write-now";
import { PRODUCT_REQUEST, PRODUCT_REQUESTS } from "./product-request";

type Wanted = { searchTerm: string; link?: string; email?: string };

/** Sends the team a request for a product that isn't on the site. */
export async function submitProductRequest(wanted: Wanted): Promise<Result<unknown>> {
  const { searchTerm, link, email } = PRODUCT_REQUEST.fields;
  const term = searchTerm(wanted.searchTerm.trim());
  // Refused before the write, so a blank term gets its own message and leaves no document.
  if (!term) return refuse({ en: "Type what you are looking for.", bn: "কী খুঁজছেন লিখুন।" });
  return attempt(
    () =>
      addNow(collection(db, PRODUCT_REQUESTS), {
        searchTerm: term,
        link: link(wanted.link?.trim() || null),
        email: email(wanted.email?.trim() || null),
        createdAt: serverTimestamp(),
      }),
    {
      tag: "[productRequests] submit failed:",
      fallback: {
        en: "Could not send it. Please try again.",
        bn: "পাঠানো যায়নি। আবার চেষ্টা করুন।",
      },
    },
  );
}
