import { expect, test } from "vitest";
import { inBengali, inEnglish } from "../lib/sentence";
import { notificationTitle } from "./notification-kinds";

test.each([
  ["Order #AB12 shipped", "shop_shipped", "Order #AB12 shipped"],
  ["", "shop_shipped", "Order shipped"],
  ["", "retired_kind", ""],
  ["", "constructor", ""],
])("a notification titled “%s” of the kind %s is shown as “%s”", (title, type, shown) => {
  expect(inEnglish(notificationTitle({ title, type }))).toBe(shown);
});

test("a title that was stored in English is read in Bengali too", () => {
  const title = { title: "Order shipped", type: "shop_shipped" };
  expect(inBengali(notificationTitle(title))).toBe("অর্ডার পাঠানো হয়েছে");
});
