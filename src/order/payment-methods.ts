import type { Bilingual, Sentence } from "../lib/sentence";

/**
 * Where a method is offered:
 * - "send": customers choose it at the checkout, send the money themselves and report it. The back
 *   end then looks for it among the money that arrives;
 * - "courier": customers choose it at the checkout and pay the courier;
 * - "record": staff can record money received this way;
 * - "payout": customers can withdraw money from their wallet this way.
 */
type Use = "send" | "courier" | "record" | "payout";

type Method = {
  kind: "phone" | "bank" | "cash" | "card" | "other";
  label: Bilingual;
  /** The name in the question how a payment was made; `label` by default. */
  short?: Bilingual;
  /** The name of the customer's account; `label` by default. */
  account?: Bilingual;
  /** Explained at the checkout. */
  hint?: Bilingual;
  /** The brand's logo. */
  mark?: string;
  uses: readonly Use[];
};

/**
 * All payment methods, in the order in which they are offered. Types, choices and names are
 * derived from this table.
 */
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

export const SHOP_PAYMENT_OPTIONS = keysFor("send", "courier").map((id) => ({
  id,
  ...METHODS[id],
}));

export type PaymentMethod = KeyFor<"send" | "courier">;

/** Methods by which customers send money and report it. */
export const REPORT_METHODS = keysFor("send").map((key) => {
  const method: Method = METHODS[key];
  return { key, short: method.label, ...method };
});

export type ReportMethod = KeyFor<"send">;

/** Methods that staff can record for received money. */
export const PAYMENT_METHODS = keysFor("record").map((key) => ({ key, ...METHODS[key] }));

export type PaymentMethodKey = KeyFor<"record">;

/** Where customers can withdraw money from their wallet to. */
export const WITHDRAW_METHODS = keysFor("payout").map((key) => {
  const { kind, label, account = label }: Method = METHODS[key];
  return { key, kind, label: account };
});

export type WithdrawMethod = KeyFor<"payout">;

/** Methods that send money to a phone number. */
export type PhoneMethod = {
  [Key in ReportMethod]: Methods[Key]["kind"] extends "phone" ? Key : never;
}[ReportMethod];

export const PHONE_METHODS = REPORT_METHODS.filter(
  (method): method is typeof method & { key: PhoneMethod } => method.kind === "phone",
);

export const PHONE_NAMES: string[] = PHONE_METHODS.map(({ label }) => label.en);

/** The names of the transfer methods, for use in sentences. */
export const TRANSFER_METHOD_NAMES = {
  en: REPORT_METHODS.map(({ kind, short: { en } }) => (kind === "bank" ? en.toLowerCase() : en)),
  bn: REPORT_METHODS.map(({ short }) => short.bn),
};

/** The payment method as stored on an order. */
type PaidOrder = { paymentMethod?: string | null; payChoice?: string | null };

export const isCodOrder = ({ paymentMethod, payChoice }: PaidOrder): boolean =>
  paymentMethod === "cod" || payChoice === "cod";

/** The payment method's name, for customers and staff. */
export function orderPaymentLabel(order: PaidOrder): Sentence {
  if (order.paymentMethod === "shurjopay") {
    return { en: "ShurjoPay (online)", bn: "ShurjoPay (অনলাইন)" };
  }
  if (order.paymentMethod === "wallet") return "Zem Wallet";
  if (isCodOrder(order)) return METHODS.cod.label;
  const option = REPORT_METHODS.find(({ key }) => key === order.payChoice);
  if (option) return option.label;
  return { en: TRANSFER_METHOD_NAMES.en.join(" / "), bn: TRANSFER_METHOD_NAMES.bn.join(" / ") };
}
