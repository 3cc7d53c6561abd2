/*
 * Renders the provider for five pairs of a stored value and a device preference, and checks that
 * the root element carries just the expected theme class and that storage holds the same theme.
 */
import { cleanup, render } from "@testing-library/react";
import { expect, it, vi } from "vitest";
import { ThemeProvider } from "./theme";

it.each([
  [null, true, "dark"],
  [null, false, "light"],
  ["light", true, "light"],
  ["dark", false, "dark"],
  ["blue", true, "dark"],
])("stored %s, dark system %s: %s", (stored, systemIsDark, theme) => {
  localStorage.clear();
  if (stored) localStorage.setItem("zemora-theme", stored);
  vi.stubGlobal("matchMedia", () => ({ matches: systemIsDark }));
  render(<ThemeProvider>page</ThemeProvider>);
  expect([...document.documentElement.classList]).toEqual([theme]);
  expect(localStorage.getItem("zemora-theme")).toBe(theme);
  cleanup();
});
