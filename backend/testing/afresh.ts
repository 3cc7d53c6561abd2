import { deleteApp, getApps } from "firebase/app";
import { afterAll, vi } from "vitest";
import { endEverything } from "./leaks";

// Test files share a process, its packages and a page. Each loads the site's modules anew.
afterAll(async () => {
  await Promise.all(getApps().map(deleteApp));
  endEverything();
  vi.resetModules();
});
