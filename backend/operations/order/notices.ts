/*
 * Turns changes of a stored order into notices for its buyer and seller. The notifyOf functions
 * rebuild the order from a StoredChange, decide whether the change is news, and hand finished
 * notices to notifyUsers. For a new status, noticesOf picks a builder, which joins short sentences
 * in English and Bengali; an empty string stands for a sentence that doesn't apply. Orders that
 * moved together are summed up for the buyer, and sendsSharedNotice decides which of them carries
 * the shared notice. Nothing is remembered here: whether something was told before is judged from
 * the order's earlier state and its history.
 */
import { NOTIFICATION_KINDS, type NotificationKind } from "../../../src/account/notification-kinds";
import { buyerOrderPath, sellerPaths } from "../../../src/base/paths";
import { formatShortBengaliDate, formatShortDate } from "../../../src/lib/dhaka-dates";
import { formatTakaRounded } from "../../../src/lib/money";
import { sumOf } from "../../../src/lib/numbers";
import { ownValue } from "../../../src/lib/records";
import {
  type Bilingual,
  inBoth,
  joinSentences,
  type Sentence,
  untranslated,
} from "../../../src/lib/sentence";
import { HOUR_MS, MINUTE_MS } from "../../../src/lib/time";
import { clipText, endSentence } from "../../../src/lib/words";
import { CANCEL_REASON_TEXTS } from "../../../src/order/cancel-reasons";
import { isPaidWithoutAddress } from "../../../src/order/delivery-details";
import { itemWithOption } from "../../../src/order/item-with-option";
import { type Order, toOrder } from "../../../src/order/order";
import { dueOf, orderMoney } from "../../../src/order/order-money";
import { customerRef } from "../../../src/order/order-ref";
import { isPaymentBeingChecked, mustBePaidNow } from "../../../src/order/payable-orders";
import { isCodOrder } from "../../../src/order/payment-methods";
import { isOnWayToOffice } from "../../../src/order/receipt";
import {
  type FULFILLMENT_STATUSES,
  isAt,
  ORDER_STATUSES_TO_SHIP,
  type StatusTable,
} from "../../../src/order/status";
import { recordedPreviousStatus } from "../../../src/order/status-history";
import { shipByDeadline } from "../../../src/seller/orders/fulfilment";
import type { Store, StoredChange } from "../../store";
import { dropStepLetters } from "../account/letter-queue";
import type { StoredNotice } from "../account/notifications";
import { notifyUsers } from "../account/notify-users";
import { askToPay, itemRows } from "./ask-to-pay";
import { movedTogether, orderNameInNotices, sendsSharedNotice } from "./order-name-in-notices";
import { refundPromise } from "./refund-promise";
import { findOrders, storedOrder } from "./stored-orders";

/**
 * What a builder has to supply. The recipient and the link are added by forBuyer or forSeller.
 */
type Words = Omit<StoredNotice, "userId" | "link">;

const isShop = ({ kind }: Order): boolean => kind === "shop";

/**
 * The recipient, the reference and the link come after the spread, so the words can't replace
 * them.
 */
export const forBuyer = (order: Order, words: Words): StoredNotice => ({
  ...words,
  userId: order.buyerId,
  ref: customerRef(order),
  link: buyerOrderPath(order),
});

export const forSeller = (order: Order, words: Words): StoredNotice => ({
  ...words,
  userId: order.sellerId,
  ref: customerRef(order),
  link: sellerPaths.order(order.id),
});

/** The notice for each step: its kind and the end of its text. */
const STEPS: StatusTable<typeof FULFILLMENT_STATUSES, [type: NotificationKind, text: Bilingual]> = {
  processing: ["shop_order_processing", { en: "is being prepared.", bn: "প্যাক করা হচ্ছে।" }],
  ready_to_ship: [
    "shop_ready_to_ship",
    { en: "is packed and waits for the courier.", bn: "প্যাক হয়েছে, কুরিয়ারের অপেক্ষায় আছে।" },
  ],
  shipped: ["shop_shipped", { en: "is on its way.", bn: "পাঠানো হয়েছে।" }],
  in_transit: ["shop_in_transit", { en: "is on the way to you.", bn: "আপনার কাছে আসছে।" }],
  delivered: [
    "shop_delivered",
    {
      en: "was delivered. We hope you love it!",
      bn: "ডেলিভারি হয়েছে। আশা করি আপনার ভালো লাগবে!",
    },
  ],
};

