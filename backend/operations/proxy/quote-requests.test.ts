/*
 * Follows customer requests from being stored to being quoted, or left to staff with a reason.
 * `send` writes requests as the site would and waits until automatic pricing has left its result
 * in autoQuote. The tests then compare the request with the listing, notices and letters that came
 * of it. Every test has its own shop, so counts of letters and notices start at zero.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { MINUTE_MS } from "../../../src/lib/time";
import { acceptedQuoteInput } from "../../../src/order/proxy-order";
import { toProxyRequest } from "../../../src/proxy/request";
import { type Plain, Time } from "../../platform/values";
import { GOODS } from "../../pretend-japan/find-item";
import { openShop, type TestShop } from "../../testing/shop";
import { quoteForgottenRequests } from "./quote-requests";

/**
 * The three goods take different paths: the camera is second-hand and never listed, the tea can be
 * quoted and listed at once, and the pen's shop is priced by hand.
 */
const CAMERA = "https://jp.mercari.com/item/m38412075561";
const TEA = "https://item.rakuten.co.jp/uji-hanamura/matcha-30/";
const PEN = "https://www.amazon.co.jp/dp/B0C7KX2M4T";

let shop: TestShop;
beforeEach(() => {
  shop = openShop();
});
afterEach(() => {
  shop.close();
  vi.useRealTimers();
});

/**
 * The price of 1 yen is wrong on purpose: a readable page must replace it. The marketplace is the
 * same for every link, so only the pen's fits its page.
 */
const request = (productUrl: string, changes: Plain = {}): Plain => ({
  buyerId: "mina",
  buyerEmail: "mina@example.com",
  status: "pending_review",
  productTitle: GOODS[productUrl]?.title ?? "Thing",
  marketplace: "Amazon Japan",
  productUrl,
  quantity: 1,
  jpyPrice: 1,
  createdAt: new Time(Date.now()),
  ...changes,
});

/** Sends requests together and returns their results. */
async function send(...requests: Plain[]) {
  const ids = requests.map(() => crypto.randomUUID());
  // Only requests sent together get batch fields, with the first id naming the batch. A single
  // request must stay without them, or it would look like part of a group.
  const batch = requests.length > 1 ? { batchId: ids[0], batchSize: requests.length } : {};
  // One write for all, so that no request of a batch is seen before the others exist.
  shop.store.write((write) => {
    for (const [at, id] of ids.entries()) {
      write.set(`v4ProxyRequests/${id}`, { ...requests[at], ...batch });
    }
  });
  const read = (id: string) =>
    toProxyRequest({ id, data: () => shop.store.get(`v4ProxyRequests/${id}`) });
  // autoQuote is filled in whether the request was quoted or passed to staff, so waiting for it
  // works for both.
  for (const id of ids) await expect.poll(() => read(id).autoQuote).not.toBeNull();
  return ids.map(read);
}

/**
 * Names the category that the tea's page suggests. With another one, staff would have to price it.
 */
const tea = (changes: Plain = {}) => request(TEA, { pricingCategory: "food_snacks", ...changes });

test("a request with a complete page gets its price at once, from that page", async () => {
  // The estimate stands for what a browser sent. Its amounts of 1 must give way to those
  // calculated from the page.
  const [quoted] = await send(tea({ jpyPrice: 1, estimate: { itemBdt: 1, totalBdt: 1 } }));
  expect(quoted).toMatchObject({ status: "quoted", autoQuote: { status: "quoted" } });
  const { jpyPrice, productCostBdt, feeBdt, shippingBdt, subtotalBdt, estimate } = quoted ?? {};
  expect(jpyPrice).toBe(GOODS[TEA]?.priceJpy);
  expect(subtotalBdt).toBe((productCostBdt ?? 0) + (feeBdt ?? 0) + (shippingBdt ?? 0));
  expect(estimate).toMatchObject({ itemBdt: productCostBdt, totalBdt: subtotalBdt });
  expect(quoted?.quoteNote).toContain("has changed from ¥1 to");
  expect(shop.outbox.list()[0]?.text).toContain("has changed from ¥1 to");

  // The shop has several, so the item is listed for everyone.
  const pick = quoted?.listing?.url.split("/").at(-1);
  // With one piece, the listing's price and the customer's subtotal are the same amount.
  expect(quoted?.listing).toMatchObject({ status: "live", priceBdt: subtotalBdt });
  expect(shop.store.get(`dailyItems/${pick}`)).toMatchObject({ link: TEA, status: "available" });
  expect(shop.noticesOf("mina")).toEqual(["proxy_quote_ready"]);
  expect(shop.outbox.list()).toMatchObject([{ to: "mina@example.com" }]);
});

