/*
 * Checks the greeting and the Tokyo time at their edges: a cut title, a missing name and a change
 * of time zone.
 */
import { expect, it } from "vitest";
import { parseBidRequest } from "../../../japan-bids/bid-request";
import { bidRequestGreeting, formatTokyoDateTime } from "./bid-texts";

const bid = (fields: object) => parseBidRequest("a", fields);

it("writes to customers by their first name, and tells staff the time in Tokyo", () => {
  // The emoji takes two UTF-16 units, the 60th and 61st, so a plain cut at 60 would split it. The
  // greeting must drop it whole.
  const title = `${"x".repeat(59)}📷 body`;
  expect(bidRequestGreeting(bid({ title, buyerName: " Mina Rahman" }))).toBe(
    `Hello Mina, this is Zemora about your bid on "${"x".repeat(59)}".`,
  );
  expect(bidRequestGreeting(bid({}))).toMatch(/^Hello there,/);
  // Months count from 0, so 9 is October; 12:00 UTC plus nine hours is 21:00 in Tokyo.
  expect(formatTokyoDateTime(Date.UTC(2026, 9, 5, 12))).toBe("10/5 21:00 JST");
});
