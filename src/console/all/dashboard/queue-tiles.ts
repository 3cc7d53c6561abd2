import {
  BadgeCheck,
  FileText,
  Gavel,
  HandCoins,
  LifeBuoy,
  Link2,
  type LucideIcon,
  MessageCircle,
  MessageCircleQuestionMark,
  PackageSearch,
  PhoneCall,
  ScanSearch,
  Store,
  Undo2,
  UserPlus,
} from "lucide-react";
import { consolePaths } from "../../../base/paths";
import { sumOf } from "../../../lib/numbers";
import { deskAllowsPath, type StaffDesk } from "../../../staff/desks";
import type { AdminBadgeCounts, BadgeKey } from "../../frame/badge-counts";
import type { MoneyFormat } from "./view-choices";

type Queue = {
  key: BadgeKey | "payouts";
  label: string;
  body: string;
  to: string;
  icon: LucideIcon;
  color: string;
  urgent?: boolean;
};

const QUEUES: Queue[] = [
  {
    key: "payments",
    label: "Confirm payments",
    body: "bKash / Nagad / bank to check",
    to: consolePaths.orders,
    icon: BadgeCheck,
    color: "#FBBF24",
    urgent: true,
  },
  {
    key: "cod",
    label: "Call COD buyers",
    body: "Confirm Cash on Delivery orders by phone",
    to: consolePaths.cashOnDelivery,
    icon: PhoneCall,
    color: "#F5A623",
    urgent: true,
  },
  {
    key: "bids",
    label: "Auction bid requests",
    body: "Yahoo/Mercari bids to place, outbid, refunds",
    to: consolePaths.bidRequests,
    icon: Gavel,
    color: "#F87171",
    urgent: true,
  },
  {
    key: "quotes",
    label: "New quotations",
    body: "Call or message the customer",
    to: consolePaths.quoteLeads,
    icon: FileText,
    color: "#60A5FA",
  },
  {
    key: "proxy",
    label: "Write proxy quotes",
    body: "New Zem Proxy requests",
    to: consolePaths.proxyRequests,
    icon: Link2,
    color: "#60A5FA",
  },
  {
    key: "products",
    label: "Review products",
    body: "Zem Shop listings waiting",
    to: consolePaths.shopProducts,
    icon: PackageSearch,
    color: "#FBBF24",
  },
  {
    key: "lots",
    label: "Review auction lots",
    body: "Lots waiting to go live",
    to: consolePaths.auctions,
    icon: ScanSearch,
    color: "#F87171",
  },
  {
    key: "sellers",
    label: "Approve sellers",
    body: "New seller applications",
    to: consolePaths.sellerApplications,
    icon: UserPlus,
    color: "#FBBF24",
  },
  {
    key: "stores",
    label: "Review store pages",
    body: "Seller storefronts to publish",
    to: consolePaths.sellerStores,
    icon: Store,
    color: "#F5A623",
  },
  {
    key: "returns",
    label: "Returns",
    body: "Buyer return requests",
    to: consolePaths.returns,
    icon: Undo2,
    color: "#F87171",
    urgent: true,
  },
  {
    key: "payouts",
    label: "Pay sellers",
    body: "Nobody owed right now",
    to: consolePaths.payouts,
    icon: HandCoins,
    color: "#4ADE80",
  },
  {
    key: "chats",
    label: "Unread messages",
    body: "Website chat",
    to: consolePaths.chats,
    icon: MessageCircle,
    color: "#60A5FA",
  },
  {
    key: "tickets",
    label: "Support tickets",
    body: "Open tickets",
    to: consolePaths.support,
    icon: LifeBuoy,
    color: "#F87171",
    urgent: true,
  },
  {
    key: "questions",
    label: "Product questions",
    body: "Q&A waiting for an answer",
    to: consolePaths.reviews,
    icon: MessageCircleQuestionMark,
    color: "#94A3B8",
  },
];

export type QueueTile = Queue & {
  count: number;
  /** What the queue is worth, as it is shown. */
  money?: string;
};

type QueueFigures = {
  counts: AdminBadgeCounts;
  /** The sum of all orders that nobody has paid yet. */
  unpaidBdt: number;
  payouts: { sellers: number; owedBdt: number };
  money: MoneyFormat;
  mayOpen: (path: string) => boolean;
};

/** The queues that the viewer may open, the most pressing first. */
export function queueTiles(figures: QueueFigures): QueueTile[] {
  const { counts, unpaidBdt, payouts, money, mayOpen } = figures;
  const { sellers, owedBdt } = payouts;
  const tileOf = (queue: Queue): QueueTile => {
    if (queue.key === "payouts") {
      const body = sellers ? `${sellers} seller${sellers === 1 ? "" : "s"} owed` : queue.body;
      return { ...queue, body, count: sellers, money: owedBdt ? money(owedBdt) : undefined };
    }
    const worth = queue.key === "payments" && unpaidBdt ? money(unpaidBdt) : undefined;
    return { ...queue, count: counts[queue.key], money: worth };
  };
  return QUEUES.filter(({ to }) => mayOpen(to))
    .map(tileOf)
    .sort(
      (a, b) =>
        Number(b.count > 0) - Number(a.count > 0) ||
        Number(b.urgent ?? false) - Number(a.urgent ?? false) ||
        b.count - a.count,
    );
}

/** What waits on the viewer's own desk. */
export function activeQueues(tiles: readonly QueueTile[], desk: StaffDesk) {
  const active = tiles.filter(({ count, to }) => count > 0 && deskAllowsPath(desk, to));
  return { queues: active.length, items: sumOf(active, ({ count }) => count) };
}
