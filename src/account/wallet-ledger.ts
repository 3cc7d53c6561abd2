/*
 * Describes how a stored wallet entry is read and how its type is named for the owner. The label
 * table is the source for both the type union and the lookup, so a new kind of entry needs one new
 * line there. Types outside the table still get a readable label.
 */
import { number, type ReadBy, record, text, time } from "../lib/record-table";
import { ownValue } from "../lib/records";
import type { Sentence } from "../lib/sentence";

/** All types of wallet entries, with their labels for the owner. */
const LEDGER_TYPE_LABELS = {
  referral_welcome_bonus: { en: "Welcome credit", bn: "ওয়েলকাম ক্রেডিট" },
  referral_completed_bonus: { en: "Referral income", bn: "রেফারেল আয়" },
  checkout_redeemed: { en: "Used at checkout", bn: "চেকআউটে ব্যবহার" },
  order_paid: { en: "Paid for an order", bn: "অর্ডারের পেমেন্ট" },
  order_cancel_return: { en: "Order cancelled — back", bn: "অর্ডার বাতিল — ফেরত" },
  order_refund: { en: "Refund", bn: "রিফান্ড" },
  bid_deposit_paid: { en: "Zem Bid deposit", bn: "Zem Bid ডিপোজিট" },
  bid_deposit_refund: { en: "Zem Bid deposit back", bn: "Zem Bid ডিপোজিট ফেরত" },
  admin_adjustment: { en: "From Zemora", bn: "Zemora থেকে" },
  weigh_in_credit: { en: "Lighter than estimated", bn: "ওজন কম — ফেরত" },
  affiliate_payout: { en: "Zem Affiliate earnings", bn: "Zem Affiliate আয়" },
  withdraw_requested: { en: "Withdrawal", bn: "উত্তোলন" },
  withdraw_returned: { en: "Withdrawal back", bn: "উত্তোলন ফেরত" },
  lite_sent: { en: "Sent to a friend", bn: "বন্ধুকে পাঠানো" },
  lite_received: { en: "From a friend", bn: "বন্ধুর কাছ থেকে" },
  purchase_points: { en: "Points", bn: "পয়েন্ট" },
  points_taken_back: { en: "Points taken back", bn: "পয়েন্ট ফেরত নেওয়া" },
} as const;

/**
 * Derived from the keys of the table, so the two can't drift apart.
 */
export type LedgerType = keyof typeof LEDGER_TYPE_LABELS;

export const FRIENDS_FIRST_ORDER = {
  en: "Your friend’s first order was delivered",
  bn: "আপনার বন্ধুর প্রথম অর্ডার ডেলিভারি হয়েছে",
};

/** An entry of one balance, `v4Wallets/{uid}/ledger/{id}`. */
export const LEDGER_ENTRY = record({
  /** Normally a `LedgerType`; can be one that this version of the page doesn't know. */
  type: text(),
  /** Below 0 for money that left the wallet. */
  amountBdt: number(),
  // Anything but "lite", even a missing value, reads as "money".
  pocket: (stored): "lite" | "money" => (stored === "lite" ? "lite" : "money"),
  note: text(),
  noteBn: text(),
  createdAt: time,
});

/**
 * The `id` isn't among the record's fields, so whoever reads an entry has to add it.
 */
export type WalletLedgerEntry = ReadBy<typeof LEDGER_ENTRY> & { id: string };

/**
 * An unknown type such as "birthday_gift" becomes "birthday gift", the same in both languages.
 */
export const ledgerTypeLabel = (type: string): Sentence =>
  ownValue(LEDGER_TYPE_LABELS, type) ?? type.replaceAll("_", " ");