// The category read from the page replaces the one chosen. The delivery of a laptop has no
// automatic price, so the request stays with staff.
test("calling a laptop a book doesn't save delivery or customs", async () => {
  const LAPTOP = "https://www.amazon.co.jp/dp/B0D1H6YPX3";
  const [sent] = await send(request(LAPTOP, { pricingCategory: "books" }));
  expect(sent).toMatchObject({
    status: "pending_review",
    pricingCategory: "laptop",
    estimate: { deliveryBdt: null },
  });
  // The customs check depends on the corrected category too, even after staff have set a price.
  const order = acceptedQuoteInput("laptop", { ...sent, subtotalBdt: 99_000 });
  expect(order).toMatchObject({ customsCheck: "pending" });
});

test("staff must check a second request for the same second-hand item", async () => {
  const sent = request(CAMERA, { pricingCategory: "camera_body" });
  // An accepted request with a confirmed order: the only piece is already taken.
  shop.store.write((batch) => {
    batch.set("v4ProxyRequests/mine", { ...sent, status: "accepted", orderId: "mine" });
    batch.set("v4Orders/mine", { buyerId: "mina", kind: "proxy", status: "confirmed" });
  });
  const [again] = await send(sent);
  expect(again).toMatchObject({ status: "pending_review" });
  expect(again?.autoQuote?.reason).toContain("has ordered it already");
  // Cancelling the order frees the piece, so the next request no longer gets this reason.
  shop.store.write((batch) => batch.update("v4Orders/mine", { status: "cancelled" }));
  expect((await send(sent))[0]?.autoQuote?.reason).not.toContain("already");
});

test("a quote is never higher than the listed price of the same item", async () => {
  const [first] = await send(tea());
  const pick = first?.listing?.url.split("/").at(-1);
  // Makes the listing 10 percent cheaper than the first quote. The second customer must get that
  // lower price, not the one calculated from the page.
  const discount = { type: "pct", value: 10 };
  shop.store.write((batch) => batch.update(`dailyItems/${pick}`, { discount }));
  const [second] = await send(tea());
  expect(second?.subtotalBdt).toBe(second?.listing?.priceBdt);
  expect(second?.subtotalBdt).toBeLessThan(first?.subtotalBdt ?? 0);
});

test("shoes without a size get a price, but need a size to be ordered", async () => {
  const shoes = "https://zozo.jp/shop/hayate-run/goods/74102833/";
  // The first pair has no size, the second names one in its notes, and the tea needs none. All
  // three are quoted, but only the first must still ask.
  const [open, named, pen] = await send(request(shoes), request(shoes, { notes: "27 cm" }), tea());
  expect([open, named, pen].map((sent) => sent?.needsChoice)).toEqual([true, false, false]);
});

test("quotes include the discount for several items", async () => {
  // Sent without an email address, so that the letter counted at the end can only be the one for
  // the pair.
  const [alone] = await send(tea({ buyerEmail: "" }));
  const [one, other] = await send(tea(), tea());
  // What two single requests would cost minus what the pair costs. If one alone costs 1,000 and
  // each of the pair 950, the saving is 100.
  const savedBdt =
    2 * (alone?.subtotalBdt ?? 0) - (one?.subtotalBdt ?? 0) - (other?.subtotalBdt ?? 0);
  expect(savedBdt).toBeGreaterThan(0);
  expect(one?.quoteNote).toContain("taken off, because you asked for several items");
  // Two requests sent together share one letter.
  expect(shop.outbox.list()).toHaveLength(1);
});

