/*
 * Turns changes and waiting times of orders, price requests and quotations into chat messages for
 * customers. Some functions answer a stored change, while sendReminders goes through stored
 * records and picks those whose age falls within a window. Both ways end in notifyInChat, with an
 * id made of the kind of message and the record, such as `pay-1-` and the order's id. The same ids
 * serve later to cancel a notice or to look up whether it exists, so they must be built alike
 * everywhere.
 */
import { PROFILE } from "../../../src/account/profile";
import { accountPaths } from "../../../src/base/paths";
import type { AgentSettings } from "../../../src/chat/inbox/agent-settings";
import { formatTakaRounded } from "../../../src/lib/money";
import { firstNameOf } from "../../../src/lib/names";
import { asText } from "../../../src/lib/records";
import type { Bilingual } from "../../../src/lib/sentence";
import { DAY_MS, HOUR_MS } from "../../../src/lib/time";
import { accountOf } from "../../../src/order/buyer";
import { suggestUpdateTemplate, type UpdateTemplateKey } from "../../../src/order/customer-updates";
import { buildUpdateIn } from "../../../src/order/customer-updates-in-bengali";
import { type Order, toOrder } from "../../../src/order/order";
import { orderMoney } from "../../../src/order/order-money";
import { customerRef } from "../../../src/order/order-ref";
import { deliveredAtOf } from "../../../src/order/order-stage";
import { splitUnpaidOrders } from "../../../src/order/payable-orders";
import { toPaymentDetails } from "../../../src/order/payment-details";
import { isCodOrder } from "../../../src/order/payment-methods";
import { isAt, type OrderStatus, UNPAID_ORDER_STATUSES } from "../../../src/order/status";
import { updateFactsOf } from "../../../src/order/update-facts";
import { OPEN_LEAD_STATUSES, toQuoteLead } from "../../../src/quotation/quote-lead";
import { quotationLink } from "../../../src/quotation/share-quotation";
import { Time } from "../../platform/values";
import { siteOrigin } from "../../site-origin";
import type { Store, StoredChange } from "../../store";
import { storedAgentSettings } from "../../worker/inbox/settings";
import { movedInParcel, movedTogether, sendsSharedNotice } from "../order/order-name-in-notices";
import { isWithoutMoney } from "../order/schedules";
import { findOrders } from "../order/stored-orders";
import {
  cancelChatNotice,
  flagConversation,
  notifiedAt,
  notifyInChat,
  unflagConversation,
} from "./chat-notices";

const customerOf = ({ id, buyerId, buyerPhone }: Order) => ({
  uid: buyerId,
  phone: buyerPhone,
  orderId: id,
});

/**
 * Writes in the language of the buyer's profile. With `together`, the facts are drawn from those
 * orders as well.
 */
function messageOf(
  store: Store,
  order: Order,
  template: UpdateTemplateKey,
  together?: readonly Order[],
): string {
  // Takes `bank` out of the payment details, so that it isn't among the values handed to the text.
  const { bank: _bank, ...numbers } = toPaymentDetails(
    store.get("config/orderSettings") ?? undefined,
  );
  const { language } = PROFILE(store.get(`v4Users/${order.buyerId}`));
  // The payment details are spread last, so they win over a fact of the same name.
  return buildUpdateIn(language, template, { ...updateFactsOf(order, together), ...numbers });
}

/** Customers get a chat message when an order reaches one of these statuses. */
const TOLD: readonly OrderStatus[] = ["confirmed", "shipped", "delivered"];

/** Sends the customer a chat message about their order's new status, one for a whole parcel. */
export function notifyOfOrderInChat({ id, before, data }: StoredChange, store: Store): void {
  const order = toOrder(id, data);
  const { status } = order;
  // An edit that leaves the status alone ends here: an order that was shipped before and after
  // says nothing, while one going from confirmed to shipped goes on. An order without an earlier
  // state counts as changed.
  if (
    before?.status === status ||
    !TOLD.includes(status) ||
    !storedAgentSettings(store).orderUpdates
  ) {
    return;
  }
  // Cash on delivery has no payment to confirm.
  if (status === "confirmed" && isCodOrder(order)) return;
  const together = movedInParcel(order, store);
  // The text below covers these orders too, so their own notices of this status go. If A and B
  // ship in one parcel and the run for B finds A here, it cancels `shipped-A` and keeps
  // `shipped-B`.
  for (const other of together) {
    if (other.id !== id) cancelChatNotice(store, `${status}-${other.id}`);
  }
  const text = messageOf(store, order, suggestUpdateTemplate(status, orderMoney(order)), together);
  const about = `order update: #${customerRef(order)}`;
  // The status is part of the id, so one order can have separate notices for confirmed, shipped
  // and delivered.
  const news = { id: `${status}-${id}`, customer: customerOf(order), text, about };
  notifyInChat(store, news, Date.now());
}

