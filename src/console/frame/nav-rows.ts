/*
 * Holds the console's navigation as plain data: groups of rows, each joining a path with a label,
 * an icon, an access rule and sometimes a badge. Nothing here filters rows or works out numbers;
 * that is left to the code that reads the list. The types tie a row to the rest of the program, so
 * an unknown permission section or badge key fails to compile. The array is built once when the
 * module loads and is shared by its importers, so treat it as read-only.
 */
import {
  Activity,
  Archive,
  BadgeCheck,
  BellRing,
  BookOpen,
  Briefcase,
  Building2,
  Calculator,
  ChartColumn,
  ChartLine,
  ChartPie,
  ClipboardCheck,
  Eye,
  FilePlus2,
  FileText,
  Filter,
  GalleryHorizontal,
  Gavel,
  HandCoins,
  HeartPulse,
  History,
  Inbox,
  LayoutDashboard,
  LifeBuoy,
  Link2,
  type LucideIcon,
  Megaphone,
  MessageCircle,
  MessageCircleQuestionMark,
  MessageSquarePlus,
  MessagesSquare,
  NotebookText,
  Package,
  PackagePlus,
  PackageSearch,
  PhoneCall,
  Quote,
  ScanSearch,
  ScrollText,
  Search,
  Settings,
  Share2,
  ShieldCheck,
  ShoppingBag,
  ShoppingCart,
  SlidersHorizontal,
  Sparkles,
  Star,
  Store,
  Tags,
  ThumbsUp,
  TicketPercent,
  Truck,
  Undo2,
  User,
  UserPlus,
  Users,
  UsersRound,
  Wallet,
} from "lucide-react";
import { consolePaths } from "../../base/paths";
import type { NavGroup } from "../../staff/desks";
import type { PermissionSection } from "../../staff/rules";
import type { BadgeKey } from "./badge-counts";

/** A page in the navigation. Without `section` and `masterOnly`, every active member may open it. */
export type NavRow = {
  /** Perhaps with a query, for one view of a page. */
  path: string;
  /**
   * Plain text for people, not an identifier. Labels differ from row to row, but two of them,
   * "Customers" and "Settings", are also titles of groups, so a lookup by text alone can mix up a
   * row and a group. The "Settings" row is not even in the group of that name: it sits under "Team
   * & system", while the group holds "Master settings". Several labels end in "(old)" to set a
   * page apart from its newer counterpart, as with the two inboxes.
   */
  label: string;
  /**
   * The icon component itself, not a rendered element, so the code that draws the row chooses the
   * size and passes the colour. A new row needs its icon added to the named imports above.
   * Importing icons by name, rather than the whole library as one object, lets a bundler leave out
   * those that are not used. The type is imported in the same list with the word type, so it adds
   * nothing at run time.
   */
  icon: LucideIcon;
  /**
   * The permission that opens the page. It does not follow from the group or the label, so check
   * it for each row. "orders" belongs to the old Picks orders, while the rows in the "Orders"
   * group need "marketplace". In the same way "quotations" belongs to the old quotation builder,
   * and both "Quotations" and "Create quotation" need "marketplace". "products" covers the Japan
   * items, but the shop product review is again "marketplace". Choosing a section by its name
   * alone can therefore show a page to the wrong members.
   */
  section?: PermissionSection;
  /**
   * Marks a page for owners. Rows here set either this or section, not both, and "My Workspace" is
   * the one row with neither. The type does not enforce this: leaving both out still compiles and
   * opens the row to every active member, so decide on one of them for each new page. Two rows for
   * the same page can differ, too: "Quotations" needs a section, while "B2B desk" has the same
   * path with a query and is for owners.
   */
  masterOnly?: boolean;
  /**
   * Names the count to show, not the number itself, which changes while this list does not. Each
   * key of COUNTS is used by exactly one row, so a new count needs a row here before it has a
   * place in the navigation. Some keys are close in name: "questions" belongs to the old Picks
   * reviews and "v4questions" to "Reviews, Q&A & alerts"; "chats" is the website chat and "inbox"
   * the threads of the main inbox. Counts are worked out without regard to the member, so
   * "returns" has a number even for those who may not open that page.
   */
  badge?: BadgeKey;
  /** Tint of the icon. */
  color?: string;
  /** More words by which the search finds it. */
  keywords?: string;
  /** The pages below its path are not part of it. */
  end?: boolean;
};

/**
 * The first eight groups are not collapsible and hold the daily work; the six after them are
 * collapsible. Order carries meaning in both the groups and their items, so put a new row where it
 * belongs rather than at the end. Paths come from consolePaths, so a renamed path changes in one
 * place. One path appears twice, the second time with "?view=b2b", so code that matches a row to
 * the current page must look at the query as well, and the path without its query is not a unique
 * key.
 */
