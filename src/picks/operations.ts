import type { Refusal } from "../lib/result";
import type { Sentence } from "../lib/sentence";
import type { SellerCondition } from "./daily-item";
import type { LiveAuctionView } from "./live-auction";

/** One line of the Japan cart. */
export type JapanOrderLine = {
  key: string;
  /** An item that staff have listed; else its page in Japan. */
  pickId?: string;
  url?: string;
  quantity: number;
  /** What the customer read as the line's price. It is compared, never charged. */
  seenPriceBdt: number;
  /** The options that the customer chose. */
  note?: string;
};

export type JapanOrderRequest = {
  lines: JapanOrderLine[];
  buyer: { name: string; phone: string; address: string; email?: string };
  /** The customer has read of a change and orders at the new prices. */
  acceptChanges: boolean;
  couponCode?: string;
  /** The same for every retry of one order. */
  requestId?: string;
};

/** All lines become orders, or none does and the lists say why. */
export type JapanOrderResult = {
  ok: boolean;
  /** One for each line. */
  orderIds: string[];
  /** The lines that were ordered: a repeated request is answered with what its first try carried. */
  orderedKeys?: string[];
  /** That first try wanted something else. */
  isEarlier?: boolean;
  soldOut: { key: string; title: string }[];
  /** Staff have to price or confirm these first. */
  needTeam: { key: string; title: string; why: Sentence }[];
  changed: { key: string; title: string; wasBdt: number; nowBdt: number }[];
  couponError?: Sentence;
};

/** What a coupon looks at of a line. */
export type JapanCouponLine = { key: string; payBdt: number; feeBdt: number; quantity: number };

/** The discount comes off the service's fee. */
export type JapanCouponResult =
  { ok: true; code: string; title?: string; discountBdt: number } | Refusal;

/** What the page of an item in Japan says now. */
export type JapanItemCheck = {
  /** "unknown" when the page can't be read. */
  state: "available" | "sold" | "unknown";
  /** Of a listed item; all but "available" can't be bought. */
  status?: string;
  checkedAtMs: number;
  /** Stock by the value of an option, such as "24.5 cm". */
  sizes?: Record<string, "in" | "out" | "unknown">;
  /** Since the item was last looked at here. */
  priceChanged: boolean;
  previousPriceJpy?: number;
  conditions: SellerCondition[];
};

export type PriceWatchAction = "status" | "watch" | "unwatch";

export type PickOperations = {
  /** By the id of a listed item, or by the link of any other. */
  checkJapanItem: (item: { pickId?: string; url?: string }) => JapanItemCheck;
  /** A letter to the signed-in user when a listed item gets cheaper. */
  priceWatch: (alert: { action: PriceWatchAction; itemId: string }) => { watching: boolean };
  liveAuctionPick: (item: { pickId: string }) => LiveAuctionView;
  orderJapanItems: (request: JapanOrderRequest) => JapanOrderResult;
  previewJapanCoupon: (basket: { code: string; lines: JapanCouponLine[] }) => JapanCouponResult;
};
