/*
 * Reads the users of the older account model as a live list and holds the rules for blocking,
 * strikes and filtering. OLDER_USER turns stored documents into typed users. The blocking rules
 * only build sets of changed fields; they store nothing themselves.
 */
import { collection } from "firebase/firestore";
import {
  documentOf,
  numberOrNull,
  type ReadBy,
  record,
  text,
  time,
  whole,
} from "../lib/record-table";
import { db } from "../platform/handles";
import { type LiveList, useLiveQuery } from "../platform/live";

const OLDER_USER = record({
  fullName: text(),
  email: text(),
  phone: text(),
  photoURL: text(),
  role: text(),
  status: text(),
  trustLevel: text(),
  trustScore: numberOrNull,
  strikes: whole(0),
  // Only a stored false forbids booking, so an account without the field may book.
  canBook: (stored: unknown) => stored !== false,
  /** From older accounts. New notes are stored where the user can't read them. */
  adminNotes: text(),
  createdAt: time,
});

/** A user of the older account model, `users/{uid}`. */
export type OlderUser = ReadBy<typeof OLDER_USER> & { id: string };

export const olderUsers = collection(db, "users");

/**
 * Newest first; a difference of 0 falls through to the name.
 */
const newestThenByName = (a: OlderUser, b: OlderUser): number =>
  b.createdAt - a.createdAt || a.fullName.localeCompare(b.fullName);

export const useOlderUsers = (): LiveList<OlderUser> =>
  useLiveQuery(olderUsers, documentOf(OLDER_USER), {
    tag: "[older users] could not be read:",
    sort: newestThenByName,
  });

export type UserChanges = Partial<
  Pick<OlderUser, "role" | "status" | "trustLevel" | "trustScore" | "strikes" | "canBook">
>;

const STRIKES_THAT_BLOCK = 3;

/**
 * Either condition is enough, so BLOCKED sets both and UNBLOCKED has to reset both.
 */
export const isBlocked = ({ canBook, strikes }: OlderUser): boolean =>
  !canBook || strikes >= STRIKES_THAT_BLOCK;

export const isClosed = (status: string | undefined): boolean =>
  status === "banned" || status === "suspended";

export const BLOCKED: UserChanges = {
  canBook: false,
  trustLevel: "blocked",
  strikes: STRIKES_THAT_BLOCK,
};

export const UNBLOCKED: UserChanges = {
  canBook: true,
  trustLevel: "trusted",
  strikes: 0,
  trustScore: 80,
};

/**
 * Going from 3 strikes to 2 gives the level warning; from 1 to 0 gives trusted. A missing score
 * counts as 50 and becomes 70, while 90 stops at 100.
 */
export function withoutStrike({ strikes, trustScore }: OlderUser): UserChanges {
  const left = Math.max(0, strikes - 1);
  const trustLevel = left >= STRIKES_THAT_BLOCK ? "blocked" : left > 0 ? "warning" : "trusted";
  const score = Math.min(100, Math.max(0, (trustScore || 50) + 20));
  return { strikes: left, canBook: true, trustLevel, trustScore: score };
}

export type UserFilter = { q: string; role: string; blocked: string };

/**
 * An empty q matches everyone, "all" accepts each role, and any value of blocked but "yes" leaves
 * blocked and unblocked users in.
 */
export function filterUsers(users: OlderUser[], { q, role, blocked }: UserFilter): OlderUser[] {
  const wanted = q.toLowerCase();
  return users.filter(
    (user) =>
      (role === "all" || user.role === role) &&
      (blocked !== "yes" || isBlocked(user)) &&
      `${user.fullName} ${user.email} ${user.phone}`.toLowerCase().includes(wanted),
  );
}