/** The same for orders from Japan, with a separate title. */
const STEPS_FROM_JAPAN: StatusTable<
  typeof FULFILLMENT_STATUSES,
  [title: Bilingual, text: Bilingual] | null
> = {
  processing: [
    { en: "Bought in Japan", bn: "জাপানে কেনা হয়েছে" },
    {
      en: "was bought and comes to our office in Japan first.",
      bn: "কেনা হয়েছে, আগে জাপানে আমাদের অফিসে আসবে।",
    },
  ],
  ready_to_ship: [
    { en: "Ready to leave Japan", bn: "জাপান থেকে পাঠানোর জন্য তৈরি" },
    {
      en: "is packed for the trip to Bangladesh.",
      bn: "বাংলাদেশে পাঠানোর জন্য প্যাক হয়েছে।",
    },
  ],
  shipped: [
    { en: "On its way from Japan", bn: "জাপান থেকে পাঠানো হয়েছে" },
    { en: "has left Japan for Bangladesh.", bn: "জাপান থেকে বাংলাদেশে রওনা হয়েছে।" },
  ],
  in_transit: [
    { en: "Arrived in Bangladesh", bn: "বাংলাদেশে পৌঁছেছে" },
    {
      en: "has reached Bangladesh and is on the way to you.",
      bn: "বাংলাদেশে পৌঁছেছে, এখন আপনার কাছে আসছে।",
    },
  ],
  delivered: null,
};

/** A lot sold from Japan is first sent to the Japan office. */
const TO_OUR_OFFICE = {
  en: "is on its way to our office in Japan, which checks it and sends it to you.",
  bn: "জাপানে আমাদের অফিসে আসছে। সেখানে যাচাই করে আপনাকে পাঠাব।",
};

/** Such a lot whose seller never marked it as shipped. */
const AT_OUR_OFFICE = {
  en: "is at our office in Japan, which sends it to you next.",
  bn: "জাপানে আমাদের অফিসে এসেছে। এবার আপনাকে পাঠাব।",
};

/** The sum due after an advance; empty when everything is paid, or reported as paid. */
function restToPay(orders: readonly Order[]): Sentence {
  // Orders whose payment is being checked are left out, so nobody is asked to pay twice. With 500
  // due on one order and 300 on another that is being checked, the text asks for 500.
  const restBdt = dueOf(orders.filter((order) => !isPaymentBeingChecked(order)));
  if (restBdt <= 0) return "";
  const rest = formatTakaRounded(restBdt);
  return { en: `Still to pay before delivery: ${rest}.`, bn: `ডেলিভারির আগে বাকি আছে ${rest}।` };
}

function stepNotices(order: Order): StoredNotice[] {
  const step = STEPS[order.status];
  // A status without an entry, such as one that still waits for payment, has no notice here.
  if (!step) return [];
  const [type, ownText] = step;
  // Null for a delivered order and undefined for other kinds both lead to the general texts below.
  // A delivered order from Japan is therefore announced like one from a shop.
  const fromJapan = order.kind === "proxy" ? STEPS_FROM_JAPAN[order.status] : undefined;
  // A payout without a shipped step means that the lot is already at the office. This text is used
  // only if isOnWayToOffice holds.
  const officeText = order.japanSale?.payout ? AT_OUR_OFFICE : TO_OUR_OFFICE;
  const [title, text] = fromJapan ?? [
    NOTIFICATION_KINDS[type],
    isOnWayToOffice(order) ? officeText : ownText,
  ];
  const { carrierName, trackingNumber } = order.tracking ?? {};
  // The number is required and the carrier isn't: the result is "Zem Logistics · ZL-1." or just
  // "ZL-1.", but a carrier without a number gives nothing.
  const courier =
    order.status === "shipped" && trackingNumber
      ? `${[carrierName, trackingNumber].filter(Boolean).join(" · ")}.`
      : "";
  // The rest is mentioned only in the last step before delivery, and not for Cash on Delivery,
  // where the courier collects it.
  const rest = order.status === "in_transit" && !isCodOrder(order) ? restToPay([order]) : "";
  const moved = { en: `${order.itemTitle} ${text.en}`, bn: `${order.itemTitle}: ${text.bn}` };
  // The letter gets the item apart from the note, so the sentence about the move isn't in it.
  // itemId is the ID by which notifyOfMove drops letters of earlier steps.
  const letterStep = {
    item: order.itemTitle,
    itemId: order.id,
    note: joinSentences(courier, rest),
  };
  const words = {
    title,
    body: joinSentences(moved, courier, rest),
    step: letterStep,
    byLetter: true,
  };
  // Only shop orders keep the type of their step. Others are sent as order_updated, though their
  // title still tells the step.
  return [forBuyer(order, { type: isShop(order) ? type : "order_updated", ...words })];
}

