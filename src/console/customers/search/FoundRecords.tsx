/*
 * Lays out the records that a search has found, one list per kind. Each list takes its own part of
 * the same result and renders nothing when that part is empty, so only headings with rows under
 * them appear. Rows lead to the record's own page or to a list page with the record's id in the
 * query; payments lead nowhere. The page shows its own message when all the parts are empty, so
 * this component needs none.
 */
import { consolePaths, withQuery } from "../../../base/paths";
import { formatYen, formatTakaRounded as taka } from "../../../lib/money";
import { formatDateTime } from "../../../lib/time-text";
import type { AdminSearchResult } from "../../../staff/customer-record";
import { orderStatusStyle } from "../../../staff/kit/order-status";
import { KindPill, Pill } from "../../../staff/kit/Pill";
import { AMBER, BLUE, GREEN, GREY, RED } from "../../../staff/kit/pill-colors";
import { RecordList } from "../RecordList";
import { RecordRow } from "../RecordRow";

type FoundProps = { found: AdminSearchResult };

/**
 * The order here is the reading order: down the first column and then the second on wide screens,
 * and straight down on others.
 */
export const FoundRecords = ({ found }: FoundProps) => (
  <div className="gap-4 *:mb-4 xl:columns-2">
    <Customers found={found} />
    <MatchingOrders found={found} />
    <Quotations found={found} />
    <Bids found={found} />
    <OlderOrders found={found} />
    <Payments found={found} />
  </div>
);

/**
 * The key can contain characters with a meaning in addresses, so it is encoded before it becomes
 * part of the path: `phone:880…` turns into `phone%3A880…`. A customer without a name gets a dash,
 * so that the link still has a text.
 */
const Customers = ({ found: { customers } }: FoundProps) =>
  customers.length > 0 && (
    <RecordList title="Customers" isWhole>
      {customers.map(({ key, name, phone, email, hasAccount }) => (
        <RecordRow
          key={key}
          to={consolePaths.customer(encodeURIComponent(key))}
          title={name || "—"}
          facts={[phone, email]}
        >
          <Pill
            {...(hasAccount ? { label: "Account", ...BLUE } : { label: "Chat only", ...GREY })}
          />
        </RecordRow>
      ))}
    </RecordList>
  );

/**
 * `order` holds the fields that aren't taken out by name: the kind, total and status used below.
 * An order without a kind is shown as "proxy". The TrxID fact depends on there being one, so the
 * label doesn't appear with nothing after it.
 */
const MatchingOrders = ({ found: { orders } }: FoundProps) =>
  orders.length > 0 && (
    <RecordList title="Orders" isWhole>
      {orders.map(({ id, ref, title, buyerName, buyerPhone, createdAtMs, trxId, ...order }) => (
        <RecordRow
          key={id}
          to={consolePaths.order(id)}
          title={`#${ref} · ${title}`}
          facts={[buyerName, buyerPhone, formatDateTime(createdAtMs), trxId && `TrxID ${trxId}`]}
        >
          <KindPill kind={order.kind || "proxy"} />
          <b>{taka(order.totalBdt)}</b>
          <Pill {...orderStatusStyle(order.status)} />
        </RecordRow>
      ))}
    </RecordList>
  );

/**
 * A source other than "staff" is shown as the website. The status serves as its own label, in the
 * same grey for all of them, so a new status needs no change here.
 */
const Quotations = ({ found: { quotations } }: FoundProps) =>
  quotations.length > 0 && (
    <RecordList title="Quotations" isWhole>
      {quotations.map(({ id, quoteNumber, name, phone, createdAtMs, source, totalBdt, status }) => (
        <RecordRow
          key={id}
          to={consolePaths.quotation(id)}
          title={`${quoteNumber} · ${name}`}
          facts={[
            phone,
            formatDateTime(createdAtMs),
            source === "staff" ? "made by Zemora" : "website",
          ]}
        >
          <b>{taka(totalBdt)}</b>
          <Pill label={status} {...GREY} />
        </RecordRow>
      ))}
    </RecordList>
  );

/**
 * These rows open the list of bid requests with the bid's id in the query. The maximum is in yen,
 * unlike the taka totals of the other lists. Underscores in the status become spaces, so `a_b`
 * reads "a b".
 */
const Bids = ({ found: { bids } }: FoundProps) =>
  bids.length > 0 && (
    <RecordList title="Zem Bid" isWhole>
      {bids.map(({ id, title, buyerName, maxBidJpy, endsAtMs, status }) => (
        <RecordRow
          key={id}
          to={withQuery(consolePaths.bidRequests, { id })}
          title={title}
          facts={[buyerName, `max ${formatYen(maxBidJpy)}`, `ends ${formatDateTime(endsAtMs)}`]}
        >
          <Pill label={status.replaceAll("_", " ")} {...RED} />
        </RecordRow>
      ))}
    </RecordList>
  );

/**
 * Like the bids, these open a list page, here with the id as `order`. They have their own field
 * names, such as `mobile` and `orderNumber`, which is why they don't share the list of current
 * orders.
 */
const OlderOrders = ({ found: { olderOrders } }: FoundProps) =>
  olderOrders.length > 0 && (
    <RecordList title="Orders by older links" isWhole>
      {olderOrders.map(({ id, orderNumber, name, mobile, createdAtMs, trxId, ...order }) => (
        <RecordRow
          key={id}
          to={withQuery(consolePaths.olderOrders, { order: id })}
          title={`${orderNumber} · ${name}`}
          facts={[mobile, formatDateTime(createdAtMs), trxId && `TrxID ${trxId}`]}
        >
          <b>{taka(order.totalBdt)}</b>
          <Pill label={order.status} {...GREY} />
        </RecordRow>
      ))}
    </RecordList>
  );

/**
 * There is no `to`, so the rows aren't links. The pill tells whether the payment has been matched:
 * amber marks the ones that have not.
 */
const Payments = ({ found: { payments } }: FoundProps) =>
  payments.length > 0 && (
    <RecordList title="Payment SMS" isWhole>
      {payments.map(({ id, channel, amountBdt, trxId, atMs, matched }) => (
        <RecordRow
          key={id}
          title={
            <>
              <b>{channel}</b> {taka(amountBdt)}
            </>
          }
          facts={[`TrxID ${trxId}`, formatDateTime(atMs)]}
        >
          <Pill
            {...(matched ? { label: "Matched", ...GREEN } : { label: "Not matched", ...AMBER })}
          />
        </RecordRow>
      ))}
    </RecordList>
  );
