import type { User } from "firebase/auth";
import { doc, onSnapshot, runTransaction, serverTimestamp } from "firebase/firestore";
import { useEffect, useState } from "react";
import { db } from "../platform/handles";
import { isNativeApp } from "../platform/phone-app";
import { subscribeAuthState } from "../platform/session";

const recordOf = (user: User) => doc(db, "users", user.uid);

/** The record of someone who signs in for the first time; one that exists is left as it is. */
const createAccountRecord = (user: User): Promise<void> =>
  runTransaction(db, async (transaction) => {
    const record = recordOf(user);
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

/** Reports the status of the account that is signed in, "active" without one, as it changes. */
export function followAccountStatus(onStatus: (status: string) => void): () => void {
  let stopRecord: (() => void) | undefined;

  const stopAuth = subscribeAuthState((user) => {
    stopRecord?.();
    stopRecord = undefined;
    onStatus("active");
    if (!user) return;
    stopRecord = onSnapshot(
      recordOf(user),
      { includeMetadataChanges: true },
      (snapshot) => {
        if (snapshot.exists()) {
          onStatus(snapshot.data().status || "active");
        } else if (!snapshot.metadata.fromCache) {
          // Offline, a record that this browser hasn't seen yet is reported as missing too.
          createAccountRecord(user).catch((error) =>
            console.error("[account] the account's record could not be written:", error),
          );
        }
      },
      (error) => console.error("[account] the account's record could not be read:", error),
    );
    if (isNativeApp()) {
      // Without push messages the app works all the same.
      import("./push").then(({ registerNativePush }) => registerNativePush()).catch(() => {});
    }
  });

  return () => {
    stopAuth();
    stopRecord?.();
  };
}

export function useAccountStatus(): string {
  const [status, setStatus] = useState("active");
  useEffect(() => followAccountStatus(setStatus), []);
  return status;
}
