/*
 * Checks how knowledge entries are cleaned, go live and are rolled back. The entries are built
 * through the real normalizer, so a test names just the fields it needs. The current time is
 * passed in as 9, which makes the times in the history predictable.
 */
import { expect, test } from "vitest";
import { cleanKnowledgeFields, type KnowledgeEntry, normalizeKnowledgeEntry } from "./knowledge";
import { goLive, rollBack } from "./knowledge-versions";

const content = (body: string) => ({ title: "Sylhet", body, tags: ["sylhet"] });
const version = (number: number) => ({
  ...content(`v${number}`),
  version: number,
  at: number,
  by: "live",
});

const entry = (fields: Partial<KnowledgeEntry>): KnowledgeEntry =>
  normalizeKnowledgeEntry({ id: "sylhet", data: () => ({ ...content("now"), ...fields }) });

test("content is stored without spaces, doubles and what is too long", () => {
  const tags = [
    "Sylhet",
    "sylhet ",
    " ",
    "Delivery",
    ...Array.from({ length: 20 }, (_, at) => `t${at}`),
  ];
  // Trimmed, the title has 121 UTF-16 units: 119 letters and an emoji of two. A cut at exactly 120
  // would split the emoji, so it is left out whole.
  const clean = cleanKnowledgeFields({ title: ` ${"x".repeat(119)}🎁`, body: " a \n", tags });
  expect(clean).toMatchObject({ title: "x".repeat(119), body: "a" });
  expect(clean.tags.slice(0, 3)).toEqual(["sylhet", "delivery", "t0"]);
  expect(clean.tags).toHaveLength(12);
});

test("what was never live goes live without a history", () => {
  const draft = { ...content("drafted"), by: "mitu", at: 5 };
  expect(goLive(entry({ draft }), 9)).toEqual({
    ...content("drafted"),
    status: "active",
    version: 1,
    history: [],
    draft: null,
  });
  expect(goLive(entry({}), 9)).toMatchObject({ body: "now", version: 1 });
});

test("a draft takes the place of what is live, which the history keeps for ten versions", () => {
  const history = Array.from({ length: 10 }, (_, at) => version(10 - at));
  const draft = { ...content("drafted"), by: "mitu", at: 5 };
  // Version 11 joins ten older ones, so version 1 drops off the end. Its time is the entry's
  // `updatedAt`, 7, and not the current 9.
  const live = goLive(entry({ status: "active", version: 11, updatedAt: 7, history, draft }), 9);
  expect(live).toMatchObject({ body: "drafted", version: 12, draft: null });
  expect(live.history[0]).toEqual({ ...content("now"), version: 11, at: 7, by: "live" });
  expect(live.history.map((one) => one.version)).toEqual([11, 10, 9, 8, 7, 6, 5, 4, 3, 2]);
});

test("a version put back leaves the history, and what it replaces comes first there", () => {
  const stored = entry({ status: "active", version: 5, history: [4, 3, 2, 1].map(version) });
  // Version 2 returns as version 6, because numbers go on rising from the live 5.
  const back = rollBack(stored, 2, 9);
  expect(back).toMatchObject({ ...content("v2"), status: "active", version: 6 });
  // Without a `draft` key in the result, saving these fields as a partial update leaves a waiting
  // draft alone.
  expect(back).not.toHaveProperty("draft");
  expect(back.history[0]).toEqual({ ...content("now"), version: 5, at: 9, by: "rolled back" });
  expect(back.history.map((one) => one.version)).toEqual([5, 4, 3, 1]);
  expect(() => rollBack(stored, 7, 9)).toThrow("That version is not in the history.");
});
