/*
 * Lists the versions of a quotation with revision, total and date, in the order in which they are
 * passed in.
 */
import { formatRecentDate } from "../../../lib/dhaka-dates";
import { formatTakaRounded } from "../../../lib/money";
import type { QuoteVersion } from "../../../quotation/operations";
import { AdminCard } from "../../../staff/kit/AdminCard";

/**
 * Joins only the parts that have text, so a version without a date reads as its number and total
 * with one dot between them. The revision is the key and must not occur twice.
 */
export const VersionsCard = ({ versions }: { versions: QuoteVersion[] }) => (
  <AdminCard className="grid grid-cols-1 gap-2 p-4">
    <h2 className="text-base text-console-heading">Earlier versions</h2>
    <ul className="grid gap-1 tabular-nums">
      {versions.map(({ revision, totalBdt, atMs }) => (
        <li key={revision}>
          {[`v${revision}`, formatTakaRounded(totalBdt), formatRecentDate(atMs, false, true)]
            .filter(Boolean)
            .join(" · ")}
        </li>
      ))}
    </ul>
  </AdminCard>
);
