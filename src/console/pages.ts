/*
 * Describes each page of the staff console once, as data, so that its name, rights, grouping and
 * tasks stay in one place. The page names come from the keys of `consolePaths`, and the types sort
 * them into console pages, which have a fixed address, and inner pages, which mostly need an id or
 * key. `PAGES` must have an entry for each console page, so a new address doesn't compile until it
 * is described or excluded. `NAV_ROWS` adds the paths for the navigation, and `routeOf` gives path
 * and right for loading a page, where an inner page borrows the right of its parent.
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
import { consolePaths } from "../base/paths";
import type { DeskKey } from "../staff/desk-keys";
import type { PermissionSection } from "../staff/rules";
import type { BadgeKey, PageBadge } from "./counts";

/**
 * Taken from the object itself, so a renamed address shows up as a type error in the tables below.
 * The mapped type that follows uses the kind of each entry: a plain string becomes `never` and
 * drops out of the union, while a function keeps its key. That leaves `order`, `customer` and
 * `quotation` as inner pages. `olderProducts` has a fixed path and would count as a console page,
 * so it is added by hand.
 */
type Address = keyof typeof consolePaths;

/** Pages for a single record, and one older address. */
type InnerPage =
  | { [Key in Address]: (typeof consolePaths)[Key] extends string ? never : Key }[Address]
  | "olderProducts";

/** All other pages, except those outside the console's frame. */
export type ConsolePage = Exclude<
  Address,
  InnerPage | "acceptInvite" | "extensionAuth" | "accessDenied"
>;

/** The business desk is a view of the quotations page, so it isn't loaded separately. */
export type LoadedPage = Exclude<ConsolePage, "b2bDesk"> | InnerPage;

/** Members who may view a section, owners, or all active members. */
export type PageAccess = PermissionSection | "master" | "active member";

/** Navigation groups in display order. */
export const OPEN_MENUS = [
  "Today",
  "Orders",
  "Requests & quotes",
  "Auctions",
  "Customers",
  "Money",
  "Catalog",
  "Settings",
] as const;

/** Shown below the others, collapsed at first. */
export const FOLDED_MENUS = [
  "More orders & money",
  "More customers & inbox",
  "Sellers",
  "Website & marketing",
  "Team & system",
  "Older tools",
] as const;

/** A page shows the other pages of its group as tabs. */
type TabGroup =
  | "Orders"
  | "Requests & quotes"
  | "Auctions"
  | "Customers"
  | "Money"
  | "Catalog & sellers"
  | "Website & marketing"
  | "Team & settings";

/** The page's task on the dashboard. */
export type Tile = {
  /** Key of its count. */
  key: BadgeKey | "payouts";
  /**
   * Names the task and not the page, so it may differ from the page's own label: “Payments &
   * Fulfilment” has a tile called “Confirm payments”.
   */
  label: string;
  /**
   * Says in a few words what is waiting or what to do, such as “Paid orders to approve and buy”.
   * It is fixed text in the table, so it reads the same whatever the count is.
   */
  body: string;
  /**
   * Set separately from the colour of the page's icon, and required here while that one is
   * optional. The page `toBuy`, for example, has #D93B3B for its icon and the lighter #F87171 for
   * its tile.
   */
  color: string;
  /**
   * Leaving it out means not urgent. It belongs to the task and not to the page's rights or menu:
   * withdrawals are urgent, while payouts to affiliates in the same “Money” menu are not.
   */
  urgent?: boolean;
  /** By default, the page's icon. */
  icon?: LucideIcon;
};

/**
 * Every field without "?" is required, even if it is null, so that nothing is forgotten for a new
 * page.
 */
