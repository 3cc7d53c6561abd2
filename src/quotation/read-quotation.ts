import { getDoc } from "firebase/firestore";
import { recordAt } from "../platform/live";
import { type ProxyQuote, toProxyQuote } from "./quotation";

/** The quotation as it is stored now; null when there is none, or it can't be read. */
export async function readQuotation(id: string): Promise<ProxyQuote | null> {
  const reference = recordAt("proxyQuotes", id);
  if (!reference) return null;
  try {
    return toProxyQuote(id, (await getDoc(reference)).data());
  } catch (error) {
    console.error("[proxy quotation] it could not be read:", error);
    return null;
  }
}
