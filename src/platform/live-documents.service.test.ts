/*
 * Takes one `useLiveDocuments` hook through the states an id can be in, against the test backend.
 * `put` writes a product whose status decides the answer: "active" is readable, "draft" is
 * refused. The steps build on each other: load, retry after a refusal, then change the ids.
 */
import { act, cleanup, renderHook, waitFor } from "@testing-library/react";
import { afterEach, expect, test, vi } from "vitest";
import { useLiveDocuments } from "./live-documents";

const put = (id: string, status: string) =>
  backend.store.write((batch) => batch.set(`v4SellerProducts/${id}`, { title: id, status }));

afterEach(cleanup);

test("each document tells whether it is awaited, found, missing or out of reach", async () => {
  const log = vi.spyOn(console, "error").mockImplementation(() => {});
  put("cup", "active");
  put("lamp", "draft");
  const { result, rerender } = renderHook(
    (ids: string[]) =>
      useLiveDocuments("v4SellerProducts", ids, (document) => document.get("title"), {
        tag: "[test]",
      }),
    { initialProps: ["cup", "none", "lamp", "a/b"] },
  );
  expect(result.current("cup")).toMatchObject({ value: null, loading: true, failed: false });

  const isThere = { loading: false, failed: false };
  await waitFor(() => expect(result.current("cup")).toMatchObject({ value: "cup", ...isThere }));
  await waitFor(() => expect(result.current("none")).toMatchObject({ value: null, ...isThere }));
  // The slash keeps this id from becoming a reference, so it counts as missing, not as failed.
  expect(result.current("a/b")).toMatchObject({ value: null, ...isThere });
  await waitFor(() => expect(result.current("lamp")).toMatchObject({ value: null, failed: true }));
  expect(log).toHaveBeenCalledWith("[test] lamp", expect.anything());

  put("lamp", "active");
  // Without this call, the listener would rest five seconds before its next start.
  act(() => result.current("lamp").retry());
  expect(result.current("lamp").loading).toBe(true);
  expect(result.current("cup").value).toBe("cup");
  await waitFor(() => expect(result.current("lamp")).toMatchObject({ value: "lamp", ...isThere }));

  rerender(["lamp"]);
  expect(result.current("lamp").value).toBe("lamp");
  rerender(["lamp", "cup"]);
  // Dropping the cup erased its answer, so it is awaited anew.
  expect(result.current("cup").loading).toBe(true);
});
