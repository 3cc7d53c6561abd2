import {
  BadgeCheck,
  Banknote,
  Boxes,
  Gavel,
  Link2,
  type LucideIcon,
  PackageCheck,
  PackageSearch,
  Truck,
  Zap,
} from "lucide-react";
import { auctionPaths, proxyPaths, shopPaths } from "../../base/paths";
import type { ServiceKind } from "../../base/services";
import { SEND_NAMES_LISTED } from "../../order/send-names.built";
import { SERVICE_HOSTS } from "../../platform/settings";

type ServiceHomeContent = {
  label: string;
  /** Name of the service's own host. */
  host: string;
  h1: string;
  sub: string;
  /** Of the search box. */
  placeholder: string;
  listTitle: string;
  listHref: string;
  listCta: string;
  /** Stands in the place of the list while there is nothing in it. */
  listEmpty: string;
  seoTitle: string;
  seoDesc: string;
  points: { icon: LucideIcon; title: string; body: string }[];
  steps: { title: string; body: string }[];
  quickSearches: string[];
};

const hostOf = (service: ServiceKind): string => new URL(SERVICE_HOSTS[service]).host;

export const SERVICE_HOME_CONTENT: Record<ServiceKind, ServiceHomeContent> = {
  shop: {
    label: "Zem Shop",
    host: hostOf("shop"),
    h1: "Japanese products in stock in Bangladesh",
    sub: "Original Japanese skincare, electronics, cameras, watches and more — already in Bangladesh, from Zemora-verified sellers. Pay in Taka.",
    placeholder: "Search Japanese products in stock — brand, model, item",
    listTitle: "New in Zem Shop",
    listHref: shopPaths.home,
    listCta: "All Zem Shop products",
    listEmpty:
      "New Zem Shop products are on the way. Search above, or ask Zemora to buy it from Japan.",
    seoTitle: "Zem Shop — Japanese Products in Ready Stock in Bangladesh | Zemora",
    seoDesc:
      "Shop genuine Japanese skincare, electronics, cameras, watches, fashion, toys and more — in ready stock in Bangladesh, from Zemora-verified sellers. Pay in Taka, delivered within Bangladesh.",
    points: [
      { icon: Boxes, title: "Ready stock", body: "Already in Bangladesh" },
      { icon: BadgeCheck, title: "Verified sellers", body: "Checked by Zemora" },
      { icon: Banknote, title: "Pay in Taka", body: SEND_NAMES_LISTED },
    ],
    steps: [
      { title: "Find it", body: "Search or browse products already in Bangladesh." },
      {
        title: "Order and pay in Taka",
        body: "The price you see is the price you pay for the item.",
      },
      {
        title: "Delivered in Bangladesh",
        body: "The seller sends it to your address and you can track it.",
      },
    ],
    quickSearches: ["Skincare", "Seiko", "Casio", "Camera", "Rice cooker", "Anime"],
  },
  proxy: {
    label: "Zem Proxy",
    host: hostOf("proxy"),
    h1: "Buy anything from Japan, priced in Taka",
    sub: "Paste a link from Mercari, Rakuten, Yahoo! Auctions or Amazon Japan — or pick from the Zem Proxy shop. The price includes the item, delivery from Japan to your home and the Zemora fee.",
    placeholder: "Paste a Japanese shop link, or search the Zem Proxy shop",
    listTitle: "Zem Proxy shop — priced to your door",
    listHref: proxyPaths.picks,
    listCta: "All Zem Proxy shop items",
    listEmpty: "Paste any Japanese shop link above — Zemora prices it to your door.",
    seoTitle: "Zem Proxy — Buy from Japan, Delivered to Bangladesh | Zemora",
    seoDesc:
      "Paste a link from Mercari, Rakuten, Yahoo! Auctions or Amazon Japan and get the full price in Taka — item, delivery to your home in Bangladesh and the Zemora fee. Or buy from the Zem Proxy shop.",
    points: [
      { icon: Link2, title: "Any Japanese shop", body: "Paste the link" },
      { icon: PackageSearch, title: "Checked in Japan", body: "Weighed and photographed" },
      { icon: Truck, title: "To your door", body: "About 25–30 days" },
    ],
    steps: [
      {
        title: "Paste a link or pick an item",
        body: "From any Japanese shop, or from the Zem Proxy shop below.",
      },
      {
        title: "Get the full price in Taka",
        body: "Item, Japan to Bangladesh delivery and the Zemora fee — before you pay.",
      },
      {
        title: "Zemora buys and delivers",
        body: "Checked at the Zemora Japan office, then sent to your home.",
      },
    ],
    quickSearches: ["Mercari", "Rakuten", "Sneakers", "Lens", "Nintendo", "Watch"],
  },
  auction: {
    label: "Zem Auction",
    host: hostOf("auction"),
    h1: "Bid on Japanese items from Bangladesh",
    sub: "Bid on real lots on Zem Auction, or bid on Yahoo! Auctions and Mercari with Zem Bid. Automatic bidding, and delivery to Bangladesh.",
    placeholder: "Search open lots — brand, model, item",
    listTitle: "Open lots",
    listHref: auctionPaths.home,
    listCta: "All open lots",
    listEmpty:
      "No lots are open right now. Zem Bid can bid on Yahoo! Auctions and Mercari for you.",
    seoTitle: "Zem Auction — Bid on Japanese Lots from Bangladesh | Zemora",
    seoDesc:
      "Bid on real items from Japan on Zem Auction, or on Yahoo! Auctions and Mercari with Zem Bid — automatic bidding, delivered to Bangladesh.",
    points: [
      { icon: Gavel, title: "Real lots", body: "Open for bids now" },
      { icon: Zap, title: "Automatic bidding", body: "Set your top price" },
      { icon: PackageCheck, title: "To Bangladesh", body: "Delivered by Zemora" },
    ],
    steps: [
      {
        title: "Find a lot",
        body: "Search open lots, or send a Yahoo! Auctions / Mercari link to Zem Bid.",
      },
      { title: "Set your top bid", body: "Zemora bids for you up to your limit." },
      {
        title: "Win and receive it",
        body: "Pay in Taka and get it delivered to Bangladesh.",
      },
    ],
    quickSearches: ["Camera", "Watch", "Lens", "Game", "Figure", "Bag"],
  },
};
