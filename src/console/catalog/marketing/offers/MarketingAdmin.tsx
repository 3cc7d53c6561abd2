import { useSubscribers } from "../../../../documents/live-subscribers";
import { AdminFrame } from "../../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../../staff/kit/AdminPageHeader";
import { StatTile } from "../../../../staff/kit/StatTile";
import { OfferComposer } from "./OfferComposer";
import { SubscriberTable } from "./SubscriberTable";
import { useOfferedPicks } from "./use-offered-picks";

/** Offers go by e-mail to those who have agreed to get them, and to nobody else. */
export function MarketingAdmin() {
  const subscribers = useSubscribers();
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
