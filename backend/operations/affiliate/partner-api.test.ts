/*
 * Tests the partner API over real HTTP, from the Authorization header to the JSON answer. Before
 * each test, a shop with one approved affiliate is opened, the API is served on a local port, and
 * a key is created through the same operation that affiliates use. The clock is fake, so days,
 * rate limits and waiting times come out exactly. Tests move it, or write to the store, to reach
 * the later states.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { API_ENDPOINT_DOCS } from "../../../src/affiliate/api/endpoints";
import { isRecord } from "../../../src/lib/records";
import { DAY_MS, dhakaDayKey, MINUTE_MS } from "../../../src/lib/time";
import { Time } from "../../platform/values";
import { serve } from "../../testing/serve";
import { openShop, type TestShop } from "../../testing/shop";
import { createPartnerApi } from "./partner-api";

/**
 * In Dhaka's time zone, so "today" is 2026-10-29 in the reports below.
 */
const now = Date.parse("2026-10-29T09:00:00+06:00");
/**
 * The common fields of the test products. Each test product overrides what it needs.
 */
const product = { status: "active", stock: 4, categorySummary: "Home & Living", priceBdt: 900 };

let shop: TestShop;
let served: Awaited<ReturnType<typeof serve>>;
let key: string;

beforeEach(async () => {
  // Fakes the date alone. Timers stay real, because the requests go through a real server and
  // could hang with fake ones.
  vi.useFakeTimers({ toFake: ["Date"], now });
  // The two click rows differ on purpose: one is recent and belongs to the short link, the other
  // is months old and has no link. The cup has another category, and the draft must stay hidden.
  shop = openShop({
    "affiliates/rafi": { name: "Rafi", code: "RAFI", status: "approved", apiEnabled: true },
    "affiliateLinks/K7Q2MX": { affiliateUid: "rafi", path: "/devivor", kind: "page", tag: "blog" },
    "affiliateClicks/a": { code: "RAFI", link: "K7Q2MX", day: "2026-10-28", clicks: 31 },
    "affiliateClicks/b": { code: "RAFI", link: "", day: "2026-07-01", clicks: 5 },
    "v4SellerProducts/pot": { ...product, title: "Tea pot", images: ["/pot.jpg"] },
    "v4SellerProducts/cup": { ...product, title: "Tea cup", categorySummary: "Groceries & Food" },
    "v4SellerProducts/draft": { ...product, title: "Tea tray", status: "draft" },
  });
  served = await serve(createPartnerApi(shop.store));
  // The key is taken from the answer to its creation, because the store doesn't keep it in plain
  // text.
  ({ key } = (await shop.call("rafi", "affiliateApiKey", { action: "create", name: "Blog" })) as {
    key: string;
  });
});
afterEach(() => {
  served.stop();
  shop.close();
  vi.useRealTimers();
});

/**
 * An empty authorization sends no header at all. Leaving the argument out sends the valid key.
 */
async function ask(path: string, authorization = `Bearer ${key}`) {
  const response = await fetch(`http://127.0.0.1:${served.port}/aff-api/v1${path}`, {
    headers: authorization ? { authorization } : {},
  });
  return {
    status: response.status,
    wait: response.headers.get("retry-after"),
    ...(await response.json()),
  };
}

it("returns products with the affiliate's own link and commission", async () => {
  const { total, items } = await ask("/products?q=tea&category=Home%20%26%20Living&tag=My%20blog");
  // The cup also matches "tea" but is in another category, and the draft isn't listed.
  expect(total).toBe(1);
  // The addresses depend on the site's origin, so they are checked separately from the fixed
  // fields.
  const { url, affiliateUrl, imageUrl, ...record } = items[0];
  expect(record).toEqual({
    key: "shop:pot",
    type: "shop",
    title: "Tea pot",
    priceBdt: 900,
    inStock: true,
    priceNote: "Ready in Bangladesh; delivery is added at checkout",
    category: "Home & Living",
    commissionPct: 2.5,
  });
  expect(url).toMatch(/^https?:\/\/[^/]+\/devivor\/products\/pot$/);
  expect(affiliateUrl).toBe(`${url}?aff=RAFI&tag=my-blog`);
  expect(imageUrl).toBe(new URL("/pot.jpg", url).href);

  // The pot and the cup both match, so total stays 2 although the page holds one.
  expect(await ask("/products?q=tea&limit=1&offset=1")).toMatchObject({
    ok: true,
    total: 2,
    limit: 1,
    offset: 1,
  });
  expect((await ask("/products?limit=900")).limit).toBe(50);
  expect(await ask("/products/shop:pot")).toMatchObject({ ok: true, item: record });
  expect((await ask("/categories")).items).toContainEqual({
    type: "shop",
    name: "Home & Living",
    products: 1,
  });
});

it("lists products first whose name matches the search", async () => {
  shop.store.write((batch) => {
    // The strap comes first by ID and has the word in its keywords alone. The expected order can
    // therefore come only from the match in the name.
    batch.set("v4SellerProducts/a-strap", { ...product, title: "Strap", keywords: ["watch"] });
    batch.set("v4SellerProducts/b-watch", { ...product, title: "Field watch" });
  });
  const { items } = await ask("/products?q=watch");
  expect(items.map(({ title }: { title: string }) => title)).toEqual(["Field watch", "Strap"]);
});

