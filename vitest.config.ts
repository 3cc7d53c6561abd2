import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import react from "@vitejs/plugin-react";
import { defineConfig } from "vitest/config";
import { browserBuild } from "./tools/browser-build.mjs";

const alias = [
  ...["storage", "auth", "functions"].map((name) => ({
    find: `firebase/${name}`,
    replacement: browserBuild(name),
  })),
  { find: "@firebase/firestore", replacement: browserBuild("firestore") },
  {
    find: "firebase/firestore",
    replacement: join(import.meta.dirname, "backend/testing/firestore.ts"),
  },
];

/** Such a file would leave its mocks to the next one in the same process. */
const mocksModules = (file: string) =>
  /\bvi\.(mock|doMock|resetModules)\(/.test(readFileSync(file, "utf8"));

const mocking = ["src", "backend", "tools"]
  .flatMap((folder) =>
    readdirSync(folder, { recursive: true, encoding: "utf8" }).map((file) => join(folder, file)),
  )
  .filter((file) => /(?<!\.service)\.test\.tsx?$/.test(file) && mocksModules(file));

const shared = {
  environment: "./backend/testing/page.ts",
  restoreMocks: true,
  // Waiting costs nothing when a test passes, and a busy machine takes its time.
  testTimeout: 90_000,
  hookTimeout: 90_000,
  // `npm test` names what passed only at the second try.
  retry: process.env.CI ? 1 : 0,
  expect: { poll: { timeout: 25_000 } },
} as const;

/** Test files share a process and its packages. Each loads the site's modules anew: see `afresh.ts`. */
const afresh = {
  ...shared,
  isolate: false,
  server: { deps: { external: [/@firebase/] } },
};

const PAGE_SETUP = [
  "backend/testing/sentences.ts",
  "backend/testing/testing-library.ts",
  "backend/testing/afresh.ts",
  "backend/testing/tidy.ts",
];

export default defineConfig({
  plugins: [react()],
  resolve: { alias },
  // Tests use the local back end and its example settings, whatever `.env` contains.
  envDir: false,
  test: {
    // What has been compiled once is kept for the next run.
    experimental: { fsModuleCache: true },
    projects: [
      {
        extends: true,
        test: {
          ...shared,
          name: "rules",
          // A page takes longer to begin than most of these take to run. Tests that need one end with
          // .tsx.
          environment: "node",
          setupFiles: [
            "backend/testing/sentences.ts",
            "backend/testing/tidy.ts",
            "backend/pretend-japan/at-once.ts",
          ],
          include: ["{src,backend,tools}/**/*.test.ts"],
          exclude: ["**/*.service.test.*", ...mocking],
          isolate: false,
        },
      },
      {
        extends: true,
        test: {
          ...afresh,
          name: "widgets",
          setupFiles: PAGE_SETUP,
          include: ["{src,backend}/**/*.test.tsx"],
          exclude: ["**/*.service.test.*", ...mocking],
        },
      },
      {
        extends: true,
        test: {
          ...afresh,
          // Rules and widgets whose tests mock a module.
          name: "mocks",
          setupFiles: [...PAGE_SETUP, "backend/pretend-japan/at-once.ts"],
          include: mocking,
        },
      },
      {
        extends: true,
        test: {
          ...afresh,
          // Each of these files has a back end of its own, in memory and in the same process.
          name: "service",
          include: ["{src,backend}/**/*.service.test.{ts,tsx}"],
          setupFiles: [
            ...PAGE_SETUP,
            "backend/testing/setup.ts",
            "backend/pretend-japan/at-once.ts",
          ],
        },
      },
    ],
  },
});
