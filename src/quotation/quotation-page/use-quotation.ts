import { useEffect, useState } from "react";
import type { ProxyQuote } from "../quotation";
import { readQuotation } from "../read-quotation";

/**
 * The quotation with an id. It is read again when somebody comes back to the page: Zemora may have
 * agreed on another price meanwhile. `handedOver` is what the last page knew of it.
 */
export function useQuotation(
  id: string,
  handedOver: ProxyQuote | null,
): { quote: ProxyQuote | null; loading: boolean } {
  const [read, setRead] = useState<{ id: string; quote: ProxyQuote | null } | null>(null);

  useEffect(() => {
    let isShown = true;
    async function look() {
      const quote = await readQuotation(id);
      if (!isShown) return;
      setRead((before) => (quote || before?.id !== id ? { id, quote } : before));
    }
    look();
    window.addEventListener("focus", look);
    window.addEventListener("online", look);
    return () => {
      isShown = false;
      window.removeEventListener("focus", look);
      window.removeEventListener("online", look);
    };
  }, [id]);

  const current = read?.id === id ? read : null;
  const quote = current?.quote ?? handedOver;
  return { quote, loading: !quote && !current };
}
