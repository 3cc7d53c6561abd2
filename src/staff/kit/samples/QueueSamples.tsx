/*
 * Renders the parts of a queue page, from tabs and toolbar to cards and folded rows, with made-up
 * values and the code text for each. Two separate states drive them: a local tab for the tabs and
 * tiles, and a queue view for the toolbar and the empty card. No rows are filtered, so the counts
 * stay fixed whatever is chosen.
 */
import { useState } from "react";
import { HOUR_MS } from "../../../lib/time";
import { Button } from "../Button";
import { DecisionCard } from "../DecisionCard";
import { EmptyCard } from "../EmptyCard";
import { FactGrid } from "../FactGrid";
import { FactList } from "../FactList";
import { FilterTiles } from "../FilterTiles";
import { FoldedRow } from "../FoldedRow";
import { LateBadge } from "../LateBadge";
import { QueueCard } from "../QueueCard";
import { RowTitle } from "../QueueRows";
import { QueueToolbar } from "../QueueToolbar";
import { SegmentedTabs } from "../SegmentedTabs";
import { useQueueView } from "../use-queue";
import { Sample } from "./Sample";

export function QueueSamples() {
  // Shared by the segmented tabs and the filter tiles, so choosing “new” in one selects it in the
  // other. The tiles know only “new” and “all”: after “vip”, “risky” or “winback” they get a value
  // that none of them has.
  const [tab, setTab] = useState("all");
  // This view keeps its filter and search in the page's address, unlike `tab`, so the toolbar
  // doesn't move the tabs above. Its `reset` is null while the filter is “all” and the search is
  // blank. Once something is typed, `reset` becomes a function that selects “all” and clears the
  // search, and the empty card at the end receives it.
  const view = useQueueView({ filters: ["all", "new"], first: "all" });
  // The late badges count back 7 and 50 hours from the moment of rendering, so their ages stay the
  // same on whatever day the page is opened. The toolbar has a single sort and an `onSort` that
  // does nothing, because no list is there to reorder. The empty “District” shows how the fact
  // grid treats a fact without a value.
  return (
    <>
      <Sample code={"<SegmentedTabs value={tab} onChange={setTab} options={…} />"}>
        <SegmentedTabs
          value={tab}
          onChange={setTab}
          options={[
            { key: "all", label: "All", count: 128 },
            { key: "vip", label: "VIP", count: 0 },
            { key: "new", label: "New" },
            { key: "risky", label: "Risky", count: 7 },
            { key: "winback", label: "Win back", count: 31 },
          ]}
        />
      </Sample>
      <Sample code={"<FilterTiles tiles={…} loading={…} value={tab} onChoose={setTab} />"}>
        <FilterTiles
          tiles={[
            { key: "new", label: "New — call now", count: 3, late: 1, tone: "#B91C1C" },
            { key: "all", label: "All", count: 12, tone: "#166534" },
          ]}
          loading={false}
          value={tab}
          onChoose={setTab}
        />
      </Sample>
      <Sample code={"<QueueToolbar view={useQueueView(…)} sorts={…} tabs={…} … />"}>
        <QueueToolbar
          view={view}
          placeholder="Name or phone"
          sort="newest"
          onSort={() => {}}
          sorts={[{ key: "newest", label: "Newest first" }]}
          tabs={[
            { key: "all", label: "All", count: 12 },
            { key: "new", label: "New", count: 3 },
          ]}
        />
      </Sample>
      <Sample code={"<LateBadge since={request.createdAt} nowMs={now} />"}>
        <LateBadge since={Date.now() - 7 * HOUR_MS} />{" "}
        <LateBadge since={Date.now() - 50 * HOUR_MS} />
      </Sample>
      <Sample code={"<QueueCard edge={color} isPicked={isPicked(row)}>…</QueueCard>"}>
        <ul>
          <QueueCard edge="#F59E0B" isPicked={false}>
            <RowTitle title="Camera" isNew />
            <FactList idLabel="Order" id="ZM-4100" facts={[["Paid", "৳12,400"]]} />
          </QueueCard>
        </ul>
      </Sample>
      <div className="md:col-span-2 xl:col-span-3">
        <Sample code={'<FoldedRow title="Camera" facts={[…]} next="Review…">{card}</FoldedRow>'}>
          <FoldedRow
            title="Camera"
            facts={["Mina Rahman", "2h ago"]}
            amount="৳12,400"
            next="Review…"
          >
            <EmptyCard text="The whole card opens below its line." />
          </FoldedRow>
        </Sample>
      </div>
      <div className="md:col-span-2 xl:col-span-3">
        <Sample
          code={
            "<DecisionCard decision={buttons} canManage problem={refusalOf(id)}>…</DecisionCard>"
          }
        >
          <DecisionCard decision={<Button primary>Approve</Button>} canManage problem="">
            <RowTitle title="Camera" isNew={false} />
            <FactGrid
              facts={[
                ["Condition", "Used"],
                ["District", ""],
              ]}
            />
          </DecisionCard>
        </Sample>
      </div>
      <Sample code={'<EmptyCard text="Nothing matches." onReset={view.reset} />'}>
        <EmptyCard text="Nothing matches." onReset={view.reset} />
      </Sample>
    </>
  );
}
