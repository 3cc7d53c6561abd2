import { expect, test } from "vitest";
import { openShop } from "../../testing/shop";
import { composeReply } from "./compose";

const { store } = openShop({});

const partsFor = (text: string, before: string, isTeamAsked: boolean) =>
  composeReply(
    { texts: [text], earlier: [before], isTeamAsked },
    { store, now: Date.now(), styleNotes: "" },
  ).parts;

test.each([
  ["where is my refund", "Can you look at order 4711?", "Our team has your messages", "ok"],
  ["আমার রিফান্ড কবে পাব", "আপনারা সাইকেল সারান?", "আপনার মেসেজ আমাদের টিম পেয়েছে", "আচ্ছা"],
  ["amar refund kobe pabo", "apnara cycle thik koren?", "আপনার মেসেজ আমাদের টিম পেয়েছে", "accha"],
])("after “%s”, which is for the team, “%s” is answered too", (before, next, answer, farewell) => {
  expect(partsFor(next, before, true)).toEqual([expect.stringContaining(answer)]);
  expect(partsFor(farewell, before, true)).toEqual([]);
  expect(partsFor(farewell, before, false)).toEqual([]);
});
