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

/** A click on an affiliate's link: the affiliate's code, the tag and the short link. */
export type ReferralClick = { code: string; tag?: string; link?: string };

/** An affiliate's short link. */
export type AffiliateShortLink = {
  id: string;
  shortUrl: string;
  /** The target on this site. */
  path: string;
  kind: LinkTargetKind;
  title: string;
  tag: string;
  clicks: number;
  createdAtMs: number;
};

export type LinkTargetKind = "product" | "category" | "page";

export type AffiliateDayStat = {
  /** The date in Bangladesh, as "YYYY-MM-DD". */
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
  /** 0 when it was never used. */
  lastUsedAtMs: number;
};

export type AffiliateTagClicks = { tag: string; clicks: number };

/** The data for pages that only need the affiliate's status and the rates. */
export type AffiliateFacts = {
  /** Null for users who never applied. */
  affiliate: AffiliateAccount | null;
  config: AffiliateConfig;
  /** Percentages by product key, for the requested products. */
  rates: Record<string, number>;
};

/** The data of the affiliate's dashboard, with all lists in display order. */
export type AffiliateMeResult = AffiliateFacts & {
  /** The last 60 days, without days that have no activity. */
  daily: AffiliateDayStat[];
  commissions: AffiliateEarning[];
  payouts: AffiliatePayout[];
  links: AffiliateShortLink[];
  tags: AffiliateTagClicks[];
  apiKeys: AffiliateApiKeyInfo[];
};

/** A product found by a search for link targets. */
export type LinkProductHit = {
  /** "shop:" or "pick:" followed by the id. */
  key: string;
  type: "shop" | "pick";
  title: string;
  imageUrl: string;
  /** 0 when there is no price. */
  priceBdt: number;
  inStock: boolean;
  /** The product's page on this site. */
  url: string;
  /** The caller's commission for the product. */
  commissionPct: number;
};

export type LinkRequest =
  | { action: "create"; url: string; tag: string; title: string }
  | { action: "delete"; id: string }
  | { action: "search"; q: string; type: "all" | LinkProductHit["type"] };

/** A separate rate for one product. */
export type ProductRate = {
  /** The product's key. */
  key: string;
  pct: number;
  title: string;
  imageUrl: string;
  /** The staff member who set it. */
  by: string;
  updatedAtMs: number;
};

/** The data of the programme's staff desk. */
export type AffiliateOverview = {
  affiliates: (AffiliateAccount & { uid: string; email: string; createdAtMs: number })[];
  payouts: (AffiliatePayout & {
    name: string;
    /**
     * A warning for pending payouts: the seller that most of the referred customers bought from.
     */
    newCustomersShop: SingleSellerBuyers | null;
  })[];
  rates: ProductRate[];
  commissions: (AffiliateEarning & { affiliateUid: string; code: string })[];
  config: AffiliateConfig;
};

export type AffiliateDeskRequest =
  | { action: "overview" }
  /** `seen` is the displayed status, because a colleague may have decided since. */
  | { action: "approve"; uid: string; seen?: AffiliateStatus }
  | { action: "pause"; uid: string }
  | { action: "resume"; uid: string }
  | { action: "reject"; uid: string; reason: string }
  | { action: "setApi"; uid: string; on: boolean }
  /** With `before`, the rate as the form had read it, a colleague's newer one isn't replaced. */
  | { action: "setRate"; key: string; pct: number; before?: number | null }
  | { action: "removeRate"; key: string }
  /** With `before`, only the changed settings are written. */
  | { action: "setConfig"; config: AffiliateConfig; before?: AffiliateConfig }
  | { action: "payoutPaid"; payoutId: string; trxId: string }
  | { action: "payoutReject"; payoutId: string; reason: string };

export type AffiliateOperations = {
  /** Counts a click. */
  affiliateClick: (click: ReferralClick) => void;
  /** Assigns the signed-in user to a click. Without a time, the click counts as made now. */
  affiliateTouch: (click: ReferralClick & { atMs?: number }) => void;
  /** Sends an application. With `before`, only the changed details are written. */
  affiliateApply: (application: AffiliateApplication & { before?: AffiliateApplication }) => {
    applied: true;
  };
  /** A short answer leaves the lists out. */
  affiliateMe: (request: {
    productKeys: string[];
    brief: boolean;
  }) => AffiliateFacts | AffiliateMeResult;
  affiliateLinks: (
    request: LinkRequest,
  ) => { link: AffiliateShortLink } | { items: LinkProductHit[] } | { deleted: true };
  /** Returns a new key's secret. It can't be read again later. */
  affiliateApiKey: (
    request: { action: "create"; name: string } | { action: "revoke"; id: string },
  ) => { key: string } | { revoked: true };
  /** Withdraws all available earnings. */
  affiliateWithdraw: (request: { method: PayoutMethod }) => { amountBdt: number };
  affiliateAdmin: (request: AffiliateDeskRequest) => AffiliateOverview | { done: true };
};
