/*
 * Lets staff switch between writing a broadcast and reading the recent ones. The list of latest
 * broadcasts is loaded here, above both tabs, because the history shows it and the composer
 * receives the same rows.
 */
import { useAddressChoice } from "../../../../base/address-choices";
import { AdminFrame } from "../../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../../staff/kit/AdminPageHeader";
import { SegmentedTabs } from "../../../../staff/kit/SegmentedTabs";
import { BroadcastComposer } from "./BroadcastComposer";
import { BroadcastHistory } from "./BroadcastHistory";
import { useLatestBroadcasts } from "./broadcast";

const TABS = ["compose", "history"] as const;

/** Owners send a message to many people. */
export function Notifications() {
  const [tab, setTab] = useAddressChoice("tab", TABS);
  const latest = useLatestBroadcasts();
  // An empty list leaves the count key out of the tab's option altogether, since spreading false
  // adds nothing. The query behind it stops at 20 rows, so the number never exceeds 20.
  const count = latest.rows.length;
  return (
    <AdminFrame title="Broadcast Center">
      <AdminPageHeader title="Broadcast Center" subtitle="Send messages and alerts to users" />
      <SegmentedTabs
        label="Show"
        value={tab}
        onChange={setTab}
        options={[
          { key: "compose", label: "New Broadcast" },
          { key: "history", label: "Recent Logs", ...(count > 0 && { count }) },
        ]}
      />
      {tab === "compose" ? (
        <BroadcastComposer latest={latest} />
      ) : (
        <BroadcastHistory latest={latest} />
      )}
    </AdminFrame>
  );
}
