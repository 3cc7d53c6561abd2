/*
 * Checks the helpers that turn times, amounts and phone numbers into text, and those that read
 * typed numbers. Most tests are tables of input and expected result. The download test differs: it
 * replaces browser functions and the clock to follow a file from its creation to the release of
 * its address.
 */
import { Timestamp } from "firebase/firestore";
import { expect, test, vi } from "vitest";
import { downloadCsv } from "./download";
import { formatTakaRounded } from "./money";
import { parseDecimal, parseWholeNumber } from "./numbers";
import { isPhoneNumber, isSamePhone, whatsAppNumberFromPhone, whatsappLink } from "./phone";
import { DAY_MS, HOUR_MS, MINUTE_MS, SECOND_MS, toMillis } from "./time";
import { formatDateTime, timeAgo } from "./time-text";

/**
 * Passed in as the current time, so the ages don't depend on the clock of the machine.
 */
const now = Date.parse("2026-05-31T12:00+06:00");

// Ages are rounded, not cut: 90 minutes read "2h ago". From 29.5 days on a date appears. That
// moment is midnight on 2 May in Dhaka but still 1 May in UTC, so the case also checks the time
// zone.
test.each([
  [29 * SECOND_MS, "just now"],
  [-HOUR_MS, "just now"],
  [30 * SECOND_MS, "1m ago"],
  [59.5 * MINUTE_MS, "1h ago"],
  [90 * MINUTE_MS, "2h ago"],
  [23.5 * HOUR_MS, "1d ago"],
  [29.4 * DAY_MS, "29d ago"],
  [29.5 * DAY_MS, "2 May 26"],
])("%i ms ago reads %s", (age, text) => {
  expect(timeAgo(now - age, now)).toBe(text);
});

test("a missing time is a dash", () => {
  expect(timeAgo(0, now)).toBe("—");
  expect(formatDateTime(null)).toBe("—");
  expect(formatDateTime(Date.parse("2026-01-05T09:03+06:00"))).toBe("5 Jan, 09:03");
});

test.each([
  [12.5, "৳13"],
  [999.4, "৳999"],
  [1_000_000, "৳1,000,000"],
  [-1200, "৳-1,200"],
])("%d Taka read %s", (amount, text) => {
  expect(formatTakaRounded(amount)).toBe(text);
});

// A local number loses its 0 and gets 880. The third one is a digit short, so it stays as typed.
test.each([
  ["01711-000 001", "https://wa.me/8801711000001"],
  ["+880 1711 000001", "https://wa.me/8801711000001"],
  ["0171100000", "https://wa.me/0171100000"],
  ["০১৭১১-০০০০০১", "https://wa.me/8801711000001"],
  ["no phone", null],
])("the WhatsApp link of %s", (phone, link) => {
  expect(whatsappLink(phone)).toBe(link);
});

// The slice leaves half of a surrogate pair, on which `encodeURIComponent` throws. The half is
// dropped, while the first emoji stays whole.
test("a message that was cut through an emoji can still be sent", () => {
  expect(whatsappLink("01711000001", "Lens 🎁 and 🎁".slice(0, -1))).toBe(
    "https://wa.me/8801711000001?text=Lens%20%F0%9F%8E%81%20and%20",
  );
});

test.each([
  ["01711-000 001", "8801711000001"],
  ["+880 1711 000001", "8801711000001"],
  ["02-9876 5432", null],
  ["+81 90 1234 5678", "819012345678"],
  ["1234567", null],
])("WhatsApp may know %s", (phone, number) => {
  expect(whatsAppNumberFromPhone(phone)).toBe(number);
});

// Country code and leading zero may differ, but a short ending such as "000001" isn't enough, and
// two empty texts don't match. Both orders must agree.
test.each([
  ["+880 1711-000001", "01711000001", true],
  ["০১৭১১ ০০০০০১", "1711000001", true],
  ["+81 90-1234-5678", "090 1234 5678", true],
  ["01711000001", "01711000002", false],
  ["000001", "01711000001", false],
  ["", "", false],
])("%j and %j are one phone number: %s", (a, b, same) => {
  expect(isSamePhone(a, b)).toBe(same);
  expect(isSamePhone(b, a)).toBe(same);
});

test("a downloaded table begins with the mark of its encoding and is let go a second later", async () => {
  vi.useFakeTimers();
  const files: Blob[] = [];
  // `push` returns the new length, so the first file gets "blob:1".
  URL.createObjectURL = (file) => `blob:${files.push(file as Blob)}`;
  URL.revokeObjectURL = vi.fn();
  const click = vi.spyOn(HTMLAnchorElement.prototype, "click").mockImplementation(() => {});
  downloadCsv("orders.csv", "নাম,৳");
  expect(click.mock.contexts[0]).toMatchObject({ download: "orders.csv", href: "blob:1" });
  expect(document.querySelector("a")).toBeNull();
  vi.advanceTimersByTime(999);
  expect(URL.revokeObjectURL).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  expect(URL.revokeObjectURL).toHaveBeenCalledWith("blob:1");
  vi.useRealTimers();
  // Read as bytes, because decoding the Blob as text would remove the mark.
  const bytes = new Uint8Array(await (files[0] as Blob).arrayBuffer());
  expect([...bytes.slice(0, 3)]).toEqual([0xef, 0xbb, 0xbf]);
});

// A comma is refused by both parsers, so "1,200" can't be taken for 1 or 1.2.
test.each([
  [" 1200 ", 1200, 1200],
  ["১২০০", 1200, 1200],
  ["১.৫", null, 1.5],
  ["1,200", null, null],
  ["", null, null],
])("%s typed as a number", (text, whole, decimal) => {
  expect([parseWholeNumber(text), parseDecimal(text)]).toEqual([whole, decimal]);
});

// The 398,006,000 nanoseconds are 398.006 milliseconds; the fraction must go.
test("a moment is the same on a page and in the back end, where it has no parts of a millisecond", () => {
  expect(toMillis(new Timestamp(1_798_845_605, 398_006_000))).toBe(1_798_845_605_398);
});

// "1711000001" is refused without its 0, although `isSamePhone` accepts that form when comparing.
test.each([
  ["01711-000001", true],
  ["+৮৮০ ১৭১১ ০০০০০১", true],
  ["+81 90 1234 5678", true],
  ["+60 12 345 6789", true],
  ["02-55012345", true],
  ["0171100000", false],
  ["+880 1711 00000", false],
  ["1711000001", false],
  ["12", false],
  ["ask my brother", false],
])("%j can be a phone number: %s", (phone, valid) => {
  expect(isPhoneNumber(phone)).toBe(valid);
});
