/*
 * Lays out a loaded quotation: its number, notices and items on one side, its total and sharing
 * buttons on the other. It works out once per render whether the price has expired and hands that
 * to the totals, so the notice and the main button agree. The contact, if this browser has one,
 * serves both the "Sent to" line and the sharing buttons.
 */
import { Check } from "lucide-react";
import { useState } from "react";
import { useLang } from "../../base/lang";
import { loadQuoteContact } from "../../proxy/quotation-contact";
import { Notice } from "../../widgets/Notice";
import { isQuoteExpired, type ProxyQuote } from "../quotation";
import { mainActionOf } from "./main-action";
import { QuotationItem } from "./QuotationItem";
import { QuotationTotals } from "./QuotationTotals";
import { ShareQuotation } from "./ShareQuotation";

/** The items on one side; the total and the actions on the other. */
export function QuotationView({ quote }: { quote: ProxyQuote }) {
  // The function form reads the contact on the first render only. A change of `quote.id` alone
  // would not load it again; the page avoids that by giving this view the id as its key.
  const [contact] = useState(() => loadQuoteContact(quote.id));
  // Compared with the clock at each render and not by a timer. A page left open past the end shows
  // it at the next render, for instance when the quotation is read again on focus.
  const isExpired = isQuoteExpired(quote, Date.now());
  const { quoteNumber, revision, items } = quote;
  const { t, say } = useLang();
  // Asks for the expired action's label even while the price is valid, because only the expiry
  // notice uses it. The notice thus quotes the very words on the button, which differ between an
  // estimate and a price from staff.
  const renew = say(mainActionOf(quote, true).label);
  // The "Revised" mark starts at version 2, since a first quotation has revision 1.
  return (
    <div className="grid grid-cols-1 items-start gap-4 md:grid-cols-[minmax(0,1fr)_22rem] md:gap-6">
      <section>
        <h1 className="text-xl">{t("Your quotation", "আপনার কোটেশন")}</h1>
        <p className="mt-1 flex flex-wrap items-center gap-2 text-muted text-sm">
          {quoteNumber}
          {revision > 1 && (
            <span className="rounded-full bg-proxy-tint px-2 py-0.5 font-semibold text-proxy-ink text-xs">
              {t("Revised", "নতুন দাম")} · v{revision}
            </span>
          )}
        </p>
        {contact?.emailSent && (
          <p className="mt-1 flex items-center gap-1.5 text-sm text-success">
            <Check size={16} aria-hidden="true" className="shrink-0" />
            {t(`Sent to ${contact.email}`, `${contact.email}-এ পাঠানো হয়েছে`)}
          </p>
        )}
        {isExpired && (
          <Notice tone="warning" role="status" className="mt-4">
            {t(
              `This price has expired (the yen rate changes daily). Tap “${renew}” to see the current total.`,
              `এই দামের মেয়াদ শেষ (ইয়েনের রেট রোজ বদলায়)। এখনকার দাম দেখতে “${renew}” চাপুন।`,
            )}
          </Notice>
        )}
        <ul className="mt-4 divide-y divide-line rounded-card border border-line bg-white">
          {items.map((item, at) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: an item may stand there twice.
            <QuotationItem key={at} item={item} />
          ))}
        </ul>
      </section>
      <div className="grid grid-cols-1 gap-4">
        <QuotationTotals quote={quote} isExpired={isExpired} />
        <ShareQuotation quote={quote} contact={contact} />
      </div>
    </div>
  );
}
