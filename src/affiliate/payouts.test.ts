/*
 * Checks which message blocks a withdrawal, and how a phone number is shortened for display.
 */
import { expect, test } from "vitest";
import { inEnglish } from "../lib/sentence";
import { maskPhone, withdrawBlockReason } from "./payouts";

const FROM_500 = { minPayoutBdt: 500 };

// The first row has enough money, so only the unknown method can block it. The last two differ in
// what they need: a spaced number with +88 passes for bKash, while the wallet needs none.
test.each([
  [900, "cash", "", "Choose Zem Wallet or bKash."],
  [0, "wallet", "", "Nothing is ready to withdraw yet."],
  [-115, "wallet", "", "Nothing is ready to withdraw yet."],
  [300, "wallet", "", "You can withdraw from ৳500. You have ৳300 ready."],
  [1_250, "bkash", "01211000001", "Add your bKash number (01XXXXXXXXX) first."],
  [1_250, "bkash", undefined, "Add your bKash number (01XXXXXXXXX) first."],
  [1_250, "bkash", "+88 01711-000001", ""],
  [1_250, "wallet", "", ""],
])("%s ready, by %s to %j: %j", (readyBdt, method, bkash, reason) => {
  expect(inEnglish(withdrawBlockReason(readyBdt, method, bkash, FROM_500))).toBe(reason);
});

test("shows of a number what its owner needs to know it again", () => {
  expect(["8801711000001", "01711-000001", "12345"].map(maskPhone)).toEqual([
    ...["01711-***-001", "01711-***-001", "***"],
  ]);
});
