import { cleanup } from "@testing-library/react";
import { afterAll, vi } from "vitest";

// The next file runs in the same process, and some on the same page.
afterAll(() => {
  cleanup();
  vi.useRealTimers();
  vi.unstubAllGlobals();
  if (!globalThis.document) return;
  document.body.replaceChildren();
  localStorage.clear();
  sessionStorage.clear();
  history.replaceState(null, "", "/");
});
