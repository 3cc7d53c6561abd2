/*
 * Checks the wallet's rules as tables of input and expected result: typed amounts, withdrawals,
 * transfers of Zem Lite, payout accounts, recipients, payment splits and points. The validators
 * return a problem or null, and the tables write null as an empty string. Exact English messages
 * are compared, so a reworded message or a changed limit fails here too. Times are passed in as
 * fixed values, which keeps the results independent of the clock.
 */
import { describe, expect, test } from "vitest";
import { inEnglish } from "../lib/sentence";
import { dhakaDayKey } from "../lib/time";
import {
  type TypedPayoutAccount,
  validatePayoutAccount,
  withdrawMethodLabel,
} from "./payout-account";
import { EMPTY_WALLET, liteSentTodayBdt, WALLET, walletSpendableBdt } from "./wallet";
import { LEDGER_ENTRY, ledgerTypeLabel } from "./wallet-ledger";
import {
  parseLiteRecipient,
  pointsFor,
  pointsRatePercent,
  splitWalletPayment,
  typedAmount,
  validateLiteSendAmount,
  validateWithdrawAmount,
} from "./wallet-rules";

// "Tk. 750" is the tricky one: without its letters it is ".750", which would read as 0.75 if the
// leading dot stayed.
test.each([
  ["1,000", 1_000],
  ["৳ 500/-", 500],
  ["Tk. 750", 750],
  ["১২০০", 1_200],
  ["100.50", 100.5],
  ["all of it", 0],
  ["", 0],
])("“%s” is typed for %d", (typed, amount) => {
  expect(typedAmount(typed)).toBe(amount);
});

// The order of the checks matters: -600 is refused as an amount although a withdrawal is waiting,
// and 20 is refused for the waiting one although it is also too small. Exactly ৳50,000 still
// passes.
test.each([
  [10.5, 550, 0, "Type the amount in whole taka."],
  [-600, 5_000, 1, "Type the amount in whole taka."],
  [20, 5_000, 1, "You already have a withdrawal waiting. Wait for it (or cancel it) first."],
  [499, 550, 0, "The smallest withdrawal is ৳500."],
  [50_001, 90_000, 0, "At most ৳50,000 per withdrawal."],
  [
    600,
    550,
    0,
    "Your Zem Money is ৳550. Only Zem Money can be withdrawn (Zem Lite is for Zemora shopping).",
  ],
  [50_000, 50_000, 0, ""],
])("withdrawing %d of %d with %d waiting: %s", (amount, money, waiting, problem) => {
  expect(inEnglish(validateWithdrawAmount(amount, money, waiting) ?? "")).toBe(problem);
});

// After ৳9,500 today, 500 is left, so 600 fails and 500 passes. With 20,000 already sent the rest
// is shown as ৳0, not as a negative sum.
test.each([
  [0.5, 100, 0, "Type the amount in whole taka."],
  [9, 100, 0, "The smallest transfer is ৳10."],
  [101, 100, 0, "Your Zem Lite is ৳100."],
  [600, 5_000, 9_500, "At most ৳10,000 of Zem Lite a day — ৳500 left today."],
  [600, 5_000, 20_000, "At most ৳10,000 of Zem Lite a day — ৳0 left today."],
  [500, 5_000, 9_500, ""],
])("sending %d of %d after %d today: %s", (amount, lite, sent, problem) => {
  expect(inEnglish(validateLiteSendAmount(amount, lite, sent) ?? "")).toBe(problem);
});

// Bangladesh is six hours ahead of UTC, so its day ends at 18:00 UTC.
test("what was sent yesterday counts no more", () => {
  const sent = WALLET({ liteSentDay: "2026-01-01", liteSentTodayBdt: 9_500 });
  expect(liteSentTodayBdt(sent, Date.UTC(2026, 0, 1, 17, 59, 59))).toBe(9_500);
  expect(liteSentTodayBdt(sent, Date.UTC(2026, 0, 1, 18))).toBe(0);
  expect(dhakaDayKey(Date.UTC(2026, 0, 1, 18))).toBe("2026-01-02");
});

