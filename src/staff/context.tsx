/*
 * Works out who is signed in and what they may do, and hands both down as one context value. An
 * owner's rights come from the code, other people's from their live `adminUsers` record. Without a
 * provider above it, `useAdminContext` gives the initial value: loading, with no rights.
 */
import type { User } from "firebase/auth";
import { doc } from "firebase/firestore";
import { createContext, type ReactNode, useContext, useMemo } from "react";
import { asRecord } from "../lib/records";
import { db } from "../platform/handles";
import { useLiveDocument } from "../platform/live";
import { useAuthUser } from "../platform/session";
import { isOwner, NO_RIGHTS, OWNER_RIGHTS, rightsOfRecord, type StaffRights } from "./rules";

export type AdminContext = StaffRights & {
  /** True until the user and their rights are known. */
  loading: boolean;
  user: User | null;
};

const INITIAL_ADMIN_CONTEXT: AdminContext = { ...NO_RIGHTS, loading: true, user: null };

const StaffContext = createContext(INITIAL_ADMIN_CONTEXT);

/** The signed-in staff member and their current rights. */
export const useAdminContext = (): AdminContext => useContext(StaffContext);

/** Follows the member's record live: a change of rights applies at once. */
export function AdminContextProvider({ children }: { children: ReactNode }) {
  const { user, loading } = useAuthUser();
  const isMaster = user !== null && isOwner(user);
  // The first argument is falsy without a user and for an owner, so there is no document to follow
  // then.
  const member = useLiveDocument(
    user && !isMaster && doc(db, "adminUsers", user.uid),
    (record) => rightsOfRecord(asRecord(record.data()), Date.now()),
    { tag: "[staff] the member's record could not be read:" },
  );

  const rights = isMaster ? OWNER_RIGHTS : member.value;
  const isLoading = loading || member.loading;
  // Without a value from the record, `NO_RIGHTS` stands in. The memo keeps the same object between
  // renders, so consumers aren't rendered again for nothing.
  const context = useMemo(
    () => ({ ...(rights ?? NO_RIGHTS), loading: isLoading, user }),
    [rights, isLoading, user],
  );
  return <StaffContext value={context}>{children}</StaffContext>;
}
