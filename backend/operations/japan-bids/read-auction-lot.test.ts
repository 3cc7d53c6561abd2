/*
 * Tests how a pasted link becomes a lot to bid on, and how the deal search picks offers, using the
 * pretend Japanese lots. The lots are made for `NOW` and `open` stops the clock at the same
 * moment, so they are still running when a test reads them. Each test works on the shared `shop`,
 * which is closed afterwards.
 */
import { afterEach, expect, it, test, vi } from "vitest";
import type { DealSearch } from "../../../src/japan-bids/operations";
import { runningLots } from "../../pretend-japan/lots/lot";
import { openShop } from "../../testing/shop";

const NOW = Date.UTC(2027, 0, 1, 6);
/**
 * The first lot is set aside for the test of an ended lot.
 */
const [soon, ...others] = runningLots(NOW);
const camera = others.find(({ series }) => series.english.title.startsWith("Rangefinder"));

let shop = openShop();
afterEach(() => {
  shop.close();
  vi.useRealTimers();
});

function open(more: Parameters<typeof openShop>[0] = {}) {
  // Only `Date` is faked. Real timers keep running, so awaited calls can still finish.
  vi.useFakeTimers({ now: NOW, toFake: ["Date"] });
  shop = openShop(more);
  return shop;
}

/**
 * Japanese text touches the link on both sides, so reading must cut the id off before the
 * full-width bracket.
 */
const linkOf = (id = "") => `見て→ https://auctions.yahoo.co.jp/jp/auction/${id}（カメラ）`;

it("reads a lot for any visitor, with its lowest bid and today's rate", async () => {
  const { lot, rate, live } = await open().call(null, "readAuctionLot", {
    text: linkOf(camera?.id),
  });
  expect(lot).toMatchObject({
    url: `https://auctions.yahoo.co.jp/jp/auction/${camera?.id}`,
    source: "yahoo-auctions",
    currentPriceJpy: camera?.priceJpy,
    open: true,
    winnerPaysShipping: true,
    sellerRating: "99.6%",
  });
  expect(lot.minMaxBidJpy).toBeGreaterThan(lot.currentPriceJpy);
  expect(rate).toBeGreaterThan(0);
  expect(live).toBeNull();
});

it("has a higher lowest bid where customers bid against each other", async () => {
  // 99,000 has to be above the camera's own lowest bid, because the higher of the two is returned.
  const live = { source: "yahoo-auctions", lotId: camera?.id, minNextJpy: 99_000, status: "live" };
  const key = `yahoo-auctions-${camera?.id}`;
  // A lot with the same id on the other site must not be picked up; only the key with the right
  // source counts.
  open({
    "zemBidLots/mercari-x": { ...live, source: "mercari" },
    [`zemBidLots/${key}`]: live,
  });
  const read = () => shop.call(null, "readAuctionLot", { text: linkOf(camera?.id) });
  expect(await read()).toMatchObject({ lot: { minMaxBidJpy: 99_000 }, live: { key } });

  shop.store.write((batch) => batch.update(`zemBidLots/${key}`, { status: "hidden" }));
  expect((await read()).live).toBeNull();
});

// Covers an item without an auction, an id that leads to no page, and text without a link.
test.each([
  ["https://jp.mercari.com/item/m38412075561", "fixed price"],
  ["https://auctions.yahoo.co.jp/jp/auction/x9999999999", "couldn’t read this page"],
  ["a camera", "Paste a full product link"],
])("explains why %s can't be bid on", async (text, sentence) => {
  await expect(open().call(null, "readAuctionLot", { text })).rejects.toThrow(sentence);
});

const search = (changes: Partial<DealSearch> = {}) =>
  shop.call("mina", "previewDealAlert", {
    keyword: "カメラ",
    maxPriceJpy: 50_000,
    sources: ["yahoo", "mercari"],
    ...changes,
  });

it("finds current offers by Japanese and English words", async () => {
  open();
  const { hits } = await search();
  expect(new Set(hits.map(({ source }) => source))).toEqual(new Set(["yahoo", "mercari"]));
  expect(hits.find(({ isAuction }) => !isAuction)?.zemoraLink).toMatch(
    /^\/zavovado\/request\?url=/,
  );
  expect(hits.find(({ isAuction }) => isAuction)?.zemoraLink).toMatch(/^\/rudezizuze\/japan\?url=/);

  expect((await search({ sources: ["mercari"] })).hits.length).toBeLessThan(hits.length);
  // Full-width Latin letters have to match like ordinary ones.
  expect((await search({ keyword: "ＣＡＭＥＲＡ rangefinder" })).hits.length).toBeGreaterThan(0);
  expect((await search({ maxPriceJpy: 100 })).hits).toEqual([]);
  // Reserved for another buyer, and sold.
  expect((await search({ keyword: "専用" })).hits).toEqual([]);
  // Lots that end too soon for Zemora to bid.
  const ends = hits.flatMap(({ endsAtMs }) => endsAtMs ?? []);
  // Fixed-price offers have no end time and are left out. The earliest remaining end must be at
  // least 30 minutes away.
  expect(Math.min(...ends) - Date.now()).toBeGreaterThanOrEqual(30 * 60_000);
});

// The spaces around the letter don't count towards the length. A budget of 99 is refused, while
// 100 is accepted above and just finds nothing.
test.each<[string, Partial<DealSearch>]>([
  ["one letter", { keyword: " a " }],
  ["no budget", { maxPriceJpy: 99 }],
  ["nowhere to look", { sources: [] }],
])("refuses to search with %s", async (_what, changes) => {
  open();
  await expect(search(changes)).rejects.toMatchObject({ code: "invalid-argument" });
});

it("shows an ended lot as closed", async () => {
  open();
  // Moves the stopped clock to nine minutes after the lot's end.
  vi.setSystemTime((soon?.endsAtMs ?? 0) + 9 * 60_000);
  const host =
    soon?.series.source === "mercari" ? "jp.mercari.com/item" : "auctions.yahoo.co.jp/jp/auction";
  const { lot } = await shop.call(null, "readAuctionLot", { text: `https://${host}/${soon?.id}` });
  expect(lot).toMatchObject({ open: false, bids: soon?.series.bids });
});
