import { expect, test } from "vitest";
import { inEnglish } from "../lib/sentence";
import { notificationTitle } from "./notification-kinds";

test.each([
  ["Order #AB12 shipped", "shop_shipped", "Order #AB12 shipped"],
  ["", "shop_shipped", "Order shipped"],
  ["", "retired_kind", ""],
  ["", "constructor", ""],
])("a notification titled “%s” of the kind %s is shown as “%s”", (title, type, shown) => {
  expect(inEnglish(notificationTitle({ title, type }))).toBe(shown);
});
