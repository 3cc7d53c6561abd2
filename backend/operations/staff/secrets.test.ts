/*
 * Checks how the two secrets are handled from end to end: the key for forwarded payment messages,
 * through a real local server, and the courier's login, through the calls of the console. Both
 * tests search the stored documents for the plain secret. The last test goes through the calls
 * that only owners may make.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { serve } from "../../testing/serve";
import { openShop, order, type TestShop } from "../../testing/shop";
import { createPaymentSmsService } from "../order/payment-sms";

let shop: TestShop;
beforeEach(() => {
  shop = openShop();
});
afterEach(() => shop.close());

/**
 * Everything stored except the courier's own document, as one text to search. The document of the
 * SMS key is included, so the plain key must not be even there.
 */
const everythingStored = () =>
  JSON.stringify([...shop.documents].filter(({ path }) => path !== "secrets/pathao"));

test("payment messages are accepted with the newest key only, and confirm their orders", async () => {
  const { port, stop } = await serve(createPaymentSmsService(shop.store));
  // Takes only path and query from the webhook's URL and sends them to the local server, because
  // its origin is that of the site.
  const forward = async (webhookUrl: string, message: Record<string, string>) => {
    const { pathname, search } = new URL(webhookUrl);
    const body = JSON.stringify(message);
    const answer = await fetch(`http://127.0.0.1:${port}${pathname}${search}`, {
      method: "POST",
      body,
    });
    return answer.status;
  };
  const paid = {
    from: "bKash",
    text: "You have received Tk 1,080.00 from 01711000001. Fee Tk 0.00. Balance Tk 5,000.00. TrxID 9AF3XYZ123 at 01/01/2027 12:30",
  };
  // The customer reports the same transaction ID that the payment message contains, which lets the
  // two be matched.
  const [id] = await order(shop);
  await shop.call("mina", "reportPayment", {
    orderIds: [id ?? ""],
    method: "bkash",
    trxId: "9AF3XYZ123",
    sender: "",
  });

  // The second rotation overwrites the hash of the first key, so the first URL is refused from
  // then on, as is a URL without a key.
  const old = (await shop.call("owner", "adminRotatePaymentSmsKey", {})).webhookUrl;
  const { webhookUrl } = await shop.call("owner", "adminRotatePaymentSmsKey", {});
  expect(await forward(old, paid)).toBe(403);
  expect(await forward(old.replace(/key=.*/, ""), paid)).toBe(403);
  expect(shop.store.get(`v4Orders/${id}`)?.status).toBe("awaiting_bkash_confirmation");

  // A message that is no payment is accepted too. The payment itself arrives twice, but the order
  // counts 1,080 once, not 2,160.
  expect(await forward(webhookUrl, { from: "bKash", text: "Your PIN was changed." })).toBe(200);
  expect(await forward(webhookUrl, paid)).toBe(200);
  expect(await forward(webhookUrl, paid)).toBe(200);
  expect(shop.store.get(`v4Orders/${id}`)).toMatchObject({ status: "confirmed", paidBdt: 1_080 });

  const key = webhookUrl.split("key=")[1] ?? "";
  // 24 random bytes give 48 hexadecimal characters.
  expect(key.length).toBeGreaterThan(30);
  expect(everythingStored()).not.toContain(key);
  expect(await shop.call("owner", "adminSecretsStatus", {})).toMatchObject({
    paymentSms: { set: true, last4: key.slice(-4) },
    pathao: { set: false },
  });
  stop();
});

test("a courier's login is stored, and can't be read back", async () => {
  const login = {
    clientId: "zemora",
    clientSecret: "s3cret",
    username: "a@example.com",
    password: " pass word ",
    storeId: "",
    sandbox: true,
  };
  await shop.call("owner", "adminSavePathao", { ...login, storeId: "1207" });
  const { pathao } = await shop.call("owner", "adminSecretsStatus", {});
  expect(pathao).toEqual({
    set: true,
    storeId: "1207",
    sandbox: true,
    updatedAtMs: expect.any(Number),
  });
  // The password is stored with its outer spaces.
  expect(shop.store.get("secrets/pathao")).toMatchObject({ password: " pass word " });
  expect(everythingStored()).not.toMatch(/s3cret|pass word/);

  // A secret of one space is empty after trimming and is refused. The empty store ID is not the
  // reason, since it is optional.
  const incomplete = shop.call("owner", "adminSavePathao", { ...login, clientSecret: " " });
  await expect(incomplete).rejects.toMatchObject({ code: "invalid-argument" });
});

// The incomplete login shows the order of the checks: its caller is refused for lack of rights
// before the missing fields are noticed.
test.each([
  ["adminSecretsStatus", {}],
  ["adminRotatePaymentSmsKey", {}],
  ["adminSavePathao", { clientId: "a" }],
  ["p2pArchive", { op: "status" }],
] as const)("%s is for owners", async (name, payload) => {
  shop.store.write((batch) =>
    batch.set("adminUsers/manager", { status: "active", permissions: { marketplace: "manage" } }),
  );
  // A visitor, a customer, and a member with a permission but without the mark of a master.
  for (const uid of [null, "mina", "manager"])
    await expect(shop.call(uid, name, payload as never)).rejects.toMatchObject({
      code: "permission-denied",
    });
});
