/*
 * Renders the shared list's hook as pages would, changes documents in the back end's store and
 * waits until the rows follow. Each test builds its own list, so nothing that a list remembers
 * reaches the next test through its state. Several expectations have no wait on purpose: they
 * check what a page shows at once, before any answer can come.
 */
import { act, cleanup, renderHook, waitFor } from "@testing-library/react";
import {
  collection,
  disableNetwork,
  doc,
  enableNetwork,
  onSnapshot,
  query,
  where,
} from "firebase/firestore";
import { afterEach, expect, test, vi } from "vitest";
import { db } from "./handles";
import { sharedLiveList } from "./shared-live-list";

type Product = { id: string; price: number };

/**
 * Every call builds a separate list with its own state and subscriptions. Pages share rows only
 * when they render the same returned hook.
 */
const listOf = (statuses: string[], kept?: Parameters<typeof sharedLiveList<Product>>[2]["kept"]) =>
  sharedLiveList<Product>(
    query(collection(db, "v4SellerProducts"), where("status", "in", statuses)),
    (document) => ({ id: document.id, price: document.get("price") }),
    { tag: "[test]", sort: (a, b) => a.price - b.price, kept },
  );

const put = (id: string, price: number, status = "active") =>
  backend.store.write((batch) => batch.set(`v4SellerProducts/${id}`, { price, status }));

afterEach(cleanup);

test("a long list comes in parts, follows every one of them and outlives its page", async () => {
  // The first part has enough documents that the other parts are loaded separately.
  backend.store.write((batch) => {
    // These ids sort before "8", the first bound, so the first part has 260 documents. That is not
    // below SMALL_PART (250), so the list goes on bound by bound.
    for (let at = 0; at < 260; at++) {
      batch.set(`v4SellerProducts/0-${at}`, { price: 1_000 + at, status: "active" });
    }
    // "8" lies exactly on a bound and belongs to the second part; the others fall into later ones.
    // Prices 1 to 4 sort them before the other 260.
    for (const [at, id] of ["8", "Kettle", "lamp", "zip"].entries()) {
      batch.set(`v4SellerProducts/${id}`, { price: at + 1, status: "active" });
    }
  });
  // Another page has already loaded one of the documents.
  const [product, heard] = [doc(db, "v4SellerProducts/8"), vi.fn()];
  // With this document cached, its part can report from the cache first, which must not count as
  // the server's answer.
  const stop = onSnapshot(product, heard);
  await waitFor(() => expect(heard).toHaveBeenCalled());

  const useProducts = listOf(["active", "sold_out"]);
  const page = renderHook(useProducts);
  expect(page.result.current).toMatchObject({ rows: [], loading: true, failed: false });
  await waitFor(() => expect(page.result.current.loading).toBe(false));
  const first = page.result.current.rows;
  expect(first).toHaveLength(264);
  stop();
  expect(first.slice(0, 4).map(({ id }) => id)).toEqual(["8", "Kettle", "lamp", "zip"]);

  put("lamp", 9_000);
  // The document leaves the query and is reported as removed. Yarn replaces it, so 264 rows become
  // 264 again.
  put("zip", 4, "draft");
  put("Yarn", 0);
  await waitFor(() => expect(page.result.current.rows[0]?.id).toBe("Yarn"));
  await waitFor(() => expect(page.result.current.rows).toHaveLength(264));
  const { rows } = page.result.current;
  expect(rows.at(-1)?.id).toBe("lamp");
  expect(rows[1], "what did not change is the same object").toBe(first[0]);

  // This only starts the five-minute timer. The subscriptions stay open, so the next page has rows
  // at once and still hears of Yarn's new price.
  page.unmount();
  put("Yarn", 9_999);
  const back = renderHook(useProducts);
  expect(back.result.current.loading).toBe(false);
  await waitFor(() => expect(back.result.current.rows.at(-1)?.id).toBe("Yarn"));
});

test("a private list is forgotten with its last page, and asked for only when wanted", async () => {
  put("cup", 5, "sold_out");
  const useSold = sharedLiveList<Product>(
    query(collection(db, "v4SellerProducts"), where("status", "in", ["sold_out"])),
    (document) => ({ id: document.id, price: document.get("price") }),
    { tag: "[test]", sort: (a, b) => a.price - b.price, isPrivate: true },
  );
  const page = renderHook(({ wanted }) => useSold(wanted), { initialProps: { wanted: false } });
  expect(page.result.current).toMatchObject({ rows: [], loading: false, failed: false });
  page.rerender({ wanted: true });
  await waitFor(() => expect(page.result.current.rows).toEqual([{ id: "cup", price: 5 }]));

  const other = renderHook(() => useSold());
  expect(other.result.current.rows).toBe(page.result.current.rows);
  page.unmount();
  expect(other.result.current.rows).toHaveLength(1);
  // The last reader of a private list ends it immediately, without the timer, so the next page
  // starts with no rows.
  other.unmount();
  expect(renderHook(() => useSold()).result.current).toMatchObject({ rows: [], loading: true });
});

test("a failure is told, and tried again when asked", async () => {
  const log = vi.spyOn(console, "error").mockImplementation(() => {});
  const { result } = renderHook(listOf(["draft"]));
  await waitFor(() => expect(result.current).toMatchObject({ failed: true, loading: false }));
  expect(log).toHaveBeenCalledWith("[test]", expect.anything());
  // Starts over at once instead of waiting 20 seconds for the automatic retry.
  act(() => result.current.retry());
  expect(result.current).toMatchObject({ failed: false, loading: true });
  await waitFor(() => expect(result.current.failed).toBe(true));
});

test("without a connection the list has failed, it is not empty", async () => {
  await disableNetwork(db);
  const { result } = renderHook(listOf(["sold_out"]));
  await waitFor(() => expect(result.current).toMatchObject({ failed: true, loading: false }));
  // The empty snapshot from the cache marked the list as failed but left its subscription open, so
  // the answer after reconnecting fills it without a retry.
  put("cup", 5, "sold_out");
  await enableNetwork(db);
  await waitFor(() => expect(result.current.rows).toEqual([{ id: "cup", price: 5 }]));
  expect(result.current.failed).toBe(false);
});

test("the next visit begins with what the last one saw", async () => {
  const kept = {
    key: "sold",
    read: ({ id, price }: Record<string, unknown>) => ({ id: String(id), price: Number(price) }),
  };
  put("cup", 5, "sold_out");
  const visit = renderHook(listOf(["sold_out"], kept));
  await waitFor(() => expect(visit.result.current.rows).toHaveLength(1));
  // The list is stored only while the page is hidden and every part has loaded.
  vi.spyOn(document, "hidden", "get").mockReturnValue(true);
  document.dispatchEvent(new Event("visibilitychange"));
  visit.unmount();

  put("mug", 8, "sold_out");
  // A new list has no state from the first one, so its row can only come from the browser's
  // storage. The mug follows with the server's answer.
  const next = renderHook(listOf(["sold_out"], kept));
  expect(next.result.current).toMatchObject({ loading: false, rows: [{ id: "cup", price: 5 }] });
  await waitFor(() => expect(next.result.current.rows).toHaveLength(2));
});
