import { act, cleanup, render, screen } from "@testing-library/react";
import { afterEach, beforeEach, describe, expect, it, vi } from "vitest";
import { LanguageProvider, useLang } from "./lang";

beforeEach(() => localStorage.clear());

afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

function Texts() {
  const { t, named, setBn } = useLang();
  return (
    <>
      <p data-testid="page">{t("Cart", "কার্ট")}</p>
      <p data-testid="screen">{t("Go Home", "হোমে যান", "ホームへ")}</p>
      <p data-testid="names">
        {[
          "Dhaka",
          "Dhanmondi, Dhaka, 1205",
          "⌚ Watch",
          "Bags, Wallets & Travel › Backpacks",
          "Bags, Wallets & Travel — Zem Shop",
          "constructor",
        ]
          .map(named)
          .join(" | ")}
      </p>
      <button type="button" onClick={() => setBn(true)}>
        bn
      </button>
      <button type="button" onClick={() => setBn(false)}>
        en
      </button>
    </>
  );
}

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
const press = (name: string) => act(() => screen.getByRole("button", { name }).click());

describe("at start", () => {
  it.each([
    // stored, browser's language, text of a page, text in place of a page, the page's language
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
    const names =
      "Dhaka | Dhanmondi, Dhaka, 1205 | ⌚ Watch | Bags, Wallets & Travel › Backpacks | Bags, Wallets & Travel — Zem Shop | constructor";
    expect(text("names")).toBe(names);
    press("bn");
    await screen.findByText(
      "ঢাকা | ধানমন্ডি, ঢাকা, 1205 | ⌚ ঘড়ি | ব্যাগ, মানিব্যাগ ও ট্রাভেল › ব্যাকপ্যাক | ব্যাগ, মানিব্যাগ ও ট্রাভেল — Zem Shop | constructor",
    );
    press("en");
    expect(text("names")).toBe(names);
  });

  it("does nothing when the language is already chosen", () => {
    open("bn");
    press("bn");
    expect(screen.queryByRole("status")).toBeNull();
  });
});
