import { cleanup } from "@testing-library/react";
import { afterAll, vi } from "vitest";

// The next file runs in the same process, and some on the same page.
afterAll(async () => {
  cleanup();
  vi.useRealTimers();
  vi.unstubAllGlobals();
  if (!globalThis.document) return;
  // What a test has begun may need the page a moment longer.
  await new Promise((resolve) => setTimeout(resolve));
  document.body.replaceChildren();
  localStorage.clear();
  sessionStorage.clear();
  history.replaceState(null, "", "/");
});
