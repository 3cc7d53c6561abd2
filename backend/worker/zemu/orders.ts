import { accountPaths, sitePaths, withQuery } from "../../../src/base/paths";
import { inboxPhoneKey } from "../../../src/chat/inbox/inbox-thread";
import { withoutArticle } from "../../../src/lib/goods-in-bengali";
import { safeHttpUrl } from "../../../src/lib/links";
import { formatTakaRounded } from "../../../src/lib/money";
import { sumOf } from "../../../src/lib/numbers";
import type { Bilingual } from "../../../src/lib/sentence";
import type { Order } from "../../../src/order/order";
import { orderMoney } from "../../../src/order/order-money";
import { customerRef } from "../../../src/order/order-ref";
import { mustBePaidNow } from "../../../src/order/payable-orders";
import {
  isAt,
  ORDER_STATUSES_TO_SHIP,
  UNPAID_ORDER_STATUSES,
  WITH_COURIER_STATUSES,
} from "../../../src/order/status";
import { trackHeadline } from "../../../src/order/tracking/texts";
import { openOrders } from "../../operations/order/stored-orders";
import { trackedOrder } from "../../operations/order/tracked-order";
import { siteOrigin } from "../../site-origin";
import { namedWords, translatedGoods } from "./goods";
import { anyPhrase, plainText, wordsIn } from "./phrases";
import { consonants } from "./recognise";
import type { Question } from "./topic";

/** Customers ask about a parcel on its way rather than about a newer unpaid order. */
const SEQUENCE = [
  WITH_COURIER_STATUSES,
  ORDER_STATUSES_TO_SHIP,
  UNPAID_ORDER_STATUSES,
  ["delivered"],
] as const;

const WHEN_OR_WHERE = anyPhrase([
  "when|where|wheres|still_in|already_here|already_in|arrive|arrived|delivered|come|coming|status|update|news|how_long|tracking",
  "কবে|কখন|কোথায়|কই|কতদূর|কত_দূর|কতদিন|কত_দিন|আসবে|পাব|পাবো|খবর|আপডেট|ট্র্যাকিং",
  "kobe|kokhon|kothay|koi|kotodur|koto_dur|koto_din|kotodin|asbe|ashbe|pabo|khobor",
]);

const OWES = anyPhrase(["owe|due|unpaid|left_to_pay", "বাকি", "baki"]);

const placeOf = (order: Order): number => SEQUENCE.findIndex((statuses) => isAt(statuses, order));

const MOST_TOLD = 3;

/** The orders of a known customer that aren't completed: what they wait for first, then by age. */
function ordersOf({ customer, store, now }: Question): Order[] {
  const { uid, phoneKey } = customer ?? {};
  if (!uid && !phoneKey) return [];
  return openOrders(store, now)
    .filter(
      (order) =>
        (uid && order.buyerId === uid) ||
        (phoneKey && inboxPhoneKey(order.buyerPhone) === phoneKey),
    )
    .filter((order) => placeOf(order) >= 0 && order.kind !== "deposit")
    .sort((a, b) => placeOf(a) - placeOf(b));
}

const soundOf = (word: string): string => consonants(withoutArticle(word).replace(/s$/, ""));

/**
 * The number of an order in a text, such as "#3YLVWVCA". Without the sign, it needs a digit and a
 * letter.
 */
const orderNumberIn = (text: string): string | undefined =>
  /#[a-z\d]{8}\b|\b(?=[a-z]*\d)(?=\d*[a-z])[a-z\d]{8}\b/i
    .exec(text)?.[0]
    .replace("#", "")
    .toUpperCase();

/** Whether a text names an order by its number or item: "camera", "ghori", or "ব্যাকপ্যাকটা". */
function isNamed(order: Order, text: string): boolean {
  const number = orderNumberIn(text);
  if (number) return customerRef(order) === number;
  const named = wordsIn(`${namedWords(text).join(" ")} ${translatedGoods(text)}`);
  // Short words sound like many others.
  const sounds = named.map(soundOf).filter(({ length }) => length > 2);
  return wordsIn(order.itemTitle).some(
    (word) => word.length > 2 && (named.includes(word) || sounds.includes(soundOf(word))),
  );
}

/** The orders that a message names, or all if it names none. */
function namedOrders(orders: readonly Order[], text: string): readonly Order[] {
  const named = orders.filter((order) => isNamed(order, text));
  return named.length > 0 ? named : orders;
}

/** "Has the camera left Japan?" may be about the camera that the customer has ordered. */
export const namesOwnOrder = (question: Question): boolean =>
  ordersOf(question).some((order) => isNamed(order, question.text));

