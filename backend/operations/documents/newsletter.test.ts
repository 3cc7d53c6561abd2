/*
 * Checks newsletter subscriptions from the first sign-up to the link that ends them, and how they
 * follow the choice in an account's profile. Each test opens its own shop and calls the operations
 * without signing in, as a reader of a letter would. Most then compare the stored subscriber
 * record with the profile.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { asText } from "../../../src/lib/records";
import { openShop, type TestShop } from "../../testing/shop";

let shop: TestShop;
beforeEach(() => {
  shop = openShop();
});
afterEach(() => shop.close());

const RECORD = "subscribers/mina@example.com";

/**
 * Returns the token stored for Mina's address, whichever address was subscribed.
 */
const subscribe = async (email: string) => {
  await shop.call(null, "subscribeToNewsletter", { email, source: "newsletter" });
  return asText(shop.store.get(RECORD)?.unsubscribeToken);
};
const unsubscribe = (email: string, token: string) =>
  shop.call(null, "unsubscribeFromNewsletter", { email, token });

test("the link in any letter, old or new, unsubscribes, and can be opened again", async () => {
  // The outer spaces are cut and the capitals kept in the stored address, but the record's path is
  // in lower case. Other spellings therefore reach the same record.
  const old = await subscribe(" Mina@Example.com ");
  expect(shop.store.get(RECORD)).toMatchObject({
    email: "Mina@Example.com",
    marketingConsent: true,
  });
  const token = await subscribe("mina@example.com");
  expect(token).toMatch(/^[\da-f]{32}$/);
  // Subscribing again must keep the token, or the link in the older letter would stop working.
  expect(token).toBe(old);

  for (const wrong of ["0".repeat(32), "", undefined as never]) {
    await expect(unsubscribe("mina@example.com", wrong)).rejects.toMatchObject({
      code: "permission-denied",
    });
  }
  // A refused attempt must leave the subscription as it was.
  expect(shop.store.get(RECORD)).toMatchObject({ marketingConsent: true, unsubscribedAt: null });

  await unsubscribe("MINA@example.com", token);
  // The second call succeeds because unsubscribing keeps the token in the record.
  await unsubscribe("mina@example.com", token);
  expect(shop.store.get(RECORD)).toMatchObject({
    marketingConsent: false,
    unsubscribedAt: expect.anything(),
    unsubscribeToken: token,
  });
});

test.each(["", "mina", "a@b/messages/c", "__a@b__", `${"a".repeat(200)}@b.c`])(
  "“%s” is no address",
  async (email) => {
    const refused = { code: "invalid-argument" };
    await expect(subscribe(email)).rejects.toMatchObject(refused);
    // The address is checked before the token, so the refusal is about the address even though the
    // token is wrong too.
    await expect(unsubscribe(email, "x")).rejects.toMatchObject(refused);
  },
);

// Refused with the same code as a wrong token.
test("an address without a subscription can't be unsubscribed", async () => {
  await expect(unsubscribe("rafi@example.com", "x")).rejects.toMatchObject({
    code: "permission-denied",
  });
});

test("the choice in a profile and the subscription of its address stay in sync", async () => {
  const choice = () => [
    shop.store.get("v4Users/mina")?.marketingOptIn,
    shop.store.get(RECORD)?.marketingConsent,
  ];
  const choose = (marketingOptIn: boolean) =>
    shop.writeAs("mina", "v4Users/mina", { marketingOptIn });

  choose(false);
  // Declining without a subscription creates no record, so there is no consent to read, not even
  // false.
  expect(choice()).toEqual([false, undefined]);
  choose(true);
  // Agreeing in the profile creates the record, with a token that the next step uses.
  expect(shop.store.get(RECORD)).toMatchObject({ source: "profile", marketingConsent: true });
  await unsubscribe("mina@example.com", asText(shop.store.get(RECORD)?.unsubscribeToken));
  expect(choice()).toEqual([false, false]);

  await subscribe("Mina@example.com");
  // Here the change goes the other way, from the newsletter form to the profile.
  expect(choice()).toEqual([true, true]);
  choose(false);
  expect(choice()).toEqual([false, false]);
});

test("a new account starts with the earlier choice of its address", async () => {
  // Nobody has an account with this address yet, so the choice can only reach the profile when the
  // account is created.
  await shop.call(null, "subscribeToNewsletter", { email: "new@example.com", source: "checkout" });
  shop.store.write((batch) => {
    batch.set("v4Users/new", { email: "new@example.com" });
    batch.set("v4Users/other", { email: "other@example.com" });
  });
  expect(shop.store.get("v4Users/new")?.marketingOptIn).toBe(true);
  // Without an earlier subscription the choice stays unset.
  expect(shop.store.get("v4Users/other")?.marketingOptIn).toBeUndefined();
});
