import { DAY_MS } from "../../src/lib/time";
import { newOrderFields } from "../../src/order/new-order";
import { proxyOrderInput } from "../../src/order/proxy-order";
import type { OrderStatus } from "../../src/order/status";
import { compareDelivery } from "../../src/order/weigh-in";
import type { PricingCategory } from "../../src/pricing/categories";
import { DEFAULT_FX_RATE } from "../../src/pricing/customer-rate";
import { MASTER_PRICING_DEFAULTS } from "../../src/pricing/master-pricing";
import { priceProxyLine } from "../../src/pricing/proxy-pricing";
import { weighedDeliveryBdt } from "../../src/pricing/weighed-delivery";
import { type Plain, Time } from "../platform/values";
import { advanceSampleOrder, PROXY_PACE, sampleId } from "./order-progress";
import { PEOPLE } from "./people";
import { SHOPPERS } from "./sales";

type Parcel = {
  photo: string;
  title: string;
  shop: string;
  category: PricingCategory;
  priceJpy: number;
  status: OrderStatus;
  /** How long the parcel has had this status. */
  days: number;
  /** The measured weight; missing until the parcel is weighed. */
  kg?: number;
  /** Status of the extra charge for its weight. */
  extra?: "reported" | "paid" | "waived";
  /** The courier, and the number of the flight or consignment. */
  carrier?: [name: string, number: string];
  /** Half of the price isn't paid yet. */
  isAdvance?: true;
};

const rate = DEFAULT_FX_RATE.effectiveRate;
const pricing = MASTER_PRICING_DEFAULTS;
const by = PEOPLE.staff.name;

const KARIM: Parcel["carrier"] = ["Traveler: Karim Uddin", "BG377"];
const SHILA: Parcel["carrier"] = ["Traveler: Shila Akter", "MH113"];

/** Other customers' parcels, at every step between Japan and their door. */
const PARCELS: Parcel[] = [
  {
    photo: "telescope",
    title: "Refractor telescope, 70 mm",
    shop: "Mercari",
    category: "default",
    priceJpy: 14_800,
    status: "processing",
    days: 1,
  },
  {
    photo: "teapot",
    title: "Tokoname clay teapot, 300 ml",
    shop: "Rakuten",
    category: "kitchenware",
    priceJpy: 6_200,
    status: "processing",
    days: 0.2,
  },
  {
    photo: "handbag",
    title: "Leather handbag, hand-stitched",
    shop: "Mercari",
    category: "bags",
    priceJpy: 18_500,
    status: "processing",
    days: 4,
    kg: 2.05,
  },
  {
    photo: "sneakers-grey",
    title: "Running shoes, 26.5 cm",
    shop: "Rakuten",
    category: "shoes",
    priceJpy: 9_800,
    status: "processing",
    days: 1,
    kg: 1.3,
  },
  {
    photo: "rally-car",
    title: "Radio-controlled rally car, 1:10",
    shop: "Yahoo! Auctions",
    category: "toys",
    priceJpy: 21_000,
    status: "processing",
    days: 2,
    kg: 2.9,
  },
  {
    photo: "rice-cooker",
    title: "Rice cooker, 5 cups, 220 V",
    shop: "Amazon Japan",
    category: "home_appliance",
    priceJpy: 24_800,
    status: "ready_to_ship",
    days: 8,
    kg: 3.6,
    extra: "reported",
  },
  {
    photo: "film-camera",
    title: "Film camera with 50 mm lens",
    shop: "Mercari",
    category: "camera_body",
    priceJpy: 28_000,
    status: "ready_to_ship",
    days: 2,
    kg: 1.1,
    isAdvance: true,
  },
  {
    photo: "wooden-blocks",
    title: "Wooden blocks, 60 pieces",
    shop: "Rakuten",
    category: "toys",
    priceJpy: 5_400,
    status: "ready_to_ship",
    days: 1,
    kg: 2.4,
    extra: "paid",
  },
  {
    photo: "keyboard",
    title: "Mechanical keyboard, Japanese layout",
    shop: "Amazon Japan",
    category: "pc_parts",
    priceJpy: 16_900,
    status: "shipped",
    days: 6,
    kg: 1.2,
    carrier: KARIM,
    extra: "waived",
  },
  {
    photo: "brush-pens",
    title: "Brush pens, set of 12",
    shop: "Rakuten",
    category: "stationery",
    priceJpy: 3_200,
    status: "shipped",
    days: 6,
    kg: 0.25,
    carrier: KARIM,
  },
  {
    photo: "scarf",
    title: "Silk scarf, indigo",
    shop: "Mercari",
    category: "fashion",
    priceJpy: 7_700,
    status: "shipped",
    days: 1,
    kg: 0.5,
    carrier: SHILA,
  },
  {
    photo: "kendama",
    title: "Kendama, beech wood",
    shop: "Rakuten",
    category: "toys",
    priceJpy: 2_900,
    status: "in_transit",
    days: 2,
    kg: 2,
    isAdvance: true,
    carrier: ["Pathao", "DA281125KQ7F"],
  },
  {
    photo: "perfume",
    title: "Eau de parfum, yuzu, 50 ml",
    shop: "Rakuten",
    category: "perfume",
    priceJpy: 8_800,
    status: "in_transit",
    days: 6,
    kg: 1,
    carrier: ["Sundarban Courier", "SB-774120"],
  },
  {
    photo: "manga-set",
    title: "Manga, volumes 1 to 12",
    shop: "Mercari",
    category: "books",
    priceJpy: 4_600,
    status: "delivered",
    days: 3,
    kg: 0.5,
    carrier: ["Steadfast", "SF-5520931"],
  },
];

