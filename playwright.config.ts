import { defineConfig } from "@playwright/test";
import { findChromium } from "./tools/chromium.mjs";

export default defineConfig({
  testDir: "journeys",
  testMatch: "*.journey.ts",
  globalSetup: "./journeys/global-setup.ts",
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
    // Without the film: drawing each frame of every moving banner took half of the processor's time.
    trace: { mode: "retain-on-failure", screenshots: false, snapshots: true, sources: true },
    viewport: { width: 1280, height: 900 },
  },
});
