/*
 * Tests how listed items and auctions are checked against their pages in Japan, through the
 * operations that a browser calls and through updatePickAuctions. Each test opens a fresh shop
 * with the same listed items, with the clock stopped at NOW. Moving the clock or the passed time
 * on decides whether a stored answer is used again or the page is read anew. Most expectations
 * therefore cover both the answer and the stored item.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { MINUTE_MS, SECOND_MS } from "../../../src/lib/time";
import type { Plain } from "../../platform/values";
import { runningLots } from "../../pretend-japan/lots/lot";
import { openShop, type TestShop } from "../../testing/shop";
import { updatePickAuctions } from "./live-auction-pick";

/**
 * Months count from 0, so this is 1 January 2027, 06:00 UTC, which is noon in Dhaka.
 */
const NOW = Date.UTC(2027, 0, 1, 6);
const AUCTION = "https://auctions.yahoo.co.jp/jp/auction";
/**
 * The auction must still run after the 30 minutes that a test below moves on. It needs a bid
 * because the last entry of the history is compared with the final price.
 */
const lot = runningLots(NOW).find(
  ({ series, endsAtMs }) =>
    series.source === "yahoo-auctions" && series.bids > 0 && endsAtMs - NOW > 40 * MINUTE_MS,
);

const pick = (link: string, priceJPY = 1_000): Plain => ({ link, priceJPY, status: "available" });

let shop: TestShop;
beforeEach(() => {
  // Only Date is faked, so real timers still run and awaited calls can finish. The clock is set
  // before the shop opens.
  vi.useFakeTimers({ now: NOW, toFake: ["Date"] });
  shop = openShop({
    "dailyItems/shoes": pick("https://item.rakuten.co.jp/hashiru-shop/runner-24/", 9_800),
    "dailyItems/pen": pick("https://www.amazon.co.jp/dp/B0C7KX2M4T", 11_900),
    "dailyItems/console": pick("https://jp.mercari.com/item/m71504429037"),
    "dailyItems/bag": pick("https://jp.mercari.com/item/m52970318846"),
    "dailyItems/elsewhere": pick("https://shop.example/1"),
    "dailyItems/lot": { ...pick(`${AUCTION}/${lot?.id}`), auctionEnded: false },
  });
});
afterEach(() => {
  shop.close();
  vi.useRealTimers();
});

const check = (pickId: string) => shop.call(null, "checkJapanItem", { pickId });
const stored = (id: string) => shop.store.get(`dailyItems/${id}`);

it("shows which options are in stock", async () => {
  const { state, sizes } = await check("shoes");
  expect(state).toBe("available");
  expect(sizes).toMatchObject({ "24.0 cm": "in", "24.5 cm": "out" });
});

it("updates the price, and caches it for some minutes", async () => {
  // The pen is listed at 11,900 Yen, but its page now says 12,400.
  const changed = { priceChanged: true, previousPriceJpy: 11_900 };
  expect(await check("pen")).toMatchObject(changed);
  // The Taka price follows the new Yen price: 12,400 × 0.85 = 10,540.
  expect(stored("pen")).toMatchObject({ priceJPY: 12_400, itemBDT: 10_540, buyNow: true });
  // The stored price is 12,400 by now, so a new check would find no change. The same answer again
  // proves that it comes from the cache.
  expect(await check("pen")).toMatchObject(changed);
  // Four minutes exceed the three for which an answer holds. The new check compares 12,400 with
  // 12,400.
  vi.setSystemTime(NOW + 4 * MINUTE_MS);
  expect(await check("pen")).toMatchObject({ priceChanged: false });
});

it("marks an item as sold when it is gone in Japan", async () => {
  expect(await check("console")).toMatchObject({ state: "sold", status: "sold" });
  expect(stored("console")).toMatchObject({ status: "sold", soldAt: expect.anything() });
});

