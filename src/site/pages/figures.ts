import {
  LITE_SEND_DAILY_MAX_BDT,
  LITE_SEND_MIN_BDT,
  POINTS_TIER_BDT,
  pointsRatePercent,
  REFERRAL_REWARD_MONEY_BDT,
  REFERRAL_WELCOME_LITE_BDT,
  WITHDRAW_MAX_BDT,
  WITHDRAW_MIN_BDT,
} from "../../account/wallet-rules";
import { AFFILIATE_CONFIG_DEFAULTS } from "../../affiliate/affiliate-config";
import { AUCTION_EXTENSION_MINUTES } from "../../auction/auction-schedule";
import { formatTaka, formatYen } from "../../lib/money";
import { DAY_MS, MINUTE_MS } from "../../lib/time";
import { AUCTION_PAYMENT_WINDOW_MS } from "../../order/delivery-details";
import { SHOP_DELIVERY_DAYS } from "../../order/delivery-estimate";
import { REFUND_BANK_DAYS } from "../../order/refunds-due";
import {
  MAX_RETURN_PHOTOS,
  RETURN_WINDOW_DAYS,
  SELLER_RETURN_ANSWER_DAYS,
} from "../../order/return-window";
import { MIN_WEIGHT_DIFFERENCE_BDT } from "../../order/weigh-in";
import { SOLD_PICK_VISIBLE_DAYS } from "../../picks/daily-item";
import { JAPAN_DAYS } from "../../picks/japan-delivery";
import { BID_CUTOFF_MS } from "../../pricing/bid-pricing";
import { PROXY_FEE_RANGE } from "../../pricing/fee-rate";
import { MASTER_PRICING_DEFAULTS } from "../../pricing/master-pricing";
import {
  CATEGORY_COMMISSION_RATES,
  DEFAULT_COMMISSION_RATE,
  ZERO_COMMISSION_MONTHS,
} from "../../pricing/seller-commission";
import { MAX_AUTO_QUOTE_JPY, MAX_REQUEST_ITEMS } from "../../proxy/request";
import { PAYOUT_WORKING_DAYS } from "../../seller/payout";

const { shop } = MASTER_PRICING_DEFAULTS;
const { minFeeBdt, auctionFeePct, specialFeePct } = MASTER_PRICING_DEFAULTS.proxy;
const commissions = [...Object.values(CATEGORY_COMMISSION_RATES), DEFAULT_COMMISSION_RATE].map(
  (rate) => rate * 100,
);
const affiliate = AFFILIATE_CONFIG_DEFAULTS;

/**
 * Every figure that the information pages promise, formatted for use in a text. Figures come from
 * the business rules; those without a rule are set here. Names contain the unit. For Bengali use
 * `toBengaliDigits(delivery.japanDays)`.
 */
export const FIGURES = {
  delivery: {
    /** For products in Bangladesh, after the payment is confirmed. */
    shopDays: SHOP_DELIVERY_DAYS.join("–"),
    japanDays: JAPAN_DAYS.join("–"),
    /** For a parcel from Japan after its arrival in Dhaka. */
    insideDhakaDays: "1–2",
    outsideDhakaDays: "2–5",
    /** For sellers in Bangladesh. Prices of items from Japan include delivery. */
    insideDhaka: formatTaka(shop.deliveryInsideDhakaBdt),
    outsideDhaka: formatTaka(shop.deliveryOutsideDhakaBdt),
    /**
     * After a failed delivery: the time to agree on a new date, and until the parcel goes to the
     * office.
     */
    newTimeHours: 24,
    keptDays: 7,
  },
  proxy: {
    /** Depends on the kind of item. */
    fee: PROXY_FEE_RANGE,
    leastFee: formatTaka(minFeeBdt),
    cosmeticsFee: `${specialFeePct.cosmetics[0]}%`,
    /** For auctions and flea markets. */
    auctionFee: `${auctionFeePct}%`,
    items: MAX_REQUEST_ITEMS,
    /** Smaller differences between the estimated and real delivery price are ignored. */
    weightDifference: formatTaka(MIN_WEIGHT_DIFFERENCE_BDT),
    /** The limit for all items of a request together. Above it, staff set the price. */
    mostValue: formatYen(MAX_AUTO_QUOTE_JPY),
  },
  /** Limits for customs declarations. */
  customs: { declaredJewelry: formatYen(200_000) },
  returns: {
    askDays: RETURN_WINDOW_DAYS,
    sellerDays: SELLER_RETURN_ANSWER_DAYS,
    photos: MAX_RETURN_PHOTOS,
    refundBusinessDays: REFUND_BANK_DAYS,
    /** The time for reviewing a decision again. */
    reviewBusinessDays: 5,
  },
  auction: {
    payDays: AUCTION_PAYMENT_WINDOW_MS / DAY_MS,
    extensionMinutes: AUCTION_EXTENSION_MINUTES,
  },
  zemBid: {
    /** The time before the end of the auction in Japan. */
    closesMinutes: BID_CUTOFF_MS / MINUTE_MS,
    leaderMinutes: 5,
    depositBackHours: 24,
  },
  wallet: {
    points: `${pointsRatePercent(0)}%`,
    laterPoints: `${pointsRatePercent(POINTS_TIER_BDT)}%`,
    /** With Indian digit grouping, as used in Bangladesh. */
    pointsTier: `৳${POINTS_TIER_BDT.toLocaleString("en-IN")}`,
    leastWithdrawal: formatTaka(WITHDRAW_MIN_BDT),
    mostWithdrawal: formatTaka(WITHDRAW_MAX_BDT),
    withdrawalWorkingDays: "1–2",
    leastGift: formatTaka(LITE_SEND_MIN_BDT),
    mostGifts: formatTaka(LITE_SEND_DAILY_MAX_BDT),
    welcome: formatTaka(REFERRAL_WELCOME_LITE_BDT),
    referral: formatTaka(REFERRAL_REWARD_MONEY_BDT),
  },
  affiliate: {
    clickDays: affiliate.windowDays,
    holdDays: affiliate.holdDays,
    leastPayout: formatTaka(affiliate.minPayoutBdt),
    mostPerItem: formatTaka(affiliate.capPerItemBdt),
    newCustomer: formatTaka(affiliate.newCustomerBonusBdt),
  },
  selling: {
    freeMonths: ZERO_COMMISSION_MONTHS,
    firstCommission: "0%",
    leastCommission: `${Math.min(...commissions)}%`,
    mostCommission: `${Math.max(...commissions)}%`,
    /** For products that need a manual check. */
    reviewHours: 24,
    payoutWorkingDays: PAYOUT_WORKING_DAYS,
  },
  picks: { soldOutDays: SOLD_PICK_VISIBLE_DAYS },
  contact: {
    japanHours: "Mon–Fri, 9am–6pm JST",
    dhakaHours: "Sat–Thu, 10am–8pm BST",
    /** On working days. */
    answerHours: 2,
    latestAnswerHours: 24,
    dataDeletionDays: 30,
  },
};
