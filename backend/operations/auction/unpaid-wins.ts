/*
 * Follows a won lot whose winner doesn't pay, from the first reminder to the next offer. A
 * scheduled pass reminds the winner around the deadline and cancels the order after the grace
 * period. That cancellation is a change to an order, which in turn starts `reofferCancelledWin`:
 * it either asks staff to offer the lot to the next bidder or cancels the lot. The two halves
 * share no state except the stored order and lot.
 */
import { pickNextBidder } from "../../../src/auction/next-bidder";
import { consolePaths, sellerPaths, withQuery } from "../../../src/base/paths";
import { formatBstDateTime } from "../../../src/lib/dhaka-dates";
import { formatTaka } from "../../../src/lib/money";
import { DAY_MS } from "../../../src/lib/time";
import { auctionPaymentDueAt } from "../../../src/order/delivery-details";
import { type Order, toOrder } from "../../../src/order/order";
import { orderMoney } from "../../../src/order/order-money";
import { type OrderStatus, UNPAID_ORDER_STATUSES } from "../../../src/order/status";
import { Time } from "../../platform/values";
import { isSamePerson } from "../../same-person";
import { staffNameOf } from "../../staff-name";
import type { Store, StoredChange } from "../../store";
import type { StoredNotice } from "../account/notifications";
import { notifyUsers } from "../account/notify-users";
import { forBuyer } from "../order/notices";
import { correctableUntil, isWithoutMoney } from "../order/schedules";
import { findOrders, moveOrder, orderPath } from "../order/stored-orders";
import { alertStaff } from "../staff/alert-staff";
import { bidsOn, lotPath, storedLot } from "./stored-lots";

/** How long after the deadline a winner can still pay. */
const GRACE_MS = 2 * DAY_MS;

/**
 * One stage of the reminders. `from` is negative for a stage before the deadline, and each stage
 * needs a `mark` of its own, or it would count as sent together with another.
 */
type Reminder = {
  /** Time after the deadline. */
  from: number;
  /** The order's field that stores when the reminder was sent. */
  mark: string;
  news: (order: Order, dueAt: number) => StoredNotice[];
};

const toWinner = (order: Order, words: Omit<StoredNotice, "userId" | "link">): StoredNotice =>
  forBuyer(order, { ...words, byLetter: true });

/**
 * Must stay sorted by `from`, the earliest first, because `remind` takes the last entry whose time
 * has come.
 */
const REMINDERS: Reminder[] = [
  {
    from: -DAY_MS,
    mark: "paymentRemindedAt",
    news(order, dueAt) {
      // The amount is worked out when the reminder is sent, so it is what the order has due at
      // that moment.
      const due = formatTaka(orderMoney(order).dueBdt);
      const title = { en: `Payment reminder: ${due}`, bn: `পেমেন্ট বাকি আছে: ${due}` };
      const body = {
        en: `Please pay ${due} for "${order.itemTitle}" by ${formatBstDateTime(dueAt)}.`,
        bn: `"${order.itemTitle}": ${due} পেমেন্ট করুন। শেষ সময় ${formatBstDateTime(dueAt, true)}।`,
      };
      return [toWinner(order, { type: "auction_payment_reminder", title, body })];
    },
  },
  {
    from: 0,
    mark: "paymentOverdueAt",
    // Two people hear of this stage: the winner, also by letter, and the seller, who should keep
    // the item.
    news: (order) => [
      toWinner(order, {
        type: "auction_payment_overdue",
        body: {
          en: `The time to pay for "${order.itemTitle}" is over. Pay now, or Zemora may offer it to the next bidder.`,
          bn: `"${order.itemTitle}": পেমেন্টের সময় শেষ। এখনই পেমেন্ট করুন, নইলে Zemora পরের বিডারকে দিতে পারে।`,
        },
      }),
      {
        userId: order.sellerId,
        type: "auction_payment_overdue",
        body: {
          en: `The winner of "${order.itemTitle}" has not paid in time. Zemora looks after it; please keep the item ready.`,
          bn: `"${order.itemTitle}": বিজয়ী সময়মতো পেমেন্ট করেননি। Zemora বিষয়টি দেখছে, পণ্যটি তৈরি রাখুন।`,
        },
        link: sellerPaths.order(order.id),
      },
    ],
  },
];

/**
 * Sends at most the latest stage that is due. If no pass ran before the deadline, the winner gets
 * the overdue notice alone, and the earlier reminder is left out for good.
 */
function remind(order: Order, dueAt: number, now: number, store: Store): void {
  const reminder = REMINDERS.findLast(({ from }) => now >= dueAt + from);
  // The mark is read from the store and makes the repeated passes harmless: a stage that has its
  // mark is not sent again. More than a day before the deadline, no stage is found.
  if (!reminder || store.get(orderPath(order.id))?.[reminder.mark]) return;
  // The mark and the notices belong together. Notices without a mark would go out again on the
  // next pass, and a mark without notices would silence the stage.
  store.together(() => {
    store.write((batch) => batch.update(orderPath(order.id), { [reminder.mark]: new Time(now) }));
    notifyUsers(reminder.news(order, dueAt), store);
  });
}

