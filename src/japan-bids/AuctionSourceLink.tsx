import { ExternalLink as Arrow, Gavel } from "lucide-react";
import { ExternalLink } from "../widgets/ExternalLink";
import type { BidRequest } from "./bid-request";
import { auctionSourceLabel } from "./marketplace";

/** A link to a lot on its own site. */
export const AuctionSourceLink = ({ url, source }: Pick<BidRequest, "url" | "source">) => (
  <ExternalLink
    href={url}
    className="inline-flex min-h-9 items-center gap-1.5 text-muted text-sm underline-offset-2 hover:text-ink hover:underline pointer-coarse:min-h-11"
  >
    <Gavel size={14} aria-hidden="true" />
    {auctionSourceLabel(source)}
    <Arrow size={13} aria-hidden="true" />
  </ExternalLink>
);
