/*
 * Follows the record of the signed-in account and hands its status to the caller. A user from
 * `useAuthUser` leads to a live read of `users/{uid}`; if that read ends without a record, an
 * effect creates one. A second effect starts push registration in the phone app.
 */
import type { User } from "firebase/auth";
import { doc, serverTimestamp } from "firebase/firestore";
import { useEffect } from "react";
import { db } from "../platform/handles";
import { useLiveDocument } from "../platform/live";
import { isNativeApp } from "../platform/phone-app";
import { useAuthUser } from "../platform/session";
import { runTransaction } from "../platform/transaction";
import { ACCOUNT } from "./account";

const recordOf = (user: User) => doc(db, "users", user.uid);

/** Creates the record at the first sign-in; an existing one stays unchanged. */
const createAccountRecord = (user: User): Promise<void> =>
  runTransaction(db, async (transaction) => {
    const record = recordOf(user);
    // The live read may be outdated by now, for example when another tab has created the record,
    // so the transaction checks again before it writes.
    if ((await transaction.get(record)).exists()) return;
    transaction.set(record, {
      fullName: user.displayName ?? "",
      email: user.email ?? "",
      phone: "",
      photoURL: user.photoURL ?? "",
      status: "active",
      role: "user",
      createdAt: serverTimestamp(),
      updatedAt: serverTimestamp(),
    });
  });

/** The live status of the signed-in account; "active" when signed out. */
export function useAccountStatus(): string {
  const { user } = useAuthUser();
  const account = useLiveDocument(
    user && recordOf(user),
    (record) => ACCOUNT(record.data()).status,
    { tag: "[account] the account's record could not be read:" },
  );

  // A read that is still running or has failed does not show that the record is missing, so
  // neither counts as a newcomer.
  const newcomer = !account.loading && !account.failed && account.value === null ? user : null;
  useEffect(() => {
    if (!newcomer) return;
    createAccountRecord(newcomer).catch((error) =>
      console.error("[account] the account's record could not be written:", error),
    );
  }, [newcomer]);

  useEffect(() => {
    if (!user || !isNativeApp()) return;
    // The app also works without push messages.
    import("./push").then(({ registerNativePush }) => registerNativePush()).catch(() => {});
  }, [user]);

  // The fallback applies whenever there is no value, so "active" can also mean that the record has
  // not been loaded yet.
  return account.value ?? "active";
}
