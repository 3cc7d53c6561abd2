/*
 * Loads the policy module with a full set of hosted settings and checks single directives of the
 * resulting string.
 */
import { afterEach, expect, test, vi } from "vitest";

afterEach(() => vi.unstubAllEnvs());

test("a hosted site's pages reach the hosts of its settings, and no script comes from elsewhere", async () => {
  const settings = {
    FIREBASE_API_KEY: "key",
    FIREBASE_PROJECT_ID: "shop",
    FIREBASE_AUTH_DOMAIN: "login.shop.test",
    FIREBASE_MEASUREMENT_ID: "G-1",
    WORKER_URL: "https://worker.shop.test/v1/",
    AD_PIXEL_SCRIPT: "https://pixel.test/events.js",
  };
  for (const [name, value] of Object.entries(settings)) vi.stubEnv(`VITE_${name}`, value);
  // The policy is computed once, while its module loads, so a cached copy would ignore the
  // settings stubbed above.
  vi.resetModules();
  const { CONTENT_SECURITY_POLICY } = await import("./content-security-policy");
  const sourcesOf = (name: string) =>
    CONTENT_SECURITY_POLICY.split("; ")
      .find((directive) => directive.startsWith(`${name} `))
      ?.split(" ")
      .slice(1);
  expect(sourcesOf("script-src")).toEqual([
    ...["'self'", "'unsafe-inline'", "https://apis.google.com"],
    ...["https://connect.facebook.net", "https://pixel.test", "https://www.googletagmanager.com"],
  ]);
  // Only the origin of an address enters the policy, so the worker's path `/v1/` is gone.
  expect(sourcesOf("connect-src")).toEqual(
    expect.arrayContaining([
      "https://asia-northeast1-shop.cloudfunctions.net",
      "https://worker.shop.test",
    ]),
  );
  expect(sourcesOf("frame-src")).toContain("https://login.shop.test");
  // `https:` doesn't contain this text, so the check finds plain `http:` sources alone.
  expect(CONTENT_SECURITY_POLICY).not.toContain("http:");
});
