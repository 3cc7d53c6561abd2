/*
 * Builds sold auction lots of two sellers in Japan, together with the winners' orders, the
 * sellers' profiles and one bank account. Each sale goes through the order functions in steps: the
 * winning bid becomes an order, the delivery terms of the lot add the money fields, and the result
 * is advanced to the status of the sale. The lot is written last, from the same terms, price and
 * time. A lot and its order share one id.
 */
import { ZEM_LOGISTICS_METHOD } from "../../src/auction/auction-listing";
import { auctionOrderInput, japanSaleFields } from "../../src/auction/auction-order";
import { DEFAULT_BIDDER_LIMITS } from "../../src/auction/bidder-limits";
import type { JapanLotDetails } from "../../src/auction/japan-lot";
import { asRecord } from "../../src/lib/records";
import { DAY_MS } from "../../src/lib/time";
import { newOrderFields } from "../../src/order/new-order";
import type { OrderStatus } from "../../src/order/status";
import { MASTER_PRICING_DEFAULTS } from "../../src/pricing/master-pricing";
import { type Plain, Time } from "../platform/values";
import { advanceSampleOrder, SHOP_PACE, sampleId } from "./order-progress";
import { SHOPPERS } from "./sales";

type Sale = {
  title: string;
  sellerId: string;
  amountBdt: number;
  daysAgo: number;
  status: OrderStatus;
  /**
   * Left out, it is stored as an empty text in the order's japanSale.
   */
  payout?: "checked";
  /** How the item gets to Bangladesh, and who pays for that. */
  way: Pick<JapanLotDetails, "itemKind" | "weightKg"> & Partial<JapanLotDetails>;
};

const SHOTA = "sample-seller-japan-1";
const AIKO = "sample-seller-japan-2";

/**
 * An approved seller's account, as a path and its data. The contact fields are empty but present.
 */
const profileOf = (uid: string, fullName: string): [string, Plain] => [
  `v4Users/${uid}`,
  {
    uid,
    fullName,
    email: "",
    phone: "",
    whatsapp: "",
    address: "",
    role: "seller",
    isSellerApproved: true,
    sellerApplicationStatus: "approved",
  },
];

/** Lots that sellers in Japan have sold but haven't been paid for. */
const SALES: Sale[] = [
  {
    title: "Edo Kiriko Sake Cups, Pair",
    sellerId: SHOTA,
    amountBdt: 9_400,
    daysAgo: 1,
    status: "confirmed",
    way: { itemKind: "kitchenware", weightKg: 0.8 },
  },
  {
    title: "Folding Phone of 2004, Boxed",
    sellerId: SHOTA,
    amountBdt: 5_200,
    daysAgo: 5,
    status: "shipped",
    way: { itemKind: "mobile", weightKg: 0.4, deliveryOffer: "part", sellerCoversJpy: 1_000 },
  },
  {
    title: "Nambu Iron Kettle",
    sellerId: SHOTA,
    amountBdt: 14_800,
    daysAgo: 9,
    status: "in_transit",
    payout: "checked",
    way: { itemKind: "kitchenware", weightKg: 1.9, deliveryOffer: "free" },
  },
  {
    title: "Record Player, Restored",
    sellerId: AIKO,
    amountBdt: 22_500,
    daysAgo: 16,
    status: "delivered",
    payout: "checked",
    way: { itemKind: "audio", weightKg: 4.5 },
  },
];

/** The lot and its winner's order. */
function documentsOf(sale: Sale, place: number): [string, Plain][] {
  const { title, sellerId, amountBdt, daysAgo, status, payout = "", way } = sale;
  // The title is the seed of the id, so titles must differ. Two sales with the same title would
  // get the same paths, and the later one would replace the earlier.
  const id = sampleId(`japan sale ${title}`);
  // Takes the shopper at the same place and doesn't start over at the end of the list. SALES must
  // not be longer than SHOPPERS, or the bidder's id would become the text "undefined".
  const { userId, recipientName, phone, street, district } = SHOPPERS[place] ?? {};
  const at = Date.now() - daysAgo * DAY_MS;
  const lot = { id, title, category: "Antiques & Collectibles", sellerId, shipDays: "3-7" };
  const input = auctionOrderInput(lot, { bidderId: String(userId), amountBdt });
  const fields = newOrderFields(input, id, null, at);
  // The way of the sale is spread last and replaces these defaults. The kettle ends with the offer
  // "free", the phone with "part" and 1,000 yen from the seller, and the other two keep "winner".
  const japan = {
    rate: 0.82,
    startingBidJpy: 1_000,
    buyNowJpy: null,
    prefecture: "Tokyo",
    deliveryOffer: "winner" as const,
    sellerCoversJpy: null,
    ...way,
  };
  // Needs both the delivery terms and the order fields. Below, payout is merged into the japanSale
  // that comes from here, so that its other values are kept.
  const money = japanSaleFields({ japan }, fields, MASTER_PRICING_DEFAULTS);
  const parcel = advanceSampleOrder(
    {
      ...fields,
      ...money,
      japanSale: { ...asRecord(money.japanSale), payout },
      buyerName: recipientName,
      buyerPhone: phone,
      buyerAddress: `${street}, ${district}`,
      createdAt: new Time(at),
      updatedAt: new Time(at),
    },
    status,
    SHOP_PACE,
  );
  const carrier = { carrierName: "Yamato", trackingNumber: "482913370164" };
  // The carrier and number are added only when advancing the order has given it tracking.
  // Otherwise null makes the spread below add nothing, and an order that hasn't been sent gets no
  // tracking from here.
  const tracking = parcel.tracking ? { ...asRecord(parcel.tracking), ...carrier } : null;
  // The lot closed and was sold at the moment its order was placed, and was listed 3 days earlier.
  // The starting bid of 820 is the 1,000 yen above at the rate of 0.82, so a change of either has
  // to be repeated here.
  const sold: Plain = {
    title,
    category: lot.category,
    sellerId,
    japan,
    location: "Japan",
    status: "sold",
    images: [],
    shippingMethod: ZEM_LOGISTICS_METHOD,
    bidderLimits: DEFAULT_BIDDER_LIMITS,
    currentBidderId: String(userId),
    currentBidBdt: amountBdt,
    finalPriceBdt: amountBdt,
    startingBidBdt: 820,
    bidCount: 1,
    closesAt: new Time(at),
    soldAt: new Time(at),
    createdAt: new Time(at - 3 * DAY_MS),
    updatedAt: new Time(at),
  };
  return [
    [`v4AuctionListings/${id}`, sold],
    [`v4Orders/${id}`, { ...parcel, ...(tracking && { tracking }) }],
  ];
}

/** Lots of sellers in Japan, and the bank details of one of the two. */
export const japanSaleDocuments: Record<string, Plain> = {
  ...Object.fromEntries([
    ...SALES.flatMap(documentsOf),
    profileOf(SHOTA, "Shota Yamada"),
    profileOf(AIKO, "Aiko Fujii"),
  ]),
  [`v4SellerBankJp/${SHOTA}`]: {
    kind: "bank",
    bankName: "ぜむ銀行",
    bankCode: "",
    branchName: "本店",
    branchCode: "001",
    accountType: "futsu",
    accountNumber: "0412567",
    holderKana: "ヤマダ ショウタ",
    yuchoKigo: "",
    yuchoBango: "",
    updatedAt: new Time(Date.now() - 40 * DAY_MS),
  },
};
