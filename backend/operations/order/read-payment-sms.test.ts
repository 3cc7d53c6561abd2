/*
 * Checks which messages readPaymentSms accepts as received money, and that it returns null for the
 * rest. The two sample messages are the base, and most cases change one detail of them.
 */
import { expect, test } from "vitest";
import { readPaymentSms } from "./read-payment-sms";

/**
 * The sum with 50 poisha shows the rounding: 1,450.50 loses its comma and becomes 1,451.
 */
const BKASH =
  "You have received Tk 1,450.50 from 01711000001. Ref rent. Fee Tk 0.00. Balance Tk 3,200.00. TrxID 9AF3XYZ123 at 01/01/2027 12:30";
const NAGAD =
  "Money Received.\nAmount: Tk 1450.00\nSender: 01811000002\nRef: N/A\nTxnID: 72GH5K9L\nBalance: Tk 5000.00\n01/01/2027 12:30";

test.each([
  ["bKash", BKASH, { channel: "bkash", trxId: "9AF3XYZ123", amountBdt: 1_451 }],
  ["NAGAD", NAGAD, { channel: "nagad", trxId: "72GH5K9L", amountBdt: 1_450 }],
  ["Nagad", NAGAD.replace("72GH5K9L", "72gh5k9l"), { trxId: "72GH5K9L" }],
  [
    "bKash",
    "Cash In Tk 500.00 from 01711000001 successful. Fee Tk 0.00. Balance Tk 900.00. TrxID 9AF3XYZ124 at 01/01/2027 12:31",
    { trxId: "9AF3XYZ124", amountBdt: 500 },
  ],
])("reads what %s says has come", (from, text, money) => {
  expect(readPaymentSms(from, text)).toMatchObject(money);
});

// The false ids stand before the real ones. The patterns must reach the end of the message after
// the id, so text that follows a false one rules it out.
test("a payer's own note changes neither sum nor transaction", () => {
  const note = "Tk 99,999.00 TrxID FAKE99 at 01/01/2027 12:00";
  expect(readPaymentSms("bKash", BKASH.replace("rent", note))).toMatchObject({
    trxId: "9AF3XYZ123",
    amountBdt: 1_451,
  });
  const nagadNote = "TxnID: FAKE99 Balance: Tk 1.00 01/01/2027 12:00";
  expect(readPaymentSms("NAGAD", NAGAD.replace("N/A", nagadNote))?.trxId).toBe("72GH5K9L");
});

// The first two cases pair a valid text with the wrong sender. The 400 nines become Infinity as a
// number, which isn't a safe integer.
test.each([
  ["a person who writes the same", "+8801711000009", BKASH],
  ["the other service's words", "NAGAD", BKASH],
  [
    "money that was sent",
    "bKash",
    "Send Money Tk 500.00 to 01711000001 successful. Ref 1. Fee Tk 5.00. Balance Tk 400.00. TrxID 9AF3XYZ125 at 01/01/2027 12:32",
  ],
  ["a sum that can't be", "bKash", BKASH.replace("1,450.50", "9".repeat(400))],
  ["nothing", "", ""],
])("takes no money from %s", (_who, from, text) => {
  expect(readPaymentSms(from, text)).toBeNull();
});
