import { useMemo, useState } from "react";
import type { Result } from "../../../lib/result";
import { saveUserFields } from "../../../older/change-user-account";
import { type OlderUser, type UserChanges, useOlderUsers } from "../../../older/user-account";

type Edit = { of: OlderUser; changes: UserChanges };

/** All users, including changes that are still being saved. A failed change is reverted. */
export function useUsers() {
  const live = useOlderUsers();
  const [edits, setEdits] = useState<ReadonlyMap<string, Edit>>(new Map());

  const rows = useMemo(
    () =>
      live.rows.map((user) => {
        const edit = edits.get(user.id);
        // Once the record has been updated, the local change is no longer needed.
        return edit?.of === user ? { ...user, ...edit.changes } : user;
      }),
    [live.rows, edits],
  );

  async function save(uid: string, changes: UserChanges): Promise<Result> {
    const of = live.rows.find(({ id }) => id === uid);
    const before = edits.get(uid);
    if (of) {
      const earlier = before?.of === of ? before.changes : {};
      setEdits((now) => new Map(now).set(uid, { of, changes: { ...earlier, ...changes } }));
    }
    const saved = await saveUserFields(uid, changes);
    if (!saved.ok) {
      setEdits((now) => {
        const others = new Map(now);
        others.delete(uid);
        return others;
      });
    }
    return saved;
  }

  return { ...live, rows, save };
}
