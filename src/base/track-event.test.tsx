/*
 * Checks what a business event becomes at the two services, with Firebase's functions mocked and
 * the pixel's commands read from a global queue. Through `load` a test sets the deployment's
 * settings and gets fresh modules, then sends events or renders the route tracker. The analytics
 * code is imported on demand, so results are polled for, and absence is checked after a short
 * wait.
 */
import { cleanup, render } from "@testing-library/react";
import { createMemoryRouter, RouterProvider } from "react-router";
import { afterEach, beforeEach, describe, expect, test, vi } from "vitest";
import type { BusinessEvent } from "./business-event";

/**
 * `vi.mock` is moved above the imports, so the mock that its factory uses has to be created there
 * too.
 */
const logEvent = vi.hoisted(() => vi.fn());
vi.mock("firebase/analytics", () => ({
  getAnalytics: () => "analytics",
  isSupported: async () => true,
  logEvent,
}));
// Connecting twice in one page throws, and each test loads the modules again.
vi.mock("../platform/handles", () => ({ firebaseApp: {} }));

const PIXEL_SCRIPT = "https://pixel.example/script.js";
const pixelScripts = () => document.querySelectorAll(`script[src="${PIXEL_SCRIPT}"]`);
/**
 * Without `fbq` the list is empty, so the same check works when the pixel hasn't started.
 */
const pixelCommands = () => globalThis.fbq?.queue ?? [];

/** Loads the modules with the settings of a deployment. */
async function load(settings: Record<string, string>) {
  // The settings are stubbed before the imports, so modules that read them while loading see this
  // test's values. The reset drops the copies that an earlier test loaded.
  for (const [name, value] of Object.entries(settings)) vi.stubEnv(`VITE_${name}`, value);
  vi.resetModules();
  const [{ trackEvent }, { RouteTracker }] = await Promise.all([
    import("./track-event"),
    import("../app/RouteTracker"),
  ]);
  return { trackEvent, RouteTracker };
}

const PIXEL = { AD_PIXEL_ID: "123456", AD_PIXEL_SCRIPT: PIXEL_SCRIPT };
const ANALYTICS = { FIREBASE_MEASUREMENT_ID: "G-1" };

beforeEach(() => {
  // The user agent is one of the things that can exclude the pixel, so the tests fix it to that of
  // an ordinary phone.
  vi.spyOn(navigator, "userAgent", "get").mockReturnValue("Mozilla/5.0 (Linux; Android 15)");
});
afterEach(() => {
  cleanup();
  vi.unstubAllEnvs();
  logEvent.mockClear();
  // Resetting the modules clears neither the document nor the globals. A script or queue left
  // behind would be counted in the next test.
  for (const script of pixelScripts()) script.remove();
  globalThis.fbq = globalThis._fbq = undefined;
  history.replaceState(null, "", "/");
});

const value = { currency: "BDT", value: 1235 };

// Each row has an event, the arguments that `logEvent` gets after the service, and those that
// follow "track" for the pixel, or null if the pixel isn't told. Amounts are rounded and not
// negative: 1234.6 becomes 1235 and -5 becomes 0. For a payment of 0, analytics gets no amount,
// but the pixel gets 0.
test.each<[BusinessEvent, unknown[], unknown[] | null]>([
  [
    { name: "quotation_made", valueBdt: 1234.6, items: 2 },
    ["generate_lead", { ...value, lead_source: "quotation", items_count: 2 }],
    ["Lead", { ...value, content_category: "quotation" }],
  ],
  [
    { name: "proxy_request_sent", items: 3 },
    ["generate_lead", { lead_source: "proxy_request", items_count: 3 }],
    ["SubmitApplication", { content_category: "proxy_request" }],
  ],
  [{ name: "add_to_cart" }, ["add_to_cart", {}], ["AddToCart", {}]],
  [
    { name: "order_placed", kind: "auction", valueBdt: -5 },
    ["begin_checkout", { order_kind: "auction", currency: "BDT", value: 0 }],
    ["InitiateCheckout", { content_category: "auction", currency: "BDT", value: 0 }],
  ],
  [
    { name: "payment_reported", valueBdt: 0, orders: 1 },
    ["purchase", { items_count: 1 }],
    ["Purchase", { currency: "BDT", value: 0 }],
  ],
  [
    { name: "order_track", mode: "phone", found: -1 },
    ["order_track", { mode: "phone", found: -1 }],
    null,
  ],
  [
    { name: "sign_up", method: "google" },
    ["sign_up", { method: "google" }],
    ["CompleteRegistration", { status: true }],
  ],
])("%j reaches analytics and the pixel under their own names", async (event, analytics, pixel) => {
  const { trackEvent } = await load({ ...PIXEL, ...ANALYTICS });
  trackEvent(event);
  await expect.poll(() => logEvent).toHaveBeenCalledWith("analytics", ...analytics);
  // The pixel's start queues commands of its own, which aren't part of the event.
  const sent = pixelCommands().filter(
    ([command, name]) => command === "track" && name !== "PageView",
  );
  expect(sent).toEqual(pixel ? [["track", ...pixel]] : []);
});

