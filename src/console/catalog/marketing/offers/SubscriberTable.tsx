/*
 * Shows the opted-in subscribers as a table of address, source and consent date. The whole live
 * list is passed in because WhenLoaded works from the list itself, while the table reads just its
 * rows.
 */
import type { Subscriber } from "../../../../documents/live-subscribers";
import { formatLocalDate } from "../../../../lib/time-text";
import type { LiveList } from "../../../../platform/live";
import { AdminTable } from "../../../../staff/kit/AdminTable";
import { WhenLoaded } from "../../../../widgets/WhenLoaded";

/** "newsletter" reads "Newsletter". */
const named = (source: string): string =>
  source.replace(/(?:^|\s)\S/g, (letter) => letter.toUpperCase());

/**
 * A consent date that formats to an empty string shows as a dash: `||` catches "", which `??`
 * would let through.
 */
export const SubscriberTable = ({ subscribers }: { subscribers: LiveList<Subscriber> }) => (
  <section className="grid min-w-0 grid-cols-1 gap-3">
    <h2 className="text-base text-console-heading">Opted-in Subscribers</h2>
    <WhenLoaded of={subscribers} failure="Could not load the subscribers.">
      <AdminTable
        rows={subscribers.rows}
        rowKey={({ id }) => id}
        empty="No opted-in subscribers yet."
        columns={[
          { head: "Email", cell: ({ email }) => <span className="wrap-anywhere">{email}</span> },
          { head: "Source", cell: ({ source }) => named(source) },
          { head: "Consented", cell: ({ consentDate }) => formatLocalDate(consentDate) || "—" },
        ]}
      />
    </WhenLoaded>
  </section>
);
