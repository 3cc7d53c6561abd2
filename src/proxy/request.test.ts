/*
 * Checks which requests count as new to staff and when a quote counts as a price, using partial
 * data read by the same function as real documents.
 */
import { expect, test } from "vitest";
import { isUnseenProxyRequest, quotedPrice, toProxyRequest } from "./request";

const read = (data: object) => toProxyRequest({ id: "r", data: () => data });

// The last value is the expected answer. "asked since" is new because 5 is before 9; "seen" isn't,
// because 5 is not before 5.
test.each([
  ["new", { status: "pending_review", createdAt: 5 }, true],
  ["just sent", { status: "pending_review", createdAt: null }, true],
  ["seen", { status: "pending_review", createdAt: 5, staffSeenAt: 5 }, false],
  ["just being seen", { status: "pending_review", createdAt: 5, staffSeenAt: null }, false],
  ["asked since", { status: "clarification_requested", updatedAt: 9, staffSeenAt: 5 }, true],
  ["quoted", { status: "quoted", updatedAt: 9 }, false],
])("tells staff of what is new: %s", (_what, data, isMissingFromCache) => {
  expect(isUnseenProxyRequest(read(data))).toBe(isMissingFromCache);
});

test("a price without a word on shipping is a price", () => {
  expect(quotedPrice(read({ productCostBdt: 900, feeBdt: 0, subtotalBdt: 900 }))).toMatchObject({
    shippingBdt: null,
    subtotalBdt: 900,
  });
  expect(quotedPrice(read({ productCostBdt: 900, feeBdt: 0 }))).toBeNull();
});
