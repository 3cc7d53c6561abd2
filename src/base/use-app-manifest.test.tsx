/*
 * Takes the hook from the wallet to the affiliate app and then away, comparing the head's whole
 * markup.
 */
import { renderHook } from "@testing-library/react";
import { expect, test } from "vitest";
import { useAppManifest } from "./use-app-manifest";

test("the page's head names the smaller app while its page is shown, and then the shop again", () => {
  document.head.innerHTML =
    '<link rel="manifest" href="/manifest.webmanifest"><link rel="apple-touch-icon">';
  // The icon link has no `href` and the title element is missing, so the undoing must also remove
  // an attribute and an element, not just put back old values.
  const before = document.head.innerHTML;
  const { rerender, unmount } = renderHook(({ kind }) => useAppManifest(kind), {
    initialProps: { kind: "wallet" as "wallet" | "affiliate" },
  });
  rerender({ kind: "affiliate" });
  expect(document.head.innerHTML).toBe(
    '<link rel="manifest" href="/affiliate.webmanifest">' +
      '<link rel="apple-touch-icon" href="/apps/affiliate-180.png">' +
      '<meta name="apple-mobile-web-app-title" content="Zem Affiliate">',
  );
  unmount();
  expect(document.head.innerHTML).toBe(before);
});
