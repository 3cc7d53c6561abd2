import tailwindcss from "@tailwindcss/vite";
import react from "@vitejs/plugin-react";
import { defineConfig } from "vite";
import { buildTimeModules } from "./tools/build-time-modules.mjs";
import { compileAhead } from "./tools/compile-ahead.mjs";
import { leanPackages } from "./tools/lean-packages.mjs";
import {
  OLDEST_BROWSERS,
  refuseLookingBehind,
  stylesForOldBrowsers,
} from "./tools/oldest-browsers.mjs";
import { pageShell } from "./tools/page-shell.mjs";
import { pushWorker } from "./tools/push-worker.mjs";
import { checkedSettings, withoutLocalFiles } from "./tools/settings.mjs";

export default defineConfig(({ command }) => ({
  plugins: [
    checkedSettings(),
    react(),
    tailwindcss(),
    leanPackages(),
    pushWorker(),
    buildTimeModules(),
    compileAhead(),
    pageShell(),
    refuseLookingBehind(),
    stylesForOldBrowsers(),
    withoutLocalFiles(),
  ],
  resolve: {
    alias: {
      // The SDK brings a regular-expression engine for pipeline queries, which the site never makes.
      re2js: new URL("./src/platform/no-regular-expressions.ts", import.meta.url).pathname,
      // Its entry is the one for developers, which warns of mistakes.
      ...(command === "build" && {
        "react-router": new URL(
          "./node_modules/react-router/dist/production/index.mjs",
          import.meta.url,
        ).pathname,
      }),
    },
  },
  build: {
    target: OLDEST_BROWSERS,
    manifest: true,
    // Old versions of Safari preload plain scripts instead.
    modulePreload: { polyfill: false },
    // A font within the style sheet would be fetched whether a page needs it or not.
    assetsInlineLimit: (file) => (file.endsWith(".woff2") ? false : undefined),
    // The reader of iPhone photos is that large, and rarely fetched. `npm run size` checks all pages.
    chunkSizeWarningLimit: 3_500,
    rolldownOptions: {
      checks: { pluginTimings: false },
      preserveEntrySignatures: false,
      output: {
        // Ad blockers refuse files called "affiliate" or "analytics".
        chunkFileNames: "assets/[hash].js",
        codeSplitting: {
          groups: [{ name: "start", tags: ["$initial"] }],
          // Each file costs a slow phone more than its bytes: small pieces that pages share are
          // copied into each of them. They still run only once.
          inlineChunks: { maxSize: 60_000, maxDuplicatedSize: 450_000 },
        },
      },
    },
  },
}));
