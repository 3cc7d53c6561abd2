/*
 * Runs the local payment service over HTTP against a test shop and checks that arriving money
 * confirms the orders it was reported for. The service and the shop's own calls share one store,
 * which is how a payment posted here meets a report made through the shop.
 */
import { afterEach, beforeEach, expect, it, test } from "vitest";
import { isCodOrder, SHOP_PAYMENT_OPTIONS } from "../../../src/order/payment-methods";
import { serve } from "../../testing/serve";
import { openShop, order, type TestShop } from "../../testing/shop";
import { createIncomingPaymentService } from "./incoming-payments";

/**
 * Made anew for each test, because the service refuses a transaction ID that has arrived before
 * and the tests share one.
 */
let shop: TestShop;
let served: Awaited<ReturnType<typeof serve>>;

beforeEach(async () => {
  shop = openShop();
  served = await serve(createIncomingPaymentService(shop.store));
});
afterEach(() => {
  served.stop();
  shop.close();
});

async function pay(fields: object): Promise<unknown> {
  const response = await fetch(`http://127.0.0.1:${served.port}/local/payments`, {
    method: "POST",
    body: JSON.stringify({ trxId: "9AF3XYZ123", amountBdt: 1_080, ...fields }),
  });
  return response.json();
}

/**
 * Cash on delivery is left out, since nothing is sent in advance that could be reported.
 */
const sendable = SHOP_PAYMENT_OPTIONS.filter(({ id }) => !isCodOrder({ payChoice: id }));

test.each(sendable)("what is ordered with $label can be paid with it", async ({ id }) => {
  const orderIds = await order(shop, { paymentMethod: id });
  const report = { orderIds, method: id as "bkash", trxId: "9AF3XYZ123", sender: "" };
  await shop.call("mina", "reportPayment", report);
  expect(await pay({ channel: id })).toEqual({ confirmed: orderIds });
});

it("names the accounts that there are", async () => {
  expect(await pay({ channel: "gold" })).toMatchObject({
    error: { message: expect.stringMatching(/^Use bkash, .+ or bank\.$/) },
  });
});