function nextOfConfirmed(order: Order): Bilingual {
  // A missing address comes first, for both kinds of order, because the buyer has to act on it.
  if (isPaidWithoutAddress(order)) {
    return { en: "Now tell us where to deliver it.", bn: "এবার জানান, কোন ঠিকানায় পাঠাব।" };
  }
  return order.kind === "proxy"
    ? { en: "Zemora is buying it in Japan now.", bn: "Zemora এখন জাপানে কিনছে।" }
    : { en: "The seller prepares it now.", bn: "বিক্রেতা এখন প্যাক করছেন।" };
}

function received(orders: readonly Order[]): Sentence {
  // Adds up all orders given, so 500 on one and 300 on another become one sentence about ৳800. It
  // starts in lower case because it follows the order's name and a colon.
  const receivedBdt = sumOf(orders, (order) => orderMoney(order).receivedBdt);
  if (receivedBdt <= 0) return "";
  const sum = formatTakaRounded(receivedBdt);
  return { en: `we have received ${sum}.`, bn: `${sum} পেয়েছি।` };
}

/** Asks the seller to pack. One letter lists all items of the parcel. */
function packingTask(order: Order, title: Bilingual) {
  // The date by which to ship comes from shipByDeadline, and the same note is used in the notice
  // and in the letter.
  const [item, { quantity }, by] = [itemWithOption(order), order, shipByDeadline(order)];
  const note = {
    en: `Pack it and hand it to the courier by ${formatShortDate(by)}.`,
    bn: `প্যাক করে ${formatShortBengaliDate(by)} তারিখের মধ্যে কুরিয়ারকে দিন।`,
  };
  const what = { en: `${item}, ${quantity} pcs`, bn: `${item}, ${quantity}টি` };
  return {
    title: { en: `${title.en}: start packing`, bn: `${title.bn}, এবার প্যাক করুন` },
    body: { en: `${what.en}. ${note.en}`, bn: `${what.bn}। ${note.bn}` },
    step: { item: `${item} × ${quantity}`, itemId: order.id, note },
    byLetter: true,
  };
}

/**
 * The buyer's part covers all orders that moved together, while the seller's covers this parcel
 * alone. With Cash on Delivery the sentences about money received and money due are left out, and
 * the title speaks of the order and not of a payment.
 */
function confirmedNotices(order: Order, store: Store): StoredNotice[] {
  const isCod = isCodOrder(order);
  const type = isShop(order) ? "shop_payment_confirmed" : "order_confirmed";
  const title = isCod
    ? { en: "Order confirmed", bn: "অর্ডার কনফার্ম হয়েছে" }
    : NOTIFICATION_KINDS[type];
  const name = orderNameInNotices(order, store);
  // The sums have to cover the same orders as the shared notice. Otherwise the buyer of two
  // parcels would read about the money for one.
  const together = movedTogether(order, store);
  const body = joinSentences(
    inBoth((say) => `${say(name)}:`),
    isCod ? "" : received(together),
    nextOfConfirmed(order),
    isCod ? "" : restToPay(together),
  );
  return [
    forBuyer(order, { type, title, body, byLetter: true }),
    forSeller(order, { type, ...packingTask(order, title) }),
  ];
}

