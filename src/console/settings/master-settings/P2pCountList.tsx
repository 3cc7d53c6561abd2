/*
 * Lists how many records of each kind a backup or a deletion covered, in the order in which the
 * counts arrive.
 */
import { ownValue } from "../../../lib/records";
import type { P2pCounts } from "../../../staff/operations";

/**
 * A kind without a label here still appears, under its raw key.
 */
const P2P_COUNT_LABELS: Record<string, string> = {
  trips: "Trips",
  bookings: "Bookings",
  ratings: "Ratings",
  sendRequests: "Send requests",
  carrierVerifications: "Carrier checks",
  config: "P2P price settings",
};

export const P2pCountList = ({ counts }: { counts: P2pCounts }) => (
  <ul className="mb-3 flex flex-wrap gap-x-4 gap-y-1 text-console-muted">
    {Object.entries(counts).map(([kind, count]) => (
      <li key={kind}>
        {ownValue(P2P_COUNT_LABELS, kind) ?? kind}: <b className="text-console-heading">{count}</b>
      </li>
    ))}
  </ul>
);