// An uncaught rejection fails the test run.
test("a service that breaks disturbs nobody", async () => {
  const { trackEvent } = await load(ANALYTICS);
  logEvent.mockImplementationOnce(() => {
    throw new Error("blocked");
  });
  trackEvent({ name: "add_to_cart" });
  await expect.poll(() => logEvent).toHaveBeenCalled();
});

describe("the advertising pixel", () => {
  test("starts on the first page where it may, once", async () => {
    const { RouteTracker } = await load(PIXEL);
    // A memory router leaves the window's address alone, so both are set to the same path.
    history.replaceState(null, "", "/admin/orders");
    const router = createMemoryRouter([{ path: "*", element: <RouteTracker /> }], {
      initialEntries: ["/admin/orders"],
    });
    render(<RouterProvider router={router} />);
    // There is nothing to poll for when no script is expected, so this gives the import time to
    // finish.
    await new Promise((resolve) => setTimeout(resolve, 50));
    expect(pixelScripts()).toHaveLength(0);

    // The first path starts the pixel. The second must add neither a script nor a command, hence a
    // single "init" and "PageView" below.
    for (const path of ["/", "/devivor"]) {
      history.replaceState(null, "", path);
      await router.navigate(path);
      await expect.poll(pixelScripts).toHaveLength(1);
    }
    expect(pixelCommands()).toEqual([
      ["init", "123456"],
      ["track", "PageView"],
    ]);
  });

  test.each([
    ["/", "seller.zemora.example", "Mozilla/5.0"],
    ["/admin", "zemora.example", "Mozilla/5.0"],
    ["/Unsubscribe", "zemora.example", "Mozilla/5.0"],
    ["/extension/connect", "zemora.example", "Mozilla/5.0"],
    ["/affiliate/extension", "zemora.example", "Mozilla/5.0"],
    ["/", "zemora.example", "Mozilla/5.0 (compatible; ExampleBot/2.1)"],
  ])("stays away from %s on %s for %s", async (path, host, userAgent) => {
    const { isPixelAllowed } = await import("./ad-pixel");
    expect(isPixelAllowed(path, host, userAgent)).toBe(false);
    // The counterexample shows that the function doesn't simply refuse everything.
    expect(isPixelAllowed("/", "zemora.example", "Mozilla/5.0")).toBe(true);
  });
});

test("without their ids nothing is loaded and nothing is sent", async () => {
  // The script's address alone isn't enough: with both ids missing, `count` doesn't even import
  // the analytics code.
  const { trackEvent, RouteTracker } = await load({ AD_PIXEL_SCRIPT: PIXEL_SCRIPT });
  const router = createMemoryRouter([{ path: "*", element: <RouteTracker /> }]);
  render(<RouterProvider router={router} />);
  trackEvent({ name: "sign_up", method: "email" });
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(logEvent).not.toHaveBeenCalled();
  expect(pixelScripts()).toHaveLength(0);
  expect(globalThis.fbq).toBeUndefined();
});
