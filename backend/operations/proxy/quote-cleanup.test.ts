/*
 * Checks how staff close, remove and restore quotation leads and requests, through calls to
 * quoteCleanup on a simulated shop. All tests share one shop, so the same six records are written
 * again before each test. Their ages and statuses are chosen around a limit of 14 days: one is a
 * day old, the others 20.
 */
import { afterAll, beforeEach, expect, test } from "vitest";
import { DAY_MS } from "../../../src/lib/time";
import type { QuoteCleanup } from "../../../src/proxy/operations";
import { defaultStudioState } from "../../../src/quotation/studio-quote";
import { Time } from "../../platform/values";
import { openShop } from "../../testing/shop";

const shop = openShop();
afterAll(() => shop.close());

/**
 * Sets only the creation date. Cleanup uses it as the record's age when there is no updatedAt.
 */
const daysAgo = (days: number) => ({ createdAt: new Time(Date.now() - days * DAY_MS) });

// "bought" keeps the status "new" and is known as ordered only by its orderLink, whereas "ordered"
// shows it by its status. Both ways must protect a record from being closed.
beforeEach(() =>
  shop.documents.setAll([
    ["proxyQuoteLeads/fresh", { name: "Shila", status: "contacted", ...daysAgo(1) }],
    ["proxyQuoteLeads/old", { name: "Rafi", status: "new", adminNote: "Called", ...daysAgo(20) }],
    ["proxyQuoteLeads/bought", { status: "new", orderLink: { url: "/o/1" }, ...daysAgo(20) }],
    ["v4ProxyRequests/old", { status: "quoted", ...daysAgo(20) }],
    [
      "v4ProxyRequests/unpriced",
      { buyerId: "mina", productTitle: "Pen", status: "pending_review", ...daysAgo(20) },
    ],
    ["v4ProxyRequests/ordered", { status: "accepted", ...daysAgo(20) }],
  ]),
);

const clean = (cleanup: QuoteCleanup, uid = "owner") => shop.call(uid, "quoteCleanup", cleanup);
const lead = (id: string) => shop.store.get(`proxyQuoteLeads/${id}`);
const request = (id: string) => shop.store.get(`v4ProxyRequests/${id}`);

// The reason is trimmed. A lead keeps it behind the existing staff note, while a request stores it
// as its own field and tells the customer.
test("staff close one with a reason", async () => {
  const close = { action: "close", reason: " Too dear " } as const;
  expect(await clean({ kind: "lead", id: "old", ...close })).toEqual({ ok: true });
  expect(lead("old")).toMatchObject({ status: "lost", adminNote: "Called — Too dear" });
  await clean({ kind: "request", id: "unpriced", ...close });
  expect(request("unpriced")).toMatchObject({ status: "declined", declineReason: "Too dear" });
  expect(shop.store.find({ collection: "v4Notifications" }).at(-1)?.data).toMatchObject({
    userId: "mina",
    title: "Zemora has closed your request",
    body: '"Pen": Too dear',
  });
});

test.each<[string, QuoteCleanup]>([
  ["what has become an order", { kind: "lead", action: "close", id: "bought" }],
  ["what has become an order", { kind: "request", action: "close", id: "ordered" }],
  ["what isn't there", { kind: "lead", action: "remove", id: "nobody" }],
])("explains why it can't close %s", async (_what, cleanup) => {
  // These refusals are returned as results, not thrown. The space shows that the reason is a
  // sentence and not just a code.
  expect(await clean(cleanup)).toMatchObject({ ok: false, reason: expect.stringContaining(" ") });
});

test("all that are too old are closed together, except ordered ones", async () => {
  const closeOld = { action: "closeOld", days: 14 } as const;
  expect(await clean({ kind: "lead", ...closeOld })).toEqual({ ok: true, closed: 1 });
  expect([lead("old"), lead("fresh"), lead("bought")].map((data) => data?.status)).toEqual([
    ...["lost", "contacted", "new"],
  ]);
  // Of the two old requests that are still open, only the quoted one waits for its customer. The
  // unpriced one waits for staff, so its age must not close it.
  expect(await clean({ kind: "request", ...closeOld })).toEqual({ ok: true, closed: 1 });
  expect(request("unpriced")?.status).toBe("pending_review");
  // The lead closed above is "lost" now, so a second run finds nothing.
  expect(await clean({ kind: "lead", ...closeOld })).toEqual({ ok: true, closed: 0 });
});

test("a new price makes a quotation recent again", async () => {
  // The default items are taken out of the state, so that `save` can send them with a title and a
  // price of its own.
  const { items, ...state } = defaultStudioState(0.9);
  const customer = { name: "Shila", phone: "", address: "", email: "" };
  const save = (id: string | null, priceJpy: number) => {
    const pens = items.map((item) => ({ ...item, title: "Pen", priceJpy }));
    return shop.call("owner", "saveStudioQuote", {
      id,
      state: { ...state, customer, items: pens },
    });
  };
  const { id } = await save(null, 9_000);
  const path = `proxyQuoteLeads/${id}`;
  // The lead and its quotation share an id, and both get a creation date 20 days back.
  shop.store.write((batch) => {
    batch.update(path, daysAgo(20));
    batch.update(`proxyQuotes/${id}`, daysAgo(20));
  });
  await save(id, 8_000);
  await clean({ kind: "lead", action: "closeOld", days: 14 });
  expect(lead(id)?.status).toBe("new");
});

test("a removed one can be restored unchanged", async () => {
  await clean({ kind: "lead", action: "remove", id: "fresh" });
  // Removing twice is deliberate. If the second call saved "archived" as the earlier status,
  // restoring could not bring back "contacted".
  await clean({ kind: "lead", action: "remove", id: "fresh" });
  expect(lead("fresh")?.status).toBe("archived");
  await clean({ kind: "lead", action: "restore", id: "fresh" });
  expect(lead("fresh")?.status).toBe("contacted");
});

test("customers can't close any", async () => {
  // A missing permission rejects the call, unlike a record that can't be closed, which gives a
  // result with a reason.
  const closing = clean({ kind: "request", action: "close", id: "old" }, "mina");
  await expect(closing).rejects.toMatchObject({ code: "permission-denied" });
});
