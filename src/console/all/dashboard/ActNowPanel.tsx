/*
 * Shows the most urgent tasks as rows, each with a link to the place where it is dealt with and,
 * if there is one, a WhatsApp link. The list arrives already sorted and is only cut here, to a
 * shorter length on phones. What is cut off is counted in a line below.
 */
import { MessageCircle } from "lucide-react";
import { Link } from "react-router";
import { ignoreDoubleTaps } from "../../../lib/ignore-double-taps";
import { ExternalLink } from "../../../widgets/ExternalLink";
import { useConsoleWork } from "../../frame/console-work";
import type { ActNowItem } from "./act-now";
import { DashboardPanel, EmptyLine } from "./DashboardPanel";

const SHOWN = 7;

/** Few enough to keep the next panel in view. */
const SHOWN_ON_PHONES = 3;

/**
 * `nth-[n+4]` hides the fourth row and those after it on phones. It has to be one more than
 * `SHOWN_ON_PHONES`, so change the two together.
 */
function ActNowRow({ item }: { item: ActNowItem }) {
  // The tone is set as an inline style because Tailwind can't make classes for colours that are
  // only known at run time.
  const { icon: Icon, tone, title, when, sub, wa, to, cta } = item;
  return (
    <li className="flex items-center gap-3 py-2 max-sm:nth-[n+4]:hidden">
      <Icon size={18} aria-hidden="true" className="shrink-0" style={{ color: tone }} />
      <div className="min-w-0 grow text-sm">
        <p className="line-clamp-2 font-semibold">{title}</p>
        <p className="line-clamp-3 text-white/70 text-xs">
          <b style={{ color: tone }}>{when} · </b>
          {sub}
        </p>
      </div>
      {wa && (
        <ExternalLink
          href={wa}
          className="flex size-9 shrink-0 items-center justify-center rounded-card border border-white/15 text-[#4ADE80] hover:bg-console-hover pointer-coarse:size-11"
        >
          <MessageCircle size={16} aria-hidden="true" />
          <span className="sr-only">WhatsApp</span>
        </ExternalLink>
      )}
      <Link
        to={to}
        className="inline-flex min-h-9 shrink-0 items-center rounded-card bg-white px-3 font-semibold text-console text-sm hover:bg-white/85 pointer-coarse:min-h-11"
      >
        {cta}
      </Link>
    </li>
  );
}

/**
 * Says nothing while the work is still loading, as an empty list proves nothing until then.
 */
const NothingUrgent = () => !useConsoleWork().loading && "Nothing urgent";

/**
 * Renders nothing for zero or less, so callers may subtract without a check.
 */
const More = ({ count, className }: { count: number; className: string }) =>
  count > 0 && (
    <p className={`pt-2 text-white/60 text-xs ${className}`}>
      + {count} more — they are in the queues below.
    </p>
  );

/**
 * With 9 items, phones show 3 and "+ 6 more", wider windows 7 and "+ 2 more". With 5, phones say
 * "+ 2 more" and wider windows nothing, because 5 − 7 is below zero.
 */
export const ActNowPanel = ({ items }: { items: readonly ActNowItem[] }) => (
  <DashboardPanel
    title="Act now"
    aside={items.length > 0 ? "Most urgent first" : <NothingUrgent />}
  >
    {items.length === 0 && (
      <EmptyLine>No auctions ending, no old unpaid orders, no quotations waiting.</EmptyLine>
    )}
    <ul ref={ignoreDoubleTaps} className="divide-y divide-white/10">
      {items.slice(0, SHOWN).map((item) => (
        <ActNowRow key={item.key} item={item} />
      ))}
    </ul>
    <More count={items.length - SHOWN_ON_PHONES} className="sm:hidden" />
    <More count={items.length - SHOWN} className="max-sm:hidden" />
  </DashboardPanel>
);
