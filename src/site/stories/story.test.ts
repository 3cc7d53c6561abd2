/*
 * Checks how stored story data is made regular and which problems keep a story from being
 * published.
 */
import { expect, test } from "vitest";
import { normalizeStory, validateStory } from "./story";

// An empty text becomes 0 and `undefined` becomes NaN; neither lies between 1 and 5.
test.each([
  [4.5, 5],
  ["3", 3],
  [0, null],
  [6, null],
  ["", null],
  [undefined, null],
])("%s stars are %s", (rating, stars) => {
  expect(normalizeStory({ rating }).rating).toBe(stars);
});

test("texts stand on one line and have an end", () => {
  const { firstName, quote } = normalizeStory({
    firstName: `${"a".repeat(45)}`,
    quote: "One\n two\t\tthree ",
  });
  expect(firstName).toHaveLength(40);
  expect(quote).toBe("One two three");
  // White space is collapsed and trimmed before the first word is taken, so the leading space
  // doesn't leave an empty name.
  expect(normalizeStory({ firstName: " Nusrat  Jahan" }).firstName).toBe("Nusrat");
});

test("eight photos at most, from places that a browser may load them from", () => {
  const good = Array.from({ length: 10 }, (_, at) => `https://example.com/${at}.jpg`);
  const bad = ["http://example.com/a.jpg", "https://example.com/a b.jpg", "javascript:alert(1)", 7];
  // Bad addresses are dropped before the cut to eight, so they don't use up places.
  expect(normalizeStory({ photos: [...bad, ...good] }).photos).toEqual(good.slice(0, 8));
  expect(normalizeStory({ photos: "x" }).photos).toEqual([]);
});

/**
 * A story without problems, but only just: its quote has exactly the ten characters needed. The
 * cases below change it.
 */
const film = {
  kind: "video",
  title: "A watch",
  firstName: "Mina",
  quote: "I love it.",
  consent: true,
  consentHow: "SMS",
  videoUrl: "https://youtu.be/abcdef",
};

test.each([
  [film, []],
  [{ ...film, kind: "delivered" }, ["Add at least one real photo of the order."]],
  [
    { ...film, videoUrl: "http://youtu.be/abcdef" },
    ["Paste a YouTube, Facebook, Instagram, TikTok or .mp4 video link."],
  ],
  [{ ...film, consent: false, consentHow: "" }, ["Tick that the customer agreed to share this."]],
  [{ ...film, consentHow: "" }, ['Write how the customer agreed (e.g. "WhatsApp, 2 Nov").']],
])("%j lacks %j", (story, problems) => {
  // Without consent only the tick is asked for, though `consentHow` is empty too.
  expect(validateStory(normalizeStory(story))).toEqual(problems);
});