const ASK_US = { en: "Write to us if you have a question.", bn: "প্রশ্ন থাকলে আমাদের লিখুন।" };

function cancelReasonOf({ cancelReason, cancelNote }: Order): Bilingual {
  const note = endSentence(cancelNote.trim());
  const typed = note ? { en: `Reason: ${note}`, bn: `কারণ: ${note}` } : ASK_US;
  // A known reason wins over a typed note, and without either the buyer is invited to write.
  // payment_overdue, for example, needs no note.
  return ownValue(CANCEL_REASON_TEXTS, cancelReason) ?? typed;
}

/** What became of a reported payment that has never arrived. */
function lostPayment({ paymentCheck }: Order): Sentence {
  const { status, trxId } = paymentCheck ?? {};
  // Any other status, or no check at all, adds no sentence. Money that was found is not called
  // lost.
  if (status !== "waiting" && status !== "missing") return "";
  return {
    en: `We found no payment with the transaction ID ${trxId}. If you have sent money, write to us, and it comes back.`,
    bn: `ট্রানজেকশন আইডি ${trxId} দিয়ে কোনো পেমেন্ট পাইনি। টাকা পাঠিয়ে থাকলে আমাদের লিখুন, ফেরত দেব।`,
  };
}

/** The seller was told to pack it, so a letter has to stop the parcel. */
function endedBeforeShipping(order: Order): boolean {
  // If the earlier status isn't recorded, no letter is sent. A refund after "processing" sends
  // one, a refund after "shipped" doesn't.
  const status = recordedPreviousStatus(order);
  return status !== undefined && isAt(ORDER_STATUSES_TO_SHIP, { status });
}

function cancelledNotices(order: Order, store: Store): StoredNotice[] {
  const type = isShop(order) ? "shop_order_cancelled" : "order_cancelled";
  const [name, item] = [orderNameInNotices(order, store), itemWithOption(order)];
  // The reason comes before the money. The promise of a refund covers all orders cancelled
  // together, because the buyer gets one notice for them.
  const body = joinSentences(
    { en: `${name.en} was cancelled.`, bn: `${name.bn} বাতিল হয়েছে।` },
    cancelReasonOf(order),
    lostPayment(order),
    refundPromise(movedTogether(order, store)),
  );
  // Decides both the urgent title and the letter, so that the two go together. Otherwise the
  // seller gets only a notice without a title of its own.
  const isStopped = endedBeforeShipping(order);
  const title = isStopped
    ? {
        en: `Do not ship ${clipText(item, 40)}: order cancelled`,
        bn: `${clipText(item, 40)} আর পাঠাবেন না: অর্ডার বাতিল`,
      }
    : undefined;
  const toSeller = { en: `${item}: do not ship it.`, bn: `${item}: এটি আর পাঠাবেন না।` };
  return [
    forBuyer(order, { type, body, byLetter: true }),
    forSeller(order, { type, title, body: toSeller, byLetter: isStopped }),
  ];
}

/** Only for the seller: the buyer gets a separate notice about the money. */
function refundedNotices(order: Order): StoredNotice[] {
  const { itemTitle, refundedBdt } = order;
  const type = isShop(order) ? "shop_order_refunded" : "order_refunded";
  // One answer governs the title, the sentence "Do not ship it." and the letter.
  const byLetter = endedBeforeShipping(order);
  const title = byLetter
    ? {
        en: `Do not ship ${clipText(itemTitle, 40)}: order refunded`,
        bn: `${clipText(itemTitle, 40)} আর পাঠাবেন না: টাকা ফেরত দেওয়া হয়েছে`,
      }
    : undefined;
  const stop = byLetter ? { en: "Do not ship it.", bn: "এটি আর পাঠাবেন না।" } : "";
  // Nothing was paid, for instance when a Cash on Delivery parcel was refused.
  const body =
    refundedBdt > 0
      ? {
          en: `Zemora refunded the buyer of ${itemTitle}.`,
          bn: `${itemTitle}: Zemora ক্রেতাকে টাকা ফেরত দিয়েছে।`,
        }
      : {
          en: `${itemTitle}: this order has ended, and nothing was paid for it.`,
          bn: `${itemTitle}: অর্ডারটি শেষ হয়েছে, এর জন্য কোনো টাকা দেওয়া হয়নি।`,
        };
  return [forSeller(order, { type, title, body: joinSentences(body, stop), byLetter })];
}

