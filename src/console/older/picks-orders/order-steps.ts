/*
 * Carries out the steps of an order: confirming it, verifying its payment, changing its status and
 * marking its items as sold. The first three go through `moveOrder`, which compares the stored
 * order with the one staff saw and writes the new status in the same transaction. E-mails follow
 * after the write, so a customer isn't told of a change that failed. Outcomes come back as
 * messages for the desk, and null means there is nothing to tell.
 */
import { doc, getDoc, serverTimestamp } from "firebase/firestore";
import {
  type OrderUpdateStage,
  sendOrderConfirmedEmail,
  sendOrderStatusEmail,
} from "../../../documents/letters";
import { attempt, attemptEach, messageOf, Refused } from "../../../lib/result";
import { inEnglish } from "../../../lib/sentence";
import {
  isReportedPaid,
  labelOf,
  PICKS_ORDER_STATUS_LABELS,
  PICKS_PAYMENT_STATUS_LABELS,
  type PicksOrder,
  type PicksOrderStatus,
  toPicksLine,
  toPicksOrder,
} from "../../../older/picks/picks-order";
import { toDailyItem } from "../../../picks/daily-item";
import { db } from "../../../platform/handles";
import { runTransaction } from "../../../platform/transaction";
import { updateNow } from "../../../platform/write-now";
import { type Activity, logAdminActivity } from "../../../staff/activity";
import type { DeskMessage } from "../../../staff/kit/DeskNotice";

/**
 * The two statuses are separate, and a step names just those it changes.
 */
type Stage = Partial<Pick<PicksOrder, "orderStatus" | "paymentStatus">>;

const TAG = "[picks orders] step failed:";

/**
 * Fails if a colleague has moved the order, or the customer has reported a payment, since it was
 * shown.
 */
function checkIsAsSeen(stored: PicksOrder, { orderNumber, ...seen }: PicksOrder): void {
  const { orderStatus, paymentStatus } = stored;
  // Other fields may differ without stopping the step, since only the two statuses count here.
  if (orderStatus === seen.orderStatus && paymentStatus === seen.paymentStatus) return;
  const state = [
    labelOf(PICKS_ORDER_STATUS_LABELS, orderStatus),
    labelOf(PICKS_PAYMENT_STATUS_LABELS, paymentStatus),
  ];
  // Thrown inside the transaction, so nothing is written, and `attempt` turns it into a reason for
  // staff.
  throw new Refused(`Order ${orderNumber} has changed meanwhile: ${state.join(", ")}. Look again.`);
}

/**
 * Changes the status of an order and adds an entry to the activity log. Returns the reason if it
 * fails.
 */
async function moveOrder(
  order: PicksOrder,
  after: Stage,
  entry: Pick<Activity, "action" | "summary">,
  failure: string,
): Promise<DeskMessage | null> {
  const moved = await attempt(
    () =>
      runTransaction(db, async (transaction) => {
        const stored = await transaction.get(doc(db, "orders", order.id));
        // Read inside the transaction, because the order passed in is as old as the page that
        // shows it.
        const now = toPicksOrder(order.id, stored.data());
        // Lays the change over the stored statuses to get the target: "confirmed" and "paid" with
        // a change to "verified" gives "confirmed" and "verified".
        const { orderStatus, paymentStatus } = { ...now, ...after };
        const isThere = now.orderStatus === orderStatus && now.paymentStatus === paymentStatus;
        // When `mayBeStored` is set and the order already has the target statuses, the step counts
        // as done. Without this line the check below would refuse it, because the statuses no
        // longer match those shown. Without the flag, the same state is treated as somebody else's
        // change.
        if (transaction.mayBeStored && isThere) return;
        checkIsAsSeen(now, order);
        transaction.update(stored.ref, { ...after, updatedAt: serverTimestamp() });
      }),
    { tag: TAG, fallback: (error) => `${failure}: ${messageOf(error)}` },
  );
  if (!moved.ok) return { ok: false, text: inEnglish(moved.reason) };
  // Picks the fields being changed out of the order as shown. A change to `paymentStatus`
  // "verified" thus logs "paid" as before, and leaves `orderStatus` out.
  const before = Object.fromEntries(
    Object.keys(after).map((field) => [field, order[field as keyof Stage]]),
  );
  // Not awaited, so a slow log doesn't delay the answer.
  void logAdminActivity({ ...entry, entityType: "order", entityId: order.id, before, after });
  // Null means success here, which is why callers name the result `failed` and go on if it is
  // empty.
  return null;
}

/**
 * Relies on its button being enabled just for the status "paid". `moveOrder` then makes sure that
 * this is still the stored status.
 */
export async function verifyPayment(order: PicksOrder): Promise<DeskMessage> {
  const { orderNumber } = order;
  const failed = await moveOrder(
    order,
    { paymentStatus: "verified" },
    { action: "order.payment_verified", summary: `Payment verified for ${orderNumber}` },
    "Could not verify payment",
  );
  return failed ?? { ok: true, text: `Payment verified for ${orderNumber}.` };
}

/** Fields that the browser copied from the site into the order. */
const OFFERED = ["link", "unitBDT", "needsCustoms", "isBig"] as const;

