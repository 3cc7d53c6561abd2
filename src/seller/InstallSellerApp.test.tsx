/*
 * Checks which install offer a visitor sees for a given host and browser, and that the browser's
 * own install prompt is used once. The host and user agent are faked before rendering, because the
 * component reads them while it renders.
 */
import { cleanup, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, expect, test, vi } from "vitest";
import { listenForInstallPrompt } from "../base/install-offer";
import { InstallSellerApp } from "./InstallSellerApp";

const IPHONE = "Mozilla/5.0 (iPhone; CPU iPhone OS 17_0 like Mac OS X) Safari";
const ANDROID = "Mozilla/5.0 (Linux; Android 14) Chrome";

function on(host: string, userAgent = "Chrome") {
  vi.stubGlobal("location", new URL(`http://${host}:5173/seller`));
  vi.spyOn(navigator, "userAgent", "get").mockReturnValue(userAgent);
}

afterEach(() => {
  cleanup();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

test.each([
  ["seller.localhost", IPHONE, "Put Zemora Seller on your phone"],
  ["seller.localhost", ANDROID, "Get the Zemora Seller app"],
  ["seller.localhost", "Chrome", null],
  ["localhost", IPHONE, null],
])("at %s, %s is offered %j", (host, userAgent, heading) => {
  on(host, userAgent);
  render(<InstallSellerApp />);
  expect(screen.queryByRole("heading")?.textContent ?? null).toBe(heading);
  // No browser has offered an install prompt here, so there is nothing a button could open.
  expect(screen.queryByRole("button")).toBeNull();
});

test("a browser's offer is shown once", async () => {
  on("seller.localhost");
  // Must listen before the event is dispatched, or the offer would be missed.
  listenForInstallPrompt();
  render(<InstallSellerApp />);
  // A plain event is given the two members that a browser's install event has.
  const offer = Object.assign(new Event("beforeinstallprompt"), {
    prompt: vi.fn(async () => {}),
    userChoice: Promise.resolve({ outcome: "dismissed" }),
  });
  window.dispatchEvent(offer);
  await userEvent.click(await screen.findByRole("button", { name: "Install Zemora Seller" }));
  expect(offer.prompt).toHaveBeenCalledOnce();
  // The offer disappears even though the visitor dismissed it.
  expect(screen.queryByRole("heading")).toBeNull();
});
