/*
 * Renders its children for owners at once, and for other signed-in users after their member record
 * turns out to be active. A failed read leaves them hidden.
 */
import { doc, getDoc } from "firebase/firestore";
import { type ReactNode, useEffect, useState } from "react";
import { db } from "../platform/handles";
import { useAuthUser } from "../platform/session";
import { isOwner } from "./rules";

/** Only decides whether links to the staff console are shown. The console has its own guards. */
function useIsStaffUser(): boolean {
  const { user } = useAuthUser();
  const [member, setMember] = useState<string | null>(null);
  // Null both for owners and for visitors; the return line tells them apart by the user.
  const uid = user && !isOwner(user) ? user.uid : null;

  useEffect(() => {
    if (!uid) return;
    // Cleanup clears this, so a late answer about a previous user is dropped.
    let current = true;
    getDoc(doc(db, "adminUsers", uid)).then(
      (record) => current && record.get("status") === "active" && setMember(uid),
      () => {},
    );
    return () => {
      current = false;
      setMember(null);
    };
  }, [uid]);

  // Comparing ids keeps one member's result from counting for the next user.
  return user !== null && (uid === null || member === uid);
}

export const ForStaff = ({ children }: { children: ReactNode }) => useIsStaffUser() && children;
