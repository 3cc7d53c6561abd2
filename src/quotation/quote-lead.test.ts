/*
 * Checks how a stored record becomes a lead, how the follow-up link is written and which searches
 * find a lead. The helper starts from a valid name and phone number, so a test gives just the
 * fields it is about.
 */
import { expect, test } from "vitest";
import { leadFollowUpLink, matchesLeadSearch, toQuoteLead } from "./quote-lead";

const lead = (stored: object = {}) => {
  const read = toQuoteLead("q1", { name: "Shila Akter", phone: "01712-345678", ...stored });
  if (!read) throw new Error("That is a lead");
  return read;
};

test("a lead is read from whatever is stored", () => {
  expect(lead({ status: "gone", emailSent: "yes", categories: ["Watch", 1] })).toMatchObject({
    quoteId: "q1",
    status: "new",
    emailSent: null,
    categories: ["Watch"],
    source: "website",
    revision: 1,
    ordered: false,
    createdAtMs: 0,
  });
  expect(lead({ orderLink: { url: "" } }).ordered).toBe(true);
  expect(toQuoteLead("q1", { phone: "1" })).toBeNull();
  expect(toQuoteLead("q1", undefined)).toBeNull();
});

test("the customer is greeted by the first name", () => {
  const message = (name: string) =>
    decodeURIComponent(
      leadFollowUpLink(lead({ name, quoteNumber: "ZQ-1", totalBdt: 1_250 })) ?? "",
    );
  expect(message(" Shila Akter")).toMatch(
    /^https:\/\/wa\.me\/8801712345678\?text=Assalamu alaikum Shila, .*ZQ-1 \(৳1,250\) peyechi: http.*\/q1 \. /,
  );
  expect(message("")).toContain("alaikum , Zemora");
  expect(leadFollowUpLink(lead({ phone: "02-12345678" }))).toBeNull();
});

// "1234" matches the phone number across its hyphen, as digits alone are compared. "71" occurs
// there too, but a phone search needs at least three digits.
test.each([
  ["", true],
  [" shila ", true],
  ["1234", true],
  ["ZQ-12", true],
  ["99", false],
  ["71", false],
])("searching %j", (search, found) => {
  expect(matchesLeadSearch(lead({ quoteNumber: "zq-12" }), search)).toBe(found);
});
