/*
 * Checks which reader readProductLink asks for a link, what it returns when both fail, and how
 * mergeReadings combines two pages. Both readers are mocked, so no request leaves the test. answer
 * sets what each of them returns, and the tests then count calls or compare results.
 */
import { beforeEach, expect, it, test, vi } from "vitest";
import { callOperation } from "../platform/operations";
import { callWorker } from "../platform/worker";
import type { ProductFromLink } from "./product-from-link";
import { mergeReadings, readProductLink } from "./read-product-link";

// Vitest hoists vi.mock above the imports, so read-product-link already gets these mocks.
vi.mock("../platform/operations", () => ({ callOperation: vi.fn() }));
vi.mock("../platform/worker", () => ({ callWorker: vi.fn() }));

const page = (changes: Partial<ProductFromLink> = {}): ProductFromLink => ({
  url: "",
  title: "Pen",
  priceJpy: 1_000,
  description: "A pen.",
  images: [],
  brand: "",
  condition: "Used",
  conditionText: "良い",
  categoryPath: [],
  source: "",
  sourceLabel: "",
  ...changes,
});

const REFUSED = { ok: false, status: 404, error: "We can’t read this." } as const;

/**
 * A null makes that reader fail, the worker with the 404 of REFUSED and the back end with an empty
 * reason.
 */
function answer(worker: ProductFromLink | null, backEnd: ProductFromLink | null) {
  vi.mocked(callWorker).mockResolvedValue(worker ? { ok: true, data: worker } : REFUSED);
  vi.mocked(callOperation).mockResolvedValue(
    backEnd ? { ok: true, data: backEnd } : { ok: false, reason: "" },
  );
}

// Call counts would otherwise add up from row to row.
beforeEach(() => vi.clearAllMocks());

const MERCARI = "https://jp.mercari.com/item/m1";

test.each<[string, string, ProductFromLink | null, asked: [worker: number, backEnd: number]]>([
  ["a Rakuten item", "https://item.rakuten.co.jp/a/b/", page(), [0, 1]],
  ["a full page of Mercari", MERCARI, page({ source: "mercari" }), [1, 0]],
  ["one without a condition", MERCARI, page({ source: "mercari", conditionText: "" }), [1, 1]],
  ["Amazon without a price", "https://amzn.to/x", page({ source: "amazon", priceJpy: 0 }), [1, 1]],
  ["a page that the worker can't read", "https://www.amazon.co.jp/dp/B1", null, [1, 1]],
  ["an auction", "https://auctions.yahoo.co.jp/jp/auction/k1", page(), [1, 0]],
  ["a host that ends alike", "https://notmercari.com/1", null, [1, 0]],
])("asks who can read %s", async (_what, link, worker, [byWorker, byBackEnd]) => {
  answer(worker, page());
  await readProductLink(`「${link}」`);
  expect(callWorker).toHaveBeenCalledTimes(byWorker);
  expect(callOperation).toHaveBeenCalledTimes(byBackEnd);
});

it("hands on what the worker says when nobody can read a page", async () => {
  answer(null, null);
  expect(await readProductLink(MERCARI)).toEqual({ ok: false, reason: REFUSED.error });
  // Status 0 without an error text is reported as a lost connection.
  vi.mocked(callWorker).mockResolvedValue({ ok: false, status: 0, error: "" });
  expect(await readProductLink(MERCARI)).toMatchObject({
    reason: { en: "No internet connection. Check your network and try again." },
  });
});

it("takes the best of two readings", () => {
  // The back end's 900 beats 1,000, the longer description wins, and its false overrides the
  // worker's true.
  const worker = page({ title: "ペン", conditionText: "", images: ["a"], available: true });
  const backEnd = page({ priceJpy: 900, description: "A long text.", available: false });
  expect(mergeReadings(worker, backEnd)).toEqual({
    ...worker,
    priceJpy: 900,
    description: "A long text.",
    conditionText: "良い",
    available: false,
  });
  // toEqual ignores undefined properties, so this passes because a buyNowJpy of 0 becomes
  // undefined.
  expect(mergeReadings(page({ buyNowJpy: 0 }), page())).toEqual(page());
});
