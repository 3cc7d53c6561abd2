/*
 * Checks the notices and letters that changes of an order set off, above all that Bengali readers
 * get no English sentence. Most tests write a change straight to the order in the store and then
 * read what was stored for the buyer or put in the outbox. The longest one runs whole simulated
 * days and looks through notices, wallets and bids. Each test starts with one order of a kettle,
 * which has already caused a notice of its own, so counts include it.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { NOTIFICATION } from "../../../src/account/notification";
import { LEDGER_ENTRY } from "../../../src/account/wallet-ledger";
import { BID_REQUEST } from "../../../src/japan-bids/bid-request";
import { storedSentence } from "../../../src/lib/sentence";
import type { Plain } from "../../platform/values";
import { openShop, order, type TestShop } from "../../testing/shop";
import { japanSellerActions } from "../../testing/simulation/japan-sellers";
import { ownerActions } from "../../testing/simulation/owners";
import { openSimulation } from "../../testing/simulation/simulation";
import {
  WALLET_OWNERS,
  walletAndAffiliateActions,
} from "../../testing/simulation/wallets-and-affiliates";

let shop: TestShop;
let orderId: string;

beforeEach(async () => {
  shop = openShop({});
  [orderId = ""] = await order(shop, { items: [{ productId: "kettle", quantity: 1 }] });
});
afterEach(() => shop.close());

/** Every English sentence contains one of these words; none of the names used here does. */
const ENGLISH =
  /\b(an?|and|are|at|by|for|from|has|have|in|is|it|not|of|on|please|the|to|was|we|you|your)\b/i;

const where = [{ field: "userId", op: "==", value: "mina" }] as const;

/** The texts of the buyer's notices, including Bengali. */
const texts = () =>
  shop.store
    .find({ collection: "v4Notifications", where: [...where] })
    .map(({ data }) => [data.body, data.bodyBn]);

/**
 * Each entry is written over the same fresh order. Steps are tried for shop orders and for orders
 * from Japan, which have texts of their own.
 */
const MOVES: Plain[] = [
  { status: "confirmed" },
  { status: "confirmed", kind: "proxy", paidBdt: 100 },
  ...["processing", "ready_to_ship", "shipped", "in_transit"].flatMap((status) => [
    { status },
    { status, kind: "proxy" },
  ]),
  { status: "shipped", tracking: { carrierName: "Zem Logistics", trackingNumber: "ZL-1" } },
  { status: "delivered" },
  { status: "cancelled" },
  { status: "cancelled", cancelReason: "payment_overdue" },
];

test.each(MOVES)("a buyer reads in Bengali of an order that becomes %o", (changes) => {
  shop.store.write((batch) => batch.update(`v4Orders/${orderId}`, changes));
  const found = texts();
  // One notice is from the order itself and one from the change. A move without a notice would
  // fail here too.
  expect(found).toHaveLength(2);
  for (const [body, bengali] of found) {
    expect(bengali, String(body)).not.toMatch(ENGLISH);
  }
});

test.each([
  ["packs", "processing", 1],
  ["has sent", "shipped", 0],
])(
  "a seller who %s a refunded order is stopped by a letter only before it has left",
  (_what, previousStatus, count) => {
    // Gives the kettle's seller an address, without which no letter to the seller could be found
    // below.
    shop.store.write((batch) => batch.set("v4Users/tanvir", { email: "tanvir@example.com" }));
    const before = shop.outbox.list().length;
    // The step before the refund decides about the letter, and it is read from this history.
    const fulfillmentHistory = [{ previousStatus, newStatus: "refunded", at: 1 }];
    const changes = { status: "refunded", refundedBdt: 100, fulfillmentHistory };
    shop.store.write((batch) => batch.update(`v4Orders/${orderId}`, changes));
    // The newest letters come first, so the new ones are at the front: with 2 before and 5 now,
    // the first 3 are taken.
    const letters = shop.outbox.list().slice(0, shop.outbox.list().length - before);
    const toSeller = letters.filter(({ to }) => to === "tanvir@example.com");
    // For a count of 0 the expected list is empty, so any letter to the seller fails the test.
    expect(toSeller.map((letter) => JSON.stringify(letter))).toEqual(
      Array(count).fill(expect.stringContaining("Do not ship it.")),
    );
  },
);

