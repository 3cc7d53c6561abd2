import { cleanup } from "@testing-library/react";
import { afterAll, vi } from "vitest";

// Test files share a process, and some of them a page.
afterAll(async () => {
  cleanup();
  vi.useRealTimers();
  vi.unstubAllGlobals();
  if (!globalThis.document) return;
  // Unfinished work of a test may still need the page.
  await new Promise((resolve) => setTimeout(resolve));
  document.body.replaceChildren();
  localStorage.clear();
  sessionStorage.clear();
  history.replaceState(null, "", "/");
});
