import tailwindcss from "@tailwindcss/vite";
import react from "@vitejs/plugin-react";
import { defineConfig } from "vite";

export default defineConfig({
  plugins: [react(), tailwindcss()],
  resolve: {
    alias: {
      // The SDK brings a regular-expression engine for pipeline queries, which the site never makes.
      re2js: new URL("./src/platform/no-regular-expressions.ts", import.meta.url).pathname,
    },
  },
  build: { target: "es2022", chunkSizeWarningLimit: 900 },
});
