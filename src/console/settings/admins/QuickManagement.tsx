/*
 * Offers a grid of links to the console's desks, each with a line on what is done there. The cards
 * are drawn from one constant list in its written order, so adding a desk means adding an entry.
 */
import { Link } from "react-router";
import { consolePaths } from "../../../base/paths";
import { Pill } from "../../../staff/kit/Pill";
import { VIOLET } from "../../../staff/kit/pill-colors";

/**
 * Each entry needs a path of its own, because the path is also the card's React key. isMasterOnly
 * may be left out; it is then undefined and the card has no pill.
 */
const DESKS = [
  {
    title: "Analytics",
    text: "Product and listing performance across Zem Shop and Zem Auction.",
    to: consolePaths.analytics,
  },
  {
    title: "Orders",
    text: "Confirm bKash/Nagad/bank payments, cancel, or record a refund.",
    to: consolePaths.orders,
  },
  {
    title: "Proxy Requests",
    text: "Quote or decline Zem Proxy buy-for-me requests.",
    to: consolePaths.proxyRequests,
  },
  {
    title: "Seller Applications",
    text: "Approve or reject sellers applying to sell on Zemora.",
    to: consolePaths.sellerApplications,
  },
  {
    title: "Product Moderation",
    text: "Review Zem Shop listings before they go live.",
    to: consolePaths.shopProducts,
  },
  {
    title: "Auction Moderation",
    text: "Review Zem Auction listings before they go live.",
    to: consolePaths.auctions,
  },
  {
    title: "Seller Stores",
    text: "Approve or reject public storefront profiles.",
    to: consolePaths.sellerStores,
  },
  {
    title: "Seller Payouts",
    text: "Master only — record real payouts sent to sellers.",
    to: consolePaths.payouts,
    isMasterOnly: true,
  },
  {
    title: "Activity Log",
    text: "Every admin action, permanently recorded.",
    to: consolePaths.activityLog,
  },
];

/**
 * The flag changes only the label: a "Master only" card is drawn and linked like the others,
 * whoever is looking. Access to the desk itself is not decided here.
 */
export const QuickManagement = () => (
  <section className="grid grid-cols-1 gap-3">
    <h2 className="text-base text-console-heading">Quick management</h2>
    <div className="grid grid-cols-1 gap-3 sm:grid-cols-2 lg:grid-cols-3">
      {DESKS.map(({ title, text, to, isMasterOnly }) => (
        <Link
          key={to}
          to={to}
          className="rounded-2xl border border-line bg-white px-4 py-3 hover:bg-alt"
        >
          <span className="flex items-center justify-between gap-2 font-semibold text-console-heading">
            {title}
            {isMasterOnly && <Pill label="Master only" {...VIOLET} />}
          </span>
          <span className="block text-console-muted text-xs">{text}</span>
        </Link>
      ))}
    </div>
  </section>
);