describe("payout accounts", () => {
  // A valid bank account except for its number; the cases below spoil one field at a time.
  const bank = { bankName: "Dutch-Bangla Bank", branch: " Dhanmondi ", routing: "090-26-1185-77" };
  const check = (method: string, typed: Partial<TypedPayoutAccount>) =>
    validatePayoutAccount(method, {
      number: "",
      name: "Nusrat Jahan",
      bankName: "",
      branch: "",
      routing: "",
      ...typed,
    });

  // The country code, Bengali digits, spaces and hyphens are all reduced to a local number. Rocket
  // also takes a twelfth digit, which Nagad refuses below.
  test.each([
    ["bkash", "+880 1711-000001", "01711000001"],
    ["nagad", "০১৭১১০০০০০১", "01711000001"],
    ["rocket", "01711 000001 7", "017110000017"],
  ])("%s takes %s", (method, number, digits) => {
    expect(check(method, { number })).toEqual({ number: digits, name: "Nusrat Jahan" });
  });

  // 12345678 has the fewest digits a bank account may have, so those rows get past the number and
  // fail on the bank name or branch.
  test.each([
    ["bkash", { number: "0171100000" }, "Type the bKash number (01XXXXXXXXX)."],
    ["nagad", { number: "01211000001" }, "Type the Nagad number (01XXXXXXXXX)."],
    ["nagad", { number: "017110000017" }, "Type the Nagad number (01XXXXXXXXX)."],
    ["rocket", { number: "0171" }, "Type the Rocket number (01XXXXXXXXX, 11 or 12 digits)."],
    ["bkash", { number: "01711000001", name: " NJ  " }, "Type the name on the account."],
    ["bank", { ...bank, number: "123-4567" }, "Type the bank account number (8–20 digits)."],
    ["bank", { ...bank, number: "1".repeat(21) }, "Type the bank account number (8–20 digits)."],
    ["bank", { ...bank, number: "12345678", bankName: "D" }, "Type the bank name."],
    ["bank", { ...bank, number: "12345678", branch: " " }, "Type the branch."],
  ])("%s refuses %j", (method, typed, problem) => {
    expect(check(method, typed)).toMatchObject({ en: problem });
  });

  test("a bank's account is tidied", () => {
    // Spaces are merged before the name is cut to 80 characters: "Nusrat Jahan " takes 13, which
    // leaves 67 for the x's. The routing number is cut to nine digits.
    const name = `Nusrat   Jahan ${"x".repeat(90)}`;
    expect(check("bank", { ...bank, number: "127-101 4455667", name })).toEqual({
      number: "1271014455667",
      name: `Nusrat Jahan ${"x".repeat(67)}`,
      bankName: "Dutch-Bangla Bank",
      branch: "Dhanmondi",
      routing: "090261185",
    });
  });

  test("methods are called by their names", () => {
    expect(["bank", "bkash", "paypal"].map((key) => withdrawMethodLabel(key).en)).toEqual([
      "Bank account",
      "bKash",
      "paypal",
    ]);
  });
});

// The long address has 109 + 12 = 121 characters, one more than allowed. "ZEM-AB1" has three
// characters after the hyphen, and four are needed.
test.each([
  [" zem-ab12cd ", { code: "ZEM-AB12CD" }],
  ["ZEM-AB1", null],
  ["Friend@Example.COM", { email: "friend@example.com" }],
  [`${"a".repeat(109)}@example.com`, null],
  ["friend@example.c", null],
  ["Mina", null],
])("Zem Lite to “%s” goes to %j", (typed, recipient) => {
  expect(parseLiteRecipient(typed)).toEqual(recipient);
});

// A wallet that can't cover the sum pays what it has, and a due sum that isn't a number counts as
// 0.
test.each([
  [700, 300, 1_000, { lite: 300, money: 400, total: 700 }],
  [700, 0, 200, { lite: 0, money: 200, total: 200 }],
  [0, 300, 200, { lite: 0, money: 0, total: 0 }],
  [Number.NaN, 300, 200, { lite: 0, money: 0, total: 0 }],
])("%d is paid from %d Lite and %d Money", (due, lite, money, parts) => {
  expect(splitWalletPayment(due, lite, money)).toEqual(parts);
});

test("points are 1% up to ৳100,000 of purchases and 0.5% of the rest", () => {
  // The total is rounded before it is compared, so 99,999.5 already counts as 100,000.
  expect([99_999, 99_999.5, 100_000].map(pointsRatePercent)).toEqual([1, 0.5, 0.5]);
  expect(pointsFor(20_000, 0)).toBe(200);
  // Half of this purchase is below the limit: 10,000 at 1% is 100, and 10,000 at 0.5% is 50.
  expect(pointsFor(20_000, 90_000)).toBe(150);
  expect(pointsFor(20_000, 250_000)).toBe(100);
});

test("whatever is stored reads as a wallet", () => {
  expect(walletSpendableBdt(null)).toBe(0);
  // A negative balance reads as 0; otherwise the sum would be 30. The amount of a ledger entry
  // below keeps its sign.
  expect(walletSpendableBdt(WALLET({ balanceBdt: -20, liteBdt: 50 }))).toBe(50);
  expect(EMPTY_WALLET).toMatchObject({ balanceBdt: 0, liteBdt: 0, referralCode: "" });
  expect(LEDGER_ENTRY({ amountBdt: -5 })).toMatchObject({ pocket: "money", amountBdt: -5 });
  expect(ledgerTypeLabel("birthday_gift")).toBe("birthday gift");
});
