/*
 * Builds the list under the search box from two sources that are matched differently: quick links
 * by their normalized keys, and shop categories by their names. The category list is built once,
 * when the module loads, and each search filters it anew. Matching pages come before categories,
 * and the full list of rows ends with three searches for the typed text, so there is a way on even
 * when no name matches.
 */
import { categorySlug } from "../base/category-slug";
import { SHOP_DEPARTMENT_NAMES, subcategoriesOf } from "../base/category-tree";
import { asStored } from "../base/lang";
import { shopPaths } from "../base/paths";
import type { ServiceKind } from "../base/services";
import { comparable } from "../lib/words";
import { linkIn, normalizeQuickKey, QUICK_LINKS, searchPaths } from "./header-search";

/**
 * The kind decides the shape: only an action carries an icon, so code must check the kind before
 * reading it.
 */
export type Suggestion = {
  label: string;
  hint: string;
  path: string;
  /** The Bengali texts. */
  bn?: { label?: string; hint?: string };
} & ({ kind: "section" | "category" } | { kind: "action"; icon: ServiceKind });

/**
 * Keeps room for categories: with the default maximum of 7, at least four places are left for
 * them.
 */
const MAX_SECTIONS = 3;

/** Every department and subcategory of the shop. */
const CATEGORIES: readonly Suggestion[] = SHOP_DEPARTMENT_NAMES.filter(
  (department) => department !== "Other",
).flatMap((department) => {
  const slug = categorySlug(department);
  return [
    {
      kind: "category",
      label: department,
      hint: "Zem Shop category",
      bn: { hint: "Zem Shop ক্যাটাগরি" },
      path: shopPaths.category(slug),
    },
    ...subcategoriesOf(department).map(
      (label): Suggestion => ({
        kind: "category",
        label,
        hint: department,
        path: shopPaths.category(slug, categorySlug(label)),
      }),
    ),
  ];
});

/**
 * Returns pages and shop categories whose names match the typed text. `named` translates a category
 * for the customer.
 */
export function searchSuggestions(text: string, maximum = 7, named = asStored): Suggestion[] {
  // Two forms of the text are needed: this one is compared with category names, and the normalized
  // one below with quick link keys.
  const lowered = comparable(text.trim());
  const typed = normalizeQuickKey(lowered);
  if (typed.length < 2 || /^https?:/.test(lowered)) return [];

  // Text of four or more characters also matches a key that it begins with, so typing past the end
  // of a key keeps its page in the list. Shorter text must itself be the beginning of a key.
  const goesWithTyped = (key: string) =>
    key.startsWith(typed) || (typed.length >= 4 && typed.startsWith(key));
  const sections = QUICK_LINKS.filter(({ keys }) =>
    keys.some((key) => goesWithTyped(normalizeQuickKey(key))),
  ).map(({ label, hint, bn, path }): Suggestion => ({ kind: "section", label, hint, bn, path }));

  // Both the stored and the translated name are compared, so a category is found by either.
  const found = CATEGORIES.map((category) => ({
    category,
    names: [category.label, named(category.label)].map(comparable),
  })).filter(({ names }) => names.some((name) => name.includes(lowered)));
  // Gives 0 when a name starts with the text and 1 otherwise, so an ascending sort puts those
  // categories first.
  const startsOtherwise = ({ names }: (typeof found)[number]) =>
    Number(!names.some((name) => name.startsWith(lowered)));
  // Sorting in place is harmless to the shared category list, because map and filter have made a
  // new array. Among equals, the shorter stored label comes first.
  const categories = found
    .sort(
      (a, b) =>
        startsOtherwise(a) - startsOtherwise(b) ||
        a.category.label.length - b.category.label.length,
    )
    .map(({ category }) => category);

  return [...sections.slice(0, MAX_SECTIONS), ...categories].slice(0, maximum);
}

/** The rows below the search box: matching pages first, then searches for the text itself. */
export function suggestionRows(typed: string, named = asStored): Suggestion[] {
  // Empty text and text in which a link is found get no rows. Otherwise there are at most nine:
  // six suggestions and three searches.
  const text = typed.trim();
  if (!text || linkIn(text)) return [];
  return [
    ...searchSuggestions(text, 6, named),
    {
      kind: "action",
      icon: "shop",
      label: `“${text}” in Zem Shop`,
      hint: "Ready stock in Bangladesh",
      bn: { label: `Zem Shop-এ “${text}” খুঁজুন`, hint: "বাংলাদেশে রেডি স্টক" },
      path: searchPaths.shop(text),
    },
    {
      kind: "action",
      icon: "auction",
      label: `“${text}” in Zem Auction`,
      hint: "Live lots",
      bn: { label: `Zem Auction-এ “${text}” খুঁজুন`, hint: "যেসব লটে এখন বিড চলছে" },
      path: searchPaths.auction(text),
    },
    {
      kind: "action",
      icon: "proxy",
      label: `Get “${text}” from Japan`,
      hint: "Zem Proxy — Zemora buys it for you",
      bn: { label: `জাপান থেকে “${text}” আনুন`, hint: "Zem Proxy — আপনার হয়ে Zemora কিনে দেবে" },
      path: searchPaths.proxy(text),
    },
  ];
}
