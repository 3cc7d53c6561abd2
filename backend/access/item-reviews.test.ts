/*
 * Tries the rules for item questions, reviews and quotations as a guest (null) or as a signed-in
 * customer. `accessTo` takes the stored records and returns the checks, so an empty object means
 * that nothing is stored yet.
 */
import { expect, test } from "vitest";
import { Time } from "../platform/values";
import { accessTo, person } from "../testing/access";

const mina = person("mina", "mina@example.com");
/**
 * Valid as it stands. Each row below changes one field, so a refusal has a single cause.
 */
const question = {
  itemId: "cup",
  askerName: "Mina",
  questionText: "How big?",
  status: "pending",
  createdAt: new Time(Date.now()),
};

test.each<[what: string, changes: object, allowed: boolean]>([
  ["anybody asks", {}, true],
  ["not with an answer", { answerText: "Large." }, false],
  ["nor as answered", { status: "answered" }, false],
  ["nor in a novel", { questionText: "x".repeat(1_001) }, false],
  ["nor without a name", { askerName: " " }, false],
  ["nor with an email address", { questionText: "Write to mina@example.com" }, false],
  ["nor from the future", { createdAt: new Time(Date.now() + 1e9) }, false],
])("%s", (_what, changes, allowed) => {
  const write = { "questions/q1": { ...question, ...changes } };
  expect(accessTo({}).mayWrite(null, write)).toBe(allowed);
});

test("visitors can read published reviews but write none", () => {
  const { mayList, mayWrite } = accessTo({});
  // A list is judged by its filter, not by the documents found: without the condition on `status`,
  // hidden reviews could be among the results.
  expect(mayList(null, "reviews", ["status", "==", "published"])).toBe(true);
  expect(mayList(null, "reviews")).toBe(false);
  expect(mayList(null, "questions", ["status", "==", "answered"])).toBe(true);
  expect(mayList(mina, "questions", ["itemId", "==", "cup"])).toBe(false);
  expect(mayWrite(mina, { "reviews/r1": { status: "published", itemId: "cup" } })).toBe(false);
});

test("anyone with its link can open a quotation, but nobody can list them", () => {
  const { mayRead, mayList } = accessTo({ "proxyQuotes/q1": { quoteNumber: "1" } });
  expect(mayRead(null, "proxyQuotes/q1")).toBe(true);
  expect(mayList(null, "proxyQuotes")).toBe(false);
});
