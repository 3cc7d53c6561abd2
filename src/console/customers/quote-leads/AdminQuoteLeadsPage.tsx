/*
 * Shows staff the quotations to follow up, or the business desk when the address asks for it. The
 * loaded rows feed everything on the page: the tiles, the tabs and the strip of open work count
 * the whole list, while the cards show what is left after filter, search and sort. Those choices
 * pass through findLeads on each render, so no second copy of the list is kept in state. Managing
 * rights add the button that closes old quotations and are handed on to each card.
 */
import { useState } from "react";
import { Link, useSearchParams } from "react-router";
import { useAddressChoice } from "../../../base/address-choices";
import { consolePaths } from "../../../base/paths";
import { useNow } from "../../../lib/hooks";
import { formatTakaRounded } from "../../../lib/money";
import { sumOf } from "../../../lib/numbers";
import { startOfDay } from "../../../lib/time";
import { useQuoteLeads } from "../../../quotation/live-leads";
import { OPEN_LEAD_STATUSES, type QuoteLead } from "../../../quotation/quote-lead";
import { Button } from "../../../staff/kit/Button";
import { BUTTON_PRIMARY_CLASS } from "../../../staff/kit/button-classes";
import { QueuePage } from "../../../staff/kit/QueuePage";
import { QueueRows } from "../../../staff/kit/QueueRows";
import { useQueueView } from "../../../staff/kit/use-queue";
import { useSectionAccess } from "../../../staff/section-access";
import { B2BDesk } from "../business/B2BDesk";
import { B2BDeskBanner } from "../business/B2BDeskBanner";
import { CloseOldButton } from "./CloseOldButton";
import { countLeads, findLeads, LEAD_FILTERS, LEAD_SORTS, leadTabs } from "./lead-list";
import { QuoteLeadCard } from "./QuoteLeadCard";

/**
 * Each key doubles as the filter its tile selects and counts. The const assertion keeps the keys
 * as literals, so countLeads accepts them as filters. Archived quotations have no tile.
 */
const TILES = [
  { key: "new", label: "New — call now", tone: "#B91C1C" },
  { key: "contacted", label: "Contacted — follow up", tone: "#92400E" },
  { key: "ordered", label: "Ordered", tone: "#166534" },
  { key: "lost", label: "Not interested", tone: "#4B5563" },
] as const;

/** Quotations, with a second view for business customers. */
export function AdminQuoteLeadsPage() {
  // Only the exact value "b2b" opens the business desk; a missing or different view falls back to
  // quotations. The two are separate components, so the hooks that load quotations don't run while
  // the desk is shown.
  const [query] = useSearchParams();
  return query.get("view") === "b2b" ? <B2BDesk /> : <QuoteLeads />;
}

/** Quotations to follow up while their prices are valid. */
function QuoteLeads() {
  const { canView, canManage } = useSectionAccess("marketplace");
  const leads = useQuoteLeads(canView);
  const now = useNow();
  const view = useQueueView({ filters: LEAD_FILTERS, first: "new" });
  const { filter, search } = view;
  // Only the keys of LEAD_SORTS are offered as values, so a sort added in lead-list is accepted
  // here without another edit.
  const [sort, setSort] = useAddressChoice(
    "sort",
    LEAD_SORTS.map(({ key }) => key),
  );
  // The counts and totals below use leads.rows instead of this list, so typing a search doesn't
  // change them.
  const shown = findLeads(leads.rows, { filter, sort, search });

  return (
    <QueuePage
      title="Quotations"
      subtitle="Every quotation — from customers on the website, from chats, or made by Zemora. Call or WhatsApp while the price is fresh, then mark the result. Open one to edit prices, resend it or turn it into an order."
      actions={
        <Link to={consolePaths.quotations} className={BUTTON_PRIMARY_CLASS}>
          + New quotation
        </Link>
      }
      summary={
        <div className="grid grid-cols-1 gap-3 lg:flex lg:gap-2 lg:*:grow">
          <OpenTotal
            leads={leads.rows}
            onBiggest={() => {
              // Filter and order change together: the button leads to the new quotations with the
              // highest total on top, whichever tile was selected before.
              view.choose("new");
              setSort("biggest");
            }}
          />
          <B2BDeskBanner />
        </div>
      }
      list={leads}
      // Pressing the selected tile again keeps it, and empty lists have no reset button.
      view={{ ...view, toggle: view.choose, reset: null }}
      tiles={TILES.map((tile) => ({ ...tile, count: countLeads(leads.rows, tile.key) }))}
      placeholder="Name, phone, email, ZQ-…"
      sort={sort}
      onSort={setSort}
      sorts={LEAD_SORTS}
      tabs={leadTabs(leads.rows)}
      after={canManage && <CloseOldButton kind="lead" days={14} />}
      loadingText="Loading leads…"
      failure="Could not load quotation leads."
      empty={shown.length === 0 && emptyText(leads.rows)}
    >
      <QueueRows>
        {shown.map((lead) => (
          <QuoteLeadCard key={lead.id} lead={lead} now={now} canManage={canManage} />
        ))}
      </QueueRows>
    </QueuePage>
  );
}

/**
 * Tells an empty database view from a filter or search that matches nothing, so staff know whether
 * another tile could help.
 */
const emptyText = (leads: readonly QuoteLead[]): string =>
  leads.length === 0
    ? "No quotations yet. They appear here as soon as a customer makes one."
    : "No leads in this view.";

/**
 * Sums up the open quotations: two open ones of 9000 and 500 count as 2 and are worth 9500
 * together.
 */
function OpenTotal({ leads, onBiggest }: { leads: QuoteLead[]; onBiggest: () => void }) {
  // The initializer runs once, when the strip mounts, so later renders compare with the same start
  // of day.
  const [today] = useState(() => startOfDay(Date.now()));
  const open = leads.filter(({ status }) => OPEN_LEAD_STATUSES.includes(status));
  // Counts by creation time alone, so one that came today and is already ordered or lost is
  // included.
  const newToday = leads.filter(({ createdAtMs }) => createdAtMs >= today).length;
  // Without open quotations the whole strip goes, including the count of today's new ones.
  if (open.length === 0) return null;
  return (
    <div className="flex flex-wrap items-center gap-x-5 gap-y-2 rounded-2xl bg-console px-4 py-3 text-white tabular-nums lg:rounded-[9px] lg:py-0.5">
      <p className="font-semibold">{open.length} open quotations</p>
      <p>
        worth{" "}
        <b className="font-extrabold text-base">
          {formatTakaRounded(sumOf(open, ({ totalBdt }) => totalBdt))}
        </b>
      </p>
      <p>{newToday} new today</p>
      <Button onClick={onBiggest} className="ml-auto lg:h-7">
        Biggest first
      </Button>
    </div>
  );
}