test("a new price asks for no money that has been reported", () => {
  // Returns all bodies so far and not only the latest, so the tests below compare counts.
  const news = (changes: Plain) => {
    shop.store.write((batch) => batch.update(`v4Orders/${orderId}`, changes));
    return texts().map(([body]) => String(body));
  };
  const adjusted = { at: 1, fromBdt: 900, toBdt: 800, reason: "", by: "" };
  expect(news({ priceAdjustments: [adjusted] })).toContainEqual(
    expect.stringMatching(/new total is .* To be paid: ৳/),
  );
  const told = texts().length;
  news({ reportedTrxIds: ["9AF3XYZ123"] });
  // Exactly one notice is added since the first new price, so the report in between caused none.
  const bodies = news({ priceAdjustments: [adjusted, { ...adjusted, at: 2 }] });
  expect(bodies).toHaveLength(told + 1);
  expect(bodies).toContainEqual(expect.stringMatching(/new total is .* please don't pay again/));
});

/** All texts that Bengali readers see in notices, wallets and the history of bids. */
function bengaliTexts({ find }: TestShop["store"]): string[] {
  // Records are read through their own parsers, and each English text is paired with its Bengali
  // one before the Bengali is taken.
  const notices = find({ collection: "v4Notifications" }).map(({ data }) => NOTIFICATION(data));
  const bids = find({ collection: "v4BidRequests" }).map(({ data }) => BID_REQUEST(data));
  const ledger = WALLET_OWNERS.flatMap((uid) => find({ collection: `v4Wallets/${uid}/ledger` }));
  return [
    ...notices.map(({ title, titleBn }) => storedSentence(title, titleBn)),
    ...notices.map(({ body, bodyBn }) => storedSentence(body, bodyBn)),
    ...[
      ...ledger.map(({ data }) => LEDGER_ENTRY(data)),
      ...bids.flatMap(({ history }) => history),
    ].map(({ note, noteBn }) => storedSentence(note, noteBn)),
  ].map(({ bn }) => bn);
}

test("of all that happens on busy days, nobody reads an English sentence in Bengali", async () => {
  // Eight seeds with 400 steps each make 3,200 steps.
  for (let seed = 0; seed < 8; seed++) {
    const days = openSimulation(seed, (place) => ({
      ...walletAndAffiliateActions(place),
      ...japanSellerActions(place),
      ...ownerActions(place),
    }));
    for (let step = 0; step < 400; step++) await days.goOn();
    days.end();
    // Texts typed by staff aren't translated.
    const texts = bengaliTexts(days.shop.store).map((text) =>
      text.replace(/Number is closed$/, ""),
    );
    // Comparing with an empty list shows the offending texts when the test fails. The pattern has
    // no g flag, so test keeps no position from one text to the next.
    expect(texts.filter((text) => ENGLISH.test(text))).toEqual([]);
    days.close();
  }
});

test("an address gets no letter of every checkout when somebody orders all day long", async () => {
  const letters = () => shop.outbox.list().filter(({ to }) => to === "mina@example.com");
  const items = [{ productId: "lamp", quantity: 1 }];
  // The stock has to last for all 25 orders.
  shop.store.write((batch) => batch.update("v4SellerProducts/lamp", { stock: 100 }));
  for (let count = 0; count < 25; count++) await order(shop, { items });
  // With the order from beforeEach there are 26 purchases within the hour, and only the first 20
  // get a letter.
  expect(letters()).toHaveLength(20);
});
