/*
 * Runs one table of selections through readOptions and checks the three texts built from the
 * result: the note, the stock line and the reason that blocks buying. Each row is a complete
 * situation, so it also shows which texts appear together.
 */
import { expect, test } from "vitest";
import { inEnglish } from "../../lib/sentence";
import { blockedReason, choiceNote, readOptions, stockLine } from "./pick-choice";

/**
 * "Nothing" has no values and must vanish from the groups; otherwise every row would ask for a
 * choice that can't be made.
 */
const options = [
  { name: "Size", values: ["M", "L"] },
  { name: "Colour", values: ["Blue"] },
  { name: "Nothing", values: [] },
];
/**
 * Stock is looked up by value alone, so sizes and colours share one map.
 */
const sizes = { M: "in", L: "out", Blue: "in" } as const;
const reserved = { key: "reserved", label: "Reserved for Yuki", blocks: true };
const comment = { key: "comment", label: "Comment first", blocks: false };

// After the title come the picked values, stock and conditions, then the expected note, stock line
// and reason. The "reserved" row also lacks a size, which fixes the order: a reservation is
// reported before a missing choice.
test.each<[string, Record<string, string>, object | undefined, object[], string, string, string]>([
  [
    "nothing chosen",
    {},
    sizes,
    [],
    "Colour: Blue",
    "Colour: Blue is in stock.",
    "Choose a size first.",
  ],
  [
    "all in stock",
    { Size: "M" },
    sizes,
    [comment],
    "Size: M · Colour: Blue",
    "Size: M · Colour: Blue is in stock.",
    "",
  ],
  [
    "chosen before the check said that it is gone",
    { Size: "L" },
    sizes,
    [],
    "Size: L · Colour: Blue",
    "",
    "L is sold out — choose another.",
  ],
  [
    "no answer from the seller",
    { Size: "L" },
    undefined,
    [],
    "Size: L · Colour: Blue",
    "The seller doesn't show stock per size — Zemora confirms it before you pay.",
    "",
  ],
  [
    "reserved",
    {},
    sizes,
    [comment, reserved],
    "Colour: Blue",
    "Colour: Blue is in stock.",
    "The seller in Japan has reserved this item for another buyer right now.",
  ],
  [
    "a value that is no more",
    { Size: "XL" },
    sizes,
    [],
    "Colour: Blue",
    "Colour: Blue is in stock.",
    "Choose a size first.",
  ],
])("%s", (_what, picked, stock, conditions, note, line, reason) => {
  const groups = readOptions({ options }, picked, stock as typeof sizes);
  expect(choiceNote(groups)).toBe(note);
  expect(inEnglish(stockLine(groups))).toBe(line);
  expect(inEnglish(blockedReason(groups, conditions as (typeof reserved)[]))).toBe(reason);
});
