/*
 * Reads one quotation when mounted and lists its items with the costs that make up each line,
 * followed by the rate, any discount and the deliveries still open. The state tells three cases
 * apart: undefined while loading, null when nothing was found, and the quotation itself.
 */
import { useEffect, useState } from "react";
import { formatTakaRounded, formatTakaSigned, formatYenRounded } from "../../../lib/money";
import type { ProxyQuote, ProxyQuoteItem } from "../../../quotation/quotation";
import { readQuotation } from "../../../quotation/read-quotation";
import { ExternalLink } from "../../../widgets/ExternalLink";

/** Items of a quotation. They load on demand. */
export function LeadItems({ quoteId }: { quoteId: string }) {
  const [quote, setQuote] = useState<ProxyQuote | null | undefined>();
  useEffect(() => {
    // Each run of the effect has its own flag. The cleanup lowers it on unmount or when quoteId
    // changes, so a slow answer for an earlier quotation can't replace the current one.
    let isShown = true;
    readQuotation(quoteId).then((read) => isShown && setQuote(read));
    return () => {
      isShown = false;
    };
  }, [quoteId]);

  if (!quote) {
    return (
      <p role="status" className="text-console-muted">
        {quote === undefined ? "Loading items…" : "Quotation not found."}
      </p>
    );
  }
  // Below this point the quotation is loaded. In the footer, parts that don't apply become false
  // and are filtered out before joining, so no stray separator appears: with no discount and two
  // open deliveries, only the rate and "2 delivery to confirm" remain.
  const { items, rate, summary } = quote;
  return (
    <div className="rounded-[9px] bg-alt px-3 py-2">
      <ul className="divide-y divide-line">
        {items.map((item, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the same item can be listed twice.
          <Item key={at} item={item} />
        ))}
      </ul>
      <p className="border-line border-t pt-2 text-console-muted text-xs">
        {[
          `Rate ¥1 = ৳${rate}`,
          summary.discountBdt > 0 &&
            `${summary.discount.label} ${formatTakaSigned(-summary.discountBdt)}`,
          summary.pendingDelivery > 0 && `${summary.pendingDelivery} delivery to confirm`,
        ]
          .filter(Boolean)
          .join(" · ")}
      </p>
    </div>
  );
}

function Item({ item }: { item: ProxyQuoteItem }) {
  const { title, url, marketplace, priceJpy, quantity, categoryLabel, notes, line } = item;
  // Null means the cost isn't known yet, which differs from 0: a zero is printed as an amount.
  const delivery = line.deliveryBdt === null ? "to confirm" : formatTakaRounded(line.deliveryBdt);
  // A quantity of 3 adds " × 3" to the price of one; a quantity of 1 adds nothing.
  const price = `${formatYenRounded(priceJpy)}${quantity > 1 ? ` × ${quantity}` : ""}`;
  // An empty note stays falsy instead of turning into a pair of quotation marks, so the filter
  // below can drop it.
  const facts = [marketplace, price, categoryLabel, notes && `“${notes}”`];
  return (
    <li className="flex flex-wrap justify-between gap-x-6 gap-y-1 py-2">
      <div className="min-w-0 flex-1 basis-64">
        <ExternalLink
          href={url}
          className={`font-semibold text-console-heading ${url ? "underline underline-offset-2" : ""}`}
        >
          {title}
        </ExternalLink>
        <p className="text-console-muted text-xs">{facts.filter(Boolean).join(" · ")}</p>
      </div>
      <p className="tabular-nums">
        item {formatTakaRounded(line.itemBdt)} · delivery {delivery} · fee{" "}
        {formatTakaRounded(line.feeBdt)} ({line.feePct}%) ={" "}
        <b className="text-console-heading">{formatTakaRounded(line.totalBdt)}</b>
      </p>
    </li>
  );
}
