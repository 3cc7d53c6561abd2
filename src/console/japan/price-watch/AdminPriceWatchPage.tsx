/*
 * Shows the form for a new link above the list of watched items. The two aren't wired together:
 * the form sends its action by itself, and a new item appears once the watched list contains it.
 * Rows likewise send their own changes, so this page holds no state for them.
 */
import { useNow } from "../../../lib/hooks";
import { ignoreDoubleTaps } from "../../../lib/ignore-double-taps";
import { usePriceWatchList } from "../../../proxy/live-buying";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { EmptyState } from "../../../staff/kit/EmptyState";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { PriceWatchRow } from "./PriceWatchRow";
import { WatchForm } from "./WatchForm";

/** Items in Japan that the team wants to buy at a good price. */
export function AdminPriceWatchPage() {
  const watched = usePriceWatchList();
  // One time for the whole list, so "checked … ago" is measured from the same moment in each row.
  const now = useNow();
  return (
    <AdminFrame title="Price watch">
      <AdminPageHeader
        title="Price watch"
        subtitle="Japan links to buy at the right moment. Checked every 6 hours. You get a phone alert when the price drops 5% or more, goes under your target, or the item is back in stock."
      />
      <WatchForm />
      <AdminCard className="overflow-hidden">
        <WhenLoaded
          of={watched}
          empty={<EmptyState text="Nothing watched yet. Paste a link above." />}
        >
          <ul ref={ignoreDoubleTaps} className="divide-y divide-line">
            {watched.rows.map((item) => (
              <PriceWatchRow key={item.id} item={item} now={now} />
            ))}
          </ul>
        </WhenLoaded>
      </AdminCard>
    </AdminFrame>
  );
}