type PageInfo = {
  /**
   * Text for people only. Code refers to a page by its key in `PAGES`, so new wording leaves the
   * address, the rights and the links from `INNER_PAGES` as they are. Keep labels distinct,
   * because some pages are close to each other: “Settings” and “Master settings” are two pages,
   * and so are “Team Activity” and “Activity Log”.
   */
  label: string;
  /**
   * A component and not a finished element, so the place that draws it can set size and colour. It
   * also serves the page's tile unless the tile brings its own, as on the `reviews` page, where
   * the page has a star and its tile a question mark.
   */
  icon: LucideIcon;
  /** Colour of the icon. */
  color?: string;
  /** Additional search terms. */
  keywords?: string;
  /** Matches only this exact path, not the pages below it. */
  end?: boolean;
  /**
   * Inner pages inherit this value, so a change reaches further than the page itself: with
   * “master” on `customers`, the page of a single customer would be closed to other staff too. It
   * has to be read for each page and not for a group, because pages in one menu can differ. In
   * “Money”, `reports` needs the marketplace section, while `taliKhata` is for owners.
   */
  access: PageAccess;
  /**
   * Exactly one group, from either of the two lists. Because the lists are declared `as const`,
   * their entries are literal types, and a misspelt group doesn't compile; without that, any
   * string would pass. To move a page between the open menus and the collapsed ones, it is enough
   * to change this name.
   */
  menu: (typeof OPEN_MENUS | typeof FOLDED_MENUS)[number];
  /**
   * Independent of the menu. `returns` sits in the collapsed “More orders & money” menu, yet
   * shares the “Orders” tabs with `allOrders`. The names aren't the same either: the menu
   * “Catalog” goes with the tabs “Catalog & sellers”, and the menu “Settings” with “Team &
   * settings”. Null gives the page no tabs, as for `home` and the pages in “Older tools”.
   */
  tabs: TabGroup | null;
  /** Desks that list the page. The first one in display order counts its tasks. */
  desks: readonly Exclude<DeskKey, "all">[];
  /** Number of open tasks. */
  badge: PageBadge;
  /**
   * Null means that the page has no task on the dashboard. Badge and tile are set separately and
   * needn't match. `chatOrders` has a badge but no tile, and `payouts` a tile but no badge. On
   * `orders` the badge lists five kinds of task, from payments to refunds, while the tile is tied
   * to payments alone. When adding a kind of task to a badge, decide about the tile as well.
   */
  tile: Tile | null;
};

/**
 * Pages of the staff console, by the name of their address. Navigation, tabs, desks, dashboard,
 * search and guards are built from this table. `app/routes/console-pages.ts` loads the pages.
 */