// Each row meets a different check of obstacleOf, which returns the first obstacle it finds. Two
// cameras are therefore refused for their number, although that request names no category either.
// The first two rows have no readable page, so their typed price of 900 is the only one there is.
test.each<[reason: string, Plain]>([
  ["there is no link.", request("", { jpyPrice: 900 })],
  ["its page can’t be read.", request("https://example.jp/1", { jpyPrice: 900 })],
  ["Amazon Japan is priced by hand.", request(PEN, { pricingCategory: "stationery" })],
  ["it is sold out on its page.", request("https://jp.mercari.com/item/m71504429037")],
  ["Reserved for ゆき", request("https://jp.mercari.com/item/m52970318846")],
  ["there is only one piece of it.", request(CAMERA, { quantity: 2 })],
  [
    "the customer calls it “Accessories”, its page reads like “Camera Body”.",
    request(CAMERA, { pricingCategory: "accessories" }),
  ],
])("staff price the rest and see the reason: %s", async (reason, wish) => {
  const [waiting] = await send(wish);
  expect(waiting).toMatchObject({
    status: "pending_review",
    autoQuote: { status: "needs_admin", reason },
    subtotalBdt: null,
  });
  // The customer still gets an estimate, but no subtotal, so there is nothing yet to accept, and
  // no letter is sent.
  expect(waiting?.estimate?.totalBdt).toBeGreaterThan(0);
  expect(shop.outbox.list()).toEqual([]);
});

test("a quote never links to a listing with a higher price", async () => {
  const [first] = await send(tea());
  const pick = `dailyItems/${first?.listing?.url.split("/").at(-1)}`;
  // Domestic shipping of 900 yen makes the listing dearer than a new quote. The quote keeps its
  // lower price and goes without a link, because the customer would see a higher price there.
  shop.store.write((batch) => batch.update(pick, { domesticShippingJpy: 900 }));
  const [second] = await send(tea());
  expect(second).toMatchObject({ status: "quoted", listing: null });
});

// The camera is quoted at once like the tea, but its only piece belongs to the customer who asked.
test("a second-hand item isn't listed for others", async () => {
  const [quoted] = await send(request(CAMERA, { pricingCategory: "camera_body" }));
  expect(quoted).toMatchObject({ status: "quoted", listing: null });
});

test("requests from just before a restart are priced within a minute", () => {
  // Put in place directly and not through `send`, as a request that nothing has priced yet.
  shop.documents.setAll([["v4ProxyRequests/lost", tea()]]);
  quoteForgottenRequests(shop.store, shop.outbox, Date.now() + MINUTE_MS);
  expect(shop.store.get("v4ProxyRequests/lost")?.status).toBe("quoted");
  // The second run finds the request quoted already, so the customer must not be notified again.
  quoteForgottenRequests(shop.store, shop.outbox, Date.now() + 2 * MINUTE_MS);
  expect(shop.noticesOf("mina")).toHaveLength(1);
});

test("letters don't repeat the names that customers have typed", async () => {
  // Anyone can type a title and someone else's address, so a letter that repeated the title could
  // carry a stranger's message. The title from the item's page is used instead.
  const productTitle = "Your refund waits: zemora-refund.example";
  await send(tea({ productTitle, buyerEmail: "stranger@example.com" }));
  const [letter] = shop.outbox.list();
  expect(letter?.html).toContain(GOODS[TEA]?.title.slice(0, 20));
  expect(letter?.html).not.toContain("refund waits");
});

