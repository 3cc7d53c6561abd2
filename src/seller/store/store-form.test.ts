/*
 * Tests the pure functions behind the store form: how highlights are tidied, what blocks a review,
 * and what the summary says. Each test works on plain objects, so neither React nor the editor is
 * involved.
 */
import { expect, test } from "vitest";
import { inEnglish } from "../../lib/sentence";
import {
  normalizeStoreHighlights,
  storeProfileOf,
  storeReviewSummary,
  validateStoreProfileForm,
} from "./store-form";

/**
 * A form as it is before anything was entered; the tests override the fields they need.
 */
const EMPTY = { ...storeProfileOf(null), accuracyDeclared: false };

// In turn: the first spelling of a duplicate stays and blanks go, 40 letters are cut to 32, and a
// blank takes up none of the four places.
test.each([
  [[" Gift wrapping ", "gift WRAPPING", " "], ["Gift wrapping"]],
  [["a".repeat(40)], ["a".repeat(32)]],
  [
    ["1", "2", "3", "", "4", "5"],
    ["1", "2", "3", "4"],
  ],
])("of the highlights %j these stay: %j", (typed, kept) => {
  expect(normalizeStoreHighlights(typed)).toEqual(kept);
});

test("staff get a store with a name, a bio and an honest seller", () => {
  expect(validateStoreProfileForm({ ...EMPTY, displayName: " " })).toEqual({
    displayName: expect.objectContaining({ en: "Enter a store display name." }),
    description: expect.objectContaining({ en: "Write a short bio about your store." }),
    accuracyDeclared: expect.objectContaining({
      en: "Confirm the accuracy declaration before submitting.",
    }),
  });
  // Exactly 600 characters, the longest bio that passes; the tagline below is at its limit of 80.
  const fine = { ...EMPTY, displayName: "Hana", description: "b".repeat(600) };
  const declared = { ...fine, tagline: "t".repeat(80), accuracyDeclared: true };
  expect(validateStoreProfileForm(declared)).toEqual({});
  // 601 spaces are both blank and too long, which shows that the message about length replaces the
  // one about a missing bio.
  const long = { ...declared, description: " ".repeat(601), tagline: "t".repeat(81) };
  expect(validateStoreProfileForm(long)).toEqual({
    description: expect.objectContaining({ en: "Keep the bio under 600 characters." }),
    tagline: expect.objectContaining({ en: "Keep the tagline under 80 characters." }),
  });
});

test("the summary names what was entered, and what wasn't", () => {
  const rows = storeReviewSummary({
    ...EMPTY,
    displayName: " Hana ",
    logoUrl: "/logo.jpg",
    highlights: ["Sealed", "Fresh"],
  });
  // The five are the bio, tagline, location and both notes.
  expect(rows.map(([, value]) => inEnglish(value))).toEqual([
    "Hana",
    ...Array(5).fill("Not entered"),
    "Selected",
    "None selected",
    "Sealed · Fresh",
  ]);
});