const PAGES: Record<ConsolePage, PageInfo> = {
  home: {
    label: "Command Center",
    icon: LayoutDashboard,
    end: true,
    access: "dashboard",
    menu: "Today",
    tabs: null,
    // Part of every desk.
    desks: [],
    badge: null,
    tile: null,
  },
  allOrders: {
    label: "All Orders",
    icon: Package,
    access: "marketplace",
    menu: "Orders",
    tabs: "Orders",
    desks: ["orders"],
    badge: null,
    tile: null,
  },
  orders: {
    label: "Payments & Fulfilment",
    icon: BadgeCheck,
    color: "#F5B400",
    access: "marketplace",
    menu: "Orders",
    tabs: "Orders",
    desks: ["orders"],
    badge: ["payments", "extras", "customs", "unallocatedPayments", "refunds"],
    tile: {
      key: "payments",
      label: "Confirm payments",
      body: "bKash / Nagad / bank to check",
      color: "#FBBF24",
      urgent: true,
    },
  },
  toBuy: {
    label: "To buy in Japan",
    icon: ShoppingCart,
    color: "#D93B3B",
    access: "marketplace",
    menu: "Orders",
    tabs: "Orders",
    desks: ["japan"],
    badge: ["toBuy", "japanSellers"],
    tile: {
      key: "toBuy",
      label: "Buy in Japan",
      body: "Paid orders to approve and buy",
      color: "#F87171",
      urgent: true,
    },
  },
  bangladesh: {
    label: "Bangladesh desk",
    icon: Truck,
    color: "#1D4ED8",
    keywords: "traveler carry flight landed courier pathao delivered bangladesh weigh pack ship",
    access: "marketplace",
    menu: "Orders",
    tabs: "Orders",
    desks: [],
    badge: "bangladesh",
    tile: {
      key: "bangladesh",
      label: "Send parcels on",
      body: "To pack, to give to a traveler, or late",
      color: "#60A5FA",
    },
  },
  cashOnDelivery: {
    label: "COD call desk",
    icon: PhoneCall,
    color: "#B45309",
    access: "marketplace",
    menu: "Orders",
    tabs: "Orders",
    desks: ["orders"],
    badge: "cod",
    tile: {
      key: "cod",
      label: "Call COD buyers",
      body: "Confirm Cash on Delivery orders by phone",
      color: "#F5A623",
      urgent: true,
    },
  },
  proxyRequests: {
    label: "Proxy Requests",
    icon: Link2,
    color: "#3B82F6",
    access: "marketplace",
    menu: "Requests & quotes",
    tabs: "Requests & quotes",
    desks: ["japan"],
    badge: "proxy",
    tile: {
      key: "proxy",
      label: "Write proxy quotes",
      body: "New Zem Proxy requests",
      color: "#60A5FA",
    },
  },
  newChatOrder: {
    label: "New order or quote",
    icon: MessageSquarePlus,
    color: "#128C4A",
    access: "marketplace",
    menu: "Requests & quotes",
    tabs: "Requests & quotes",
    desks: ["customers"],
    badge: null,
    tile: null,
  },
  quoteLeads: {
    label: "Quotations",
    icon: FileText,
    color: "#3B82F6",
    access: "marketplace",
    menu: "Requests & quotes",
    tabs: "Requests & quotes",
    desks: ["customers"],
    badge: "quotes",
    tile: {
      key: "quotes",
      label: "New quotations",
      body: "Call or message the customer",
      color: "#60A5FA",
    },
  },
  chatOrders: {
    label: "Chat orders to approve",
    icon: ClipboardCheck,
    color: "#128C4A",
    access: "marketplace",
    menu: "Requests & quotes",
    tabs: "Requests & quotes",
    desks: ["customers"],
    badge: "chatOrders",
    tile: null,
  },
  b2bDesk: {
    label: "B2B desk",
    icon: Building2,
    color: "#D6001C",
    access: "master",
    menu: "Requests & quotes",
    tabs: "Requests & quotes",
    desks: ["money"],
    badge: "enquiries",
    tile: {
      key: "enquiries",
      label: "Answer businesses",
      body: "New enquiries",
      color: "#60A5FA",
    },
  },
  bidRequests: {
    label: "Auction bid requests",
    icon: Gavel,
    color: "#EF4444",
    keywords: "zem bid yahoo mercari max bid deposit japan auction bids",
    access: "marketplace",
    menu: "Auctions",
    tabs: "Auctions",
    desks: ["japan"],
    badge: "bids",
    tile: {
      key: "bids",
      label: "Auction bid requests",
      body: "Yahoo/Mercari bids to place, outbid, refunds",
      color: "#F87171",
      urgent: true,
    },
  },
  auctions: {
    label: "Live Auction lots review",
    icon: ScanSearch,
    color: "#EF4444",
    keywords: "zem auction live auction lots listings moderation auction review",
    access: "marketplace",
    menu: "Auctions",
    tabs: "Auctions",
    desks: ["catalog"],
    badge: "lots",
    tile: {
      key: "lots",
      label: "Review auction lots",
      body: "Lots waiting to go live",
      color: "#F87171",
    },
  },
  inbox: {
    label: "Inbox (all chats + AI)",
    icon: Inbox,
    color: "#0E5C52",
    end: true,
    access: "messenger",
    menu: "Customers",
    tabs: "Customers",
    desks: ["customers"],
    badge: "inbox",
    tile: {
      key: "inbox",
      label: "Answer customers",
      body: "Unread chats, and replies to approve",
      color: "#4ADE80",
      urgent: true,
    },
  },
  customers: {
    label: "Customers",
    icon: Users,
    color: "#2563EB",
    access: "marketplace",
    menu: "Customers",
    tabs: "Customers",
    desks: ["customers"],
    badge: null,
    tile: null,
  },
  reports: {
    label: "Reports",
    icon: ChartColumn,
    color: "#16A34A",
    access: "marketplace",
    menu: "Money",
    tabs: "Money",
    desks: ["money"],
    badge: null,
    tile: null,
  },
  funnel: {
    label: "Sales funnel",
    icon: Filter,
    color: "#2563EB",
    keywords:
      "funnel conversion leak channel chats quotations orders paid delivered messenger whatsapp",
    access: "marketplace",
    menu: "Money",
    tabs: "Money",
    desks: [],
    badge: null,
    tile: null,
  },
  taliKhata: {
    label: "Tali khata (profit & loss)",
    icon: NotebookText,
    color: "#0E5C52",
    access: "master",
    menu: "Money",
    tabs: "Money",
    desks: ["money"],
    badge: null,
    tile: null,
  },
  affiliates: {
    label: "Zem Affiliate",
    icon: Share2,
    color: "#146B52",
    keywords: "affiliate commission share earn partner referral influencer payout",
    access: "marketplace",
    menu: "Money",
    tabs: "Money",
    desks: ["money"],
    badge: "affiliatePayouts",
    tile: {
      key: "affiliatePayouts",
      label: "Pay affiliates",
      body: "Payouts that were asked for",
      color: "#4ADE80",
    },
  },
  wallet: {
    label: "Zem Wallet withdrawals",
    icon: Wallet,
    color: "#B45309",
    keywords:
      "wallet withdraw withdrawal bkash nagad rocket bank zem money zem lite points payout cash out",
    access: "marketplace",
    menu: "Money",
    tabs: "Money",
    desks: ["money"],
    badge: "withdrawals",
    tile: {
      key: "withdrawals",
      label: "Send withdrawals",
      body: "Customers wait for their money",
      color: "#F5A623",
      urgent: true,
    },
  },
  dailyItems: {
    label: "Rudar'u Rovad (Japan items)",
    icon: Sparkles,
    color: "#2563EB",
    access: "products",
    menu: "Catalog",
    tabs: "Catalog & sellers",
    desks: ["japan", "catalog"],
    badge: null,
    tile: null,
  },
  shopProducts: {
    label: "Zem Shop product review",
    icon: PackageSearch,
    color: "#F5B400",
    access: "marketplace",
    menu: "Catalog",
    tabs: "Catalog & sellers",
    desks: ["catalog"],
    badge: "products",
    tile: {
      key: "products",
      label: "Review products",
      body: "Zem Shop listings waiting",
      color: "#FBBF24",
    },
  },
  masterSettings: {
    label: "Master settings",
    icon: SlidersHorizontal,
    color: "#F5B400",
    access: "master",
    menu: "Settings",
    tabs: "Team & settings",
    desks: ["settings"],
    badge: null,
    tile: null,
  },
  returns: {
    label: "Returns",
    icon: Undo2,
    color: "#EF4444",
    access: "master",
    menu: "More orders & money",
    tabs: "Orders",
    desks: ["orders"],
    badge: "returns",
    tile: {
      key: "returns",
      label: "Returns",
      body: "Buyer return requests",
      color: "#F87171",
      urgent: true,
    },
  },
  priceWatch: {
    label: "Price watch",
    icon: Eye,
    color: "#3B82F6",
    access: "marketplace",
    menu: "More orders & money",
    tabs: "Orders",
    desks: ["japan"],
    badge: null,
    tile: null,
  },
  quotations: {
    label: "Create quotation",
    icon: FilePlus2,
    color: "#3B82F6",
    end: true,
    access: "marketplace",
    menu: "More orders & money",
    tabs: null,
    desks: ["customers"],
    badge: null,
    tile: null,
  },
  payouts: {
    label: "Seller Payouts",
    icon: HandCoins,
    color: "#22C55E",
    access: "master",
    menu: "More orders & money",
    tabs: "Money",
    desks: ["money"],
    badge: null,
    tile: {
      key: "payouts",
      label: "Pay sellers",
      body: "Nobody owed right now",
      color: "#4ADE80",
    },
  },
  coupons: {
    label: "Coupons",
    icon: TicketPercent,
    color: "#3B82F6",
    access: "master",
    menu: "More orders & money",
    tabs: "Money",
    desks: ["money"],
    badge: null,
    tile: null,
  },
  analytics: {
    label: "Marketplace Analytics",
    icon: ChartLine,
    access: "marketplace",
    menu: "More orders & money",
    tabs: "Money",
    desks: ["money"],
    badge: null,
    tile: null,
  },
  search: {
    label: "Search everything",
    icon: Search,
    color: "#2563EB",
    access: "marketplace",
    menu: "More orders & money",
    tabs: null,
    desks: ["orders"],
    badge: null,
    tile: null,
  },
  inboxOverview: {
    label: "Inbox overview",
    icon: ChartPie,
    color: "#0E5C52",
    access: "messenger",
    menu: "More customers & inbox",
    tabs: "Customers",
    desks: ["customers"],
    badge: null,
    tile: null,
  },
  inboxKnowledge: {
    label: "AI knowledge book",
    icon: BookOpen,
    color: "#0E5C52",
    access: "messenger",
    menu: "More customers & inbox",
    tabs: "Customers",
    desks: ["customers"],
    badge: "taughtAnswers",
    tile: {
      key: "taughtAnswers",
      label: "Check taught answers",
      body: "Customers get them once you make them live",
      color: "#34D3B4",
    },
  },
  support: {
    label: "Support Tickets",
    icon: LifeBuoy,
    access: "support",
    menu: "More customers & inbox",
    tabs: "Customers",
    desks: ["customers"],
    badge: "tickets",
    tile: {
      key: "tickets",
      label: "Support tickets",
      body: "Open tickets",
      color: "#F87171",
      urgent: true,
    },
  },
  moderation: {
    label: "Reviews, Q&A & alerts",
    icon: MessageCircleQuestionMark,
    color: "#F5B400",
    access: "marketplace",
    menu: "More customers & inbox",
    tabs: "Customers",
    desks: ["customers"],
    badge: "v4questions",
    tile: null,
  },
  productRequests: {
    label: "Product Requests",
    icon: PackagePlus,
    access: "requests",
    menu: "More customers & inbox",
    tabs: "Requests & quotes",
    desks: ["customers"],
    badge: null,
    tile: null,
  },
  chats: {
    label: "Messages (website chat)",
    icon: MessageCircle,
    access: "chats",
    menu: "More customers & inbox",
    tabs: "Customers",
    desks: ["customers"],
    badge: "chats",
    tile: {
      key: "chats",
      label: "Unread messages",
      body: "Website chat",
      color: "#60A5FA",
    },
  },
  messenger: {
    label: "Messenger Inbox (old)",
    icon: MessagesSquare,
    access: "messenger",
    menu: "More customers & inbox",
    tabs: null,
    desks: ["customers"],
    badge: null,
    tile: null,
  },
  sellerApplications: {
    label: "Seller Applications",
    icon: UserPlus,
    color: "#F5B400",
    access: "marketplace",
    menu: "Sellers",
    tabs: "Catalog & sellers",
    desks: ["catalog"],
    badge: "sellers",
    tile: {
      key: "sellers",
      label: "Approve sellers",
      body: "New seller applications",
      color: "#FBBF24",
    },
  },
  sellerStores: {
    label: "Seller Stores",
    icon: Store,
    access: "marketplace",
    menu: "Sellers",
    tabs: "Catalog & sellers",
    desks: ["catalog"],
    badge: "stores",
    tile: {
      key: "stores",
      label: "Review store pages",
      body: "Seller storefronts to publish",
      color: "#F5A623",
    },
  },
  sellerHealth: {
    label: "Seller Health",
    icon: HeartPulse,
    color: "#DC2626",
    access: "marketplace",
    menu: "Sellers",
    tabs: "Catalog & sellers",
    desks: ["catalog"],
    badge: null,
    tile: null,
  },
  banners: {
    label: "Hero banners",
    icon: GalleryHorizontal,
    access: "hero",
    menu: "Website & marketing",
    tabs: "Website & marketing",
    desks: ["catalog"],
    badge: null,
    tile: null,
  },
  marketing: {
    label: "Marketing",
    icon: Megaphone,
    access: "marketing",
    menu: "Website & marketing",
    tabs: "Website & marketing",
    desks: ["catalog"],
    badge: null,
    tile: null,
  },
  stories: {
    label: "Customer stories",
    icon: Quote,
    keywords: "reviews video testimonials delivered blog trust",
    access: "marketing",
    menu: "Website & marketing",
    tabs: "Website & marketing",
    desks: ["catalog"],
    badge: null,
    tile: null,
  },
  social: {
    label: "Social Media",
    icon: ThumbsUp,
    access: "social",
    menu: "Website & marketing",
    tabs: "Website & marketing",
    desks: ["catalog"],
    badge: null,
    tile: null,
  },
  notifications: {
    label: "Push & Notifications",
    icon: BellRing,
    access: "master",
    menu: "Website & marketing",
    tabs: "Website & marketing",
    desks: ["settings"],
    badge: null,
    tile: null,
  },
  team: {
    label: "Team",
    icon: UsersRound,
    access: "master",
    menu: "Team & system",
    tabs: "Team & settings",
    desks: ["settings"],
    badge: null,
    tile: null,
  },
  admins: {
    label: "Admin Access",
    icon: ShieldCheck,
    access: "master",
    menu: "Team & system",
    tabs: "Team & settings",
    desks: ["settings"],
    badge: null,
    tile: null,
  },
  teamActivity: {
    label: "Team Activity",
    icon: Activity,
    access: "master",
    menu: "Team & system",
    tabs: "Team & settings",
    desks: ["settings"],
    badge: null,
    tile: null,
  },
  myWorkspace: {
    label: "My Workspace",
    icon: Briefcase,
    access: "active member",
    menu: "Team & system",
    tabs: "Team & settings",
    desks: ["settings"],
    badge: null,
    tile: null,
  },
  pricingTiers: {
    label: "Pricing & Tiers",
    icon: Tags,
    access: "pricing",
    menu: "Team & system",
    tabs: "Team & settings",
    desks: ["settings"],
    badge: null,
    tile: null,
  },
  settings: {
    label: "Settings",
    icon: Settings,
    access: "master",
    menu: "Team & system",
    tabs: "Team & settings",
    desks: ["settings"],
    badge: null,
    tile: null,
  },
  auditLogs: {
    label: "Audit Logs",
    icon: ScrollText,
    access: "master",
    menu: "Team & system",
    tabs: "Team & settings",
    desks: ["settings"],
    badge: null,
    tile: null,
  },
  activityLog: {
    label: "Activity Log",
    icon: History,
    access: "master",
    menu: "Team & system",
    tabs: "Team & settings",
    desks: ["settings"],
    badge: null,
    tile: null,
  },
  users: {
    label: "Users (old list)",
    icon: User,
    access: "master",
    menu: "Older tools",
    tabs: null,
    desks: ["settings"],
    badge: null,
    tile: null,
  },
  reviews: {
    label: "Picks reviews & questions (old)",
    icon: Star,
    access: "reviews",
    menu: "Older tools",
    tabs: null,
    desks: ["settings"],
    badge: "questions",
    tile: {
      key: "questions",
      label: "Product questions",
      body: "Q&A waiting for an answer",
      color: "#94A3B8",
      icon: MessageCircleQuestionMark,
    },
  },
  olderShopOrders: {
    label: "Old Shop Orders",
    icon: Archive,
    access: "master",
    menu: "Older tools",
    tabs: null,
    desks: ["settings"],
    badge: null,
    tile: null,
  },
  olderOrders: {
    label: "Zemora Picks Orders (old)",
    icon: ShoppingBag,
    access: "orders",
    menu: "Older tools",
    tabs: null,
    desks: ["settings"],
    badge: "olderOrders",
    tile: {
      key: "olderOrders",
      label: "Orders by older links",
      body: "To confirm, or with a payment to check",
      color: "#94A3B8",
    },
  },
  olderQuotations: {
    label: "Old quotation builder (old prices)",
    icon: Calculator,
    access: "quotations",
    menu: "Older tools",
    tabs: null,
    desks: ["settings"],
    badge: null,
    tile: null,
  },
};

