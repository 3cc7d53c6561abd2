import type { Bilingual, Sentence } from "../lib/sentence";

/**
 * Where a method is offered:
 * - "send": customers order with it, send the money themselves and report it, and the back end looks
 *   for it among the money that arrives;
 * - "courier": customers order with it and pay at the door;
 * - "record": staff write down money that they have received so;
 * - "payout": customers get money from their wallet so.
 */
type Use = "send" | "courier" | "record" | "payout";

type Method = {
  /** What it is sent to, or what it is. */
  kind: "phone" | "bank" | "cash" | "card" | "other";
  label: Bilingual;
  /** Where the question is how somebody has paid; the label unless given. */
  short?: Bilingual;
  /** What people have there; the label unless given. */
  account?: Bilingual;
  /** What buyers read at the checkout. */
  hint?: Bilingual;
  /** The picture by which people know it. */
  mark?: string;
  uses: readonly Use[];
};

/** Every way to pay, in the order in which people choose: all types, choices and names follow. */
const METHODS = {
  bkash: {
    kind: "phone",
    label: { en: "bKash", bn: "বিকাশ" },
    mark: "/images/brands/bkash.webp",
    hint: {
      en: "Send Money after you place the order, then enter the TrxID — it confirms automatically.",
      bn: "অর্ডার করার পর সেন্ড মানি করুন, তারপর TrxID দিন — নিজে থেকেই কনফার্ম হবে।",
    },
    uses: ["send", "record", "payout"],
  },
  nagad: {
    kind: "phone",
    label: { en: "Nagad", bn: "নগদ" },
    mark: "/images/brands/nagad.webp",
    hint: {
      en: "Send Money after you place the order, then enter the TrxID.",
      bn: "অর্ডার করার পর সেন্ড মানি করুন, তারপর TrxID দিন।",
    },
    uses: ["send", "record", "payout"],
  },
  rocket: { kind: "phone", label: { en: "Rocket", bn: "রকেট" }, uses: ["payout"] },
  bank: {
    kind: "bank",
    label: { en: "Bank transfer", bn: "ব্যাংক ট্রান্সফার" },
    short: { en: "Bank", bn: "ব্যাংক" },
    account: { en: "Bank account", bn: "ব্যাংক অ্যাকাউন্ট" },
    hint: {
      en: "Transfer to Zemora’s bank account, then enter the reference number.",
      bn: "Zemora-র ব্যাংক অ্যাকাউন্টে টাকা পাঠান, তারপর রেফারেন্স নম্বর দিন।",
    },
    uses: ["send", "record", "payout"],
  },
  cod: {
    kind: "cash",
    label: { en: "Cash on Delivery", bn: "ক্যাশ অন ডেলিভারি" },
    hint: {
      en: "Pay the courier in cash. Zemora calls you to confirm the order first.",
      bn: "কুরিয়ারকে নগদ টাকা দিন। আগে Zemora ফোন করে অর্ডার কনফার্ম করবে।",
    },
    uses: ["courier"],
  },
  cash: { kind: "cash", label: { en: "Cash", bn: "ক্যাশ" }, uses: ["record"] },
  card: { kind: "card", label: { en: "Card", bn: "কার্ড" }, uses: ["record"] },
  other: { kind: "other", label: { en: "Other", bn: "অন্যান্য" }, uses: ["record"] },
} as const satisfies Record<string, Method>;

type Methods = typeof METHODS;

type KeyFor<U extends Use> = {
  [Key in keyof Methods]: Extract<Methods[Key]["uses"][number], U> extends never ? never : Key;
}[keyof Methods];

const keysFor = <U extends Use>(...uses: U[]): KeyFor<U>[] =>
  Object.entries<Method>(METHODS)
    .filter(([, method]) => uses.some((use) => method.uses.includes(use)))
    .map(([key]) => key as KeyFor<U>);

/** How a shop order can be paid. */
export const SHOP_PAYMENT_OPTIONS = keysFor("send", "courier").map((id) => ({
  id,
  ...METHODS[id],
}));

export type PaymentMethod = KeyFor<"send" | "courier">;

/** How customers can send money by hand. */
export const REPORT_METHODS = keysFor("send").map((key) => {
  const method: Method = METHODS[key];
  return { key, short: method.label, ...method };
});

export type ReportMethod = KeyFor<"send">;

/** How money can have come that staff record. */
export const PAYMENT_METHODS = keysFor("record").map((key) => ({ key, ...METHODS[key] }));

export type PaymentMethodKey = KeyFor<"record">;

/** Where money from a customer's wallet can go. */
export const WITHDRAW_METHODS = keysFor("payout").map((key) => {
  const { kind, label, account = label }: Method = METHODS[key];
  return { key, kind, label: account };
});

export type WithdrawMethod = KeyFor<"payout">;

/** Those that are sent to a phone number. */
export type PhoneMethod = {
  [Key in ReportMethod]: Methods[Key]["kind"] extends "phone" ? Key : never;
}[ReportMethod];

export const PHONE_METHODS = REPORT_METHODS.filter(
  (method): method is typeof method & { key: PhoneMethod } => method.kind === "phone",
);

export const PHONE_NAMES: string[] = PHONE_METHODS.map(({ label }) => label.en);

/** What customers send money with, as sentences name it. */
export const SEND_NAMES = {
  en: REPORT_METHODS.map(({ kind, short: { en } }) => (kind === "bank" ? en.toLowerCase() : en)),
  bn: REPORT_METHODS.map(({ short }) => short.bn),
};

/** How an order is paid, as it is stored. */
type PaidOrder = { paymentMethod?: string | null; payChoice?: string | null };

export const isCodOrder = ({ paymentMethod, payChoice }: PaidOrder): boolean =>
  paymentMethod === "cod" || payChoice === "cod";

/** How an order was or is to be paid, for customers and staff alike. */
export function orderPaymentLabel(order: PaidOrder): Sentence {
  if (order.paymentMethod === "shurjopay") {
    return { en: "ShurjoPay (online)", bn: "ShurjoPay (অনলাইন)" };
  }
  if (order.paymentMethod === "wallet") return "Zem Wallet";
  if (isCodOrder(order)) return METHODS.cod.label;
  const option = REPORT_METHODS.find(({ key }) => key === order.payChoice);
  if (option) return option.label;
  return { en: SEND_NAMES.en.join(" / "), bn: SEND_NAMES.bn.join(" / ") };
}