/**
 * Sends the customer a chat message when their request has a price, and cancels it when they have
 * ordered meanwhile.
 */
export function notifyOfPriceInChat({ id, before, data }: StoredChange, store: Store): void {
  // Leaving "quoted" for whatever other status withdraws the notice, as the price in it no longer
  // stands as an open offer.
  if (before?.status === "quoted" && data.status !== "quoted") {
    cancelChatNotice(store, `price-${id}`);
  }
  // Only the step into "quoted" goes on. Later edits to a request that stays quoted send no second
  // message.
  if (data.status !== "quoted" || before?.status === "quoted") return;
  const total = formatTakaRounded(Number(data.subtotalBdt) || 0);
  const scope = data.shippingBdt
    ? { en: " in all, delivered in Bangladesh", bn: ", বাংলাদেশে ডেলিভারিসহ" }
    : { en: "", bn: "" };
  const title = asText(data.productTitle);
  const link = `${siteOrigin()}${accountPaths.quote(id)}`;
  // While proxyLinksAuto is off the notice carries byHand. While it is on the field is left out
  // altogether, because spreading `false` adds nothing.
  notifyInChat(
    store,
    {
      id: `price-${id}`,
      customer: { uid: asText(data.buyerId), phone: asText(data.buyerPhone) },
      text: {
        en: `“${title}” comes to ${total}${scope.en}. See it and order here:\n${link}`,
        bn: `“${title}”-এর দাম ${total}${scope.bn}। এখানে দেখে অর্ডার করুন:\n${link}`,
      },
      about: "the price of their Zem Proxy request",
      ...(!storedAgentSettings(store).proxyLinksAuto && { byHand: true }),
    },
    Date.now(),
  );
}

/** Cancels payment reminders once the order is paid or cancelled. */
export function cancelPaymentReminders({ id, data }: StoredChange, store: Store): void {
  const order = toOrder(id, data);
  // The reminders stay only while both hold: the status is an unpaid one and isWithoutMoney is
  // true. If either ends, the cancelling below runs.
  if (isAt(UNPAID_ORDER_STATUSES, order) && isWithoutMoney(order)) return;
  for (const count of [1, 2]) cancelChatNotice(store, `pay-${count}-${id}`);
  // Only the second reminder flags the conversation, so without it there is no flag of this kind
  // to lift.
  if (notifiedAt(store, `pay-2-${id}`) > 0) {
    unflagConversation(store, customerOf(order), stillUnpaid(order));
  }
}

/**
 * Flagging and unflagging both take their reason from here, so that the two calls name the same
 * one for the same order.
 */
const stillUnpaid = (order: Order): string =>
  `#${customerRef(order)} is still unpaid after two reminders.`;

/** Reminds customers to pay. The second reminder also alerts the team. */
function remindOfPayment(store: Store, now: number): void {
  const unpaid = findOrders(store, {
    field: "status",
    op: "in",
    value: [...UNPAID_ORDER_STATUSES],
  });
  for (const order of splitUnpaidOrders(unpaid).payable.filter(isWithoutMoney)) {
    const age = now - order.createdAt;
    // The first reminder's own record decides which one is next, so no counter is kept on the
    // order.
    const count = notifiedAt(store, `pay-1-${order.id}`) > 0 ? 2 : 1;
    // With no first reminder yet, an order 13 hours old passes. At 20 hours, with the first one
    // kept, count is 2 and it waits until 36. Past 72 hours neither is sent.
    if (age < (count === 1 ? 12 : 36) * HOUR_MS || age > 3 * DAY_MS) continue;
    if (!sendsSharedNotice(order, store)) continue;
    const customer = customerOf(order);
    const text = messageOf(store, order, "payment_reminder", movedTogether(order, store));
    const about = `payment reminder: #${customerRef(order)}`;
    const news = { id: `pay-${count}-${order.id}`, customer, text, about, isFollowUp: true };
    const isTold = notifyInChat(store, news, now);
    // The count stays at 2 on later runs, so isTold is what ties the flag to the run in which the
    // notice was accepted.
    if (isTold && count === 2) flagConversation(store, customer, stillUnpaid(order));
  }
}