/** They need the same rights as the page that links to them. */
const INNER_PAGES: Record<InnerPage, { path: string; of: ConsolePage }> = {
  order: { path: consolePaths.order(":id"), of: "orders" },
  customer: { path: consolePaths.customer(":key"), of: "customers" },
  quotation: { path: consolePaths.quotation(":id"), of: "quotations" },
  olderProducts: { path: consolePaths.olderProducts, of: "dailyItems" },
};

/**
 * `Object.hasOwn` looks only at the table's own keys, so an inherited name such as “toString”
 * isn't taken for a page, as it would be with the `in` operator. The return type also narrows
 * `page` for the compiler. After true it may be used as a key of `INNER_PAGES`, and after false it
 * is known to be a console page with an entry in `PAGES`. The table must therefore hold inner
 * pages only; its `Record` type sees to that.
 */
const isInner = (page: LoadedPage): page is InnerPage => Object.hasOwn(INNER_PAGES, page);

/** A page with its address, for the navigation. */
export type NavRow = PageInfo & { key: ConsolePage; path: string };

/**
 * Makes a new object for each call, but a shallow one: `desks`, `badge` and `tile` are still those
 * of `PAGES`, so a row must not be changed in place. `key` and `path` come after the spread and
 * would win over fields of the same name. The path is known to be a string, because addresses that
 * are functions have been sorted out as inner pages. For “returns”, the row has the label
 * “Returns”, the right “master” and the path `consolePaths.returns`.
 */
