/*
 * Shows what the customer has ordered, paid and still owes, and offers the next steps: a
 * quotation, an invoice with pay link, or a payment summary. All figures come from the customer
 * record that the panel has requested, while the two links also work without it by falling back to
 * the thread. The summary is written into the reply box and never sent from here. A warning
 * appears for web chats with an account when an order was matched by phone and is not among the
 * thread's own orders.
 */
import { Link } from "react-router";
import { consolePaths, withQuery } from "../../../../base/paths";
import type { InboxThread } from "../../../../chat/inbox/inbox-thread";
import { displayPhoneFromKey } from "../../../../chat/inbox/order-draft-handoff";
import { formatTakaRounded } from "../../../../lib/money";
import { formatDateTime } from "../../../../lib/time-text";
import type { useRequest } from "../../../../platform/use-request";
import type { Customer360, CustomerOrder } from "../../../../staff/customer-record";
import { ActionButton } from "../../../../staff/kit/ActionButton";
import { BUTTON_SECONDARY_CLASS } from "../../../../staff/kit/button-classes";
import type { Report } from "../../../../staff/kit/DeskNotice";
import { orderStatusStyle } from "../../../../staff/kit/order-status";
import { Pill } from "../../../../staff/kit/Pill";
import { loadMasterSettings } from "../../../../staff/stored-settings";
import { Problem } from "../../../../widgets/FormError";
import { insertReply } from "../conversation/insert-reply";
import { PanelSection } from "./PanelSection";
import { paymentSummary, totalDue, unpaidOrders } from "./payment-summary";

/**
 * Limits the list only; the figures above it cover more than these six.
 */
const MOST_ORDERS = 6;

type OrdersAndPaymentsProps = {
  thread: InboxThread;
  /** False if neither phone nor account is known. */
  hasKey: boolean;
  /**
   * The whole request state, not just the record, because loading and failure are shown here too.
   */
  customer: ReturnType<typeof useRequest<Customer360>>;
  report: Report;
};

/** Orders, payments and open balance of the customer, with a button for a new order. */
export function OrdersAndPayments({ thread, hasKey, customer, report }: OrdersAndPaymentsProps) {
  // Value and failure are checked separately, so a record that is present stays on screen even
  // next to an error. "Loading…" needs a key and neither of the two.
  const { value, failed, reason } = customer;
  // Built on each render, also while the record is null, so the links can be used before the
  // orders have loaded.
  const links = orderQuery(thread, value);

  // Takes the record as an argument because the button exists only when there is one with at least
  // one unpaid order; inside this function, value could still be null for the type checker.
  async function offerSummary(found: Customer360) {
    // Without the settings, the summary leaves out the bKash number.
    const settings = await loadMasterSettings().catch(() => null);
    const text = paymentSummary(thread, found, settings?.payment.bkashNumber ?? "");
    // Addressed by thread id, so the text reaches the reply field that listens for this
    // conversation and no other.
    insertReply({ threadId: thread.id, text });
    report({ ok: true, text: "Summary is in the reply box — check it and press Send." });
  }

  return (
    <PanelSection title="Orders & payments">
      {!hasKey && <p className="text-console-muted">Add their phone to see orders.</p>}
      {hasKey && !value && !failed && <p className="text-console-muted">Loading…</p>}
      {failed && <Problem text={reason} />}
      {value && hasTypedPhone(thread, value) && (
        <p className="font-semibold text-[#B45309]">
          Some of these orders are here because the customer's profile has their phone number, which
          nobody has confirmed. They can be somebody else's: tell and change nothing about them
          here.
        </p>
      )}
      {value && <ThreadOrders customer={value} />}
      <div className="flex flex-wrap gap-2">
        <Link to={withQuery(consolePaths.quotations, links)} className={BUTTON_SECONDARY_CLASS}>
          Quotation
        </Link>
        <Link to={withQuery(consolePaths.newChatOrder, links)} className={BUTTON_SECONDARY_CLASS}>
          Invoice + pay link
        </Link>
        {value && unpaidOrders(value.orders).length > 0 && (
          <ActionButton onClick={() => offerSummary(value)}>Payment summary</ActionButton>
        )}
      </div>
    </PanelSection>
  );
}

/** Anybody can type another person's number into the profile of a new account. */
const hasTypedPhone = (
  { channel, uid, orderIds }: InboxThread,
  { orders }: Pick<Customer360, "orders">,
): boolean =>
  channel === "web" &&
  uid !== null &&
  orders.some(({ id, isByPhone }) => isByPhone && !orderIds.includes(id));

/**
 * Query values with which the order pages are filled in. The name prefers the thread and then the
 * record; the phone does the reverse, taking the record's number first and then the one from the
 * thread's phone key.
 */
const orderQuery = (thread: InboxThread, customer: Customer360 | null) => ({
  thread: thread.id,
  name: thread.name || customer?.name,
  phone: customer?.phone || displayPhoneFromKey(thread.phoneKey),
  ch: thread.channel,
});

function ThreadOrders({ customer: { orders, stats } }: { customer: Customer360 }) {
  // Summed over all orders of the record, not just the six listed, so the amount due can be higher
  // than the visible rows suggest.
  const dueBdt = totalDue(orders);
  return (
    <>
      <dl className="grid grid-cols-[auto_1fr_1fr] gap-2">
        <MiniStat label="Orders" value={stats.orders} />
        <MiniStat label="Paid" value={formatTakaRounded(stats.spentBdt)} />
        <MiniStat
          label="Due"
          value={formatTakaRounded(dueBdt)}
          color={dueBdt > 0 ? "#B45309" : undefined}
        />
      </dl>
      {orders.length === 0 && <p className="text-console-muted">No orders yet — a lead.</p>}
      <ul className="divide-y divide-line empty:hidden">
        {orders.slice(0, MOST_ORDERS).map((order) => (
          <OrderLine key={order.id} order={order} />
        ))}
      </ul>
    </>
  );
}

/**
 * Colour may be passed as undefined explicitly, which the amount due does when nothing is owed.
 */
type MiniStatProps = { label: string; value: string | number; color?: string | undefined };

/**
 * An undefined colour sets no inline style, so the heading colour of the class applies; a given
 * one overrides it.
 */
const MiniStat = ({ label, value, color }: MiniStatProps) => (
  <div className="min-w-0 rounded-card border border-line px-2 py-1.5">
    <dt className="text-console-muted text-xs">{label}</dt>
    <dd className="truncate font-bold text-console-heading tabular-nums" style={{ color }}>
      {value}
    </dd>
  </div>
);

/**
 * An order without a title is named by its reference, for example "Order #KETTLE-O", so the line
 * is never without a heading.
 */
const OrderLine = ({
  order: { ref, title, createdAtMs, totalBdt, status },
}: {
  order: CustomerOrder;
}) => (
  <li className="flex items-start justify-between gap-3 py-2">
    <span className="min-w-0">
      <span className="line-clamp-2 text-console-heading">{title || `Order #${ref}`}</span>
      <span className="text-console-muted text-xs tabular-nums">
        #{ref} · {formatDateTime(createdAtMs)}
      </span>
    </span>
    <span className="grid shrink-0 justify-items-end gap-1">
      <b className="text-console-heading tabular-nums">{formatTakaRounded(totalBdt)}</b>
      <Pill {...orderStatusStyle(status)} />
    </span>
  </li>
);
