import { getDoc } from "firebase/firestore";
import { documentRefOrNull } from "../platform/live";
import { type ProxyQuote, toProxyQuote } from "./quotation";

/** Reads the current quotation; null when it doesn't exist or can't be read. */
export async function readQuotation(id: string): Promise<ProxyQuote | null> {
  const reference = documentRefOrNull("proxyQuotes", id);
  if (!reference) return null;
  try {
    return toProxyQuote(id, (await getDoc(reference)).data());
  } catch (error) {
    console.error("[proxy quotation] it could not be read:", error);
    return null;
  }
}