function noticesOf(order: Order, store: Store): StoredNotice[] {
  // Statuses not named here go to stepNotices, which returns an empty list for those it doesn't
  // know.
  switch (order.status) {
    case "confirmed":
      return confirmedNotices(order, store);
    case "cancelled":
      return cancelledNotices(order, store);
    case "refunded":
      return refundedNotices(order);
    case "completed":
      // The seller hears of a completed order only if receivedAt is set. Without it the order was
      // completed without a recorded receipt, and no notice goes out.
      return order.receivedAt
        ? [forSeller(order, { type: "order_received", body: untranslated(order.itemTitle) })]
        : [];
    default:
      return stepNotices(order);
  }
}

/** The next step after the checkout, when the customer doesn't have to pay now. */
function afterOrdering(order: Order, store: Store): Words {
  const type = "shop_order_created";
  const ref = customerRef(order);
  // The cash and the rows cover all parcels of the checkout that moved together, since the buyer
  // gets one notice for them.
  const orders = movedTogether(order, store);
  const cash = formatTakaRounded(dueOf(orders));
  // The customs check goes first: until it is decided, the buyer is asked not to pay, and no sum
  // is named.
  const next =
    order.customsCheck === "pending"
      ? {
          en: "We check first whether it may be brought to Bangladesh. Please don't pay yet.",
          bn: "পণ্যটি বাংলাদেশে আনা যাবে কি না, আগে দেখে নিচ্ছি। এখনই পেমেন্ট করবেন না।",
        }
      : {
          en: `Zemora calls you to confirm it. You pay the courier ${cash} in cash.`,
          bn: `কনফার্ম করতে Zemora ফোন করবে। কুরিয়ারকে ক্যাশ দেবেন ${cash}।`,
        };
  return {
    type,
    body: { en: `Order #${ref}. ${next.en}`, bn: `অর্ডার #${ref}। ${next.bn}` },
    rows: itemRows(orders),
  };
}

/**
 * Accounts can be created with a stranger's email address, so the number of emails is limited.
 */
const MOST_LETTERS = 20;

/**
 * Counts purchases and not parcels, because orders with the same customerRef are one entry in the
 * set. The new order is stored by now and counts itself: with 20 purchases in the hour the letter
 * still goes out, and the 21st gets none.
 */
function hasOrderedOften({ buyerId, createdAt }: Order, store: Store): boolean {
  const own = findOrders(store, { field: "buyerId", op: "==", value: buyerId });
  // The hour is measured back from this order's creation and not from the present time, so a late
  // run counts the same earlier orders.
  const latest = own.filter((order) => createdAt - order.createdAt < HOUR_MS);
  return new Set(latest.map(customerRef)).size > MOST_LETTERS;
}

/** Notifies buyer and seller of a new order, but not of samples and imports. */
export function notifyOfNewOrder({ id, data }: StoredChange, store: Store): void {
  const order = toOrder(id, data);
  // Orders that staff made in a chat are discussed there.
  const isOrdered = isShop(order) || (order.kind === "proxy" && order.source === "");
  // An order without anything to pay is confirmed at once, which has its own notice.
  const isConfirmed = storedOrder(store, id)?.status !== order.status;
  // A change that is processed more than a minute after the order was made is no longer announced
  // as new.
  if (!isOrdered || isConfirmed || Date.now() - order.createdAt > MINUTE_MS) return;
  const item = itemWithOption(order);
  // Too many purchases stop only the letter. The notice itself is still passed on.
  const toBuyer = forBuyer(order, {
    ...(mustBePaidNow(order) ? askToPay(order, store) : afterOrdering(order, store)),
    byLetter: !hasOrderedOften(order, store),
  });
  const toSeller = forSeller(order, {
    type: "shop_new_order",
    body: {
      en: `${item}, ${order.quantity} pcs. Wait with the parcel until Zemora confirms it.`,
      bn: `${item}, ${order.quantity}টি। Zemora কনফার্ম না করা পর্যন্ত পাঠাবেন না।`,
    },
  });
  // The buyer gets one notice for the checkout, but a shop's seller gets one for each parcel.
  // Orders from Japan have no seller's notice here.
  const notices = [
    ...(sendsSharedNotice(order, store) ? [toBuyer] : []),
    ...(isShop(order) ? [toSeller] : []),
  ];
  notifyUsers(notices, store);
}