/** Names of items whose price, link or customs differ from the site's. */
async function itemsWithOtherPrices({ items }: PicksOrder): Promise<string[]> {
  const differs = await Promise.all(
    items.map(async (line) => {
      const item = await getDoc(doc(db, "dailyItems", line.itemId));
      // An item that is gone from the site has nothing to compare with, so it counts as different
      // and staff are asked.
      if (!item.exists()) return true;
      // Builds the line anew from the site's item with the ordered quantity, so that its fields
      // can be compared directly. A pen ordered at 1,000 that now costs 1,200 differs in
      // `unitBDT`.
      const offered = toPicksLine(toDailyItem(item.id, item.data()), line.qty);
      return OFFERED.some((field) => offered[field] !== line[field]);
    }),
  );
  // `Promise.all` keeps the order of the items, so the position links each answer to its line.
  return items.filter((_line, at) => differs[at]).map(({ name }) => name);
}

/** Asks the customer to pay, unless that has already happened. Null if staff cancel. */
export async function confirmOrder(order: PicksOrder): Promise<DeskMessage | null> {
  const { orderNumber } = order;
  const failure = "Could not confirm order";
  const differing = await attempt(() => itemsWithOtherPrices(order), {
    tag: TAG,
    fallback: (error) => `${failure}: ${messageOf(error)}`,
  });
  // If the items can't be read, the order is not confirmed, because differences would go
  // unnoticed.
  if (!differing.ok) return { ok: false, text: inEnglish(differing.reason) };
  const question = `Order ${orderNumber} has another price, link or customs than the site has for: ${differing.data.join(", ")}. Confirm it all the same?`;
  // Asked before the transaction, since the dialog can stay open for long. Whatever happens to the
  // order's statuses meanwhile is caught by `checkIsAsSeen`.
  if (differing.data.length > 0 && !window.confirm(question)) return null;

  // A reported payment must not be set back to "payment_pending", so in that case only
  // `orderStatus` changes and no request to pay is sent.
  const isPaid = isReportedPaid(order);
  const failed = await moveOrder(
    order,
    { orderStatus: "confirmed", ...(!isPaid && { paymentStatus: "payment_pending" }) },
    { action: "order.confirmed", summary: `Order ${orderNumber} confirmed` },
    failure,
  );
  if (failed) return failed;
  if (isPaid) return { ok: true, text: `Order ${orderNumber} confirmed — it is paid already.` };
  // The order is confirmed by now. A failed e-mail doesn't undo that, but is reported as a problem
  // so that staff contact the customer themselves.
  return (await sendOrderConfirmedEmail(order))
    ? { ok: true, text: `Order ${orderNumber} confirmed — customer notified to pay.` }
    : {
        ok: false,
        text: `Order ${orderNumber} confirmed, but the e-mail could not be sent. Ask the customer to pay.`,
      };
}

/**
 * `satisfies` checks the entries against the stages the letter knows, while the wider type lets
 * `includes` take any order status.
 */
const TOLD_STAGES: readonly string[] = [
  "purchased",
  "shipped",
  "delivered",
] satisfies OrderUpdateStage[];

export async function setOrderStatus(
  order: PicksOrder,
  orderStatus: PicksOrderStatus,
): Promise<DeskMessage | null> {
  const { orderNumber } = order;
  const label = labelOf(PICKS_ORDER_STATUS_LABELS, orderStatus);
  const failed = await moveOrder(
    order,
    { orderStatus },
    { action: "order.status_changed", summary: `Order ${orderNumber} status → ${label}` },
    "Could not update status",
  );
  // Returns the failure, or null for a stage without an e-mail such as "cancelled". The cast below
  // holds because the list has just been checked.
  if (failed || !TOLD_STAGES.includes(orderStatus)) return failed;
  return (await sendOrderStatusEmail(order, orderStatus as OrderUpdateStage))
    ? null
    : { ok: false, text: `Order ${orderNumber} is ${label}, but the e-mail could not be sent.` };
}

/** Removes the ordered items from the site, and names those for which that failed. */
export async function markItemsSold({ items }: PicksOrder): Promise<DeskMessage> {
  // Two lines can have the same item, which is then updated and counted once.
  const ids = [...new Set(items.map(({ itemId }) => itemId))];
  const refused = await attemptEach(ids, (id) =>
    attempt(
      () =>
        updateNow(doc(db, "dailyItems", id), {
          status: "sold",
          soldAt: serverTimestamp(),
          soldBy: "order-time",
        }),
      { tag: TAG, fallback: messageOf },
    ),
  );
  // With three different items and one refusal this says "Marked 2 item(s) as sold."
  const done = `Marked ${ids.length - refused.length} item(s) as sold.`;
  // Refusals are known by item id, so they are matched with the order's lines again to get names
  // that staff recognize.
  const left = items.filter(({ itemId }) => refused.some(({ item }) => item === itemId));
  return left.length === 0
    ? { ok: true, text: done }
    : { ok: false, text: `${done} Not marked: ${left.map(({ name }) => name).join(", ")}.` };
}