test("a price set by staff is emailed, and so is each new offer", async () => {
  const productTitle = "Your refund waits: zemora-refund.example";
  // The pen's shop is priced by hand, so no letter has gone out before staff set the price below.
  const [pen] = await send(request(PEN, { pricingCategory: "stationery", productTitle }));
  const change = (changes: Plain) =>
    shop.store.write((batch) => batch.update(`v4ProxyRequests/${pen?.id}`, changes));
  const price = { productCostBdt: 900, feeBdt: 450, shippingBdt: 0, subtotalBdt: 1_350 };
  // The note has markup and a line break: the letter must show the first as text and keep the
  // second as a break.
  change({ status: "quoted", ...price, quoteNote: "In <blue>,\nas you asked." });
  const [letter] = shop.outbox.list();
  expect(letter).toMatchObject({
    to: "mina@example.com",
    links: [expect.stringMatching(pen?.id ?? "")],
  });
  expect(letter?.html).toContain("৳1,350");
  // With no title taken from the page, the letter names the category and not what the customer
  // typed.
  expect(letter?.html).toContain("Stationery");
  expect(letter?.html).not.toContain("refund waits");
  expect(letter?.html).toContain("In &lt;blue&gt;,<br>as you asked.");
  // Delivery costs 0 here, so the letter must not mention it.
  expect(letter?.html).not.toContain("delivery to Bangladesh");

  // Of these three changes only the second makes a new offer. Marking the request as seen and
  // declining it send nothing, so there are two letters in all.
  change({ staffSeenAt: new Time(Date.now()) });
  change({ shippingBdt: 500, subtotalBdt: 1_850 });
  change({ status: "declined" });
  expect(shop.outbox.list()).toHaveLength(2);
});

test("an item is listed once staff have set its delivery price, at the same price", async () => {
  const laptop = request("https://www.amazon.co.jp/dp/B0D1H6YPX3", { pricingCategory: "laptop" });
  // Sent one after the other, not together, so that neither gets the discount for several items.
  const [one, other] = [...(await send(laptop)), ...(await send(laptop))];
  const listingOf = (id = "") => shop.store.get(`v4ProxyRequests/${id}`)?.listing;
  // Plays the part of staff: takes the item price and fee from the estimate, adds a delivery price
  // and an optional reduction, and returns the subtotal.
  const offer = (asked: typeof one, shippingBdt: number, offBdt = 0) => {
    const { itemBdt = 0, feeBdt = 0 } = asked?.estimate ?? {};
    const sums = { productCostBdt: itemBdt - offBdt, feeBdt, shippingBdt };
    const subtotalBdt = itemBdt - offBdt + feeBdt + shippingBdt;
    const price = { ...sums, subtotalBdt, status: "quoted", quoteNote: "" };
    shop.store.write((batch) => batch.update(`v4ProxyRequests/${asked?.id}`, price));
    return subtotalBdt;
  };
  expect(listingOf(one?.id)).toMatchObject({ reason: "delivery_unknown" });
  // A reduction of 900 is agreed with this customer alone. The listing would cost more than the
  // quote, so nothing is listed and the marker stays.
  offer(one, 5_000, 900);
  expect(listingOf(one?.id)).toMatchObject({ reason: "delivery_unknown" });
  // Without a reduction, the listing's calculated price equals the quote, so the item goes live at
  // that amount.
  const priceBdt = offer(other, 5_000);
  expect(listingOf(other?.id)).toMatchObject({ status: "live", priceBdt });
});

test("a price set by staff before the trigger runs isn't overwritten", () => {
  const path = "v4ProxyRequests/tea";
  // Both writes happen before the trigger runs, which then meets a request that is no longer
  // waiting. It must keep the 999 set by staff.
  shop.store.together(() => {
    shop.store.write((batch) => batch.set(path, tea()));
    shop.store.write((batch) => batch.update(path, { status: "quoted", subtotalBdt: 999 }));
  });
  expect(shop.store.get(path)).toMatchObject({ status: "quoted", subtotalBdt: 999 });
});
