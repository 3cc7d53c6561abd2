/*
 * Checks that answerTo replies to common questions in English, Bangla and romanised Bangla, admits
 * what it does not know, and hands over to the team when a person is needed.
 */
import { expect, test } from "vitest";
import { answerTo } from "./answers";

test.each([
  ["Track my order", /\/track-order$/],
  ["when will my parcel arrive?", /\/track-order$/],
  ["How does Zem Proxy work?", /^Send us the link/],
  ["How long does delivery take?", /25–30 days/],
  ["how long does a refund take", /7 business days/],
  ["what payment do you take", /^bKash and Nagad/],
  ["can i pay with nagad", /^bKash and Nagad/],
  ["how many days from amazon japan", /25–30 days/],
  ["are mercari brands original", /counterfeits/],
  ["where is your office", /Dhaka office is at/],
  ["are you a human?", /AI assistant, not a person/],
  ["thanks!", /welcome/],
  ["what's the weather like", /don't know.*Talk to a person/],
  ["ডেলিভারি কত দিনে পাব?", /২৫–৩০ দিনে/],
  ["koto din lagbe", /২৫–৩০ দিনে/],
  ["আবহাওয়া কেমন", /জানা নেই/],
])("“%s” gets its answer from the help texts, or an honest one", (question, answer) => {
  const { text, needsPerson } = answerTo(question);
  expect(text).toMatch(answer);
  // Falsy also allows the field to be absent; the questions for the team below demand exactly
  // true.
  expect(needsPerson).toBeFalsy();
});

test("a link gets no price but the page that works it out", () => {
  // The link has its own "?" and "&". They must come out encoded, or "c=2" would become a
  // parameter of the request page.
  const { text } = answerTo("how much is https://shop.example.jp/item?id=1&c=2 ?");
  expect(text).toMatch(
    /\/zavovado\/request\?url=https:\/\/shop\.example\.jp\/item%3Fid%3D1%26c%3D2$/,
  );
  // No amount may be followed by "Taka" in the text.
  expect(text).not.toMatch(/[৳¥\d]{2,}.*Taka/);
});

test.each([
  "Talk to a person",
  "প্রতিনিধির সাথে কথা বলব",
  "I paid yesterday but nobody confirmed",
  "where is my refund",
  "ami taka pathiyechi",
])("“%s” is for the team", (question) => {
  expect(answerTo(question).needsPerson).toBe(true);
});
