/*
 * Keeps the team's tags and notes about a customer. A person can have several stored records, one
 * under the account key and others under phone numbers. staffRecordOf joins them for reading,
 * while new tags and notes go only to the record under the key. updateCustomer checks the caller's
 * rights first, then reads, compares and writes through one batch.
 */
import { mergeNames } from "../../../../src/lib/record-edit";
import { list, type ReadBy, record, text, texts, time } from "../../../../src/lib/record-table";
import { asText, asTexts } from "../../../../src/lib/records";
import { cutText } from "../../../../src/lib/words";
import { CUSTOMER_TAGS } from "../../../../src/staff/customer-record";
import type { StaffOperations } from "../../../../src/staff/operations";
import { reject } from "../../../errors";
import { Time } from "../../../platform/values";
import { staffNameOf } from "../../../staff-name";
import type { Batch, Store } from "../../../store";
import type { OperationContext } from "../../handlers";
import { requireViewer } from "../../staff-call";
import { findPerson, type Person } from "./people";

/** The team's tags and notes about a customer, `v4CustomerStaffNotes/{key}`. */
const STAFF_RECORD = record({
  tags: texts,
  notes: list(record({ text: text(), by: text(), at: time })),
});

type StaffRecord = ReadBy<typeof STAFF_RECORD>;

const pathOf = (key: string): string => `v4CustomerStaffNotes/${key}`;

/** Includes notes that were stored under the phone number before the customer had an account. */
const pathsOf = ({ key, phones }: Person): string[] => [
  ...new Set([key, ...phones.map((phone) => `phone:${phone}`)].map(pathOf)),
];

/** The tags, and the notes with the newest first. */
export function staffRecordOf({ get }: Pick<Store, "get">, person: Person): StaffRecord {
  // A person with key “u1” and phone “017” is read from “v4CustomerStaffNotes/u1” and
  // “v4CustomerStaffNotes/phone:017”. The Set in pathsOf matters when the key itself is
  // “phone:017”: without it, the same notes would be listed twice.
  const records = pathsOf(person).map((path) => STAFF_RECORD(get(path)));
  return {
    tags: [...new Set(records.flatMap(({ tags }) => tags))],
    notes: records.flatMap(({ notes }) => notes).sort((a, b) => b.at - a.at),
  };
}

function setTags(batch: Batch, person: Person, tags: string[]): void {
  // Tags are emptied under the phone numbers too, or staffRecordOf would join a removed tag back
  // in from there. Notes stay where they are.
  for (const path of pathsOf(person)) {
    const stored = batch.get(path);
    if (stored) batch.set(path, { ...stored, tags: [] });
  }
  const path = pathOf(person.key);
  batch.set(path, { ...batch.get(path), tags });
}

const MOST_WORDS = 1_000;

/** Adds tags and notes that the customer can't see. */
export function updateCustomer(
  change: Parameters<StaffOperations["adminCustomerUpdate"]>[0],
  { caller, store, now }: OperationContext,
): { ok: true } {
  requireViewer(caller, ["marketplace", "messenger"], "see customers");
  const person = findPerson(store, asText(change.key));
  const note = cutText(asText(change.note).trim(), MOST_WORDS);
  const tags = change.tags && [...new Set(asTexts(change.tags))];
  const by = staffNameOf(caller);
  store.write((batch) => {
    const before = staffRecordOf(batch, person);
    // Tags already on the customer stay allowed even if CUSTOMER_TAGS no longer has them, so
    // saving an old selection isn't refused.
    const known: readonly string[] = [...CUSTOMER_TAGS, ...before.tags];
    const unknown = tags?.find((tag) => !known.includes(tag));
    if (unknown) reject("invalid-argument", `There is no tag “${unknown}”.`);
    if (tags) {
      // The tags that the caller saw go into the merge next to the stored and the wanted ones. A
      // request without seenTags counts as having seen the stored tags.
      const seen = change.seenTags ? asTexts(change.seenTags) : before.tags;
      setTags(batch, person, mergeNames(before.tags, seen, tags));
    }
    // The same note again: the first answer was lost.
    const [last] = before.notes;
    // The note was trimmed and cut before this comparison, so a repeated long note still equals
    // its stored form. Only the newest note is compared: the same words may be added again after
    // another note.
    if (!note || (last?.text === note && last.by === by)) return;
    const path = pathOf(person.key);
    // Read here and not before setTags, because the whole record is written again below and has to
    // carry the new tags along.
    const stored = batch.get(path) ?? {};
    const notes = Array.isArray(stored.notes) ? stored.notes : [];
    batch.set(path, { ...stored, notes: [...notes, { text: note, by, at: new Time(now) }] });
  });
  return { ok: true };
}
