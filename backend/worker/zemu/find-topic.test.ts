/*
 * Checks findTopic, whose model is learned on first use and then shared by these tests, with new
 * wordings, short follow-ups and nonsense. The last two tests look at the examples instead:
 * whether each named answer has some, and how well a model trained on most of them recognises the
 * rest.
 */
import { expect, test } from "vitest";
import { EXAMPLE_QUESTIONS } from "./example-questions";
import { findTopic } from "./find-topic";
import { HELP_TOPICS } from "./help-topics";
import { learnTopics, recogniseBy } from "./recognise";
import { TOPICS } from "./topics";

const about = (text: string, earlier = "") => findTopic({ text, earlier });

test.each([
  ["Would the courier ring me up first?", "delivery/who"],
  ["কুরিয়ার কি আসার আগে ফোন করে?", "delivery/who"],
  ["courier ki ashar agey phone kore?", "delivery/who"],
  ["Does your team open the parcels to look at the goods?", "goods/original"],
  ["the kettle that you sent is cracked", "team/wrong"],
])("“%s”, which is no example, is about %s", (text, topic) => {
  expect(about(text)).toMatchObject({ topic });
});

test("a short question is understood by the one before it", () => {
  // Four words are few enough for the earlier question to count, unless one topic alone reaches
  // 0.6.
  expect(about("and how much commission?", "How do I open a shop here?")).toMatchObject({
    subject: "selling",
  });
  expect(about("and how much commission?", "How does your affiliate program work?")).toMatchObject({
    subject: "affiliate",
  });
});

test("a text about nothing that it knows is about no topic", () => {
  expect(about("purple elephants dance quietly")).toMatchObject({ topic: null });
});

test("answers exist only for topics with examples", () => {
  // Topics without a name drop out, because flatMap flattens the empty array away.
  const named = [...Object.keys(HELP_TOPICS), ...TOPICS.flatMap(({ name }) => name ?? [])];
  expect(named.filter((name) => !(name in EXAMPLE_QUESTIONS))).toEqual([]);
});

test("of questions that it hasn't learned, it gets at most one in eight wrong", () => {
  const lines = Object.entries(EXAMPLE_QUESTIONS).flatMap(([topic, text]) =>
    text
      .trim()
      .split("\n")
      .map((line) => ({ topic, line })),
  );
  const isAsked = (at: number) => at % 8 === 0;
  const learned: Record<string, string> = {};
  for (const [at, { topic, line }] of lines.entries()) {
    if (!isAsked(at)) learned[topic] = `${learned[topic] ?? ""}\n${line}`;
  }
  const recognise = recogniseBy(learnTopics(learned));
  const asked = lines.filter((_, at) => isAsked(at));
  // An unsure result isn't wrong, since findTopic names no topic below 0.45 either; keep this
  // number equal to SURE there.
  const wrong = asked.filter(({ topic, line }) =>
    recognise(line).some((found) => found.chance >= 0.45 && found.topic !== topic),
  );
  expect(wrong.length / asked.length).toBeLessThan(1 / 8);
});
