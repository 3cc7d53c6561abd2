/*
 * Shows one business account with its terms, a warning about its yen rate, its order figures and
 * the next steps. The first gap in the terms decides what can be done: while there is one, the
 * card names it and offers neither the price sheet nor a new quote. The buttons save nothing
 * themselves. They hand a partial choice to `onOpen`, and the parent opens the matching dialog.
 * The figures and the current time also come from the parent.
 */
import type { ReactNode } from "react";
import { formatDayMonth } from "../../../lib/dhaka-dates";
import { formatTakaRounded } from "../../../lib/money";
import { whatsappLink } from "../../../lib/phone";
import { counted } from "../../../lib/words";
import type { B2BAccount } from "../../../quotation/business/account";
import { minimumOrder, priceSheetMessage } from "../../../quotation/business/messages";
import {
  type B2BTerms,
  belowMinimumRates,
  hasMinimumOrder,
  rateValidity,
  termsChecklist,
} from "../../../quotation/business/terms";
import { ActionLink } from "../../../staff/kit/ActionLink";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { Button } from "../../../staff/kit/Button";
import { type DeskChoices, NEW_RECORD } from "./desk-choices";
import type { accountFigures } from "./desk-figures";
import { AccountPill } from "./StatusPill";

/**
 * Tooltip of both disabled buttons. The exact gap is named in the text above them.
 */
const INCOMPLETE = "Fill in the terms first";

type AccountCardProps = {
  account: B2BAccount;
  /**
   * Taken from the function's result, so that the card follows when a figure is added or renamed
   * there.
   */
  figures: ReturnType<typeof accountFigures>;
  now: number;
  /**
   * Gets just the choices that change, such as `{ account: id }` for the terms.
   */
  onOpen: (choices: Partial<DeskChoices>) => void;
};

export function AccountCard({ account, figures, now, onOpen }: AccountCardProps) {
  const { id, company, contactName, city, businessType, status, terms, phone } = account;
  // Takes the first entry of the checklist, so staff see one gap at a time. With an empty
  // checklist this is undefined, which the rest of the card reads as complete terms.
  const [missing] = termsChecklist(terms);
  // The message is built only when nothing is missing, so a customer can't be sent a sheet with
  // gaps in its terms. Null puts a disabled button in place of the link.
  const sheet = missing ? null : whatsappLink(phone, priceSheetMessage(company, terms));
  return (
    <AdminCard className="grid gap-3 p-4">
      <div className="flex flex-wrap items-start justify-between gap-2">
        <div className="min-w-0">
          <h2 className="text-base text-console-heading">{company}</h2>
          <p className="text-console-muted">
            {[contactName, city, businessType].filter(Boolean).join(" · ") || "—"}
          </p>
        </div>
        <AccountPill status={status} />
      </div>
      <TermsSummary terms={terms} />
      <RateNote terms={terms} now={now} />
      {missing && <p className="font-medium text-warning">{missing}</p>}
      <p className="text-console-muted tabular-nums">
        {counted(figures.orders, "quote")}/orders · won {formatTakaRounded(figures.wonBdt)}
        {figures.dueBdt > 0 && (
          <>
            {" "}
            · <b className="text-warning">{formatTakaRounded(figures.dueBdt)} due</b>
          </>
        )}
        {figures.orders > 0 && ` · last ${formatDayMonth(figures.lastAtMs)}`}
      </p>
      <div className="flex flex-wrap gap-2">
        <Button onClick={() => onOpen({ account: id })}>Edit terms</Button>
        {sheet ? (
          <ActionLink to={sheet}>Send price sheet</ActionLink>
        ) : (
          <Button disabled title={INCOMPLETE}>
            Send price sheet
          </Button>
        )}
        <Button
          primary
          disabled={Boolean(missing)}
          title={missing && INCOMPLETE}
          onClick={() => onOpen({ order: NEW_RECORD, quoteFor: id })}
        >
          New quote
        </Button>
      </div>
    </AdminCard>
  );
}

/**
 * Warns about a yen rate that has run out or is about to. Any other result of `rateValidity` shows
 * nothing.
 */
function RateNote({ terms, now }: { terms: B2BTerms; now: number }) {
  const validity = rateValidity(terms, now);
  if (validity !== "expired" && validity !== "soon") return null;
  return (
    <p className="font-medium text-live">
      Yen rate {validity === "expired" ? "expired" : "ends"}{" "}
      {formatDayMonth(terms.rateValidUntilMs ?? 0)}
    </p>
  );
}

/**
 * Lists the agreed terms as label and value pairs. A rate or fee of zero is shown as a dash,
 * because it counts as not agreed yet.
 */
function TermsSummary({ terms }: { terms: B2BTerms }) {
  const { yenRate, handlingFeePct, handlingFeeMinBdt, deliveryPerKgBdt } = terms;
  const hasMinimum = hasMinimumOrder(terms);
  const below = belowMinimumRates(terms);
  // Stays empty without a least fee, which lets the handling row test both values at once. A fee
  // of 5 with no minimum reads "5%". A fee of 0 with a minimum of 500 still shows "0%" followed by
  // that minimum, not a dash.
  const leastFee = handlingFeeMinBdt > 0 ? ` (min ${formatTakaRounded(handlingFeeMinBdt)})` : "";
  // The labels are also the React keys, so no two may be equal. The order matters for the layout:
  // the last row has the longest text and gets the widest of the five columns, or a full line on
  // smaller screens.
  const rows: [label: string, value: ReactNode][] = [
    ["Yen rate", yenRate ? `৳${yenRate} / ¥1` : "—"],
    ["Handling", handlingFeePct || leastFee ? `${handlingFeePct}%${leastFee}` : "—"],
    ["Delivery", deliveryPerKgBdt ? `${formatTakaRounded(deliveryPerKgBdt)} / kg` : "—"],
    ["Minimum", hasMinimum ? minimumOrder(terms) : "None"],
    [
      "Below min",
      hasMinimum
        ? `${below.feePct}% handling · ${formatTakaRounded(below.perKgBdt)}/kg delivery`
        : "—",
    ],
  ];
  return (
    <dl className="grid grid-cols-2 gap-x-6 gap-y-2 rounded-card bg-alt px-3 py-2.5 tabular-nums sm:grid-cols-4 lg:grid-cols-[repeat(4,minmax(0,1fr))_minmax(0,1.8fr)]">
      {rows.map(([label, value]) => (
        <div key={label} className="min-w-0 max-lg:last:col-span-full">
          <dt className="text-console-muted text-xs">{label}</dt>
          <dd className="font-medium text-console-heading">{value}</dd>
        </div>
      ))}
    </dl>
  );
}
