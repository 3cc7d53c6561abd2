/*
 * Tests ordering items from Japan from the cart's request to the stored orders, including prices,
 * coupons and sold items. Each test gets a fresh shop with a few listed items and two coupons.
 * Many tests order twice: a first call with a wrong price is refused and names the current one,
 * and a second call with that price succeeds. Apart from the answers, the tests look at the stored
 * documents, because a refused request must leave no order behind.
 */
import { afterEach, beforeEach, expect, it, test } from "vitest";
import { inEnglish } from "../../../src/lib/sentence";
import type { JapanOrderRequest } from "../../../src/picks/operations";
import { computePickOffer, pickPricingInputs } from "../../../src/picks/pick-offer";
import { MASTER_PRICING_DEFAULTS } from "../../../src/pricing/master-pricing";
import { instantProxyQuote } from "../../../src/proxy/instant-quote";
import type { Plain } from "../../platform/values";
import { openShop, type TestShop } from "../../testing/shop";
import { updateSecondHandItem } from "../proxy/second-hand-item";

/**
 * The link leads to a shop whose pages can't be read, so the check before an order leaves the
 * price and status given here.
 */
const pick = (name: string, priceJPY: number, fields: Plain = {}): Plain => ({
  name,
  link: `https://shop.example/${name}`,
  category: "stationery",
  priceJPY,
  weightKg: 0.2,
  status: "available",
  ...fields,
});

/**
 * By default it takes 200 Taka off, needs an order of 2,000 and works once per customer.
 */
const coupon = (code: string, fields: Plain = {}): Plain => ({
  code,
  sellerId: null,
  scope: "platform",
  discountType: "fixed",
  value: 200,
  minSubtotalBdt: 2_000,
  perUserLimit: 1,
  usedCount: 0,
  active: true,
  ...fields,
});

let shop: TestShop;
beforeEach(() => {
  // Only the pen can be ordered without any obstacle. The ink may need customs, the bag is sold,
  // the phone has no known delivery price, and the vase is reserved.
  shop = openShop({
    "dailyItems/pen": pick("Pen", 10_000),
    "dailyItems/ink": pick("Ink", 2_000, { needsCustoms: true }),
    "dailyItems/bag": pick("Bag", 9_000, { status: "sold" }),
    "dailyItems/phone": pick("Phone", 50_000, { category: "mobile" }),
    "dailyItems/vase": pick("Vase", 4_000, {
      lastCheck: { conditions: [{ key: "reserved", label: "Reserved for Yuki", blocks: true }] },
    }),
    "v4Coupons/welcome": coupon("WELCOME"),
    "v4Coupons/store": coupon("STORE", { sellerId: "tanvir", scope: "seller" }),
  });
});
afterEach(() => shop.close());

/** At 0.85 Taka per Yen: 8,500 for the pen, 850 fee, 550 delivery, and 425 for its price. */
const PEN_BDT = 10_325;

const line = (pickId: string, seenPriceBdt = PEN_BDT, quantity = 1) => ({
  key: `pick_${pickId}`,
  pickId,
  quantity,
  seenPriceBdt,
});

/**
 * Each call makes a new requestId, so two calls count as two orders. A test of repeated requests
 * has to keep one object.
 */
const request = (changes: Partial<JapanOrderRequest> = {}): JapanOrderRequest => ({
  lines: [line("pen")],
  buyer: { name: "Mina Rahman", phone: "01711000001", address: "Road 5, Dhanmondi, Dhaka" },
  acceptChanges: false,
  requestId: crypto.randomUUID(),
  ...changes,
});

/**
 * Orders as Mina unless a test names another customer. A uid of null is a visitor without an
 * account.
 */
const order = (changes?: Partial<JapanOrderRequest>, uid: string | null = "mina") =>
  shop.call(uid, "orderJapanItems", request(changes));

