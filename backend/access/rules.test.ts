/*
 * Tests the building blocks of access rules on small invented tables instead of the real ones. The
 * first part asks which queries are allowed, judged by their filters alone. The rest sends writes
 * and checks which fields count as changed and which new values are valid.
 */
import { expect, test } from "vitest";
import { flag, list, number, orNull, record, text, time } from "../../src/lib/record-table";
import { type Plain, Time } from "../platform/values";
import { accessTo, person } from "../testing/access";
import {
  type AccessTable,
  anyone,
  byIdOnly,
  changesOnly,
  moves,
  own,
  ownId,
  ownIdIn,
  validFields,
  where,
} from "./rules";

const mina = person("mina", "mina@example.com");
const rafi = person("rafi", "rafi@example.com");
const now = new Time(Date.now());

/**
 * The two update rules are alternatives. Letters in these tests have no `state`, so `moves` never
 * matches and `changesOnly` decides.
 */
const letters: AccessTable = {
  letters: {
    read: [own("to"), ownIdIn("readers"), where("state", "public", "old")],
    update: [changesOnly("state", "place"), moves("state", ["draft"], ["sent"])],
  },
  "people/*/notes": { read: [ownId], create: [ownId] },
  links: { read: [byIdOnly(anyone)] },
};

test("a query is allowed if its filters prove that every possible result may be read", () => {
  // Nothing is stored, so every answer comes from the filters and the path.
  const { mayList } = accessTo({}, letters);
  expect(mayList(mina, "letters")).toBe(false);
  expect(mayList(mina, "letters", ["to", "==", "mina"])).toBe(true);
  expect(mayList(mina, "letters", ["to", "==", "rafi"])).toBe(false);
  // Only "==" and "in" prove a field's value. This range would also return letters to "rafi".
  expect(mayList(mina, "letters", ["to", ">=", "mina"])).toBe(false);
  expect(mayList(mina, "letters", ["readers", "array-contains", "mina"])).toBe(true);
  expect(mayList(mina, "letters", ["readers", "array-contains", "rafi"])).toBe(false);
  // Without the check for a missing uid, null would equal null and a signed-out visitor would pass
  // as the recipient.
  expect(mayList(null, "letters", ["to", "==", null])).toBe(false);
  expect(mayList(null, "letters", ["state", "in", ["public", "old"]])).toBe(true);
  // Every value of an "in" filter must be allowed, and "draft" isn't.
  expect(mayList(null, "letters", ["state", "in", ["public", "draft"]])).toBe(false);
  expect(mayList(mina, "people/mina/notes")).toBe(true);
  expect(mayList(rafi, "people/mina/notes")).toBe(false);
  expect(mayList(mina, "links")).toBe(false);
  expect(mayList(mina, "secrets")).toBe(false);
});

test("collections below a user's document belong to that user", () => {
  const { mayWrite } = accessTo({}, letters);
  expect(mayWrite(mina, { "people/mina/notes/n1": { text: "" } })).toBe(true);
  // The owner is the second name in the path, "mina". Calling the note "rafi" doesn't make it his.
  expect(mayWrite(rafi, { "people/mina/notes/rafi": { text: "" } })).toBe(false);
});

test("the order of a map's fields doesn't count as a change", () => {
  const place = { city: "Dhaka", road: 1 };
  const { mayWrite } = accessTo({ "letters/l1": { text: { a: 1, b: 2 }, place } }, letters);
  // Only `place` counts as changed here, which the rule allows. The text has the same entries in
  // another order.
  expect(mayWrite(mina, { "letters/l1": { text: { b: 2, a: 1 }, place: null } })).toBe(true);
  expect(mayWrite(mina, { "letters/l1": { text: { a: 1, b: 3 }, place } })).toBe(false);
  // Leaving out a stored field removes it, which is a change to `text` too.
  expect(mayWrite(mina, { "letters/l1": { place } })).toBe(false);
  // Every JavaScript object inherits a property called "constructor".
  expect(mayWrite(mina, { "letters/l1": { text: { a: 1, b: 2 }, constructor: {} } })).toBe(false);
});

/**
 * The limits are inclusive: "Hello" has five characters and passes, "Hello!" has six and fails.
 */
const CARD = record({
  to: text(),
  words: text(5),
  stars: number(1, 5),
  isOpen: flag,
  sentAt: time,
  readAt: orNull(time),
  calls: list(record({ by: text(), answered: flag })),
});

// Each row is laid over the stored card, so only the fields it names can count as changed. A list
// entry may lack `answered`, but `paid` is refused because the table doesn't read it.
test.each<[string, Plain, boolean]>([
  ["what the table reads is kept", { words: "Hello", stars: 5, isOpen: true }, true],
  ["with its own id and the present time", { id: "c1", updatedAt: now, sentAt: now }, true],
  ["a text has an end", { words: "Hello!" }, false],
  ["and is a text", { words: 5 }, false],
  ["also where the table names none", { to: "x".repeat(20_001) }, false],
  ["a number has bounds", { stars: 6 }, false],
  ["a list's entries are read by theirs", { calls: [{ by: "Mina" }] }, true],
  ["and hold nothing else", { calls: [{ by: "Mina", paid: true }] }, false],
  ["nobody writes another id", { id: "c2" }, false],
  ["nor another time", { sentAt: new Time(9e12) }, false],
  ["nor one that only reads like it", { readAt: Date.now() }, false],
  ["nor a field that the table doesn't have", { secret: true }, false],
  ["nor one that every object has", { constructor: {} }, false],
  ["nor one that isn't named", { to: "rafi" }, false],
])("%s", (_what, changes, allowed) => {
  // `to` is in the table but not named here, so a card can't be passed on to "rafi".
  const keeps = validFields(CARD, "words", "stars", "isOpen", "sentAt", "readAt", "calls");
  // These words are longer than the five characters allowed. Rows that leave them alone still
  // pass, because only changed fields are checked.
  const stored = { to: "mina", words: "An old one may be longer" };
  const { mayWrite } = accessTo({ "cards/c1": stored }, { cards: { update: [keeps] } });
  expect(mayWrite(mina, { "cards/c1": { ...stored, ...changes } })).toBe(allowed);
});