const rowOf = (key: ConsolePage): NavRow => ({ ...PAGES[key], key, path: consolePaths[key] });

/**
 * Built once, when the module loads. `Object.keys` gives these names in the order they are
 * written, so the order of entries in `PAGES` is the order of the rows, and moving an entry moves
 * its row. The cast is needed because `Object.keys` returns plain strings; it holds because the
 * `Record` type lets the table have console pages only. `b2bDesk` is among the rows, although it
 * isn't loaded as a page of its own. Inner pages are not, since they have no label, icon or menu.
 */
export const NAV_ROWS = (Object.keys(PAGES) as ConsolePage[]).map(rowOf);

/** Address of a page, and who may open it. */
export function routeOf(page: LoadedPage): { path: string; access: PageAccess } {
  // The row has more fields than the return type names, so callers can count on `path` and
  // `access` only. For “toBuy” these are `consolePaths.toBuy` and “marketplace”.
  if (!isInner(page)) return rowOf(page);
  // For `order`, `customer` and `quotation`, this path is a pattern and not an address to link to:
  // it was made by passing “:id” or “:key” where a link passes a real value. Building it with the
  // same function keeps route and links in step when an address changes.
  const { path, of } = INNER_PAGES[page];
  // The right is looked up in the parent's entry and not stored a second time, so the two can't
  // drift apart. “order” leads to `orders` and gives “marketplace”; “olderProducts” leads to
  // `dailyItems` and gives “products”. An inner page that needs a stricter right than its parent
  // can't be expressed this way and would need a field of its own in `INNER_PAGES`.
  return { path, access: PAGES[of].access };
}