it("reports links and figures for the requested days", async () => {
  // The five older clicks came without a link, so they don't count for this one.
  expect((await ask("/links")).items).toMatchObject([{ id: "K7Q2MX", tag: "blog", clicks: 31 }]);
  expect(await ask("/report")).toMatchObject({
    ok: true,
    from: "2026-09-29",
    to: "2026-10-29",
    balance: { pendingBdt: 0, payableBdt: 0, requestedBdt: 0, paidBdt: 0 },
    daily: [{ date: "2026-10-28", clicks: 31, orders: 0, earnedBdt: 0 }],
    orders: [],
  });
  // The older clicks show up once the range includes their day.
  expect(await ask("/report?from=2026-06-01&to=2026-07-02")).toMatchObject({
    daily: [{ date: "2026-07-01", clicks: 5 }],
  });
  // "soon" isn't a day, so the report ends today, and the start in 2020 moves up to 92 days
  // earlier.
  expect(await ask("/report?from=2020-01-01&to=soon")).toMatchObject({
    from: dhakaDayKey(now - 92 * DAY_MS),
  });
});

it("answers with the fields that the guide shows", async () => {
  // Reduces an answer to its field names: values become null, and a list is judged by its first
  // item. The guide's sample values may then differ from the real ones, but a missing or extra
  // field fails the test.
  const fieldsOf = (answer: unknown): unknown =>
    Array.isArray(answer)
      ? answer.slice(0, 1).map(fieldsOf)
      : isRecord(answer)
        ? Object.fromEntries(
            Object.keys(answer)
              .sort()
              .map((name) => [name, fieldsOf(answer[name])]),
          )
        : null;
  // Paths with a brace contain a placeholder, so they can't be requested as they stand.
  for (const { path, answer } of API_ENDPOINT_DOCS.filter(({ path }) => !path.includes("{"))) {
    const { status: _status, wait: _wait, ...real } = await ask(path);
    // Nobody has ordered yet.
    const shown = path === "/report" ? { ...answer, orders: [] } : answer;
    expect(fieldsOf(real), path).toEqual(fieldsOf(shown));
  }
});

it("gives each refusal its own reason", async () => {
  const codeOf = async (path: string, authorization?: string) => {
    const { status, ok, error } = await ask(path, authorization);
    return [status, ok, error.code];
  };
  expect(await codeOf("/products", "")).toEqual([401, false, "no_key"]);
  expect(await codeOf("/products", `Bearer ${key.slice(0, -1)}x`)).toEqual([401, false, "bad_key"]);
  expect(await codeOf("/orders")).toEqual([404, false, "not_found"]);
  // A name that plain objects inherit must not count as an address.
  expect(await codeOf("/constructor")).toEqual([404, false, "not_found"]);
  expect(await codeOf("/products/shop:draft")).toEqual([404, false, "not_found"]);
  // Broken percent-encoding makes decoding throw, which must end as a normal 404.
  expect(await codeOf("/products/%E0%A4%A")).toEqual([404, false, "not_found"]);
  // The key itself is still right, so a paused account gets 403 and not 401.
  shop.store.write((batch) => batch.update("affiliates/rafi", { status: "paused" }));
  expect(await codeOf("/products")).toEqual([403, false, "api_off"]);
});

it("limits a key to 60 requests a minute and 5,000 a day", async () => {
  // Sends the requests at the same fake time and counts the ones that were answered.
  const use = async (times: number) => {
    const statuses = await Promise.all(Array.from({ length: times }, () => ask("/links")));
    return statuses.filter(({ ok }) => ok).length;
  };
  expect(await use(61)).toBe(60);
  // 20 seconds of the minute have passed, so 40 are left to wait.
  vi.setSystemTime(now + 20_000);
  expect(await ask("/links")).toMatchObject({
    status: 429,
    wait: "40",
    error: { code: "rate_limited" },
  });
  // Uses up the daily limit: minutes 0 to 82 make 83 × 60 = 4,980 answered requests. Refused ones
  // aren't counted, so exactly 20 remain for the next minute.
  for (let minute = 1; minute < 83; minute++) {
    vi.setSystemTime(now + minute * MINUTE_MS);
    expect(await use(60)).toBe(60);
  }
  vi.setSystemTime(now + 83 * MINUTE_MS);
  expect(await use(60)).toBe(20);
  // The day started with the first request, 83 minutes ago, which leaves 86,400 − 4,980 = 81,420
  // seconds.
  expect((await ask("/links")).wait).toBe(String((DAY_MS - 83 * MINUTE_MS) / 1_000));
  vi.setSystemTime(now + DAY_MS);
  expect((await ask("/links")).ok).toBe(true);
});

it("stores no key in plain text, and shows its owner when it was last used", async () => {
  // One request is needed first, because using the key is what records the time.
  await ask("/links");
  const [stored] = shop.store.find({ collection: "affiliateKeys" });
  expect(JSON.stringify(stored)).not.toContain(key.split("_")[2]);
  expect(stored?.data).toMatchObject({ last4: key.slice(-4), lastUsedAt: new Time(now) });
  // A revoked key gets the same answer as one that never existed.
  await shop.call("rafi", "affiliateApiKey", { action: "revoke", id: stored?.id ?? "" });
  expect((await ask("/links")).error.code).toBe("bad_key");
});