/** "When will the camera come?" surely is, and so is "Where is #3YLVWVCA?" */
export const asksForOwnOrder = (question: Question): boolean =>
  WHEN_OR_WHERE.test(plainText(question.text)) &&
  (orderNumberIn(question.text) !== undefined || namesOwnOrder(question));

/** So is "How much do I owe for the camera?" */
export const asksForOwnDue = (question: Question): boolean =>
  OWES.test(plainText(question.text)) && namesOwnOrder(question);

const trackPage = (): string => siteOrigin() + sitePaths.trackOrder;

const nameOf = (order: Order): string => `#${customerRef(order)} ${order.itemTitle}`;

/**
 * The status of a known customer's orders, with the courier's tracking page, or where to see the
 * order whose number is given; null if there is neither.
 */
export function ordersText(question: Question): Bilingual | null {
  const ref = orderNumberIn(question.text);
  if (ref && !namesOwnOrder(question)) {
    const page = withQuery(trackPage(), { ref });
    return {
      en: `You see here how far order #${ref} is:\n${page}`,
      bn: `অর্ডার #${ref} কতদূর এসেছে, এখানে দেখুন:\n${page}`,
    };
  }
  const orders = namedOrders(ordersOf(question), question.text).slice(0, MOST_TOLD);
  if (orders.length === 0) return null;
  const lineOf = (order: Order, language: "en" | "bn"): string => {
    const { carrierName = "", trackingNumber = "", trackingUrl = "" } = order.tracking ?? {};
    const courier = [carrierName, trackingNumber].filter(Boolean).join(" ");
    const state = trackHeadline(trackedOrder(order, customerRef(order), "ref"))[language];
    return [`${nameOf(order)}: ${state}`, courier, safeHttpUrl(trackingUrl) ?? ""]
      .filter(Boolean)
      .join("\n");
  };
  const page = trackPage();
  return {
    en: [...orders.map((order) => lineOf(order, "en")), `You can follow it here:\n${page}`].join(
      "\n\n",
    ),
    bn: [...orders.map((order) => lineOf(order, "bn")), `এখানে দেখতে থাকুন:\n${page}`].join("\n\n"),
  };
}

/** Where a customer's orders are, or where to look for them. */
export const trackText = (question: Question): Bilingual =>
  ordersText(question) ?? {
    en: `You can see how far your order is here, with your order number or phone number:\n${trackPage()}`,
    bn: `আপনার অর্ডার কোথায় আছে এখানে দেখুন, অর্ডার নম্বর বা ফোন নম্বর দিয়ে:\n${trackPage()}`,
  };

/** What a known customer has to pay now. Others find it with their order number. */
export function dueText(question: Question): Bilingual {
  const orders = ordersOf(question);
  const due = namedOrders(orders.filter(mustBePaidNow), question.text);
  const dueOf = (order: Order) => orderMoney(order).dueBdt;
  // Who has an account pays there; others need their order number and phone number.
  const page = question.customer?.uid ? siteOrigin() + accountPaths.orders : trackPage();
  if (due.length > 0) {
    const lines = due
      .slice(0, MOST_TOLD)
      .map((order) => `${nameOf(order)}: ${formatTakaRounded(dueOf(order))}`);
    const total = formatTakaRounded(sumOf(due, dueOf));
    const more = due.length - lines.length;
    const others = more > 0 ? { en: [`And ${more} more`], bn: [`আরও ${more}টি অর্ডার`] } : null;
    return {
      en: [
        `You still have to pay ${total} in all:`,
        ...lines,
        ...(others?.en ?? []),
        `Pay here:\n${page}`,
      ].join("\n\n"),
      bn: [
        `আপনার মোট ${total} পেমেন্ট বাকি:`,
        ...lines,
        ...(others?.bn ?? []),
        `এখানে পেমেন্ট করুন:\n${page}`,
      ].join("\n\n"),
    };
  }
  return orders.length > 0
    ? {
        en: `You have nothing to pay at the moment. You see all your orders here:\n${page}`,
        bn: `এখন আপনার কোনো পেমেন্ট বাকি নেই। সব অর্ডার এখানে দেখুন:\n${page}`,
      }
    : {
        en: `With your order number and phone number, you see here what is still to be paid:\n${page}`,
        bn: `অর্ডার নম্বর আর ফোন নম্বর দিলে কত টাকা বাকি, এখানে দেখতে পাবেন:\n${page}`,
      };
}
