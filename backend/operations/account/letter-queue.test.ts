/*
 * Checks which emails customers and sellers get as orders move, in a shop that is opened anew for
 * each test with one unpaid checkout of two items. A change of status goes through the store,
 * whose triggers either send a letter at once or leave it in the queue. Letters about steps stay
 * there until sendStepLetters runs with a late enough time, so these tests move the orders first,
 * then call goOn, then read the outbox.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { subscriberId } from "../../../src/documents/subscriber-id";
import { HOUR_MS, MINUTE_MS } from "../../../src/lib/time";
import { openShop, order, type TestShop } from "../../testing/shop";
import { sendStepLetters } from "./letter-queue";

let shop: TestShop;
let orderIds: string[];

beforeEach(async () => {
  shop = openShop();
  const items = ["kettle", "lamp"].map((productId) => ({ productId, quantity: 1 }));
  orderIds = await order(shop, { items });
});
afterEach(() => shop.close());

const change = (path: string, changes: Record<string, unknown>) =>
  shop.store.write((batch) => batch.update(path, changes as never));

/**
 * Moves both orders in a single write, as when a seller takes the same step for the whole
 * checkout.
 */
const move = (status: string) =>
  shop.store.write((batch) => {
    for (const id of orderIds) batch.update(`v4Orders/${id}`, { status });
  });

const lettersTo = (to: string) => shop.outbox.list().filter((letter) => letter.to === to);
/**
 * Runs the queue as if this much time had passed. Only the time passed in is later, the clock
 * itself stays, so letters queued afterwards still get the present time.
 */
const goOn = (ms: number) => sendStepLetters(shop.store, shop.outbox, Date.now() + ms);

test("the letter of a new order says what was ordered, how much to pay, until when, and how", () => {
  const [letter, ...others] = lettersTo("mina@example.com");
  expect(others).toEqual([]);
  // One letter covers both orders of the checkout: 1,080 for the kettle and 450 for the lamp make
  // 1,530.
  expect(letter?.subject).toMatch(/^Order placed: pay ৳1,530 by \d+ \w+, \d\d:\d\d · #\w{8} \|/);
  for (const text of ["Kettle × 1", "Lamp × 1", "or it is cancelled", "01811555010", "PAY ৳1,530"])
    expect(letter?.text).toContain(text);
});

test("the letter of a Cash on Delivery order says what to pay to the courier", async () => {
  await order(shop, { paymentMethod: "cod", items: [{ productId: "kettle", quantity: 2 }] });
  // The outbox lists the newest letter first, so this is not the letter of the order placed before
  // the test.
  const [letter] = lettersTo("mina@example.com");
  expect(letter?.subject).toMatch(/^Order placed · #\w{8} \|/);
  expect(letter?.text).toMatch(/Zemora calls you.* ৳[\d,]+ in cash.*Kettle × 2/s);
});

test("items that move together share a letter, which has only their last step", () => {
  const before = lettersTo("mina@example.com").length;
  for (const status of ["confirmed", "processing", "ready_to_ship", "shipped"]) move(status);
  // One minute is less than the two quiet minutes that the queue waits for, so the only new letter
  // is the one about the payment, which is no step of an item and doesn't wait.
  goOn(MINUTE_MS);
  expect(lettersTo("mina@example.com")).toHaveLength(before + 1);
  goOn(HOUR_MS);
  // The second run finds an empty queue: letters are taken out as they are sent, so the count
  // below grows by one, not two.
  goOn(HOUR_MS);
  const [shipped, confirmed] = lettersTo("mina@example.com");
  expect(lettersTo("mina@example.com")).toHaveLength(before + 2);
  expect(confirmed?.subject).toContain("Payment confirmed");
  expect(shipped?.subject).toMatch(/^Order shipped · #\w{8} \| Zemora$/);
  expect(shipped?.text).toMatch(/2 items of order #\w{8}.*(Kettle\nLamp|Lamp\nKettle)/s);
  // The seller has packed already.
  expect(lettersTo("tanvir@example.com")).toEqual([]);
});

test("letters come in the language in which the customer reads the site", () => {
  change("v4Users/mina", { language: "bn" });
  move("shipped");
  goOn(HOUR_MS);
  const [letter] = lettersTo("mina@example.com");
  expect(letter?.subject).toContain("অর্ডার পাঠানো হয়েছে");
  expect(letter?.text).toContain("2টি পণ্যের খবর");
  expect(letter?.html).toContain('lang="bn"');
});

test("customers can stop letters about steps, but not those about money", async () => {
  move("shipped");
  goOn(HOUR_MS);
  const [letter] = lettersTo("mina@example.com");
  const link = /\/unsubscribe\?email=([^&]+)&token=(\w+)&letters=steps/.exec(letter?.text ?? "");
  const [, email = "", token = ""] = link ?? [];
  // The address is encoded in the link, so it has to be decoded before it is sent back.
  const stop = { email: decodeURIComponent(email), token, letters: "steps" } as const;
  await shop.call(null, "unsubscribeFromNewsletter", stop);
  const count = lettersTo("mina@example.com").length;
  move("in_transit");
  goOn(HOUR_MS);
  expect(lettersTo("mina@example.com")).toHaveLength(count);
  // No goOn follows, because the letter about a cancellation is sent at once. It also passes the
  // stop, which applies only to letters with an item.
  move("cancelled");
  expect(lettersTo("mina@example.com")).toHaveLength(count + 1);
});

test("sellers get the letters that ask them to pack, even if they want none about own orders", () => {
  const subscriber = `subscribers/${subscriberId("tanvir@example.com")}`;
  // Stores the stop directly. The letter still goes out because its link leads to the seller's
  // pages, and for these the stop isn't looked up.
  shop.documents.setAll([[subscriber, { email: "tanvir@example.com", stepLetters: false }]]);
  move("confirmed");
  goOn(HOUR_MS);
  const [letter, ...others] = lettersTo("tanvir@example.com");
  expect(others).toEqual([]);
  expect(letter?.subject).toContain("start packing");
  expect(letter?.text).toMatch(/^SELLER CENTER/);
  expect(letter?.text).not.toContain("/unsubscribe");
});
