/*
 * Lists up to five Proxy requests that still need a quote, with the product, the buyer and the age
 * of each. The caller supplies both the requests and the current time, so the panel loads nothing
 * itself. Each "Quote" link opens the same page as "All", without selecting the request.
 */
import { Link2 } from "lucide-react";
import { Link } from "react-router";
import { consolePaths } from "../../../base/paths";
import type { ProxyRequest } from "../../../proxy/request";
import { DashboardPanel, EmptyLine, PanelLink } from "./DashboardPanel";
import { agoText } from "./dashboard-time";

type WaitingForQuoteProps = { requests: readonly ProxyRequest[]; now: number };

export function WaitingForQuote({ requests, now }: WaitingForQuoteProps) {
  // Keeps the order of the incoming list, so the caller decides which five are shown. Empty parts
  // of the line below a title are dropped before joining, which avoids a stray separator when
  // agoText returns "" for a missing time.
  const waiting = requests.filter(({ status }) => status === "pending_review").slice(0, 5);
  return (
    <DashboardPanel
      title="Waiting for a quote"
      aside={<PanelLink to={consolePaths.proxyRequests}>All</PanelLink>}
    >
      {waiting.length === 0 && <EmptyLine>No new Proxy requests.</EmptyLine>}
      <ul className="divide-y divide-white/10">
        {waiting.map(({ id, productTitle, buyerName, marketplace, createdAt }) => (
          <li key={id} className="flex items-center gap-3 py-2 text-sm">
            <Link2 size={16} aria-hidden="true" className="shrink-0 text-[#60A5FA]" />
            <div className="min-w-0 grow">
              <p className="line-clamp-1 font-semibold">{productTitle}</p>
              <p className="line-clamp-3 text-white/60 text-xs">
                {[buyerName, marketplace, agoText(createdAt, now)].filter(Boolean).join(" · ")}
              </p>
            </div>
            <Link
              to={consolePaths.proxyRequests}
              className="inline-flex min-h-9 shrink-0 items-center rounded-card border border-white/15 px-3 font-semibold hover:bg-console-hover pointer-coarse:min-h-11"
            >
              Quote
            </Link>
          </li>
        ))}
      </ul>
    </DashboardPanel>
  );
}
