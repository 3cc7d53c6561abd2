import tailwindcss from "@tailwindcss/vite";
import react from "@vitejs/plugin-react";
import { defineConfig, loadEnv } from "vite";
import { OLDEST_BROWSERS, refuseLookingBehind } from "./tools/oldest-browsers.mjs";
import { pushWorker } from "./tools/push-worker.mjs";

export default defineConfig(({ mode }) => ({
  plugins: [react(), tailwindcss(), pushWorker(), refuseLookingBehind()],
  resolve: {
    alias: {
      // The SDK brings a regular-expression engine for pipeline queries, which the site never makes.
      re2js: new URL("./src/platform/no-regular-expressions.ts", import.meta.url).pathname,
    },
  },
  define: {
    // The page shell names it too, and the settings file may leave it out.
    "import.meta.env.VITE_PRODUCT_DOMAIN": JSON.stringify(
      loadEnv(mode, import.meta.dirname).VITE_PRODUCT_DOMAIN || "zemora.example",
    ),
  },
  build: {
    target: OLDEST_BROWSERS,
    manifest: true,
    chunkSizeWarningLimit: 900,
    // Ad blockers refuse files called "affiliate" or "analytics".
    rolldownOptions: { output: { chunkFileNames: "assets/[hash].js" } },
  },
}));
