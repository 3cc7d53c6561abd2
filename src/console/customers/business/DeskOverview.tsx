/*
 * Shows the first tab of the desk: what needs attention on one side, the way from enquiry to order
 * and the latest quotes on the other. Alerts and figures arrive ready-made, so this code chooses
 * how many to show and how to draw them. A click on an alert or an order passes a choice to
 * `onOpen`, and the parent opens the record or tab.
 */
import { CircleAlert } from "lucide-react";
import type { ReactNode } from "react";
import { formatDayMonth } from "../../../lib/dhaka-dates";
import { formatTakaRounded } from "../../../lib/money";
import { counted } from "../../../lib/words";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { Button } from "../../../staff/kit/Button";
import { ProgressBar } from "../../../staff/kit/ProgressBar";
import type { DeskAlert } from "./desk-alerts";
import type { DeskChoices } from "./desk-choices";
import type { DeskFigures, DeskRecords } from "./desk-figures";
import { OrderPill } from "./StatusPill";

/**
 * Gets only the choices to change. An alert brings its own in `opens`, and a row of the latest
 * orders sends `{ order: id }`.
 */
type Open = (choices: Partial<DeskChoices>) => void;

type DeskOverviewProps = DeskRecords & {
  figures: DeskFigures;
  /**
   * Shown in the order given and cut after twelve, without sorting by `isUrgent`. Urgent ones must
   * therefore come first in the list, or they may be cut off.
   */
  alerts: readonly DeskAlert[];
  onOpen: Open;
};

/** Urgent tasks, progress of the enquiries, and the latest quotes. */
export const DeskOverview = ({ alerts, onOpen, figures, ...records }: DeskOverviewProps) => (
  <div className="grid items-start gap-4 lg:grid-cols-2">
    <OverviewSection title="Needs attention">
      {alerts.length === 0 && (
        <p className="text-console-muted">
          Nothing waiting. New enquiries, expiring yen rates, old quotes and unpaid orders show up
          here.
        </p>
      )}
      <ul className="divide-y divide-line">
        {alerts.slice(0, 12).map(({ id, isUrgent, title, line, button, opens }) => (
          <li key={id} className="flex items-center gap-3 py-2.5">
            <CircleAlert
              size={18}
              aria-hidden="true"
              className={`shrink-0 ${isUrgent ? "text-live" : "text-warning"}`}
            />
            <div className="min-w-0 grow">
              <p className="font-semibold text-console-heading">{title}</p>
              <p className="text-console-muted text-xs">{line}</p>
            </div>
            <Button onClick={() => onOpen(opens)}>{button}</Button>
          </li>
        ))}
      </ul>
    </OverviewSection>
    <div className="grid gap-4">
      <OverviewSection title="Enquiry → ordering">
        <Funnel {...records} figures={figures} />
      </OverviewSection>
      <OverviewSection title="Latest quotes & orders">
        <LatestOrders orders={records.orders} onOpen={onOpen} />
      </OverviewSection>
    </div>
  </div>
);

/**
 * Declared below the component that uses it, which works because it is looked up at rendering,
 * after the whole module has run.
 */
const OverviewSection = ({ title, children }: { title: string; children: ReactNode }) => (
  <AdminCard>
    <h2 className="mb-2 text-base text-console-heading">{title}</h2>
    {children}
  </AdminCard>
);

/**
 * The two lists are needed just for their lengths. The other numbers come from the figures.
 */
type FunnelProps = Pick<DeskRecords, "enquiries" | "accounts"> & { figures: DeskFigures };

/**
 * Compares how many enquiries, accounts and ordering customers there are. The note below the bars
 * appears once at least one order was under the minimum.
 */
function Funnel({ enquiries, accounts, figures: { ordering, belowMinimum } }: FunnelProps) {
  // `as const` keeps each step as a fixed triple. Without it, label, count and color would share
  // one mixed type, and the count couldn't be used as a number.
  const steps = [
    ["Enquiries", enquiries.length, "#A80016"],
    ["Accounts", accounts.length, "#DC2626"],
    ["Ordering", ordering, "#16A34A"],
  ] as const;
  // All bars share the largest count as their full length. With 8 enquiries, 4 accounts and 2
  // ordering, the bars get 8, 4 and 2 out of 8. The largest isn't always the first, as accounts
  // can also be added without an enquiry. The 1 keeps the maximum above zero while everything is
  // empty.
  const most = Math.max(1, ...steps.map(([, count]) => count));
  return (
    <>
      <ul className="grid gap-3">
        {steps.map(([label, count, color]) => (
          <li key={label} className="grid gap-1">
            <p className="flex justify-between">
              {label} <b className="text-console-heading tabular-nums">{count}</b>
            </p>
            <ProgressBar value={count} max={most} color={color} />
          </li>
        ))}
      </ul>
      {belowMinimum > 0 && (
        <p className="mt-3 text-console-muted">
          {counted(belowMinimum, "order")} below the minimum in 30 days — worth talking about a
          lower minimum or bigger orders.
        </p>
      )}
    </>
  );
}

/**
 * Takes the first six orders as they come and doesn't sort them, so the list must arrive with the
 * newest first for the heading to be true.
 */
function LatestOrders({ orders, onOpen }: Pick<DeskRecords, "orders"> & { onOpen: Open }) {
  // Without this, an empty list would leave the card with only its heading.
  if (orders.length === 0) return <p className="text-console-muted">No quotes yet.</p>;
  return (
    <ul className="-mx-2">
      {orders.slice(0, 6).map(({ id, company, ref, createdAtMs, quote, status }) => (
        <li key={id}>
          <button
            type="button"
            onClick={() => onOpen({ order: id })}
            className="flex w-full items-center gap-3 rounded-card px-2 py-2 text-left hover:bg-[#F9FAFB]"
          >
            <span className="min-w-0 grow">
              <span className="block font-semibold text-console-heading">{company}</span>
              <span className="text-console-muted text-xs">
                {ref} · {formatDayMonth(createdAtMs)}
              </span>
            </span>
            <span className="shrink-0 text-right tabular-nums">
              <span className="mb-0.5 block font-semibold text-console-heading">
                {formatTakaRounded(quote.totalBdt)}
              </span>
              <OrderPill status={status} />
            </span>
          </button>
        </li>
      ))}
    </ul>
  );
}
