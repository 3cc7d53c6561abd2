/*
 * Tests filterRequests and requestProgressSteps on requests built by toProxyRequest from plain
 * data. One table runs three sample requests through different views, and the other lists the step
 * states for each status it tries.
 */
import { expect, test } from "vitest";
import { toProxyRequest } from "../request";
import { requestProgressSteps } from "../request-status";
import { filterRequests, type RequestListView } from "./request-list-filter";

/**
 * Imitates a stored record, with an id and a data function, which is the shape handed to
 * toProxyRequest.
 */
const request = (id: string, data: object) => toProxyRequest({ id, data: () => data });

/**
 * A1 is the oldest but changed last, so the three sorts give three different orders. c3 has an
 * unknown status, and it matches "seiko" through its productId while b2 does so through its title.
 */
const ALL = [
  request("A1", { status: "quoted", createdAt: 1, updatedAt: 9, marketplace: "Mercari" }),
  request("b2", { status: "pending_review", createdAt: 2, updatedAt: 2, productTitle: "Seiko" }),
  request("c3", { status: "odd", createdAt: 3, updatedAt: 3, productId: "prx-seiko-01" }),
];

test.each<[string, Partial<RequestListView>, string]>([
  ["everything, newest first", {}, "c3 b2 A1"],
  ["the oldest first", { sort: "oldest" }, "A1 b2 c3"],
  ["what changed last", { sort: "updated" }, "A1 c3 b2"],
  ["what waits for a price", { filter: "awaiting-review" }, "b2"],
  ["nothing unknown among the closed", { filter: "closed" }, ""],
  ["names and ids in any letters", { q: " SEIKO " }, "c3 b2"],
  ["an id", { q: "a1" }, "A1"],
  ["an order's number", { q: "#B2" }, "b2"],
])("shows %s", (_what, view, ids) => {
  const shown = filterRequests(ALL, { q: "", filter: "all", sort: "newest", ...view });
  expect(shown.map(({ id }) => id).join(" ")).toBe(ids);
});

// An unknown status goes through the same steps as unavailable.
test.each([
  ["pending_review", "Completed Next Upcoming Upcoming"],
  ["quoted", "Completed Completed Completed Next"],
  ["declined", "Completed Completed Completed Completed"],
  ["unavailable", "Completed Completed Next Upcoming"],
  ["odd", "Completed Completed Next Upcoming"],
])("the steps of a request that is %s", (status, states) => {
  const steps = requestProgressSteps(request("r", { status }));
  expect(steps.map(({ state }) => state).join(" ")).toBe(states);
});
