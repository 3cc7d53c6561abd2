/*
 * Works out what is open on a customer's orders and writes it as a chat message. dueOf settles the
 * amount of one order, and the filter, the order lines and the total all go through it.
 * paymentSummary picks the wording by the thread's language, then joins greeting, open orders,
 * paid amount, due amount and, if a number is known, how to pay.
 */
import type { InboxThread } from "../../../../chat/inbox/inbox-thread";
import { formatTakaRounded } from "../../../../lib/money";
import { sumOf } from "../../../../lib/numbers";
import { cutText } from "../../../../lib/words";
import type { Customer360, CustomerOrder } from "../../../../staff/customer-record";

/** The open balance of an order. An older back end sends only the total. */
const dueOf = ({ dueBdt, status, totalBdt }: CustomerOrder): number =>
  dueBdt ?? (status.startsWith("awaiting") ? totalBdt : 0);

/**
 * A balance of 0 that was sent counts as settled even while the status is awaiting, because `??`
 * falls back to the total only for null or undefined.
 */
export const unpaidOrders = (orders: readonly CustomerOrder[]): CustomerOrder[] =>
  orders.filter((order) => dueOf(order) > 0);

export const totalDue = (orders: readonly CustomerOrder[]): number => sumOf(orders, dueOf);

type Words = {
  greeting: (name: string) => string;
  paid: string;
  due: string;
  bkash: (number: string) => string;
};

const ENGLISH: Words = {
  // Without a name, `name && …` is the empty string, which gives "Hi, here is…" and not "Hi , here
  // is…".
  greeting: (name) => `Hi${name && ` ${name}`}, here is your Zemora summary:`,
  paid: "Paid so far",
  due: "Due now",
  bkash: (number) => `bKash (Send Money): ${number} — please send the TrxID after paying.`,
};

const BANGLISH: Words = {
  greeting: (name) => (name ? `${name}, apnar Zemora hishab:` : "Apnar Zemora hishab:"),
  paid: "Ekhon porjonto paid",
  due: "Baki",
  bkash: (number) => `bKash (Send Money): ${number} — pay korar por TrxID ta pathaben 🙂`,
};

const BENGALI: Words = {
  greeting: (name) => `${name && `${name}, `}আপনার Zemora হিসাব:`,
  paid: "এ পর্যন্ত পরিশোধ",
  due: "বাকি",
  bkash: (number) => `বিকাশ (Send Money): ${number} — পেমেন্টের পর TrxID টা পাঠাবেন 🙂`,
};

const WORDS: Record<InboxThread["lang"], Words> = { en: ENGLISH, banglish: BANGLISH, bn: BENGALI };

/** A message with paid and open amounts, in the customer's language. */
export function paymentSummary(
  { lang, name }: Pick<InboxThread, "lang" | "name">,
  customer: Pick<Customer360, "name" | "orders" | "stats">,
  /** Number to pay to; empty if unknown. */
  bkashNumber: string,
): string {
  const words = WORDS[lang];
  // The name in the thread goes before the one in the customer record, and only its first word is
  // used: "Mina Rahman" becomes "Mina". If both are empty, split still returns one empty string,
  // and the greetings do without a name.
  const [firstName = ""] = (name || customer.name).trim().split(/\s/);
  const lines = unpaidOrders(customer.orders).map(
    (order) => `• #${order.ref} ${cutText(order.title, 50)} — ${formatTakaRounded(dueOf(order))}`,
  );
  // With nothing open, the order lines drop out, but the paid and due amounts are still stated.
  return [
    words.greeting(firstName),
    ...lines,
    `${words.paid}: ${formatTakaRounded(customer.stats.spentBdt)}`,
    `${words.due}: ${formatTakaRounded(totalDue(customer.orders))}`,
    ...(bkashNumber ? [words.bkash(bkashNumber)] : []),
  ].join("\n");
}
