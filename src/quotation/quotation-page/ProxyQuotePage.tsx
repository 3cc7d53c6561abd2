/*
 * Shows the quotation whose id is in the address. The page may get a copy through the router's
 * state, which it can draw at once while `useQuotation` reads the stored record; what was read
 * then takes the place of the copy. The outcome decides between the quotation, a skeleton and the
 * message that there is none. The title and description for the page's head follow from the same
 * quotation.
 */
import { useEffect, useState } from "react";
import { Link, useLocation, useParams } from "react-router";
import { useLang } from "../../base/lang";
import { PrivateHead } from "../../base/PrivateHead";
import { proxyPaths } from "../../base/paths";
import { PageFrame } from "../../frame/PageFrame";
import { asRecord } from "../../lib/records";
import { buttonClass } from "../../widgets/button-class";
import { EmptyState, LoadingStatus, Skeleton } from "../../widgets/ListStates";
import type { ProxyQuote } from "../quotation";
import { readQuotation } from "../read-quotation";
import { quoteShareText } from "../share-quotation";
import { QuotationView } from "./QuotationView";

/**
 * Loads a quotation, and again when the visitor returns to the page, because staff may have
 * changed the price. `handedOver` is the data from the previous page.
 */
function useQuotation(
  id: string,
  handedOver: ProxyQuote | null,
): { quote: ProxyQuote | null; loading: boolean } {
  // Null until a first read ends; a `quote` of null inside means that the read ended and found
  // nothing. The id is kept beside the result so that a result for the previous address can be
  // told apart.
  const [read, setRead] = useState<{ id: string; quote: ProxyQuote | null } | null>(null);

  useEffect(() => {
    let isShown = true;
    async function look() {
      const quote = await readQuotation(id);
      // The page may have closed or moved to another id during the read. Without this check, a
      // slow answer for the old id could replace the new one.
      if (!isShown) return;
      // A later read that finds nothing keeps the quotation already on screen. The first empty
      // result for an id is stored all the same, because it is what ends the loading state.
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
  // A read that found nothing also falls back to the handed-over copy, so "not found" appears only
  // when there is neither.
  const quote = current?.quote ?? handedOver;
  return { quote, loading: !quote && !current };
}

/** A quotation's public page, open to anybody with the link. */
export function ProxyQuotePage() {
  const { id = "" } = useParams();
  const { t } = useLang();
  // The state is null when the visitor opens the link directly. The cast checks nothing; the
  // comparison of ids below keeps out a copy of some other quotation.
  const handedOver = asRecord(useLocation().state).quote as ProxyQuote | undefined;
  const { quote, loading } = useQuotation(id, handedOver?.id === id ? handedOver : null);
  // The view has the id as its key, so its state, such as the contact that it loads once, starts
  // anew for another quotation.
  return (
    <PageFrame activeService="proxy">
      <PrivateHead
        title={`Quotation ${quote ? `${quote.quoteNumber} ` : ""}— Zem Proxy — Zemora`}
        description={
          quote
            ? quoteShareText(quote)
            : "A Zemora Zem Proxy quotation: items from Japan delivered to Bangladesh."
        }
      />
      <div className="mx-auto w-full max-w-5xl px-4 py-6 md:px-6 md:py-8">
        {quote ? (
          <QuotationView key={id} quote={quote} />
        ) : loading ? (
          <LoadingQuotation />
        ) : (
          <>
            <h1 className="sr-only">{t("Quotation not found", "কোটেশনটি পাওয়া যায়নি")}</h1>
            <EmptyState
              title={t("Quotation not found", "কোটেশনটি পাওয়া যায়নি")}
              text={t(
                "The link may be wrong. Paste your product links again to get today’s price.",
                "লিংকে ভুল থাকতে পারে। আজকের দাম দেখতে পণ্যের লিংক আবার দিন।",
              )}
            >
              <Link to={proxyPaths.request} className={buttonClass()}>
                {t("Get a new price", "নতুন দাম দেখুন")}
              </Link>
            </EmptyState>
          </>
        )}
      </div>
    </PageFrame>
  );
}

/**
 * Has the same 22rem side column as the loaded view, so the layout keeps its shape when the
 * quotation arrives.
 */
const LoadingQuotation = () => (
  <div aria-busy="true" className="grid gap-4 md:grid-cols-[1fr_22rem] md:gap-6">
    <LoadingStatus en="Loading the quotation…" />
    <div className="grid content-start gap-4">
      <Skeleton className="h-16" />
      <Skeleton className="h-24" />
      <Skeleton className="h-24" />
    </div>
    <Skeleton className="h-80" />
  </div>
);