/** True when staff undid a step, or repeat one that they had undone. */
const isOldNews = (order: Order, before: Order): boolean =>
  order.undoLog.length > before.undoLog.length ||
  before.fulfillmentHistory.some(({ newStatus }) => newStatus === order.status);

/** Notifies buyer and seller of an order's new status. */
export function notifyOfMove({ id, before, data }: StoredChange, store: Store): void {
  const order = toOrder(id, data);
  // The bid notifies about its deposit.
  if (before?.status === data.status || order.kind === "deposit") return;
  // Has to come before the check for old news: when staff undo a step, its waiting letter must be
  // dropped although no new notice follows.
  dropStepLetters(id, [order.buyerId, order.sellerId], store);
  // An order that was just created has no earlier state and goes on, so one that starts as
  // confirmed is still announced.
  if (before && isOldNews(order, toOrder(id, before))) return;
  // Only these two notices speak for a whole checkout. Other steps are told for each parcel,
  // because parcels can travel separately.
  const isRepeat =
    ["confirmed", "cancelled"].includes(order.status) && !sendsSharedNotice(order, store);
  const notices = noticesOf(order, store);
  // A repeat is dropped for the buyer alone. The seller of each parcel still has to hear of it.
  notifyUsers(isRepeat ? notices.filter(({ userId }) => userId !== order.buyerId) : notices, store);
}

/**
 * Notifies the buyer that an item reached the Japan office. If it was weighed at the same moment,
 * the notice about the weight is enough.
 */
export function notifyOfArrival({ id, before, data }: StoredChange, store: Store): void {
  const order = toOrder(id, data);
  // Goes out only when the arrival is first recorded, not for an order that is created with it or
  // changed again later.
  if (!before || before.japanArrivedAt || !order.japanArrivedAt || order.weighIn) return;
  const title = { en: "Arrived at our office in Japan", bn: "জাপানে আমাদের অফিসে এসেছে" };
  const body = {
    en: `${order.itemTitle} has arrived. We weigh it and pack it for Bangladesh next.`,
    bn: `${order.itemTitle}: এসে গেছে। এবার ওজন করে বাংলাদেশের জন্য প্যাক করব।`,
  };
  notifyUsers([forBuyer(order, { type: "order_updated", title, body })], store);
}

/**
 * Notifies the buyer that too little money arrived. For several orders, only the first sends the
 * notice.
 */
export function notifyOfMissingMoney({ id, before, data }: StoredChange, store: Store): void {
  const order = toOrder(id, data);
  const { paymentCheck: check } = order;
  const known = before && toOrder(id, before).paymentCheck;
  // A short payment is told once for each transaction. Another transaction that is also short
  // causes a new notice.
  const isKnown = known?.verdict === "short" && known.trxId === check?.trxId;
  // The check lists all orders that it covers, and only the first in that list speaks for them.
  if (check?.verdict !== "short" || check.orderIds[0] !== id || isKnown) return;
  // The order started, so the money was enough for now.
  if (before?.status !== data.status) return;
  // A sum that isn't known counts as 0, so the whole expected sum is missing. With 1,000 received
  // of 1,080 expected, the notice names ৳1,000 found and ৳80 missing.
  const received = check.receivedBdt ?? 0;
  const [found, missing] = [received, check.expectedBdt - received].map(formatTakaRounded);
  const ref = customerRef(order);
  const body = {
    en: `Order #${ref}: we found ${found}, and ${missing} is still missing. Please send the rest and report it on the order's page.`,
    bn: `অর্ডার #${ref}: ${found} পেয়েছি, আরও ${missing} বাকি আছে। বাকি টাকা পাঠিয়ে অর্ডারের পেজে জানান।`,
  };
  notifyUsers([forBuyer(order, { type: "payment_incomplete", body, byLetter: true })], store);
}
