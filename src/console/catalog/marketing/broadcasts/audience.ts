/*
 * Turns a chosen audience into user ids for the notices and e-mail addresses for the letters. A
 * typed list is looked up id by id, while other audiences are found by queries on the users.
 */
import {
  collection,
  doc,
  getDoc,
  getDocs,
  type Query,
  type QueryDocumentSnapshot,
  query,
  where,
} from "firebase/firestore";
import { asText } from "../../../../lib/records";
import { db } from "../../../../platform/handles";
import { AUDIENCE_FILTERS, type Audience } from "../../../../staff/broadcast";

const USERS = collection(db, "users");

/**
 * Several filters mean "or": each becomes its own query. No filters means all users.
 */
const queriesOf = (audience: Exclude<Audience, "targeted">): Query[] => {
  const filters = AUDIENCE_FILTERS[audience];
  return filters.length > 0
    ? filters.map(({ field, op, value }) => query(USERS, where(field, op, value)))
    : [USERS];
};

/** Removes duplicate ids. */
export const typedUserIds = (typed: string): string[] => [
  ...new Set(
    typed
      .split(",")
      .map((id) => id.trim())
      .filter(Boolean),
  ),
];

/**
 * A user without a document or an address is left out.
 */
const addressesIn = (found: readonly { data: () => unknown }[]): string[] =>
  found.flatMap((user) => asText((user.data() as { email?: unknown } | undefined)?.email) || []);

/** User ids of an audience, and their known e-mail addresses. */
export async function resolveBroadcastAudience(
  audience: Audience,
  typed: string,
): Promise<{ ids: string[]; emails: string[] }> {
  if (audience === "targeted") {
    const ids = typedUserIds(typed);
    // Encoding keeps a typed slash from splitting the path: "a/b" becomes "a%2Fb". The ids are
    // returned as typed, even where no user document is found.
    const users = await Promise.all(ids.map((id) => getDoc(doc(USERS, encodeURIComponent(id)))));
    return { ids, emails: addressesIn(users) };
  }
  const answers = await Promise.all(queriesOf(audience).map((users) => getDocs(users)));
  // Somebody who matches two filters is kept once.
  const users = new Map<string, QueryDocumentSnapshot>();
  for (const user of answers.flatMap(({ docs }) => docs)) users.set(user.id, user);
  return { ids: [...users.keys()], emails: addressesIn([...users.values()]) };
}
