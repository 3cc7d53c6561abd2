import { defineConfig } from "@playwright/test";
import { findChromium } from "./tools/chromium.mjs";

export default defineConfig({
  testDir: "journeys",
  testMatch: "*.journey.ts",
  fullyParallel: true,
  workers: 4,
  // A long journey may take its time on a busy machine; no single step of it may.
  timeout: 180_000,
  retries: process.env.CI ? 1 : 0,
  expect: { timeout: 10_000 },
  reporter: process.env.CI ? "line" : "list",
  outputDir: ".data/journeys",
  use: {
    launchOptions: { executablePath: findChromium() },
    actionTimeout: 30_000,
    navigationTimeout: 30_000,
    trace: "retain-on-failure",
    viewport: { width: 1280, height: 900 },
  },
});
