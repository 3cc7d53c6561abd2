import { expect, test } from "vitest";
import { formatDhakaDateTime } from "./dhaka-dates";

test("a time is told in the reader's own digits", () => {
  const at = Date.UTC(2026, 5, 2, 20, 5);
  expect(formatDhakaDateTime(at)).toBe("Wed, 3 Jun, 2:05 am");
  expect(formatDhakaDateTime(at, true)).toBe("বুধ, ৩ জুন, ২:০৫\u00a0AM");
});
