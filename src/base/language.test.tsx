/*
 * Renders `LanguageProvider` around a small component that shows one text of each kind, then
 * checks the texts, the page's `lang` attribute and the stored choice. `open` prepares storage and
 * the browser's language before rendering, because the provider reads storage for its first state;
 * `press` and `text` then act on the result.
 */
import { act, cleanup, render, screen } from "@testing-library/react";
import { afterEach, beforeEach, describe, expect, it, vi } from "vitest";
import { LanguageProvider, useLang } from "./lang";

beforeEach(() => localStorage.clear());

afterEach(() => {
  // Removes the rendered page, so that the next test finds one element per test id.
  cleanup();
  vi.useRealTimers();
});

/**
 * `constructor` is among the names because every plain object inherits a property of that name;
 * the lookup must not return it.
 */
function Texts() {
  const { t, named, place, setBn } = useLang();
  return (
    <>
      <p data-testid="page">{t("Cart", "কার্ট")}</p>
      <p data-testid="screen">{t("Go Home", "হোমে যান", "ホームへ")}</p>
      <p data-testid="names">
        {["Backpacks", "⌚ Watch", "Good: works, Used", "constructor"].map(named).join(" | ")}
      </p>
      <p data-testid="places">{place("House 7, Used Lane, Dhanmondi, Dhaka-1205")}</p>
      <button type="button" onClick={() => setBn(true)}>
        bn
      </button>
      <button type="button" onClick={() => setBn(false)}>
        en
      </button>
    </>
  );
}

/**
 * The browser's language is set to show that it has no influence: just the stored value decides.
 */
function open(stored: string | null, browser = "en-US") {
  if (stored) localStorage.setItem("zemora_lang", stored);
  vi.spyOn(navigator, "language", "get").mockReturnValue(browser);
  render(
    <LanguageProvider>
      <Texts />
    </LanguageProvider>,
  );
}

const text = (id: string) => screen.getByTestId(id).textContent;
/**
 * `act` applies the state changes and effects of the click before the test reads the page.
 */
const press = (name: string) => act(() => screen.getByRole("button", { name }).click());

describe("at start", () => {
  it.each([
    // stored language, browser's language, text of a page, text shown instead of a page, the
    // page's language
    [null, "en-US", "Cart", "Go Home", "en"],
    [null, "bn-BD", "Cart", "Go Home", "en"],
    [null, "ja-JP", "Cart", "Go Home", "en"],
    ["bn", "en-US", "কার্ট", "হোমে যান", "bn"],
    ["ja", "en-US", "Cart", "ホームへ", "en"],
    ["fr", "bn-BD", "Cart", "Go Home", "en"],
  ])("stored %s, browser %s", (stored, browser, page, screen, lang) => {
    open(stored, browser);
    const shown = [text("page"), text("screen"), document.documentElement.lang];
    expect(shown).toEqual([page, screen, lang]);
    expect(localStorage.getItem("zemora_lang")).toBe(stored);
  });
});

describe("choosing a language", () => {
  it("changes the pages, keeps the choice and confirms it for a moment", () => {
    vi.useFakeTimers();
    open(null);
    press("bn");
    expect(text("page")).toBe("কার্ট");
    expect(document.documentElement.lang).toBe("bn");
    expect(localStorage.getItem("zemora_lang")).toBe("bn");
    expect(screen.getByRole("status").textContent).toBe("✓ বাংলা");

    act(() => vi.advanceTimersByTime(1_000));
    press("en");
    expect(screen.getByRole("status").textContent).toBe("✓ English");
    act(() => vi.advanceTimersByTime(500));
    expect(screen.queryByRole("status")).toBeNull();
  });

  it("also changes the names that are stored in English", async () => {
    open(null);
    const stored = [text("names"), text("places")];
    expect(stored).toEqual([
      "Backpacks | ⌚ Watch | Good: works, Used | constructor",
      "House 7, Used Lane, Dhanmondi, Dhaka-1205",
    ]);
    press("bn");
    // The names arrive through a dynamic import, so the test has to wait for them, unlike for the
    // texts given to `t`.
    await screen.findByText("ব্যাকপ্যাক | ⌚ ঘড়ি | Good: works, Used | constructor");
    // The address is looked up part by part: "Dhaka" is split from "-1205" and translated, while
    // "Used Lane" has no entry and stays.
    expect(text("places")).toBe("House 7, Used Lane, ধানমন্ডি, ঢাকা-1205");
    press("en");
    expect([text("names"), text("places")]).toEqual(stored);
  });

  it("does nothing when the language is already chosen", () => {
    open("bn");
    // `setLang` stores the value again but returns before it shows the label.
    press("bn");
    expect(screen.queryByRole("status")).toBeNull();
  });
});
