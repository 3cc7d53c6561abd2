import { ACCOUNT } from "../../src/account/account";
import type { ReadToken } from "../caller";
import { updateAccountRecord } from "../operations/account/account-record";
import type { AccountDirectory } from "../platform/account-records";
import { Time } from "../platform/values";
import type { Store } from "../store";

/** The platform keeps the accounts. The back end knows those that have called it. */
export const accountDirectory = ({ get, find }: Store): AccountDirectory => {
  const read = (uid: string) => {
    const record = get(`users/${uid}`);
    if (!record) return null;
    const { email, fullName: name } = ACCOUNT(record);
    const { createdAt } = record;
    return { uid, email, name, createdAt: createdAt instanceof Time ? createdAt.toMillis() : 0 };
  };
  return {
    get: read,
    findByEmail(email) {
      const where = [{ field: "email", op: "==", value: email.toLowerCase() } as const];
      const [found] = find({ collection: "users", where });
      return found ? read(found.id) : null;
    },
  };
};

/** Adds a record for each account when its token is first seen. */
export const withAccountRecords =
  (readToken: ReadToken, store: Store): ReadToken =>
  (token) => {
    const caller = readToken(token);
    if (caller) {
      const { uid, email, name } = caller;
      updateAccountRecord(store, { uid, email, name, photoUrl: "", createdAt: Date.now() });
    }
    return caller;
  };
