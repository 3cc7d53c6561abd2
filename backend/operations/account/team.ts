import { asText } from "../../../src/lib/records";
import { OWNER_EMAILS } from "../../../src/platform/settings";
import type { PermissionSection } from "../../../src/staff/rules";
import { Visitor } from "../../access/visitor";
import type { Store } from "../../store";

/** The user ids of everybody who works at a desk of the console, and of the owners. */
export function teamAt(
  { get, find }: Pick<Store, "get" | "find">,
  desk: PermissionSection,
): string[] {
  const owners = find({
    collection: "v4Users",
    where: [{ field: "email", op: "in", value: OWNER_EMAILS }],
  });
  const members = find({ collection: "adminUsers" });
  const uids = new Set([...owners, ...members].map(({ id }) => id));
  return [...uids].filter((uid) => {
    const email = asText(get(`v4Users/${uid}`)?.email);
    const caller = { uid, email, emailVerified: true, name: "", signedInAt: 0 };
    return new Visitor(caller, get).may(desk);
  });
}
