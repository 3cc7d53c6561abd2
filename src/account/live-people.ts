import { collection } from "firebase/firestore";
import { useCallback, useMemo } from "react";
import { record, text } from "../lib/record-table";
import { db } from "../platform/handles";
import { type LiveState, useLiveQuery } from "../platform/live";
import { PROFILE } from "./profile";

/** The staff's view of a user account. */
type Person = {
  uid: string;
  name: string;
  email: string;
  phone: string;
  whatsapp: string;
  isSeller: boolean;
  /** Has applied to become a seller and is waiting for a decision. */
  isApplying: boolean;
};

export type People = ReadonlyMap<string, Person>;

/** Older profiles store the name in a different field. */
const OLDER_NAME = record({ displayName: text() });

function toPerson(uid: string, data: unknown): Person {
  const { fullName, email, phone, whatsapp, isSellerApproved, sellerApplicationStatus } =
    PROFILE(data);
  const name = fullName || OLDER_NAME(data).displayName || email.split("@", 1)[0] || "";
  return {
    uid,
    name,
    email,
    phone,
    whatsapp,
    isSeller: isSellerApproved,
    isApplying: sellerApplicationStatus === "pending",
  };
}

/** All users by id, for staff. */
export function useAdminPeople(): LiveState & { people: People } {
  const { rows, ...state } = useLiveQuery(
    collection(db, "v4Users"),
    (profile) => toPerson(profile.id, profile.data()),
    { tag: "[admin ops] people failed:" },
  );
  const people = useMemo(() => new Map(rows.map((person) => [person.uid, person])), [rows]);
  return { people, ...state };
}

/** A seller's name for staff; the start of the id when there is no name. */
export const sellerNameIn = (people: People, sellerId: string): string =>
  people.get(sellerId)?.name || (sellerId ? `Seller ${sellerId.slice(0, 6)}` : "—");

export function useSellerNames(): (sellerId: string) => string {
  const { people } = useAdminPeople();
  return useCallback((sellerId) => sellerNameIn(people, sellerId), [people]);
}
