import { deleteApp, getApps } from "firebase/app";
import { afterAll, vi } from "vitest";
import { endEverything } from "./leaks";

// Test files share a process, its packages and a page. Each loads the site's modules anew.
afterAll(async () => {
  // The next file would get the error of an import that this one has begun and left.
  await vi.dynamicImportSettled();
  await Promise.all(getApps().map(deleteApp));
  endEverything();
  vi.resetModules();
});
