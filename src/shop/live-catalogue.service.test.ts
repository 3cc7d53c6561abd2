import { cleanup, renderHook, waitFor } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { CATALOGUE_LIST } from "./catalogue-address";
import { liveCatalogue } from "./live-catalogue";

const put = (id: string, stock: number, status = "active") =>
  backend.store.write((batch) => batch.set(`v4SellerProducts/${id}`, { title: id, stock, status }));

const { fetch } = globalThis;

/** The browser's copy of the whole list. */
let kept: string | null;
let isOffline: boolean;
/**
 * Emptied in place, as it is a constant: "list", "changes" or the cache option of the request.
 */
const asked: string[] = [];

beforeEach(() => {
  kept = null;
  isOffline = false;
  asked.length = 0;
  vi.spyOn(globalThis, "fetch").mockImplementation(async (address, options) => {
    const [path = "", query] = String(address).split("?");
    if (!path.endsWith(CATALOGUE_LIST)) return fetch(address, options);
    if (isOffline) throw new TypeError("offline");
    asked.push(query ? "changes" : (options?.cache ?? "list"));
    // A reload skips the copy, as in a browser.
    if (!query && kept !== null && options?.cache !== "reload") return new Response(kept);
    const answer = await fetch(address, options);
    // A body can be read only once, so the copy is read from a clone.
    if (!query) kept = await answer.clone().text();
    return answer;
  });
});
afterEach(cleanup);

/** A page that begins with nothing but the browser's copy. */
const visit = () => renderHook(liveCatalogue()).result;

test("a later visit loads only what has changed since the last one", async () => {
  for (let at = 0; at < 120; at++) put(`P${at}`, at);
  const first = visit();
  expect(first.current).toMatchObject({ rows: [], loading: true });
  await waitFor(() => expect(first.current.rows).toHaveLength(120));
  cleanup();

  put("P7", 700);
  put("P8", 0, "delisted");
  put("New", 1);
  asked.length = 0;
  const second = visit();
  const stockOf = (id: string) => second.current.rows.find((row) => row.id === id)?.stock;
  await waitFor(() => expect(stockOf("New")).toBe(1));
  expect([stockOf("P7"), stockOf("P8")]).toEqual([700, undefined]);
  // The list came from the copy, and one request brought P7, P8 and New up to date.
  expect(asked).toEqual(["list", "changes"]);

  const [unchanged] = second.current.rows;
  put("P9", 900);
  await waitFor(() => expect(stockOf("P9")).toBe(900));
  // toContain compares by identity: a row that didn't change stays the same object.
  expect(second.current.rows).toContain(unchanged);
});

test("a copy that doesn't fit the shop's data is replaced", async () => {
  kept = `{"time":"2020","count":1,"gone":[]}\n[{"id":"Old","title":"Old","status":"active"}]`;
  const page = visit();
  await waitFor(() => expect(page.current.loading).toBe(false));
  expect(page.current.rows.some(({ id }) => id === "Old")).toBe(false);
  // The copy is tried first, and the whole list is loaded anew after the changes didn't fit it.
  expect(asked).toEqual(["list", "changes", "reload"]);
});

test("without a connection the list has failed, and is there once it is back", async () => {
  const log = vi.spyOn(console, "error").mockImplementation(() => {});
  isOffline = true;
  const page = visit();
  await waitFor(() => expect(page.current).toMatchObject({ loading: false, failed: true }));
  expect(log).toHaveBeenCalledTimes(1);
  isOffline = false;
  // The connection alone isn't relied on here; the page asks again through retry.
  page.current.retry();
  await waitFor(() => expect(page.current.rows).not.toEqual([]));
  expect(page.current.failed).toBe(false);
});
