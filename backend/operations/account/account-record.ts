import { ACCOUNT } from "../../../src/account/account";
import type { Account } from "../../platform/account-records";
import { Time } from "../../platform/values";
import type { Store } from "../../store";

/** A suspended person stays suspended after deleting the account and registering again. */
function startingStatus({ find }: Store, email: string): string {
  const earlier = find({
    collection: "users",
    where: [{ field: "email", op: "==", value: email }],
  });
  const statuses = earlier.map(({ data }) => ACCOUNT(data).status);
  return statuses.find((status) => status !== "active") ?? "active";
}

/** Creates a record for each account, so that staff can find and suspend it. */
export function updateAccountRecord(
  store: Store,
  account: Pick<Account, "uid" | "email" | "name" | "photoUrl" | "createdAt">,
): void {
  const { uid, email, name, photoUrl, createdAt } = account;
  const path = `users/${uid}`;
  const known = store.get(path);
  if (known && (known.fullName || !name)) return;
  store.write((batch) => {
    if (known) return batch.update(path, { fullName: name });
    batch.set(path, {
      fullName: name,
      email,
      phone: "",
      photoURL: photoUrl,
      status: startingStatus(store, email),
      role: "user",
      createdAt: new Time(createdAt),
      updatedAt: new Time(createdAt),
    });
  });
}
