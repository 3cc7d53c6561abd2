/*
 * Shows quotations and auction bids side by side, and the orders from earlier forms below them if
 * there are any. The first two lists stay visible when empty and say so, while the older orders
 * disappear altogether.
 */
import { consolePaths, withQuery } from "../../../base/paths";
import { formatYen, formatTakaRounded as taka } from "../../../lib/money";
import { formatDateTime } from "../../../lib/time-text";
import type { Customer360 } from "../../../staff/customer-record";
import { Pill } from "../../../staff/kit/Pill";
import { GREY, RED } from "../../../staff/kit/pill-colors";
import { RecordList } from "../RecordList";
import { RecordRow } from "../RecordRow";

/**
 * Replaces all underscores: "awaiting_bkash_confirmation" becomes "awaiting bkash confirmation".
 */
const inWords = (status: string): string => status.replaceAll("_", " ");

/** Requests that didn't become orders, and orders from earlier shops. */
export function CustomerRequests({ customer }: { customer: Customer360 }) {
  // olderOrders can be missing from the customer, and then counts as none.
  const { quotations, bids, olderOrders = [] } = customer;
  // A quotation without a number goes by the first eight characters of its id, and one without a
  // status is shown as "new". Bids show the customer's maximum in yen and not in taka, and link to
  // the bid requests with the id in the query.
  return (
    <>
      <div className="grid grid-cols-1 items-start gap-4 xl:grid-cols-2">
        <RecordList
          title={`Quotations (${quotations.length})`}
          empty={quotations.length === 0 && "No quotations."}
        >
          {quotations.map(({ id, quoteNumber, source, totalBdt, status, createdAtMs }) => (
            <RecordRow
              key={id}
              to={consolePaths.quotation(id)}
              title={quoteNumber || id.slice(0, 8)}
              facts={[
                formatDateTime(createdAtMs),
                source === "staff" ? "made by Zemora" : "website",
              ]}
            >
              <b>{taka(totalBdt)}</b>
              <Pill label={status || "new"} {...GREY} />
            </RecordRow>
          ))}
        </RecordList>
        <RecordList
          title={`Zem Bid (${bids.length})`}
          empty={bids.length === 0 && "No auction bids."}
        >
          {bids.map(({ id, title, maxBidJpy, endsAtMs, status }) => (
            <RecordRow
              key={id}
              to={withQuery(consolePaths.bidRequests, { id })}
              title={title}
              facts={[`max ${formatYen(maxBidJpy)}`, `ends ${formatDateTime(endsAtMs)}`]}
            >
              <Pill label={inWords(status)} {...RED} />
            </RecordRow>
          ))}
        </RecordList>
      </div>
      {olderOrders.length > 0 && <OlderOrders orders={olderOrders} />}
    </>
  );
}

/**
 * The source decides both the link and the label: "checkout" leads to the older orders, anything
 * else to the older shop orders. The links open those pages without naming the order, so staff
 * find it there by the number in the title. A total of 0 is left out instead of being shown as a
 * price, and an empty status becomes a dash.
 */
const OlderOrders = ({ orders }: { orders: NonNullable<Customer360["olderOrders"]> }) => (
  <RecordList
    title={`Older orders (${orders.length})`}
    note="From the earlier checkout and shop-request forms."
  >
    {orders.map(({ id, source, number, title, totalBdt, status, createdAtMs }) => (
      <RecordRow
        key={id}
        to={source === "checkout" ? consolePaths.olderOrders : consolePaths.olderShopOrders}
        title={`#${number} · ${title || "—"}`}
        facts={[
          formatDateTime(createdAtMs),
          source === "checkout" ? "old checkout" : "shop request",
        ]}
      >
        {totalBdt > 0 && <b>{taka(totalBdt)}</b>}
        <Pill label={inWords(status) || "—"} {...GREY} />
      </RecordRow>
    ))}
  </RecordList>
);
