/*
 * Lays out a quote as a sheet that the customer can pay from: who is billed, the item, the sums,
 * and how to pay. Customer and item come from the stored request, while all figures and the
 * validity come from the quote passed in, so it can also show a quote that isn't saved yet.
 * Nothing is calculated here; quoteLines prepares the rows, and the total is taken as the quote
 * has it.
 */
import { useAppDownloadUrl } from "../../../banners/app-downloads";
import { CONTACT_INFO, NO_REPLY_EMAIL, OFFICE_ADDRESS } from "../../../base/contact-info";
import { formatLongUsDate } from "../../../lib/dhaka-dates";
import { safeHttpUrl } from "../../../lib/links";
import { formatTaka } from "../../../lib/money";
import { quoteLines } from "../../../older/quote-lines";
import type { CalculatedQuote } from "../../../older/shop-quote";
import type { ShopRequest } from "../../../older/shop-request";
import { orderRef } from "../../../order/order-ref";
import { MAIN_SITE_HOST } from "../../../platform/settings";
import { Button } from "../../../staff/kit/Button";
import { BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { DetailRow } from "../../../staff/kit/DetailRow";
import { ExternalLink } from "../../../widgets/ExternalLink";

/**
 * A plain list has no keys, so quoteLines can only tell by position which label belongs to which
 * sum: keep the order when rewording. The labels must also differ from each other, as they serve
 * as React keys for the rows. The 10% is fixed wording and isn't read from the quote.
 */
const LABELS = [
  "Product Price (Japan)",
  "Japan shipping",
  "JP→BD Shipping",
  "Zemora Handling Fee (10%)",
  "Bangladesh Delivery",
  "Customs & Import Duties",
];

type ShopPaymentRequestProps = { request: ShopRequest; quote: CalculatedQuote };

/** A one-page payment request, to print or download. */
export function ShopPaymentRequest({ request, quote }: ShopPaymentRequestProps) {
  // Looks up the link to the customers' app, not the one for other users; it is used near the foot
  // of the sheet.
  const appUrl = useAppDownloadUrl("customer");
  const { customerName, customerEmail, customerPhone, deliveryAddress, deliveryDistrict } = request;
  // Empty parts are dropped before joining, so a district alone gives just its name, without a
  // leading comma. If both are missing the result is an empty text, which the list under "Billed
  // To" then leaves out as well.
  const address = [deliveryAddress, deliveryDistrict].filter(Boolean).join(", ");
  // The issue date is taken at rendering, so a sheet opened again on another day carries that
  // day's date, while "Valid until" stays as the quote has it. The product link appears only if
  // safeHttpUrl accepts it. window.print() prints the page rather than a chosen element, which is
  // why the sheet drops its border, padding and shadow through print: classes and the button hides
  // itself on paper.
  return (
    <article className="zm-print-sheet wrap-anywhere grid max-w-[720px] gap-4 rounded-card border border-line bg-white p-4 shadow-sm print:max-w-none print:rounded-none print:border-0 print:p-0 print:shadow-none">
      <header className="flex flex-wrap justify-between gap-3">
        <div>
          <p className="font-extrabold text-console-heading text-xl">Zemora</p>
          <p className="text-console-muted">Japan ↔ Bangladesh</p>
        </div>
        <div className="text-right text-xs">
          <p className="font-bold text-console-heading text-sm">PAYMENT REQUEST</p>
          <p>#ZMB-{orderRef(request.id)}</p>
          <p>Issued: {formatLongUsDate(Date.now())}</p>
          <p>Valid until: {quote.validUntil}</p>
        </div>
      </header>
      <section>
        <h4 className="font-bold text-console-heading">Billed To</h4>
        <p>{customerName || "—"}</p>
        {[customerEmail, customerPhone, address].filter(Boolean).map((line) => (
          <p key={line}>{line}</p>
        ))}
      </section>
      <section>
        <h4 className="font-bold text-console-heading">Item</h4>
        <p>{request.productName || "—"}</p>
        {request.productDescription && <p>{request.productDescription}</p>}
        {safeHttpUrl(request.productLink) && (
          <ExternalLink href={request.productLink} className="underline">
            View Product →
          </ExternalLink>
        )}
      </section>
      <section>
        <DetailRow label="Item" value="Amount" strong />
        {quoteLines(quote, LABELS, " = ").map(({ label, sum }) => (
          <DetailRow key={label} label={label} value={sum} />
        ))}
        <div className="mt-1 rounded-card bg-alt px-2">
          <DetailRow label="TOTAL AMOUNT DUE" value={formatTaka(quote.totalBDT)} strong />
        </div>
        <p className="mt-2 text-console-muted text-xs">
          Exchange rate: 1 JPY = ৳{quote.exchangeRate} · Estimated delivery:{" "}
          {quote.estimatedDelivery}
        </p>
      </section>
      <section className="rounded-card border border-line p-3">
        <p className="font-bold">Pay via bKash / Nagad to confirm your order</p>
        <p>📞 Dhaka: {CONTACT_INFO.bdPhone}</p>
        <p>💬 Japan WhatsApp: {CONTACT_INFO.jpWhatsApp}</p>
      </section>
      <div className="flex flex-wrap gap-2">
        <ExternalLink href={appUrl} className={BUTTON_SECONDARY_CLASS}>
          📱 Download Zemora App
        </ExternalLink>
        <Button className="print:hidden!" onClick={() => window.print()}>
          🖨️ Print / Save as PDF
        </Button>
      </div>
      <footer className="text-console-muted text-xs">
        <p>Zemora — Japan ↔ Bangladesh Delivery Platform</p>
        <p>
          {MAIN_SITE_HOST} | {NO_REPLY_EMAIL}
        </p>
        <p>{OFFICE_ADDRESS}</p>
      </footer>
    </article>
  );
}
