/*
 * Tests the legal pages as a reader uses them: open one at an address, press a language button,
 * then look at headings, rows or the clipboard. The small helpers find things by role and name, so
 * a changed button label or heading breaks tests here.
 */
import { cleanup, fireEvent, render, screen, within } from "@testing-library/react";
import type { ReactNode } from "react";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test, vi } from "vitest";
import { CancellationPolicyV2 } from "./CancellationPolicyV2";
import { PrivacyPolicyV2 } from "./PrivacyPolicyV2";
import { TermsV2 } from "./TermsV2";
import { TokushoV2 } from "./TokushoV2";

vi.mock("../../frame/PageFrame", () => ({
  PageFrame: ({ children }: { children: ReactNode }) => children,
}));

afterEach(cleanup);

/**
 * Sets the address in the browser's history and in the router alike, so a page sees the same query
 * and hash from either source.
 */
function open(page: ReactNode, address = "/") {
  history.replaceState(null, "", address);
  render(<MemoryRouter initialEntries={[address]}>{page}</MemoryRouter>);
}

const choose = (language: string) =>
  fireEvent.click(screen.getByRole("button", { name: language }));
/**
 * getByRole throws unless exactly one button is pressed, so this also checks that a single
 * language is active.
 */
const chosen = () => screen.getByRole("button", { pressed: true }).textContent;
const headings = () => screen.getAllByRole("heading", { level: 2 }).map((h2) => h2.textContent);

// The language value is case-sensitive: "en" gives English, while "EN" falls back to Japanese. A
// section's hash can choose the language too.
test.each([
  ["/privacy", "日本語"],
  ["/privacy?lang=en", "ENGLISH"],
  ["/privacy?lang=EN", "日本語"],
  ["/privacy#data-deletion", "ENGLISH"],
  ["/privacy#data-deletion-jp", "日本語"],
])("%s opens in %s", (address, language) => {
  open(<PrivacyPolicyV2 />, address);
  expect(chosen()).toBe(language);
});

test("whoever came for one section is led to it again by its language", () => {
  const shown: string[] = [];
  // A normal function, because "this" must be the element being scrolled to.
  Element.prototype.scrollIntoView = function show() {
    shown.push(this.id);
  };
  open(<PrivacyPolicyV2 />, "/privacy#data-deletion");
  choose("日本語");
  expect(shown).toEqual([]);
  choose("ENGLISH");
  expect(shown).toEqual(["data-deletion"]);
});

test("the terms open in Japanese or, from the site's own links, in English", () => {
  open(<TermsV2 />, "/terms#returns");
  expect(chosen()).toBe("日本語");
  expect(headings()).toHaveLength(8);
  // Without this, both pages would be mounted and chosen() would find two pressed buttons.
  cleanup();

  open(<TermsV2 />, "/terms?lang=en");
  expect(chosen()).toBe("ENGLISH");
  expect(headings().at(-2)).toBe("11. Changes");
  expect(headings().at(-1)).toBe("Operator & Contact");
});

test("the disclosure has the same fourteen rows in each language", () => {
  open(<TokushoV2 />);
  for (const [language, first, last] of [
    ["日本語", "販売事業者", "特別条件"],
    ["ENGLISH", "Seller", "Special Conditions"],
    ["বাংলা", "বিক্রেতা", "বিশেষ শর্ত"],
  ] as const) {
    choose(language);
    const labels = screen.getAllByRole("term").map((label) => label.textContent);
    // Rows with empty values are dropped, so fourteen also means that none was empty.
    expect(labels).toHaveLength(14);
    expect([labels[0], labels[13]]).toEqual([first, last]);
  }
});

test("a policy has a link to each section, and a way to send it to somebody", async () => {
  const writeText = vi.fn(async () => {});
  vi.stubGlobal("navigator", { ...navigator, clipboard: { writeText } });
  open(<CancellationPolicyV2 />, "/cancellation-policy");
  const contents = within(screen.getByRole("navigation", { name: "Contents" }));
  const names = contents.getAllByRole("link", { hidden: true }).map((link) => link.textContent);
  expect(names).toEqual(headings());
  // Skips the first section's button and takes the second, whose id is "shop".
  const [, shop] = screen.getAllByRole("button", { name: "Copy link to this section" });
  fireEvent.click(shop as HTMLElement);
  expect(await screen.findByText("Copied")).toBeDefined();
  expect(writeText).toHaveBeenCalledWith(`${location.origin}/cancellation-policy#shop`);
  vi.unstubAllGlobals();
});