export const ADMIN_NAV_GROUPS: NavGroup<NavRow>[] = [
  {
    title: "Today",
    items: [
      {
        path: consolePaths.home,
        label: "Command Center",
        icon: LayoutDashboard,
        section: "dashboard",
        end: true,
      },
    ],
  },
  {
    title: "Orders",
    items: [
      { path: consolePaths.allOrders, label: "All Orders", icon: Package, section: "marketplace" },
      {
        path: consolePaths.orders,
        label: "Payments & Fulfilment",
        icon: BadgeCheck,
        section: "marketplace",
        badge: "payments",
        color: "#F5B400",
      },
      {
        path: consolePaths.toBuy,
        label: "To buy in Japan",
        icon: ShoppingCart,
        section: "marketplace",
        badge: "toBuy",
        color: "#D93B3B",
      },
      {
        path: consolePaths.bangladesh,
        label: "Bangladesh desk",
        icon: Truck,
        section: "marketplace",
        color: "#1D4ED8",
        keywords:
          "traveler carry flight landed courier pathao delivered bangladesh weigh pack ship",
      },
      {
        path: consolePaths.cashOnDelivery,
        label: "COD call desk",
        icon: PhoneCall,
        section: "marketplace",
        badge: "cod",
        color: "#B45309",
      },
    ],
  },
  {
    title: "Requests & quotes",
    items: [
      {
        path: consolePaths.proxyRequests,
        label: "Proxy Requests",
        icon: Link2,
        section: "marketplace",
        badge: "proxy",
        color: "#3B82F6",
      },
      {
        path: consolePaths.newChatOrder,
        label: "New order or quote",
        icon: MessageSquarePlus,
        section: "marketplace",
        color: "#128C4A",
      },
      {
        path: consolePaths.quoteLeads,
        label: "Quotations",
        icon: FileText,
        section: "marketplace",
        badge: "quotes",
        color: "#3B82F6",
      },
      {
        path: consolePaths.chatOrders,
        label: "Chat orders to approve",
        icon: ClipboardCheck,
        section: "marketplace",
        badge: "chatOrders",
        color: "#128C4A",
      },
      {
        path: `${consolePaths.quoteLeads}?view=b2b`,
        label: "B2B desk",
        icon: Building2,
        masterOnly: true,
        color: "#D6001C",
      },
    ],
  },
  {
    title: "Auctions",
    items: [
      {
        path: consolePaths.bidRequests,
        label: "Auction bid requests",
        icon: Gavel,
        section: "marketplace",
        badge: "bids",
        color: "#EF4444",
        keywords: "zem bid yahoo mercari max bid deposit japan auction bids",
      },
      {
        path: consolePaths.auctions,
        label: "Live Auction lots review",
        icon: ScanSearch,
        section: "marketplace",
        badge: "lots",
        color: "#EF4444",
        keywords: "zem auction live auction lots listings moderation auction review",
      },
    ],
  },
  {
    title: "Customers",
    items: [
      {
        path: consolePaths.inbox,
        label: "Inbox (all chats + AI)",
        icon: Inbox,
        section: "messenger",
        badge: "inbox",
        color: "#0E5C52",
        end: true,
      },
      {
        path: consolePaths.customers,
        label: "Customers",
        icon: Users,
        section: "marketplace",
        color: "#2563EB",
      },
    ],
  },
  {
    title: "Money",
    items: [
      {
        path: consolePaths.reports,
        label: "Reports",
        icon: ChartColumn,
        section: "marketplace",
        color: "#16A34A",
      },
      {
        path: consolePaths.funnel,
        label: "Sales funnel",
        icon: Filter,
        section: "marketplace",
        color: "#2563EB",
        keywords:
          "funnel conversion leak channel chats quotations orders paid delivered messenger whatsapp",
      },
      {
        path: consolePaths.taliKhata,
        label: "Tali khata (profit & loss)",
        icon: NotebookText,
        masterOnly: true,
        color: "#0E5C52",
      },
      {
        path: consolePaths.affiliates,
        label: "Zem Affiliate",
        icon: Share2,
        section: "marketplace",
        color: "#146B52",
        keywords: "affiliate commission share earn partner referral influencer payout",
      },
      {
        path: consolePaths.wallet,
        label: "Zem Wallet withdrawals",
        icon: Wallet,
        section: "marketplace",
        color: "#B45309",
        keywords:
          "wallet withdraw withdrawal bkash nagad rocket bank zem money zem lite points payout cash out",
      },
    ],
  },
  {
    title: "Catalog",
    items: [
      {
        path: consolePaths.dailyItems,
        label: "Rudar'u Rovad (Japan items)",
        icon: Sparkles,
        section: "products",
        color: "#2563EB",
      },
      {
        path: consolePaths.shopProducts,
        label: "Zem Shop product review",
        icon: PackageSearch,
        section: "marketplace",
        badge: "products",
        color: "#F5B400",
      },
    ],
  },
  {
    title: "Settings",
    items: [
      {
        path: consolePaths.masterSettings,
        label: "Master settings",
        icon: SlidersHorizontal,
        masterOnly: true,
        color: "#F5B400",
      },
    ],
  },
  {
    title: "More orders & money",
    collapsible: true,
    items: [
      {
        path: consolePaths.returns,
        label: "Returns",
        icon: Undo2,
        masterOnly: true,
        badge: "returns",
        color: "#EF4444",
      },
      {
        path: consolePaths.priceWatch,
        label: "Price watch",
        icon: Eye,
        section: "marketplace",
        color: "#3B82F6",
      },
      {
        path: consolePaths.quotations,
        label: "Create quotation",
        icon: FilePlus2,
        section: "marketplace",
        color: "#3B82F6",
        end: true,
      },
      {
        path: consolePaths.payouts,
        label: "Seller Payouts",
        icon: HandCoins,
        masterOnly: true,
        color: "#22C55E",
      },
      {
        path: consolePaths.coupons,
        label: "Coupons",
        icon: TicketPercent,
        masterOnly: true,
        color: "#3B82F6",
      },
      {
        path: consolePaths.analytics,
        label: "Marketplace Analytics",
        icon: ChartLine,
        section: "marketplace",
      },
      {
        path: consolePaths.search,
        label: "Search everything",
        icon: Search,
        section: "marketplace",
        color: "#2563EB",
      },
    ],
  },
  {
    title: "More customers & inbox",
    collapsible: true,
    items: [
      {
        path: consolePaths.inboxOverview,
        label: "Inbox overview",
        icon: ChartPie,
        section: "messenger",
        color: "#0E5C52",
      },
      {
        path: consolePaths.inboxKnowledge,
        label: "AI knowledge book",
        icon: BookOpen,
        section: "messenger",
        color: "#0E5C52",
      },
      {
        path: consolePaths.support,
        label: "Support Tickets",
        icon: LifeBuoy,
        section: "support",
        badge: "tickets",
      },
      {
        path: consolePaths.moderation,
        label: "Reviews, Q&A & alerts",
        icon: MessageCircleQuestionMark,
        section: "marketplace",
        badge: "v4questions",
        color: "#F5B400",
      },
      {
        path: consolePaths.productRequests,
        label: "Product Requests",
        icon: PackagePlus,
        section: "requests",
      },
      {
        path: consolePaths.chats,
        label: "Messages (website chat)",
        icon: MessageCircle,
        section: "chats",
        badge: "chats",
      },
      {
        path: consolePaths.messenger,
        label: "Messenger Inbox (old)",
        icon: MessagesSquare,
        section: "messenger",
      },
    ],
  },
  {
    title: "Sellers",
    collapsible: true,
    items: [
      {
        path: consolePaths.sellerApplications,
        label: "Seller Applications",
        icon: UserPlus,
        section: "marketplace",
        badge: "sellers",
        color: "#F5B400",
      },
      {
        path: consolePaths.sellerStores,
        label: "Seller Stores",
        icon: Store,
        section: "marketplace",
        badge: "stores",
      },
      {
        path: consolePaths.sellerHealth,
        label: "Seller Health",
        icon: HeartPulse,
        section: "marketplace",
        color: "#DC2626",
      },
    ],
  },
  {
    title: "Website & marketing",
    collapsible: true,
    items: [
      {
        path: consolePaths.banners,
        label: "Hero banners",
        icon: GalleryHorizontal,
        section: "hero",
      },
      { path: consolePaths.marketing, label: "Marketing", icon: Megaphone, section: "marketing" },
      {
        path: consolePaths.stories,
        label: "Customer stories",
        icon: Quote,
        section: "marketing",
        keywords: "reviews video testimonials delivered blog trust",
      },
      { path: consolePaths.social, label: "Social Media", icon: ThumbsUp, section: "social" },
      {
        path: consolePaths.notifications,
        label: "Push & Notifications",
        icon: BellRing,
        masterOnly: true,
      },
    ],
  },
  {
    title: "Team & system",
    collapsible: true,
    items: [
      { path: consolePaths.team, label: "Team", icon: UsersRound, masterOnly: true },
      { path: consolePaths.admins, label: "Admin Access", icon: ShieldCheck, masterOnly: true },
      { path: consolePaths.teamActivity, label: "Team Activity", icon: Activity, masterOnly: true },
      { path: consolePaths.myWorkspace, label: "My Workspace", icon: Briefcase },
      { path: consolePaths.pricingTiers, label: "Pricing & Tiers", icon: Tags, section: "pricing" },
      { path: consolePaths.settings, label: "Settings", icon: Settings, masterOnly: true },
      { path: consolePaths.auditLogs, label: "Audit Logs", icon: ScrollText, masterOnly: true },
      { path: consolePaths.activityLog, label: "Activity Log", icon: History, masterOnly: true },
    ],
  },
  {
    title: "Older tools",
    collapsible: true,
    items: [
      { path: consolePaths.users, label: "Users (old list)", icon: User, masterOnly: true },
      {
        path: consolePaths.reviews,
        label: "Picks reviews & questions (old)",
        icon: Star,
        section: "reviews",
        badge: "questions",
      },
      {
        path: consolePaths.olderShopOrders,
        label: "Old Shop Orders",
        icon: Archive,
        masterOnly: true,
      },
      {
        path: consolePaths.olderOrders,
        label: "Zemora Picks Orders (old)",
        icon: ShoppingBag,
        section: "orders",
      },
      {
        path: consolePaths.olderQuotations,
        label: "Old quotation builder (old prices)",
        icon: Calculator,
        section: "quotations",
      },
    ],
  },
];
