/*
 * Lets staff choose a range of days and shows the inbox and order figures for it. The choice is
 * kept in the address and resolved into a first and last day, which drive the data loading, the
 * order filter and the conversation count. Conversations need threads and orders as well as the
 * daily thread records, so they are worked out last and may cover fewer days than the rest. The
 * chart at the bottom takes nothing from the chosen range.
 */
import { useMemo } from "react";
import { useAddressChoices } from "../../../base/address-choices";
import { useNow } from "../../../lib/hooks";
import { combineStates } from "../../../platform/live";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { Button } from "../../../staff/kit/Button";
import { SegmentedTabs } from "../../../staff/kit/SegmentedTabs";
import { Notice } from "../../../widgets/Notice";
import { TextField } from "../../../widgets/TextField";
import { BackToInbox } from "../BackToInbox";
import { OrdersSalesChart } from "./OrdersSalesChart";
import { OverviewTiles } from "./OverviewTiles";
import { conversationFigures, ordersInRange } from "./overview-figures";
import {
  countedDays,
  MOST_DAYS,
  OVERVIEW_RANGES,
  type OverviewRange,
  resolveOverviewRange,
} from "./overview-range";
import { useDayThreads, useOverviewData } from "./use-overview-data";

/**
 * Used for whatever the address leaves out. The from and to texts matter to the date fields only
 * when the range is custom.
 */
const START: { range: OverviewRange; from: string; to: string } = { range: "7d", from: "", to: "" };
const KNOWN = { range: OVERVIEW_RANGES.map(({ key }) => key) };

/** Statistics: customers who wrote, who answered them, and the resulting orders. */
export function AdminInboxOverviewPage() {
  const now = useNow();
  const [choices, choose] = useAddressChoices(START, KNOWN);
  const days = resolveOverviewRange(choices.range, choices, now);
  const { from, to } = days;
  const data = useOverviewData(days);
  const { orders, threads } = data;
  // The days whose threads are read one by one. They run from newest to oldest, so the last entry
  // is the earliest day counted.
  const looked = countedDays(days, now);
  // With no days to look at this falls back to from, which keeps the notice about the limit
  // hidden. Day keys are written year first, so comparing them as text compares the dates.
  const firstLooked = looked.at(-1) ?? from;
  const counted = useDayThreads(looked);
  // Joins the states of all the loaded lists, so one failure shows the warning and one button
  // retries.
  const state = combineStates(...Object.values(data));

  const isLoading = threads.loading || orders.loading;
  // Depends on the two day texts, not on the days object, so an equal range does not cause a new
  // filter run.
  const ofDays = useMemo(() => ordersInRange(orders.rows, { from, to }), [orders.rows, from, to]);
  // Stays null until everything has arrived. Counting earlier would report chats as unmatched or
  // not converted just because their thread or order was still on its way.
  const conversations = useMemo(() => {
    if (!counted || isLoading) return null;
    return conversationFigures({
      counted,
      days: { from, to },
      threads: threads.rows,
      orders: ofDays,
    });
  }, [counted, from, to, threads.rows, isLoading, ofDays]);

  return (
    <AdminFrame title="Inbox overview">
      <BackToInbox />
      <AdminPageHeader
        title="Overview"
        subtitle={`Bangladesh time. ${from === to ? from : `${from} → ${to}`}`}
      />
      <SegmentedTabs
        label="Days"
        value={choices.range}
        onChange={(range) => choose({ range })}
        options={OVERVIEW_RANGES}
      />
      {choices.range === "custom" && (
        <div className="flex flex-wrap gap-3">
          <TextField
            label="From"
            type="date"
            value={choices.from}
            onChange={(next) => choose({ from: next })}
          />
          <TextField
            label="To"
            type="date"
            value={choices.to}
            onChange={(next) => choose({ to: next })}
          />
        </div>
      )}
      {firstLooked > from && (
        <Notice tone="info">
          Conversations are counted for {MOST_DAYS} days at most: here from {firstLooked} on.
        </Notice>
      )}
      {state.failed && (
        <Notice tone="problem" role="alert">
          <div className="flex flex-wrap items-center justify-between gap-2">
            <p>Some figures could not be loaded, and are too low here.</p>
            <Button onClick={state.retry}>Try again</Button>
          </div>
        </Notice>
      )}
      <OverviewTiles days={days} data={data} orders={ofDays} conversations={conversations} />
      <OrdersSalesChart />
    </AdminFrame>
  );
}
