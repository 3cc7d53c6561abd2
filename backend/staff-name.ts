import { asText } from "../src/lib/records";
import type { Visitor } from "./access/visitor";

/**
 * The team member's name, for records that people read. Only owners, who aren't in the team's list,
 * sign with the name in their own profile.
 */
export function staffNameOf({ uid, read }: Pick<Visitor, "uid" | "read">): string {
  const member = read(`adminUsers/${uid}`);
  const name = member
    ? asText(member.name) || asText(member.email)
    : asText(read(`v4Users/${uid}`)?.fullName);
  return name || "Zemora";
}