it("creates an order and a request for staff from each line", async () => {
  const placed = await order({ lines: [{ ...line("pen"), note: "Nib: fine" }] });
  expect(placed).toMatchObject({ ok: true, orderIds: [expect.any(String)] });
  const [id] = placed.orderIds;
  expect(shop.store.get(`v4Orders/${id}`)).toMatchObject({
    kind: "proxy",
    status: "awaiting_bkash_confirmation",
    itemTitle: "Pen",
    variantLabel: "Nib: fine",
    totalBdt: PEN_BDT,
    buyerAddress: "Road 5, Dhanmondi, Dhaka",
  });
  expect(shop.store.get(`v4ProxyRequests/${id}`)).toMatchObject({
    status: "accepted",
    productUrl: "https://shop.example/Pen",
    jpyPrice: 10_000,
  });
});

it("answers a repeated request with the first order", async () => {
  // Kept in a variable so that both calls send the same requestId.
  const again = request();
  const first = await shop.call("mina", "orderJapanItems", again);
  expect(await shop.call("mina", "orderJapanItems", again)).toEqual(first);

  // The cart must lose the items that were ordered, not those chosen since.
  const otherLines = { ...again, lines: [line("vase")] };
  // The lines now name the vase, but the answer repeats the key of the first order, the pen.
  expect(await shop.call("mina", "orderJapanItems", otherLines)).toMatchObject({
    orderedKeys: ["pick_pen"],
    isEarlier: true,
  });
  expect(shop.ordersOf("mina")).toHaveLength(1);
});

it("sells a second-hand item once, to the first customer who pays", async () => {
  const url = "https://jp.mercari.com/item/m38412075561";
  // The seen price of 1 Taka is wrong on purpose, so that the first call answers with the real
  // price.
  const wanted = { lines: [{ key: "link", pickId: "", url, quantity: 1, seenPriceBdt: 1 }] };
  // Asks for the price with a request that gets refused, then orders at the price named in the
  // answer.
  const buy = async (uid: string) => {
    const [change] = (await order(wanted, uid)).changed;
    const lines = wanted.lines.map((one) => ({ ...one, seenPriceBdt: change?.nowBdt ?? 0 }));
    return order({ lines }, uid);
  };
  // Both customers get an order, because an unpaid order doesn't reserve the item. The second call
  // starts only after the first has finished.
  const [first, second] = [await buy("mina"), await buy("rafi")].map(({ orderIds }) => orderIds[0]);
  // Only writes the status. Everything expected afterwards has to follow from the store's reaction
  // to that change.
  const move = (status: string) =>
    shop.store.write((batch) => batch.update(`v4Orders/${first}`, { status }));

  // The item is listed after the orders were made, so the sale can reach it only through the same
  // link.
  shop.store.write((batch) => batch.set("dailyItems/camera", pick("camera", 1, { link: url })));
  move("confirmed");
  expect(shop.store.get("dailyItems/camera")).toMatchObject({ status: "sold" });
  // The payment of the first order ends the other one, with a reason that tells why.
  const ended = { status: "cancelled", cancelReason: "japan_sold_out" };
  expect(shop.store.get(`v4Orders/${second}`)).toMatchObject(ended);
  // A third customer finds the item sold, and so does a visitor who checks the bare link.
  expect((await order(wanted, "shila")).soldOut).toHaveLength(1);
  expect(await shop.call(null, "checkJapanItem", { url })).toMatchObject({ state: "sold" });

  const path = `v4Orders/${first}`;
  // Rebuilds the change from unpaid to confirmed while the order is still confirmed. It is
  // replayed after the cancellation, where it must not mark the item as sold again.
  const before = { ...shop.store.get(path), status: "awaiting_bkash_confirmation" };
  const data = shop.store.get(path) ?? {};
  move("cancelled");
  // Running the trigger twice changes nothing.
  updateSecondHandItem({ id: String(first), path, before, data }, shop.store);
  expect(shop.store.get("dailyItems/camera")).toMatchObject({ status: "available" });
  // The cancelled order no longer counts as paid for, so another customer can buy the item.
  expect(await buy("shila")).toMatchObject({ ok: true });
});

