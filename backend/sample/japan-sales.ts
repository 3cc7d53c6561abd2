import { auctionOrderInput, japanSaleFields } from "../../src/auction/auction-order";
import { asNumber, asRecord } from "../../src/lib/records";
import { DAY_MS } from "../../src/lib/time";
import { newOrderFields } from "../../src/order/new-order";
import type { OrderStatus } from "../../src/order/status";
import { type Plain, Time } from "../platform/values";
import { lived, SHOP_PACE, sampleId } from "./order-life";
import { SHOPPERS } from "./sales";

type Sale = {
  title: string;
  sellerId: string;
  amountBdt: number;
  daysAgo: number;
  status: OrderStatus;
  payout?: "checked";
  deliveryOffer?: "free" | "part";
  /** What the way to Bangladesh has cost the seller. */
  sellerDeliveryJpy?: number;
};

const KENTA = "sample-seller-japan-1";
const AIKO = "sample-seller-japan-2";

/** Lots that sellers in Japan have sold, and haven't been paid for. */
const SALES: Sale[] = [
  {
    ...{ title: "Edo Kiriko Sake Cups, Pair", sellerId: KENTA, amountBdt: 9_400 },
    ...{ daysAgo: 1, status: "confirmed" },
  },
  {
    ...{ title: "Kokeshi Dolls, Set of Three", sellerId: KENTA, amountBdt: 5_200 },
    ...{ daysAgo: 5, status: "shipped", deliveryOffer: "part" },
  },
  {
    ...{ title: "Nambu Iron Kettle", sellerId: KENTA, amountBdt: 14_800 },
    ...{ daysAgo: 9, status: "in_transit", payout: "checked" },
    ...{ deliveryOffer: "free", sellerDeliveryJpy: 3_100 },
  },
  {
    ...{ title: "Record Player, Restored", sellerId: AIKO, amountBdt: 22_500 },
    ...{ daysAgo: 16, status: "delivered", payout: "checked" },
  },
];

function orderOf(sale: Sale, place: number): [string, Plain] {
  const { title, sellerId, amountBdt, daysAgo, status, deliveryOffer = "winner" } = sale;
  const id = sampleId(`japan sale ${title}`);
  const { userId, recipientName, phone, street, district } = SHOPPERS[place] ?? {};
  const at = Date.now() - daysAgo * DAY_MS;
  const lot = { id, title, category: "Antiques & Collectibles", sellerId };
  const japan = { rate: 0.82, deliveryOffer } as Parameters<typeof japanSaleFields>[0]["japan"];
  const fields = newOrderFields(
    auctionOrderInput(lot, { bidderId: String(userId), amountBdt }),
    id,
    null,
    at,
  );
  const { japanSale, ...pending } = japanSaleFields({ japan }, asNumber(fields.sellerPayoutBdt));
  const { payout = "", sellerDeliveryJpy } = sale;
  const order = {
    ...fields,
    ...{ buyerName: recipientName, buyerPhone: phone, buyerAddress: `${street}, ${district}` },
    ...{ createdAt: new Time(at), updatedAt: new Time(at) },
    ...(sellerDeliveryJpy === undefined && pending),
    japanSale: {
      ...asRecord(japanSale),
      payout,
      ...(sellerDeliveryJpy !== undefined && { sellerDeliveryJpy }),
    },
  };
  const parcel = lived(order, status, SHOP_PACE);
  const tracking = {
    ...asRecord(parcel.tracking),
    carrierName: "Yamato",
    trackingNumber: "482913370164",
  };
  return [`v4Orders/${id}`, { ...parcel, ...(parcel.tracking ? { tracking } : {}) }];
}

/** Lots of sellers in Japan, and where one of the two is paid; keyed by document path. */
export const japanSaleDocuments: Record<string, Plain> = {
  ...Object.fromEntries(SALES.map(orderOf)),
  [`v4SellerBankJp/${KENTA}`]: {
    ...{ kind: "bank", bankName: "ぜむ銀行", bankCode: "", branchName: "本店", branchCode: "001" },
    ...{ accountType: "futsu", accountNumber: "0412567", holderKana: "モリ ケンタ" },
    ...{ yuchoKigo: "", yuchoBango: "", updatedAt: new Time(Date.now() - 40 * DAY_MS) },
  },
};
