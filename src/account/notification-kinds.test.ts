/*
 * Checks that a stored title wins over the default one, in both languages.
 */
import { expect, test } from "vitest";
import { inBengali, inEnglish } from "../lib/sentence";
import { notificationTitle } from "./notification-kinds";

// Every object inherits `constructor`, so this row proves that only the table's own keys count as
// kinds.
test.each([
  ["Order #AB12 shipped", "shop_shipped", "Order #AB12 shipped"],
  ["", "shop_shipped", "Order shipped"],
  ["", "retired_kind", ""],
  ["", "constructor", ""],
])("a notification titled “%s” of the kind %s is shown as “%s”", (title, type, shown) => {
  expect(inEnglish(notificationTitle({ title, type }))).toBe(shown);
});

// The last row has no stored title at all and gets the default Bengali one.
test.each([
  ["Order shipped", "অর্ডার পাঠানো হয়েছে", "অর্ডার পাঠানো হয়েছে"],
  // Older notifications are only stored in English.
  ["Order shipped", "", "Order shipped"],
  ["", "", "অর্ডার পাঠানো হয়েছে"],
])("a title that is stored as %j and %j is “%s” in Bengali", (title, titleBn, shown) => {
  expect(inBengali(notificationTitle({ title, titleBn, type: "shop_shipped" }))).toBe(shown);
});