it("refuses a price that the customer hasn't seen", async () => {
  // The customer saw 9,000 Taka, but the pen costs 10,325 now.
  const refused = await order({ lines: [line("pen", 9_000)] });
  const change = { key: "pick_pen", title: "Pen", wasBdt: 9_000, nowBdt: PEN_BDT };
  expect(refused).toMatchObject({ ok: false, changed: [change] });
  // Accepting one price doesn't mean accepting every price.
  expect(await order({ lines: [line("pen", 9_000)], acceptChanges: true })).toEqual(refused);
  expect(shop.ordersOf("mina")).toHaveLength(0);
  // The flag does no harm when the seen price is the current one.
  expect(await order({ acceptChanges: true })).toMatchObject({ ok: true });
});

it("orders all lines or none, and explains each problem", async () => {
  // The pen alone could be ordered, yet nothing is, since the other lines have problems. No item
  // exists for gone, so it has no name and appears as This item.
  const lines = ["pen", "bag", "gone", "phone", "vase"].map((id) => line(id));
  const link = { key: "url_x", url: "https://shop.example/unknown", quantity: 1, seenPriceBdt: 1 };
  expect(await order({ lines: [...lines, link] })).toMatchObject({
    ok: false,
    changed: [],
    soldOut: [{ title: "Bag" }, { title: "This item" }],
    needTeam: [
      { title: "Phone", why: "Zemora needs to price the delivery first." },
      { title: "Vase", why: "The seller keeps it for another buyer (Reserved for Yuki)." },
      { title: "Your link" },
    ],
  });
  expect(shop.ordersOf("mina")).toHaveLength(0);
});

/**
 * Makes a line without a pickId, as for a pasted link. The note is left out when empty, so the
 * field is missing rather than blank.
 */
const link = (url: string, seenPriceBdt = 1, note = "") => ({
  key: `url_${url}`,
  url,
  quantity: 1,
  seenPriceBdt,
  ...(note && { note }),
});

it("charges the same price as the request page for flea-market items", async () => {
  const source = "https://jp.mercari.com/item/m38412075561";
  // The quote is computed with the default prices and a rate of 0.85, independently of the order.
  const shown = instantProxyQuote(MASTER_PRICING_DEFAULTS, {
    priceJpy: 21_500,
    quantity: 1,
    category: "camera_body",
    rate: 0.85,
    source,
  });
  // Sends the quote as the seen price. The order succeeds only if the server arrives at the same
  // amount, so ok proves that both agree.
  const { ok, orderIds } = await order({ lines: [link(source, shown?.totalBdt)] });
  expect(ok).toBe(true);
  // Customs may apply to cameras.
  expect(shop.store.get(`v4Orders/${orderIds[0]}`)).toMatchObject({ customsCheck: "pending" });
});

it("charges the same price as the cart for links", async () => {
  const url = "https://www.amazon.co.jp/dp/B0C7KX2M4T";
  // Prices the item as the cart does, from the 12,400 Yen on its page and without a discount or a
  // market price in Bangladesh.
  const shown = computePickOffer(
    MASTER_PRICING_DEFAULTS,
    {
      ...pickPricingInputs(null),
      priceJPY: 12_400,
      category: "stationery",
      discount: null,
      bdMarketBDT: null,
    },
    0.85,
  );
  const { orderIds } = await order({ lines: [link(url, shown?.priceBdt)] });
  // The same amount must also reach the request, whose subtotal is the price before any coupon.
  const placed = { jpyPrice: 12_400, subtotalBdt: shown?.priceBdt };
  expect(shop.store.get(`v4ProxyRequests/${orderIds[0]}`)).toMatchObject({
    ...placed,
    productUrl: url,
    marketplace: "Amazon Japan",
  });
});

it("explains why a link can't be ordered directly", async () => {
  // The first item is gone and counts as sold out. The other five give the reasons below in the
  // same order. The last one names its size in the note, and just that size is sold out.
  const lines = [
    link("https://jp.mercari.com/item/m71504429037"),
    link("https://jp.mercari.com/item/m52970318846"),
    link("https://item.rakuten.co.jp/matsuri-toys/hanabi-40/"),
    link("https://item.rakuten.co.jp/kurashi-depot/sofa-2p-gray/"),
    link("https://auctions.yahoo.co.jp/jp/auction/k1000000000"),
    link("https://zozo.jp/shop/hayate-run/goods/74102833/", 1, "Size: 26.0 cm"),
  ];
  const { ok, soldOut, needTeam } = await order({ lines });
  expect(ok).toBe(false);
  expect(soldOut).toHaveLength(1);
  expect(needTeam.map(({ why }) => inEnglish(why))).toEqual([
    "The seller keeps it for another buyer (Reserved for ゆき).",
    "Fireworks can’t be brought into Bangladesh, so Zemora can’t buy this.",
    "Zemora needs to price the delivery first.",
    "This is an auction. Bid on it with Zem Bid.",
    "26.0 cm is sold out — choose another.",
  ]);
});

