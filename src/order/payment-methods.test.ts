import { expect, test } from "vitest";
import { orderPaymentLabel } from "./payment-methods";

test.each([
  ["shurjopay", "cod", "ShurjoPay (online)"],
  ["wallet", "bkash", "Zem Wallet"],
  ["bkash_manual", "cod", "Cash on Delivery"],
  ["bkash_manual", "bank", "Bank transfer (pay now)"],
  ["bkash_manual", "", "bKash / Nagad / bank"],
])("%s, chosen as %j, reads %s", (paymentMethod, payChoice, label) => {
  expect(orderPaymentLabel({ paymentMethod, payChoice })).toBe(label);
});
