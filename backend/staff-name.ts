import { asText } from "../src/lib/records";
import type { Visitor } from "./access/visitor";

/** Who of the team it was, for records that people read. */
export const staffNameOf = ({ uid, read }: Pick<Visitor, "uid" | "read">): string =>
  asText(read(`adminUsers/${uid}`)?.name) || asText(read(`v4Users/${uid}`)?.fullName) || "Zemora";