it("checks a listed item in its shop before ordering", async () => {
  // Stored as available although its page says that it is gone. Only a check during the order can
  // find that out.
  const listed = pick("Console", 20_000, { link: "https://jp.mercari.com/item/m71504429037" });
  shop.store.write((batch) => batch.set("dailyItems/console", listed));
  expect(await order({ lines: [line("console")] })).toMatchObject({
    soldOut: [{ title: "Console" }],
  });
  // The refused order still stores the new status, so lists stop offering the item too.
  expect(shop.store.get("dailyItems/console")?.status).toBe("sold");
});

it("delays the payment while customs are unknown", async () => {
  // The line helper sends the pen's price by default, which is wrong for ink. The refusal names
  // the right one for the second call.
  const [changed] = (await order({ lines: [line("ink")] })).changed;
  const { orderIds } = await order({ lines: [line("ink", changed?.nowBdt)] });
  expect(shop.store.get(`v4Orders/${orderIds[0]}`)).toMatchObject({ customsCheck: "pending" });
});

it("applies a coupon to the fee only, once per customer", async () => {
  // Sends the amounts directly, so the price and the fee can vary without changing the listed
  // item.
  const preview = (code: string, payBdt = PEN_BDT, feeBdt = 850) =>
    shop.call("mina", "previewJapanCoupon", {
      code,
      lines: [{ key: "pick_pen", payBdt, feeBdt, quantity: 1 }],
    });
  // The whole 200 Taka fit into the fee of 850. With a fee of 150, the discount stops at 150 and
  // leaves the item's price alone.
  expect(await preview("WELCOME")).toEqual({ ok: true, code: "WELCOME", discountBdt: 200 });
  expect(await preview("WELCOME", PEN_BDT, 150)).toMatchObject({ discountBdt: 150 });
  // 1,500 Taka are below the coupon's minimum of 2,000, though the fee is the same as before.
  expect(await preview("WELCOME", 1_500)).toMatchObject({ ok: false });
  expect(await preview("STORE")).toMatchObject({ reason: "This coupon works in Zem Shop only." });
  expect(await preview("NONE")).toMatchObject({ reason: "There is no such coupon." });

  // The seen price stays the one before the coupon. Only the total falls, from 10,325 to 10,125.
  const { orderIds } = await order({ couponCode: "WELCOME" });
  expect(shop.store.get(`v4Orders/${orderIds[0]}`)).toMatchObject({ totalBdt: PEN_BDT - 200 });
  // This call has its own requestId, so it isn't answered as a repeat and reaches the limit of one
  // use per customer.
  expect(await order({ couponCode: "WELCOME" })).toMatchObject({
    ok: false,
    couponError: "You have already used this coupon.",
  });
});

// These requests throw instead of answering with ok false, because the cart's page can't help with
// them. Six pieces are one more than allowed, and the address holds only a space.
test.each<[string, Partial<JapanOrderRequest>, string | null]>([
  ["a visitor", {}, null],
  ["nothing", { lines: [] }, "mina"],
  ["too many pieces", { lines: [line("pen", PEN_BDT, 6)] }, "mina"],
  ["a path for an id", { lines: [line("../v4Orders")] }, "mina"],
  ["no address", { buyer: { name: "Mina", phone: "0171", address: " " } }, "mina"],
])("refuses an order of or with %s", async (_what, changes, uid) => {
  await expect(order(changes, uid)).rejects.toThrow();
  // Searches the orders of all buyers, so an order stored under a wrong buyer would be found too.
  expect(shop.store.find({ collection: "v4Orders" })).toHaveLength(0);
});
