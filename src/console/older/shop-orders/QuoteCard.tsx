/*
 * Shows a quote as a card: order and validity on top, then a row for each line that quoteLines
 * returns, the total, and the rate, notes and contact details. It keeps no state and does no sums
 * itself, so it follows the quote passed in, saved or not.
 */
import { CONTACT_INFO } from "../../../base/contact-info";
import { olderPaths } from "../../../base/paths";
import { formatTaka } from "../../../lib/money";
import { quoteLines } from "../../../older/quote-lines";
import type { CalculatedQuote } from "../../../older/shop-quote";
import type { ShopRequest } from "../../../older/shop-request";
import { orderShortRef } from "../../../order/order-ref";
import { MAIN_SITE_HOST } from "../../../platform/settings";
import { DetailRow } from "../../../staff/kit/DetailRow";

/**
 * quoteLines gets these as a plain list without field names, so their order matters. The labels
 * also serve as React keys and must differ.
 */
const LABELS = [
  "Item price",
  "Japan shipping",
  "Carrier fee (JP→BD)",
  "Zemora fee (10%)",
  "BD delivery",
  "Customs & duties",
];

type QuoteCardProps = { request: ShopRequest; quote: CalculatedQuote };

/**
 * Without a date a dash stands in, and empty notes leave out their line. whitespace-pre-line keeps
 * the line breaks typed in the notes.
 */
export const QuoteCard = ({ request, quote }: QuoteCardProps) => (
  <div className="rounded-card border border-line bg-white p-3">
    <h4 className="font-bold text-console-heading">🏪 Zemora Shop Quote</h4>
    <p className="text-console-muted text-xs">
      Order {orderShortRef(request.id)} · Valid until {quote.validUntil || "—"}
    </p>
    <div className="my-2">
      <DetailRow label="Item" value={request.productName} />
      <p className="text-console-muted text-xs">Estimated delivery: {quote.estimatedDelivery}</p>
    </div>
    {quoteLines(quote, LABELS, " · ").map(({ label, sum }) => (
      <DetailRow key={label} label={label} value={sum} />
    ))}
    <DetailRow label="TOTAL" value={formatTaka(quote.totalBDT)} strong />
    <div className="mt-2 text-console-muted text-xs">
      <p>Exchange rate: 1 JPY = {quote.exchangeRate} BDT</p>
      {quote.notes && <p className="whitespace-pre-line">Notes: {quote.notes}</p>}
      <p>
        To accept: {MAIN_SITE_HOST}
        {olderPaths.shop} · Questions: {CONTACT_INFO.bdPhone}
      </p>
    </div>
  </div>
);
