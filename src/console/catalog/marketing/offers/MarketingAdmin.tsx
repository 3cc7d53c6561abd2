/*
 * Puts the offer page together: two figures on top, the composer, and the table of subscribers.
 * Subscribers and picks are loaded once here and handed down, so the figures, the form and the
 * table agree with each other. Sending itself is left to the composer.
 */
import { type Subscriber, useSubscribers } from "../../../../documents/live-subscribers";
import { formatDhakaDate } from "../../../../lib/dhaka-dates";
import type { LiveList } from "../../../../platform/live";
import { AdminFrame } from "../../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../../staff/kit/AdminPageHeader";
import { StatTile } from "../../../../staff/kit/StatTile";
import { Table } from "../../../../widgets/Table";
import { WhenLoaded } from "../../../../widgets/WhenLoaded";
import { OfferComposer } from "./OfferComposer";
import { useOfferedPicks } from "./use-offered-picks";

/** Sends offers by e-mail, only to people who have agreed to receive them. */
export function MarketingAdmin() {
  // The same rows feed the figure, the table and the letters, so whoever is listed is whoever gets
  // the offer.
  const subscribers = useSubscribers();
  // Kept at this level because ticking a product in the composer must also change the "Selected
  // products" figure.
  const picks = useOfferedPicks();
  return (
    <AdminFrame title="Marketing">
      <AdminPageHeader
        title="Marketing"
        subtitle="Send a branded offer email to customers who explicitly opted in. Never sent to anyone without stored consent."
      />
      <div className="grid grid-cols-2 gap-2 lg:max-w-xl">
        <StatTile
          label="Opted-in subscribers"
          value={subscribers.loading ? "…" : subscribers.rows.length}
        />
        <StatTile label="Selected products" value={picks.featured.length} />
      </div>
      <div className="grid grid-cols-1 items-start gap-4 lg:grid-cols-2">
        <OfferComposer subscribers={subscribers} picks={picks} />
        <SubscriberTable subscribers={subscribers} />
      </div>
    </AdminFrame>
  );
}

/** "newsletter" becomes "Newsletter". */
const named = (source: string): string =>
  source.replace(/(?:^|\s)\S/g, (letter) => letter.toUpperCase());

/**
 * The rows are shown as loaded, without further filtering. In the Source column, named raises the
 * first letter of each word and leaves the rest: "footer form" reads "Footer Form".
 */
const SubscriberTable = ({ subscribers }: { subscribers: LiveList<Subscriber> }) => (
  <section className="grid min-w-0 grid-cols-1 gap-3">
    <h2 className="text-base text-console-heading">Opted-in Subscribers</h2>
    <WhenLoaded of={subscribers} failure="Could not load the subscribers.">
      <Table
        rows={subscribers.rows}
        rowKey={({ id }) => id}
        empty="No opted-in subscribers yet."
        columns={[
          { head: "Email", cell: ({ email }) => <span className="wrap-anywhere">{email}</span> },
          { head: "Source", cell: ({ source }) => named(source) },
          { head: "Consented", cell: ({ consentDate }) => formatDhakaDate(consentDate) },
        ]}
      />
    </WhenLoaded>
  </section>
);
