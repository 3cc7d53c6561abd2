import type { Refusal } from "../lib/result";
import type { Sentence } from "../lib/sentence";
import type { SellerCondition } from "./daily-item";
import type { LiveAuctionView } from "./live-auction";

export type JapanOrderLine = {
  key: string;
  /** The id of an item listed by staff. Otherwise the URL of its page in Japan identifies it. */
  pickId?: string;
  url?: string;
  quantity: number;
  /** The price that the customer saw. It is only compared, never charged. */
  seenPriceBdt: number;
  /** The selected options. */
  note?: string;
};

export type JapanOrderRequest = {
  lines: JapanOrderLine[];
  buyer: { name: string; phone: string; address: string; email?: string };
  /** True when the customer has accepted the changed prices. */
  acceptChanges: boolean;
  couponCode?: string;
  /** Stays the same for every retry of an order. */
  requestId?: string;
};

/** Either all lines are ordered, or none is and the lists give the reasons. */
export type JapanOrderResult = {
  ok: boolean;
  /** One for each line. */
  orderIds: string[];
  /** The ordered lines. A repeated request returns those of the first attempt. */
  orderedKeys?: string[];
  /** True when that first attempt had different content. */
  isEarlier?: boolean;
  soldOut: { key: string; title: string }[];
  /** Items that staff must price or confirm first. */
  needTeam: { key: string; title: string; why: Sentence }[];
  changed: { key: string; title: string; wasBdt: number; nowBdt: number }[];
  couponError?: Sentence;
};

/** The fields of a line that coupons depend on. */
export type JapanCouponLine = { key: string; payBdt: number; feeBdt: number; quantity: number };

/** The discount is deducted from Zemora's fee. */
export type JapanCouponResult =
  { ok: true; code: string; title?: string; discountBdt: number } | Refusal;

/** The result of checking an item's page in Japan. */
export type JapanItemCheck = {
  /** "unknown" when the page can't be read. */
  state: "available" | "sold" | "unknown";
  /** The status of a listed item. Only "available" can be bought. */
  status?: string;
  checkedAtMs: number;
  /** The stock by option value, such as "24.5 cm". */
  sizes?: Record<string, "in" | "out" | "unknown">;
  /** Whether the price changed since the last check. */
  priceChanged: boolean;
  previousPriceJpy?: number;
  conditions: SellerCondition[];
};

export type PriceWatchAction = "status" | "watch" | "unwatch";

export type PickOperations = {
  /** Checks a listed item by id, any other by link. */
  checkJapanItem: (item: { pickId?: string; url?: string }) => JapanItemCheck;
  /** Turns an email alert for a lower price of a listed item on or off. */
  priceWatch: (alert: { action: PriceWatchAction; itemId: string }) => { watching: boolean };
  liveAuctionPick: (item: { pickId: string }) => LiveAuctionView;
  orderJapanItems: (request: JapanOrderRequest) => JapanOrderResult;
  previewJapanCoupon: (basket: { code: string; lines: JapanCouponLine[] }) => JapanCouponResult;
};
