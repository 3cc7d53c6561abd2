import type { SingleSellerBuyers } from "../order/single-seller-buyers";
import type {
  AffiliateAccount,
  AffiliateApplication,
  AffiliateStatus,
  PayoutMethod,
} from "./account";
import type { AffiliateConfig } from "./affiliate-config";
import type { AffiliateEarning } from "./earnings";
import type { AffiliatePayout } from "./payouts";

/** An affiliate's code, the label they gave the link, and the short link that was followed. */
export type ReferralClick = { code: string; tag?: string; link?: string };

/** A short link of an affiliate's own. */
export type AffiliateShortLink = {
  id: string;
  shortUrl: string;
  /** Where it leads on the site. */
  path: string;
  kind: LinkTargetKind;
  title: string;
  tag: string;
  clicks: number;
  createdAtMs: number;
};

export type LinkTargetKind = "product" | "category" | "page";

export type AffiliateDayStat = {
  /** In Bangladesh, "YYYY-MM-DD". */
  day: string;
  clicks: number;
  orders: number;
  earnedBdt: number;
};

/** A key of the partner API, without its secret. */
export type AffiliateApiKeyInfo = {
  id: string;
  name: string;
  last4: string;
  createdAtMs: number;
  /** 0 for one that was never used. */
  lastUsedAtMs: number;
};

export type AffiliateTagClicks = { tag: string; clicks: number };

/** What pages ask that need no more than whether somebody is an affiliate, and the rates. */
export type AffiliateFacts = {
  /** Null for a member who has never applied. */
  affiliate: AffiliateAccount | null;
  config: AffiliateConfig;
  /** Percent, for each product key that was asked for. */
  rates: Record<string, number>;
};

/** All that an affiliate's own page shows; each list in the order in which it is shown. */
export type AffiliateMeResult = AffiliateFacts & {
  /** Of the last 60 days, without those on which nothing happened. */
  daily: AffiliateDayStat[];
  commissions: AffiliateEarning[];
  payouts: AffiliatePayout[];
  links: AffiliateShortLink[];
  tags: AffiliateTagClicks[];
  apiKeys: AffiliateApiKeyInfo[];
};

/** A product that a search for links has found. */
export type LinkProductHit = {
  /** "shop:" or "pick:" and its id. */
  key: string;
  type: "shop" | "pick";
  title: string;
  imageUrl: string;
  /** 0 where there is no price yet. */
  priceBdt: number;
  inStock: boolean;
  /** On the site. */
  url: string;
  /** What the caller earns by it. */
  commissionPct: number;
};

export type LinkRequest =
  | { action: "create"; url: string; tag: string; title: string }
  | { action: "delete"; id: string }
  | { action: "search"; q: string; type: "all" | LinkProductHit["type"] };

/** A percentage of one product's own. */
export type ProductRate = {
  /** The product's key. */
  key: string;
  pct: number;
  title: string;
  imageUrl: string;
  /** Who has set it. */
  by: string;
  updatedAtMs: number;
};

/** All of the programme, as its desk shows it. */
export type AffiliateOverview = {
  affiliates: (AffiliateAccount & { uid: string; email: string; createdAtMs: number })[];
  payouts: (AffiliatePayout & {
    name: string;
    /** Told while it waits. */
    newCustomersShop: SingleSellerBuyers | null;
  })[];
  rates: ProductRate[];
  commissions: (AffiliateEarning & { affiliateUid: string; code: string })[];
  config: AffiliateConfig;
};

export type AffiliateDeskRequest =
  | { action: "overview" }
  /** `seen` is the status that stood on the page: a colleague may have decided since. */
  | { action: "approve"; uid: string; seen?: AffiliateStatus }
  | { action: "pause"; uid: string }
  | { action: "resume"; uid: string }
  | { action: "reject"; uid: string; reason: string }
  | { action: "setApi"; uid: string; on: boolean }
  /** With `before`, the rate as the form had read it, a colleague's newer one isn't replaced. */
  | { action: "setRate"; key: string; pct: number; before?: number }
  | { action: "removeRate"; key: string }
  /** Of settings that stood `before`, only the differences are written. */
  | { action: "setConfig"; config: AffiliateConfig; before?: AffiliateConfig }
  | { action: "payoutPaid"; payoutId: string; trxId: string }
  | { action: "payoutReject"; payoutId: string; reason: string };

export type AffiliateOperations = {
  /** Counts a click. */
  affiliateClick: (click: ReferralClick) => void;
  /** Ties the signed-in user to a click; without its time, to one of this moment. */
  affiliateTouch: (click: ReferralClick & { atMs?: number }) => void;
  /** Asks to join, or changes what a member had told `before`. */
  affiliateApply: (application: AffiliateApplication & { before?: AffiliateApplication }) => {
    applied: true;
  };
  /** A brief answer has no lists. */
  affiliateMe: (request: {
    productKeys: string[];
    brief: boolean;
  }) => AffiliateFacts | AffiliateMeResult;
  affiliateLinks: (
    request: LinkRequest,
  ) => { link: AffiliateShortLink } | { items: LinkProductHit[] } | { deleted: true };
  /** A new key is told this once only. */
  affiliateApiKey: (
    request: { action: "create"; name: string } | { action: "revoke"; id: string },
  ) => { key: string } | { revoked: true };
  /** Takes out all that is ready. */
  affiliateWithdraw: (request: { method: PayoutMethod }) => { amountBdt: number };
  affiliateAdmin: (request: AffiliateDeskRequest) => AffiliateOverview | { done: true };
};
