/*
 * Renders the wallet's block twice, before and after an APK is put into the backend's files.
 */
import { cleanup, render, screen } from "@testing-library/react";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test } from "vitest";
import { GetAppBlock } from "./GetAppBlock";

afterEach(cleanup);

const open = () =>
  render(
    <MemoryRouter>
      <GetAppBlock kind="wallet" />
    </MemoryRouter>,
  );
const manifest = () => document.head.querySelector("link[rel=manifest]")?.getAttribute("href");

test("an app is offered from the browser, and as a package once there is one", async () => {
  const { unmount } = open();
  expect(screen.getByText("Android app (APK) — coming soon")).toBeDefined();
  expect(manifest()).toBe("/wallet.webmanifest");
  // The manifest belongs to the shown block and has to go when the block is removed.
  unmount();
  expect(manifest()).not.toBe("/wallet.webmanifest");

  // The stored file is what turns the "coming soon" text into a link; the block is then opened
  // afresh to look again.
  await backend.files.put("public/wallet.apk", Buffer.from("wallet"), {
    contentType: "application/vnd.android.package-archive",
  });
  open();
  const link = await screen.findByRole("link", { name: "Download for Android · v3.0.0" });
  expect(link.getAttribute("href")).toContain("wallet.apk");
});
