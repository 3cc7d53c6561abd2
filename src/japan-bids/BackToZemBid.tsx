/*
 * Links back to the page at `auctionPaths.japan`; the arrow is hidden from screen readers, which
 * read the text alone.
 */
import { ArrowLeft } from "lucide-react";
import { Link } from "react-router";
import { auctionPaths } from "../base/paths";

export const BackToZemBid = () => (
  <Link
    to={auctionPaths.japan}
    className="inline-flex min-h-11 items-center gap-1.5 justify-self-start font-semibold text-auction-ink text-sm hover:underline"
  >
    <ArrowLeft size={16} aria-hidden="true" />
    Zem Bid
  </Link>
);
