/*
 * Checks how an edit made on an older copy of a record is merged into what has been stored since.
 * Each case of the table runs through `editOf` and `mergeEdit`, and a conflict is then decided
 * with `withValueAt` to show that it goes away. The other tests cover what an edit contains and
 * how `mergeNames` orders its result.
 */
import { expect, test } from "vitest";
import {
  changedFields,
  editOf,
  isSame,
  mergeEdit,
  mergeNames,
  valueAt,
  withValueAt,
} from "./record-edit";

/**
 * The `id` makes `hasIds` true for these lists, so they merge entry by entry instead of as one
 * value.
 */
const line = (id: string, price: number) => ({ id, price });

/**
 * `read` is what the form started from, `typed` what it holds now, and `saved` the expected merge,
 * with the form's value wherever there is a conflict.
 */
type Case = {
  read: object;
  typed: object;
  stored: object;
  saved: object;
  /** The paths that somebody else has changed to a different value. */
  conflicts?: string[];
};

// A field that one side changed takes that side's value: `terms.rate` becomes the typed 0.8,
// `terms.fee` the stored 12. `modes.chat` differs in all three versions, so it is a conflict.
// Lists with ids keep the stored order, here ink, pen, bag, and the added tea follows, because the
// form moved no entry.
test.each<[what: string, Case]>([
  [
    "keeps what another has changed elsewhere in the record",
    {
      read: { title: "Camera", price: 900 },
      typed: { title: "Old camera", price: 900 },
      stored: { title: "Camera", price: 500 },
      saved: { title: "Old camera", price: 500 },
    },
  ],
  [
    "finds the same field changed by both",
    {
      read: { title: "Camera", price: 900 },
      typed: { title: "Old camera", price: 800 },
      stored: { title: "Camera", price: 500 },
      saved: { title: "Old camera", price: 800 },
      conflicts: ["price"],
    },
  ],
  [
    "has nothing to decide where both want the same, as after a lost answer",
    {
      read: { price: 900 },
      typed: { price: 500 },
      stored: { price: 500 },
      saved: { price: 500 },
    },
  ],
  [
    "compares records inside the record field by field",
    {
      read: { terms: { rate: 0.9, fee: 10 }, modes: { web: "auto", chat: "off" } },
      typed: { terms: { rate: 0.8, fee: 10 }, modes: { web: "auto", chat: "draft" } },
      stored: { terms: { rate: 0.9, fee: 12 }, modes: { web: "off", chat: "auto" } },
      saved: { terms: { rate: 0.8, fee: 12 }, modes: { web: "off", chat: "draft" } },
      conflicts: ["modes.chat"],
    },
  ],
  [
    "adds to a table and takes out of it",
    {
      read: { rates: { Watch: 5, Pen: 3 } },
      typed: { rates: { Watch: 5, Toy: 2 } },
      stored: { rates: { Watch: 7, Pen: 3, Tea: 1 } },
      saved: { rates: { Watch: 7, Tea: 1, Toy: 2 } },
    },
  ],
  [
    "takes a list as one value",
    {
      read: { tags: ["a"], sizes: ["S"] },
      typed: { tags: ["a", "b"], sizes: ["S"] },
      stored: { tags: ["a", "c"], sizes: ["S", "M"] },
      saved: { tags: ["a", "b"], sizes: ["S", "M"] },
      conflicts: ["tags"],
    },
  ],
  [
    "takes lists whose entries have ids entry by entry",
    {
      read: { lines: [line("pen", 3), line("cup", 5), line("bag", 7)] },
      typed: { lines: [line("pen", 4), line("bag", 7), line("tea", 1)] },
      stored: { lines: [line("ink", 2), line("pen", 3), line("cup", 5), line("bag", 8)] },
      saved: { lines: [line("ink", 2), line("pen", 4), line("bag", 8), line("tea", 1)] },
    },
  ],
  [
    "asks about an entry that one has changed and the other taken out",
    {
      read: { lines: [line("pen", 3)] },
      typed: { lines: [line("pen", 4)] },
      stored: { lines: [] },
      saved: { lines: [line("pen", 4)] },
      conflicts: ["lines.pen"],
    },
  ],
  [
    "doesn't count spaces around a text, nor a field that is missing",
    {
      read: { name: "Akash", note: undefined },
      typed: { name: "Akash ", note: undefined },
      stored: { name: "Akash & Co" },
      saved: { name: "Akash & Co" },
    },
  ],
  [
    "reads no more of a table than it holds",
    {
      read: { rates: {} },
      typed: { rates: { constructor: 5 } },
      stored: { rates: {} },
      saved: { rates: { constructor: 5 } },
    },
  ],
])("%s", (_, { read, typed, stored, saved, conflicts = [] }) => {
  const laid = mergeEdit(stored, editOf(read, typed));
  expect(laid.record).toEqual(saved);
  expect(laid.conflicts.map(({ path }) => path.join("."))).toEqual(conflicts);
  for (const { path, value } of laid.conflicts) {
    expect(value).toEqual(valueAt(stored, path));
    // Choosing the other person's value resolves the conflict.
    const decided = withValueAt(read, path, value);
    // With the stored value as the one that was read, only the form has changed the field: price
    // 500 read, 500 stored and 800 typed gives 800 without a conflict.
    expect(mergeEdit(stored, editOf(decided, typed)).conflicts).toHaveLength(conflicts.length - 1);
    // For `lines.pen` the value is undefined, so `withValueAt` has to take the entry out of the
    // list.
    expect(isSame(valueAt(withValueAt(typed, path, value), path), value)).toBe(true);
  }
});

test("only what was changed is sent, with what had been read", () => {
  const read = { title: "Camera", price: 900, limit: 5 as number | null, tags: ["a"] };
  // The added space is no change, but null is a value like 5, so the cleared limit belongs to the
  // edit.
  const typed = { ...read, title: "Camera ", price: 800, limit: null };
  expect(editOf(read, typed)).toEqual({
    was: { price: 900, limit: 5 },
    now: { price: 800, limit: null },
  });
  expect(changedFields(read, read)).toEqual({});
});

test("labels that two people add and take out never stand against each other", () => {
  const stored = ["VIP", "Do not serve"];
  expect(mergeNames(stored, ["VIP", "Risky"], ["VIP", "Risky"])).toEqual(stored);
  // The form took out VIP and the stored list has already lost Risky, so both are gone; New is
  // added after the stored names.
  expect(mergeNames(stored, ["VIP", "Risky"], ["Risky", "New"])).toEqual(["Do not serve", "New"]);
  // The form swapped a and b, so its order comes first and the stored c follows.
  expect(mergeNames(["a", "b", "c"], ["a", "b"], ["b", "a"])).toEqual(["b", "a", "c"]);
});
