/*
 * Checks when an app's APK is offered, and that the offered address really delivers the file, by
 * uploading packages to the test storage and fetching them. One case waits for storage to confirm
 * the file; the other relies on the address that the hook builds itself.
 */
import { cleanup, renderHook, waitFor } from "@testing-library/react";
import { afterEach, expect, test } from "vitest";
import { type AppKind, useAppDownload } from "./app-downloads";

afterEach(cleanup);

const download = (kind: AppKind) =>
  renderHook(({ kind }: { kind: AppKind }) => useAppDownload(kind), { initialProps: { kind } });

const textAt = async (url: string) => (await fetch(url)).text();

test("an app that was never published is offered once storage has its package", async () => {
  const { result, rerender } = download("wallet");
  expect(result.current.ready).toBe(false);
  // The hook asks storage only when `kind` changes, so the test switches away here and back after
  // the upload to make it ask again.
  rerender({ kind: "affiliate" });

  await backend.files.put("public/wallet.apk", Buffer.from("wallet"), {
    contentType: "application/vnd.android.package-archive",
  });
  rerender({ kind: "wallet" });
  await waitFor(() => expect(result.current.ready).toBe(true));
  expect(await textAt(result.current.url)).toBe("wallet");
  rerender({ kind: "affiliate" });
  // The wallet's address is still in the hook's state, but it counts only for its own kind.
  expect(result.current.ready).toBe(false);
});

test("the shop's app is offered at its direct address from the start", async () => {
  await backend.files.put("public/app.apk", Buffer.from("shop"), {
    contentType: "application/vnd.android.package-archive",
  });
  const { result } = download("customer");
  // Nothing is awaited before this, so storage can't have answered yet and `ready` comes from
  // `published`.
  expect(result.current.ready).toBe(true);
  expect(await textAt(result.current.url)).toBe("shop");
});
