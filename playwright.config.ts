import { defineConfig } from "@playwright/test";
import { findChromium } from "./tools/chromium.mjs";

export default defineConfig({
  testDir: "journeys",
  testMatch: "*.journey.ts",
  globalSetup: "./journeys/global-setup.ts",
  fullyParallel: true,
  // All journeys share the emulators.
  workers: process.env.ZEMORA_EMULATORS ? 1 : "100%",
  // Waiting costs nothing when a journey passes, and a busy machine takes its time.
  timeout: 300_000,
  retries: process.env.CI ? 1 : 0,
  expect: { timeout: 30_000 },
  reporter: process.env.CI ? "line" : "list",
  outputDir: ".data/journeys",
  use: {
    launchOptions: {
      executablePath: findChromium(),
      // A journey's pages live for seconds: to optimize their code takes longer than it saves.
      args: ["--js-flags=--no-opt,--no-maglev"],
    },
    actionTimeout: 60_000,
    navigationTimeout: 60_000,
    // Without the film: drawing each frame of every moving banner took half of the processor's time.
    trace: {
      // Recording costs a tenth of the processor's time.
      mode: process.env.CI ? "on-first-retry" : "retain-on-failure",
      screenshots: false,
      snapshots: true,
      sources: true,
    },
    contextOptions: { reducedMotion: "reduce" },
    viewport: { width: 1280, height: 900 },
  },
});
