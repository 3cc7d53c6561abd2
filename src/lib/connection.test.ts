/*
 * Checks that `answerWithin` passes on a timely answer and rejects a missing one.
 */
import { expect, test } from "vitest";
import { answerWithin } from "./connection";
import { wasUnanswered } from "./result";

test("what the network swallows counts as unanswered after its time", async () => {
  expect(await answerWithin(1_000, Promise.resolve("saved"))).toBe("saved");
  // This promise never settles, so only the 1 ms timer can end the race.
  const late = await answerWithin(1, new Promise(() => {})).catch((error) => error);
  expect(wasUnanswered(late)).toBe(true);
});
