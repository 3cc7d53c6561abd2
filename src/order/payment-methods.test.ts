/*
 * Checks the name of an order's payment method in both languages. The rows also fix the order of
 * the tests: "shurjopay" wins over a "cod" choice, and an empty choice falls back to the joined
 * transfer names.
 */
import { expect, test } from "vitest";
import { inBengali, inEnglish } from "../lib/sentence";
import { orderPaymentLabel } from "./payment-methods";

test.each([
  ["shurjopay", "cod", "ShurjoPay (online)", "ShurjoPay (অনলাইন)"],
  ["wallet", "bkash", "Zem Wallet", "Zem Wallet"],
  ["bkash_manual", "cod", "Cash on Delivery", "ক্যাশ অন ডেলিভারি"],
  ["bkash_manual", "bkash", "bKash", "বিকাশ"],
  ["bkash_manual", "bank", "Bank transfer", "ব্যাংক ট্রান্সফার"],
  ["bkash_manual", "", "bKash / Nagad / bank", "বিকাশ / নগদ / ব্যাংক"],
])("%s, chosen as %j, reads %s", (paymentMethod, payChoice, en, bn) => {
  const label = orderPaymentLabel({ paymentMethod, payChoice });
  expect([inEnglish(label), inBengali(label)]).toEqual([en, bn]);
});