/** Reminds winners who haven't paid, and finally cancels their orders. */
export function remindUnpaidWinners(store: Store, now = Date.now()): void {
  const unpaid = findOrders(
    store,
    { field: "kind", op: "==", value: "auction" },
    { field: "status", op: "in", value: [...UNPAID_ORDER_STATUSES] },
  );
  // The status alone doesn't decide; `isWithoutMoney` has to agree before an order is reminded or
  // cancelled.
  for (const order of unpaid.filter(isWithoutMoney)) {
    const dueAt = auctionPaymentDueAt(order);
    // An order without a deadline is neither reminded nor cancelled.
    if (!dueAt) continue;
    // The later of the two times counts. With a deadline on the 10th at noon, reminders start on
    // the 9th at noon, and the order is cancelled after the 12th at noon, or later if
    // `correctableUntil` is later.
    if (now <= Math.max(dueAt + GRACE_MS, correctableUntil(order))) {
      remind(order, dueAt, now, store);
      continue;
    }
    // Only the order is changed here. The lot follows through the trigger on orders.
    const changes = { cancelReason: "payment_overdue" };
    store.write((batch) => moveOrder(batch, order, "cancelled", { by: "system", now, changes }));
  }
}

type NextBid = { bidderId: string; amountBdt: number };

/** Asks staff to offer the lot to the next bidder, and the seller to wait for that. */
function requestNextOffer(order: Order, next: NextBid, store: Store): void {
  // With a second account, a person could block others with a high bid and then buy for their own
  // low one.
  const isSame =
    isSamePerson(store, next.bidderId, order.buyerId) ||
    isSamePerson(store, order.buyerId, next.bidderId);
  // The suspicion doesn't stop the offer. It is only added to the alert, and staff decide.
  const warning = isSame ? " · by somebody with the winner’s phone number or address" : "";
  alertStaff(store, "marketplace", {
    title: "A win was not paid: offer it to the next bidder",
    body: `${order.itemTitle} · next bid ${formatTaka(next.amountBdt)}${warning}`,
    link: withQuery(consolePaths.orders, { o: order.id }),
    tag: `unpaid-win-${order.id}`,
  });
  const toSeller: StoredNotice = {
    userId: order.sellerId,
    type: "auction_payment_overdue",
    body: {
      en: `The winner of "${order.itemTitle}" has not paid, so this sale is cancelled. Zemora offers it to the next bidder; please keep the item ready.`,
      bn: `"${order.itemTitle}": বিজয়ী পেমেন্ট করেননি, তাই বিক্রিটি বাতিল হয়েছে। Zemora পরের বিডারকে দিতে চাইছে, পণ্যটি তৈরি রাখুন।`,
    },
    link: sellerPaths.order(order.id),
    byLetter: true,
  };
  notifyUsers([toSeller], store);
}

function cancelLot(lotId: string, store: Store): void {
  // One value for both fields, so that `cancelledAt` and `updatedAt` are equal.
  const at = new Time(Date.now());
  store.write((batch) =>
    batch.update(lotPath(lotId), {
      status: "cancelled",
      cancelledBy: "admin",
      cancelReason: "The winner did not pay, and nobody else has bid. You can list it again.",
      cancelReasonBn: "বিজয়ী পেমেন্ট করেননি, আর কেউ বিডও করেননি। আবার নিলামে দিতে পারেন।",
      cancelledAt: at,
      updatedAt: at,
    }),
  );
}

/**
 * Offering the lot to the next bidder cancels the winner's order in the browser, which can't
 * write its history.
 */
function recordCancellation(order: Order, before: OrderStatus, store: Store): void {
  const byName = staffNameOf({ uid: order.cancelledBy, read: store.get });
  // The stored order is already cancelled, so `moveOrder` gets the status from before the change.
  // Otherwise the history would show a move from cancelled to cancelled.
  const ended = { id: order.id, status: before };
  store.write((batch) =>
    moveOrder(batch, ended, "cancelled", { by: "admin", byName, now: Date.now() }),
  );
}

/**
 * After a cancelled win, staff offer the lot to the next bidder. If there is none, the seller can
 * list it again.
 */
export function reofferCancelledWin({ id, before, data }: StoredChange, store: Store): void {
  const order = toOrder(id, data);
  // This runs on changes to orders of every kind. An order that was cancelled before is left
  // alone, which also stops the write of `recordCancellation` from starting the whole process
  // again.
  if (order.kind !== "auction" || order.status !== "cancelled" || before?.status === "cancelled") {
    return;
  }
  // Comes before the checks on the lot, because the history is also due when staff have already
  // offered the lot and the function returns early.
  if (before && order.cancelledBy) recordCancellation(order, toOrder(id, before).status, store);
  const lot = storedLot(store, order.itemId);
  // Staff may have offered it in the same write.
  if (lot?.status !== "sold" || lot.currentBidderId !== order.buyerId) return;
  // The winner isn't on the lot's list yet. If A was passed over earlier and B now hasn't paid,
  // both A and B are left out, or B's own bid could be picked again. The longer list is used for
  // this choice and not stored here.
  const passedOver = [...lot.passedOverBidderIds, order.buyerId];
  const next = pickNextBidder(bidsOn(store, lot.id), passedOver);
  if (next) requestNextOffer(order, next, store);
  else cancelLot(lot.id, store);
}
