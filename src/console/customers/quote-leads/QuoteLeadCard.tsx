/*
 * Shows one quotation as a folded row with the main facts and actions, and opens into a card with
 * full contact details, the items and the follow-up controls. The row and the card draw on the
 * same helpers for facts and contact links, so they agree. Items are read only once staff ask for
 * them, and the follow-up part appears only for staff who may manage.
 */
import { type ReactNode, useState } from "react";
import { Link } from "react-router";
import { consolePaths, proxyPaths } from "../../../base/paths";
import { formatRecentDate } from "../../../lib/dhaka-dates";
import { formatTakaRounded } from "../../../lib/money";
import { counted } from "../../../lib/words";
import {
  leadFollowUpLink,
  QUOTE_LEAD_STATUS_LABELS,
  type QuoteLead,
} from "../../../quotation/quote-lead";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { Button } from "../../../staff/kit/Button";
import { BUTTON_PRIMARY_CLASS, BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { FoldedRow } from "../../../staff/kit/FoldedRow";
import { LateBadge } from "../../../staff/kit/LateBadge";
import { Pill } from "../../../staff/kit/Pill";
import { AMBER, GREEN, GREY, INDIGO, RED } from "../../../staff/kit/pill-colors";
import { ExternalLink } from "../../../widgets/ExternalLink";
import { LeadFollowUp } from "./LeadFollowUp";
import { LeadItems } from "./LeadItems";

/**
 * Looked up by status and spread into Pill, so each status a quotation can have needs an entry
 * here.
 */
const STATUS_COLORS = {
  new: RED,
  contacted: AMBER,
  ordered: GREEN,
  lost: GREY,
  archived: GREY,
};

/**
 * The time comes from the parent, so the late badges of all cards are measured against the same
 * moment.
 */
type QuoteLeadCardProps = { lead: QuoteLead; now: number; canManage: boolean };

/** A quotation with its customer, contact links and status. */
export function QuoteLeadCard({ lead, now, canManage }: QuoteLeadCardProps) {
  // Null until staff have opened the items.
  const [hasItems, setHasItems] = useState<boolean | null>(null);
  // The items' switch above has three states. Null keeps LeadItems unmounted, so nothing is read;
  // the first press makes it true, and later presses swap true and false. False only hides the
  // block, so opening it again needs no new read. LeadItems is keyed by revision, so an edited
  // quotation mounts it afresh and reads the new items.
  const { name, phone, email, address, quoteId, quoteNumber, status, totalBdt } = lead;
  // Keeps digits and plus signs for the tel: link: "+880 1712-345678" becomes "+8801712345678". If
  // nothing is left, the Call link isn't shown.
  const callable = phone.replace(/[^\d+]/g, "");
  return (
    <li>
      <FoldedRow
        title={name}
        marks={
          <>
            <Pill label={QUOTE_LEAD_STATUS_LABELS[status]} {...STATUS_COLORS[status]} />
            {status === "new" && <LateBadge since={lead.createdAtMs} nowMs={now} />}
          </>
        }
        facts={[phone || email, factsOf(lead)]}
        amount={formatTakaRounded(totalBdt)}
        actions={() => (
          <>
            <Link to={consolePaths.quotation(quoteId)} className={BUTTON_PRIMARY_CLASS}>
              Open &amp; edit
            </Link>
            <Contact href={leadFollowUpLink(lead)}>WhatsApp</Contact>
          </>
        )}
        next="Details"
      >
        <AdminCard className="grid grid-cols-1 gap-3 p-4">
          <div className="flex flex-wrap items-start justify-between gap-x-6 gap-y-2">
            <div className="min-w-0 flex-1 basis-80">
              <div className="flex flex-wrap items-center gap-1.5">
                <h2 className="mr-1 text-base text-console-heading">{name}</h2>
                <Pill label={QUOTE_LEAD_STATUS_LABELS[status]} {...STATUS_COLORS[status]} />
                <LeadMarks lead={lead} />
                {status === "new" && <LateBadge since={lead.createdAtMs} nowMs={now} />}
              </div>
              <p className="mt-1 text-console-muted">{factsOf(lead)}</p>
              <p>{[phone, email, address].filter(Boolean).join(" · ")}</p>
            </div>
            <p className="text-right text-console-muted text-xs max-sm:text-left">
              <b className="block font-extrabold text-console-heading text-lg tabular-nums">
                {formatTakaRounded(totalBdt)}
              </b>
              estimated total
            </p>
          </div>
          <div className="flex flex-wrap gap-2">
            <Link to={consolePaths.quotation(quoteId)} className={BUTTON_PRIMARY_CLASS}>
              Open &amp; edit
            </Link>
            <Contact href={leadFollowUpLink(lead)}>WhatsApp</Contact>
            {callable && (
              <a href={`tel:${callable}`} className={BUTTON_SECONDARY_CLASS}>
                Call
              </a>
            )}
            {email && (
              <a
                href={`mailto:${email}?subject=${encodeURIComponent(`Your Zemora quotation ${quoteNumber}`)}`}
                className={BUTTON_SECONDARY_CLASS}
              >
                Email
              </a>
            )}
            <a
              href={proxyPaths.quote(quoteId)}
              target="_blank"
              rel="noreferrer"
              className={BUTTON_SECONDARY_CLASS}
            >
              Quotation
            </a>
            <Button aria-expanded={hasItems === true} onClick={() => setHasItems(!hasItems)}>
              Items
            </Button>
          </div>
          {hasItems !== null && (
            <div hidden={!hasItems}>
              <LeadItems key={lead.revision} quoteId={quoteId} />
            </div>
          )}
          {canManage && <LeadFollowUp lead={lead} />}
        </AdminCard>
      </FoldedRow>
    </li>
  );
}

/**
 * A null href renders nothing, so callers can pass a link that may not exist without checking it
 * first.
 */
const Contact = ({ href, children }: { href: string | null; children: ReactNode }) =>
  href && (
    <ExternalLink href={href} className={BUTTON_SECONDARY_CLASS}>
      {children}
    </ExternalLink>
  );

/**
 * Small labels for what the status doesn't tell: consent to offers, who made the quotation, and
 * whether an order or account exists.
 */
function LeadMarks({
  lead: { marketingOptIn, source, revision, ordered, uid },
}: {
  lead: QuoteLead;
}) {
  // Revision 1 adds nothing and revision 3 adds " · v3". It is attached to the staff label only,
  // so a quotation from another source shows no version.
  const version = revision > 1 ? ` · v${revision}` : "";
  const marks = [
    marketingOptIn && "Friday offers ✓",
    source === "staff" && `Made by Zemora${version}`,
    ordered && "Order created",
    uid && "Has account",
  ];
  // Marks that don't apply are falsy and render as nothing. The text can serve as the key because
  // no two labels are alike.
  return marks.map((mark) => mark && <Pill key={mark} label={mark} {...INDIGO} />);
}

/**
 * Builds the one-line summary used by both the folded row and the open card.
 */
function factsOf({
  quoteNumber,
  createdAtMs,
  itemCount,
  categories,
  emailSent,
}: QuoteLead): string {
  // Empty parts, such as a quotation without categories, are dropped before joining. The email
  // warning needs an explicit false, so a quotation with no record of sending doesn't raise it.
  return [
    quoteNumber,
    formatRecentDate(createdAtMs, false, true) || "—",
    counted(itemCount, "item"),
    categories.join(", "),
    emailSent === false && "⚠ email not sent",
  ]
    .filter(Boolean)
    .join(" · ");
}
