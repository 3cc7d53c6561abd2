import { collection, or, query, where } from "firebase/firestore";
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
};

export type People = ReadonlyMap<string, Person>;

/** Older profiles store the name in a different field. */
const OLDER_NAME = record({ displayName: text() });

function toPerson(uid: string, data: unknown): Person {
  const { fullName, email, phone, whatsapp } = PROFILE(data);
  const name = fullName || OLDER_NAME(data).displayName || email.split("@", 1)[0] || "";
  return {
    uid,
    name,
    email,
    phone,
    whatsapp,
  };
}

const SELLERS = query(
  collection(db, "v4Users"),
  or(
    where("isSellerApproved", "==", true),
    // Also those who may no longer sell: their orders stay.
    where("sellerApplicationStatus", "in", ["approved", "rejected"]),
  ),
);

/** All sellers by id, for staff. */
export function useSellers(): LiveState & { people: People } {
  const { rows, ...state } = useLiveQuery(
    SELLERS,
    (profile) => toPerson(profile.id, profile.data()),
    { tag: "[admin ops] sellers failed:" },
  );
  const people = useMemo(() => new Map(rows.map((person) => [person.uid, person])), [rows]);
  return { people, ...state };
}

/** A seller's name for staff; the start of the id when there is no name. */
export const sellerNameIn = (people: People, sellerId: string): string =>
  people.get(sellerId)?.name || (sellerId ? `Seller ${sellerId.slice(0, 6)}` : "—");

export function useSellerNames(): (sellerId: string) => string {
  const { people } = useSellers();
  return useCallback((sellerId) => sellerNameIn(people, sellerId), [people]);
}