it("lists the seller's conditions, and ignores pages that it can't read", async () => {
  expect((await check("bag")).conditions).toEqual([
    { key: "reserved", label: "Reserved for ゆき", blocks: true },
  ]);
  expect(await check("elsewhere")).toMatchObject({ state: "unknown", status: "available" });
  // An unreadable page must leave the item exactly as it was, without even a time of the check.
  expect(stored("elsewhere")).toEqual(pick("https://shop.example/1"));
  // The first id has a valid form but no item. The other two fail the pattern before they could
  // become part of a path.
  for (const id of ["none", "../v4Orders", "a/b"]) {
    await expect(check(id)).rejects.toMatchObject({ code: "not-found" });
  }
});

it("checks a link that isn't listed", async () => {
  const ask = (url: string) => shop.call(null, "checkJapanItem", { url });
  expect((await ask("https://jp.mercari.com/item/m38412075561?ref=app")).state).toBe("available");
  expect((await ask("https://jp.mercari.com/item/m71504429037")).state).toBe("sold");
  expect((await ask("http://127.0.0.1/")).state).toBe("unknown");
});

it("follows an auction to its end and stores its state", async () => {
  const read = () => shop.call(null, "liveAuctionPick", { pickId: "lot" });
  const first = await read();
  expect(first).toMatchObject({ ended: false, live: { open: true, priceJpy: lot?.priceJpy } });
  expect(stored("lot")).toMatchObject({ auctionLive: first.live, auctionEnded: false });

  // One request to the shop serves all callers at the same moment.
  vi.setSystemTime(NOW + SECOND_MS);
  // One second is less than the 1.5 seconds for which an answer holds, so the time of the check
  // stays the same.
  expect((await read()).live.checkedAtMs).toBe(NOW);

  vi.setSystemTime((lot?.endsAtMs ?? 0) + 9 * MINUTE_MS);
  const last = await read();
  expect(last).toMatchObject({ ended: true, live: { open: false, bids: lot?.series.bids } });
  expect(last.history.at(-1)?.priceJpy).toBe(last.live.priceJpy);
  expect(stored("lot")?.status).toBe("sold");

  await expect(shop.call(null, "liveAuctionPick", { pickId: "pen" })).rejects.toThrow(
    "can’t be read",
  );
});

it("updates auctions every half hour even if nobody has them open", () => {
  const checkedAt = () => (stored("lot")?.auctionLive as Plain | undefined)?.checkedAtMs;
  // The item has no auctionLive yet, so the first call reads it at once. The second comes a minute
  // too early and changes nothing.
  updatePickAuctions(shop.store, NOW);
  updatePickAuctions(shop.store, NOW + 29 * MINUTE_MS);
  expect(checkedAt()).toBe(NOW);
  updatePickAuctions(shop.store, NOW + 30 * MINUTE_MS);
  expect(checkedAt()).toBe(NOW + 30 * MINUTE_MS);
  // An ended auction must not accept bids.
  const over = (lot?.endsAtMs ?? 0) + 9 * MINUTE_MS;
  // Puts the last check only a minute back, so the half-hour rule can't cause the next update.
  // Just the passed end of the auction can.
  shop.store.write((batch) =>
    batch.update("dailyItems/lot", { "auctionLive.checkedAtMs": over - MINUTE_MS }),
  );
  updatePickAuctions(shop.store, over);
  expect(stored("lot")).toMatchObject({ auctionEnded: true, status: "sold" });
});

it("follows an auction as soon as its link is listed, and drops data of the earlier page", async () => {
  // Stores a lastCheck with the seller's condition, so that there is old data to drop.
  await check("bag");
  const editLink = (link: string) =>
    shop.store.write((batch) => batch.update("dailyItems/bag", { link }));
  // Nothing but the link is written here. The auction data has to appear as a reaction to that
  // write.
  editLink(`${AUCTION}/${lot?.id}`);
  expect(stored("bag")).toMatchObject({
    lastCheck: null,
    auctionEnded: false,
    priceJPY: lot?.priceJpy,
    auctionLive: { open: true, checkedAtMs: NOW },
  });
  editLink("https://www.amazon.co.jp/dp/B0C7KX2M4T");
  expect(stored("bag")).toMatchObject({ auctionLive: null, auctionEnded: null });
  // An empty list shows that the answer comes from the new page, not from the cached check with
  // its reservation.
  expect((await check("bag")).conditions).toEqual([]);
});
