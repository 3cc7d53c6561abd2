/*
 * Checks that an answer which breaks off with an error is asked for anew, using a local server
 * that gives a broken answer first and a whole one second.
 */
import { expect, onTestFinished, test, vi } from "vitest";
import { serve } from "../testing/serve";
import { Firestore } from "./firestore";

const answerWith = (id: string): string => {
  const name = `projects/p/databases/(default)/documents/a/${id}`;
  const time = "2027-01-01T00:00:00Z";
  return JSON.stringify({
    document: { name, createTime: time, updateTime: time },
    readTime: time,
  });
};

test("documents are read again after an error that came behind the first ones", async () => {
  vi.spyOn(console, "warn").mockImplementation(() => {});
  const answers = [
    `[${answerWith("1")},{"error":{"status":"UNAVAILABLE"}}]`,
    `[${answerWith("1")},${answerWith("2")}]`,
  ];
  const { port, stop } = await serve({
    matches: () => true,
    handle: ({ response }) => void response.end(answers.shift()),
  });
  onTestFinished(stop);
  const origin = `http://127.0.0.1:${port}`;
  const found = await new Firestore({ origin, project: "p", token: () => "" }).documents("a");
  // a/1 came in both answers but counts once, because documents found before the error are dropped
  // with the failed attempt.
  expect(found.map(({ path }) => path)).toEqual(["a/1", "a/2"]);
});
