/*
 * Runs the older quotation functions against the test backend, signed in as a colleague who may
 * manage quotations. Each test starts from the quotation `q` with a total of 10,000 and no
 * payments. `pay` goes through the real transaction, and `bill` then reads the stored record, so
 * the tests see both the answer and what was saved.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { type Plain, Time } from "../../../backend/platform/values";
import { signInSadia } from "../../../backend/testing/staff";
import { generateQuoteNumber } from "../../documents/quotation";
import { addQuotationPayment, removeQuotationPayment } from "./change-payments";
import { newQuoteNumber } from "./change-quotation";

await signInSadia();

beforeEach(() =>
  backend.documents.setAll([
    ["adminUsers/sadia", { status: "active", permissions: { quotations: "manage" } }],
    ["quotations/q", { quoteNumber: "ZR-1", grandTotal: 10_000, createdAt: new Time(1) }],
  ]),
);

test("a number that another quotation has is drawn again", async () => {
  let draws = 0;
  // The draws alternate between 0 and 0.5. As long as one number takes an odd count of draws, the
  // third number equals the first, which is taken, and the fourth equals the second.
  vi.spyOn(Math, "random").mockImplementation(() => (draws++ % 2 === 0 ? 0 : 0.5));
  const [taken, free] = [generateQuoteNumber(), generateQuoteNumber()];
  backend.documents.setAll([["quotations/taken", { quoteNumber: taken }]]);
  expect(await newQuoteNumber()).toBe(free);
  // Otherwise the later tests would also get these fixed draws.
  vi.mocked(Math.random).mockRestore();
});

/**
 * The method is bKash because references are compared only for bKash and Nagad. An empty reference
 * never matches another. The spaces around the note show that it is trimmed.
 */
const pay = (id: string, amountBDT: number, ref = "", atMs = 5) =>
  addQuotationPayment("q", { id, amountBDT, ref, atMs, method: "bkash", note: " Thanks " });

const bill = (): Plain => backend.store.get("quotations/q") ?? {};

test("a payment counts once, whoever sends it again, and never beyond what is due", async () => {
  expect(await pay("a", 3_000, "BK7Q ")).toMatchObject({ ok: true, data: { by: "sadia" } });
  // Sent again after a lost answer.
  expect(await pay("a", 3_000, "BK7Q")).toMatchObject({ ok: true });
  // Another id but the same reference, apart from upper and lower case, is the same payment.
  expect(await pay("b", 3_000, "bk7q")).toMatchObject({
    reason: "sadia has saved this payment already.",
  });
  expect(await pay("c", 8_000)).toMatchObject({
    reason: "That is more than what is due (Tk 7,000).",
  });
  // The list must have exactly one payment, so the repeated one wasn't added.
  expect(bill()).toMatchObject({
    payments: [{ id: "a", ref: "BK7Q", note: "Thanks" }],
    paidBDT: 3_000,
    dueBDT: 7_000,
    paymentStatus: "partial",
    lastPaymentAtMs: 5,
    paymentsUpdatedBy: "sadia",
  });
});

// Each payment alone fits into 10,000, but after the first only 4,000 are due. Either of them may
// win.
test("two colleagues at once can't count more than there is to pay", async () => {
  const answers = await Promise.all([pay("a", 6_000), pay("b", 6_000)]);
  expect(answers.filter(({ ok }) => ok)).toHaveLength(1);
  expect(bill()).toMatchObject({ paidBDT: 6_000, dueBDT: 4_000 });
});

test("after a payment is removed, the sums are those of the others", async () => {
  await pay("late", 4_000, "", 9);
  await pay("early", 6_000, "", 2);
  // The time is the latest of all payments, not that of the one entered last.
  expect(bill()).toMatchObject({ paymentStatus: "paid", lastPaymentAtMs: 9 });
  await removeQuotationPayment("q", "late");
  expect(bill()).toMatchObject({
    payments: [{ id: "early" }],
    paidBDT: 6_000,
    dueBDT: 4_000,
    paymentStatus: "partial",
    lastPaymentAtMs: 2,
  });
  await removeQuotationPayment("q", "early");
  expect(bill()).toMatchObject({ payments: [], paymentStatus: "unpaid", lastPaymentAtMs: null });
  // Deletes the record directly in the store, so that the next payment finds no quotation.
  backend.store.write((batch) => batch.delete("quotations/q"));
  expect(await pay("new", 100)).toMatchObject({ reason: "This quotation no longer exists." });
});