/** Guests have no page for reviews, so they answer in the chat. */
const askHere = ({ itemTitle }: Order): Bilingual => ({
  en: `Thank you for shopping with Zemora! How are you finding “${itemTitle}”? Just reply here: a few words or a photo help us.`,
  bn: `Zemora থেকে কেনার জন্য ধন্যবাদ! “${itemTitle}” কেমন লাগছে? এখানেই লিখুন, দু-এক কথা বা একটি ছবি দিলেই হবে।`,
});

/** Asks for a review two days after the delivery. */
function askForReviews(store: Store, now: number): void {
  for (const order of findOrders(store, { field: "status", op: "==", value: "delivered" })) {
    const since = now - deliveredAtOf(order);
    // The upper limit keeps old deliveries out: when the setting is first switched on, an order
    // delivered a month ago gets no request.
    if (since < 2 * DAY_MS || since > 4 * DAY_MS) continue;
    const text = accountOf(order) ? messageOf(store, order, "thank_you") : askHere(order);
    const about = `thank-you and review: #${customerRef(order)}`;
    const news = { id: `review-${order.id}`, text, about, isFollowUp: true };
    notifyInChat(store, { ...news, customer: customerOf(order) }, now);
  }
}

/** Asks once whether the customer still wants a quotation. */
function askAboutQuotations(store: Store, now: number): void {
  // The query already leaves out leads older than three days, and flatMap drops those that
  // toQuoteLead gives nothing for.
  const leads = store
    .find({
      collection: "proxyQuoteLeads",
      where: [{ field: "createdAt", op: ">=", value: new Time(now - 3 * DAY_MS) }],
    })
    .flatMap(({ id, data }) => toQuoteLead(id, data) ?? []);
  for (const { id, quoteId, name, phone, uid, status, ordered, totalBdt, createdAtMs } of leads) {
    const age = now - createdAtMs;
    const isOpen = !ordered && OPEN_LEAD_STATUSES.includes(status);
    // A lead needs a phone number, even if it has a uid. One that is 30 hours old passes if still
    // open and not ordered; at 10 hours it waits for a later run.
    if (!phone || !isOpen || age < DAY_MS || age > 3 * DAY_MS) continue;
    const [firstName, total, link] = [
      firstNameOf(name),
      formatTakaRounded(totalBdt),
      quotationLink(quoteId),
    ];
    // The name may be empty: English then says "Hello there", and Bengali starts without a name or
    // comma.
    const text = {
      en: `Hello ${firstName || "there"}, here is your quotation once more: ${total} in all. ${link}\nShall we order it for you?`,
      bn: `${firstName && `${firstName}, `}আপনার কোটেশনটি আবার দিলাম, সর্বমোট ${total}: ${link}\nআমরা কি অর্ডারটি করে দেব?`,
    };
    const about = "follow-up of their quotation";
    notifyInChat(
      store,
      { id: `quote-${id}`, customer: { uid, phone }, text, about, isFollowUp: true },
      now,
    );
  }
}

/**
 * Pairs each setting with the reminder it switches. A new reminder needs an entry here, or
 * sendReminders won't run it.
 */
const REMINDERS: [switchedBy: keyof AgentSettings, remind: (store: Store, now: number) => void][] =
  [
    ["payReminders", remindOfPayment],
    ["reviewRequests", askForReviews],
    ["quoteFollowups", askAboutQuotations],
  ];

/** Sends the reminders that the owners have enabled. */
export function sendReminders(store: Store, now = Date.now()): void {
  const settings = storedAgentSettings(store);
  for (const [switchedBy, remind] of REMINDERS) if (settings[switchedBy]) remind(store, now);
}
