import type { Sentence } from "../lib/sentence";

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
  label: string;
  labelBn: string;
  /** Where the question is how somebody has paid; the label unless given. */
  short?: string;
  shortBn?: string;
  /** What people have there; the label unless given. */
  account?: string;
  accountBn?: string;
  /** What buyers read at the checkout. */
  hint?: string;
  hintBn?: string;
  /** The picture by which people know it. */
  mark?: string;
  uses: readonly Use[];
};

/** Every way to pay, in the order in which people choose: all types, choices and names follow. */
const METHODS = {
  bkash: {
    kind: "phone",
    label: "bKash",
    labelBn: "বিকাশ",
    mark: "/images/brands/bkash.webp",
    hint: "Send Money after you place the order, then enter the TrxID — it confirms automatically.",
    hintBn: "অর্ডার করার পর সেন্ড মানি করুন, তারপর TrxID দিন — নিজে থেকেই কনফার্ম হবে।",
    uses: ["send", "record", "payout"],
  },
  nagad: {
    kind: "phone",
    label: "Nagad",
    labelBn: "নগদ",
    mark: "/images/brands/nagad.webp",
    hint: "Send Money after you place the order, then enter the TrxID.",
    hintBn: "অর্ডার করার পর সেন্ড মানি করুন, তারপর TrxID দিন।",
    uses: ["send", "record", "payout"],
  },
  rocket: { kind: "phone", label: "Rocket", labelBn: "রকেট", uses: ["payout"] },
  bank: {
    kind: "bank",
    label: "Bank transfer",
    labelBn: "ব্যাংক ট্রান্সফার",
    short: "Bank",
    shortBn: "ব্যাংক",
    account: "Bank account",
    accountBn: "ব্যাংক অ্যাকাউন্ট",
    hint: "Transfer to Zemora’s bank account, then enter the reference number.",
    hintBn: "Zemora-র ব্যাংক অ্যাকাউন্টে টাকা পাঠান, তারপর রেফারেন্স নম্বর দিন।",
    uses: ["send", "record", "payout"],
  },
  cod: {
    kind: "cash",
    label: "Cash on Delivery",
    labelBn: "ক্যাশ অন ডেলিভারি",
    hint: "Pay the courier in cash. Zemora calls you to confirm the order first.",
    hintBn: "কুরিয়ারকে নগদ টাকা দিন। আগে Zemora ফোন করে অর্ডার কনফার্ম করবে।",
    uses: ["courier"],
  },
  cash: { kind: "cash", label: "Cash", labelBn: "ক্যাশ", uses: ["record"] },
  card: { kind: "card", label: "Card", labelBn: "কার্ড", uses: ["record"] },
  other: { kind: "other", label: "Other", labelBn: "অন্যান্য", uses: ["record"] },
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
  return { key, short: method.label, shortBn: method.labelBn, ...method };
});

export type ReportMethod = KeyFor<"send">;

/** How money can have come that staff record. */
export const PAYMENT_METHODS = keysFor("record").map((key) => ({ key, ...METHODS[key] }));

export type PaymentMethodKey = KeyFor<"record">;

/** Where money from a customer's wallet can go. */
export const WITHDRAW_METHODS = keysFor("payout").map((key) => {
  const { kind, label, labelBn, account = label, accountBn = labelBn }: Method = METHODS[key];
  return { key, kind, label: account, bn: accountBn };
});

export type WithdrawMethod = KeyFor<"payout">;

/** Those that are sent to a phone number. */
export type PhoneMethod = {
  [Key in ReportMethod]: Methods[Key]["kind"] extends "phone" ? Key : never;
}[ReportMethod];

export const PHONE_METHODS = REPORT_METHODS.filter(
  (method): method is typeof method & { key: PhoneMethod } => method.kind === "phone",
);

export const PHONE_NAMES: string[] = PHONE_METHODS.map(({ label }) => label);

/** What customers send money with, as sentences name it. */
export const SEND_NAMES: string[] = REPORT_METHODS.map(({ kind, short }) =>
  kind === "bank" ? short.toLowerCase() : short,
);

export const SEND_NAMES_BN: string[] = REPORT_METHODS.map(({ shortBn }) => shortBn);

/** How an order is paid, as it is stored. */
type PaidOrder = { paymentMethod?: string | null; payChoice?: string | null };

export const isCodOrder = ({ paymentMethod, payChoice }: PaidOrder): boolean =>
  paymentMethod === "cod" || payChoice === "cod";

const wordsOf = ({ label, labelBn }: Method): Sentence => ({ en: label, bn: labelBn });

/** How an order was or is to be paid, for customers and staff alike. */
export function orderPaymentLabel(order: PaidOrder): Sentence {
  if (order.paymentMethod === "shurjopay") {
    return { en: "ShurjoPay (online)", bn: "ShurjoPay (অনলাইন)" };
  }
  if (order.paymentMethod === "wallet") return "Zem Wallet";
  if (isCodOrder(order)) return wordsOf(METHODS.cod);
  const option = REPORT_METHODS.find(({ key }) => key === order.payChoice);
  if (option) return wordsOf(option);
  return { en: SEND_NAMES.join(" / "), bn: SEND_NAMES_BN.join(" / ") };
}
