import { asText } from "../src/lib/records";
import type { Visitor } from "./access/visitor";

/** The team member's name, for records that people read. */
export const staffNameOf = ({ uid, read }: Pick<Visitor, "uid" | "read">): string =>
  asText(read(`adminUsers/${uid}`)?.name) || asText(read(`v4Users/${uid}`)?.fullName) || "Zemora";