/** The measured weight and the extra charge for it. */
function weighInOf(
  { photo, category, priceJpy, kg = 0, extra }: Parcel,
  quotedBdt: number,
  at: Time,
) {
  const quoted = { category, unitJpy: priceJpy, quantity: 1, rate, quotedBdt };
  const realDeliveryBdt = weighedDeliveryBdt(pricing, quoted, kg);
  const { outcome, amountBdt } = compareDelivery(quotedBdt, realDeliveryBdt);
  const report = { method: "bkash", trxId: "9HB4KM27QX" };
  const isCredit = outcome === "credit";
  return {
    trackingPhotos: [{ url: `/images/products/${photo}.webp`, stage: "weighed", caption: "" }],
    weighIn: {
      at,
      weightKg: kg,
      chargedKg: kg,
      byName: by,
      outcome,
      amountBdt,
      quotedDeliveryBdt: quotedBdt,
      realDeliveryBdt,
      creditStatus: isCredit ? "credited" : "",
      extraStatus: outcome === "extra" ? (extra ?? "due") : "",
      ...(extra === "reported" && { extraReport: report, extraTrxIds: [report.trxId] }),
      ...(extra === "paid" && { extraPaidBdt: amountBdt }),
    },
    ...(isCredit && {
      refunds: [{ at, amountBdt, mode: "wallet", reason: "Lighter than estimated", by }],
      refundedBdt: amountBdt,
    }),
  };
}

function documentsOf(parcel: Parcel, place: number): [string, Plain][] {
  const { photo, title, shop, category, priceJpy, status, days, kg, carrier, isAdvance } = parcel;
  const shopper = SHOPPERS[place % SHOPPERS.length] ?? {};
  const id = sampleId(`parcel ${photo}`);
  const line = priceProxyLine(pricing, { priceJpy, quantity: 1, category, source: shop }, rate);
  if (!line) throw new Error(`"${title}" has no price`);
  // The parcel is received and weighed in Japan between two of its statuses.
  const arrivedAt = new Time(Date.now() - (status === "processing" ? days : days + 2) * DAY_MS);
  const way = status === "processing" ? 8 * DAY_MS : (PROXY_PACE[status] ?? 0);
  const createdAt = new Time(Date.now() - days * DAY_MS - way);
  const shippingBdt = line.deliveryBdt ?? 0;
  const subtotalBdt = line.itemBdt + line.feeBdt + shippingBdt;
  const request: Plain = {
    id,
    buyerId: shopper.userId,
    buyerName: shopper.recipientName,
    buyerPhone: shopper.phone,
    buyerAddress: [shopper.street, shopper.area, shopper.district].join(", "),
    productTitle: title,
    productUrl: "",
    imageUrl: `/images/products/${photo}.webp`,
    marketplace: shop,
    jpyPrice: priceJpy,
    quantity: 1,
    pricingCategory: category,
    productCostBdt: line.itemBdt,
    feeBdt: line.feeBdt,
    shippingBdt,
    subtotalBdt,
    status: "accepted",
    orderId: id,
    createdAt,
    updatedAt: createdAt,
  };
  const times = { createdAt, updatedAt: createdAt };
  const fields = newOrderFields(proxyOrderInput(id, request), id, null, createdAt.toMillis());
  const order = advanceSampleOrder({ ...fields, ...times }, status, PROXY_PACE, {
    japanArrivedAt: arrivedAt,
    purchaseApproval: { by: PEOPLE.staff.uid, byName: by, at: createdAt },
    japanPurchase: { at: createdAt },
    ...(kg && weighInOf(parcel, shippingBdt, arrivedAt)),
    ...(isAdvance && { paidBdt: Math.ceil(subtotalBdt / 2) }),
  });
  const [carrierName, trackingNumber] = carrier ?? [];
  const tracking = carrier && { ...(order.tracking as Plain), carrierName, trackingNumber };
  return [
    [`v4ProxyRequests/${id}`, request],
    [`v4Orders/${id}`, { ...order, ...(tracking && { tracking }) }],
    [`v4OrderStaffNotes/${id}`, { purchaseJpy: priceJpy }],
  ];
}

/** Parcels from Japan that the team works on. */
export const parcelDocuments: Record<string, Plain> = Object.fromEntries(
  PARCELS.flatMap(documentsOf),
);
