/*
 * Builds sample documents for older shop requests, keyed by their shopOrders path. Each table row
 * gives an id code, an age in days, a status, an item and extra fields. Those extras are combined
 * from small shared records, so a request that is further along carries more of them. The rows
 * become documents once, when the module loads. A row's position also picks its customer and
 * whether it has a customerId, so moving or inserting a row changes both for the rows after it.
 */
import type { ShopRequestStatus } from "../../src/older/shop-request";
import type { Plain } from "../platform/values";
import { daysAgo } from "./days-ago";
import { PEOPLE } from "./people";

const { customer, otherCustomer } = PEOPLE;

/**
 * Only this delivery record sets bdDeliveryMethod; requests to the other two destinations go
 * without that field.
 */
const HOME = {
  deliveryMethod: "redx",
  bdDeliveryMethod: "courier_dhaka",
  deliveryDistrict: "Dhaka",
  deliveryCity: "Mirpur",
  deliveryAddress: "House 12, Road 4, Mirpur 10",
};
const SYLHET = {
  deliveryMethod: "pathao",
  deliveryDistrict: "Sylhet",
  deliveryCity: "Sylhet",
  deliveryAddress: "Zindabazar, beside the post office",
};
/**
 * Has no address fields, and the rows that use it pass 0 to quoted as their bdDeliveryBDT.
 */
const OFFICE = { deliveryMethod: "collect" };

/**
 * Works out a quote from a yen price and two costs in taka. For example, quoted(9_000, 900, 120)
 * gives an item price of 7,200, a fee of 720 and a total of 8,940. The yen argument repeats the
 * price in the row's item, so change both together.
 */
const quoted = (yen: number, carrierFeeBDT: number, bdDeliveryBDT: number): Plain => {
  const exchangeRate = 0.8;
  const itemBdt = yen * exchangeRate;
  // A tenth of the item price alone, before carrier and delivery costs. It must agree with the
  // "10%" text in the nested quote.
  const zemoraFeeBDT = itemBdt / 10;
  const totalBDT = itemBdt + zemoraFeeBDT + carrierFeeBDT + bdDeliveryBDT;
  // The sums are stored both flat and inside quote, under different names. The carrier fee is only
  // in the nested part, so the flat amounts alone don't add up to totalAmountBdt.
  return {
    quotedPriceJpy: yen,
    quotedPriceBdt: itemBdt,
    exchangeRate,
    zemoraFeeBdt: zemoraFeeBDT,
    deliveryFeeBdt: bdDeliveryBDT,
    totalAmountBdt: totalBDT,
    quoteNotes: null,
    quote: {
      exchangeRate,
      itemPriceJPY: yen,
      japanShippingJPY: 0,
      carrierFeeBDT,
      zemoraFeeBDT,
      zemoraFeePercent: "10%",
      bdDeliveryBDT,
      customsBDT: 0,
      totalBDT,
      notes: "",
      validUntil: "2026-12-31",
      estimatedDelivery: "25-30 days",
    },
  };
};
/**
 * Used by the rows from payment_confirmed onward, but not by the cancelled one.
 */
const paid = { paymentMethod: "bkash", paymentNumber: "01711000001", paymentTransactionId: "8KQ2" };
/**
 * Joins the rows once a traveler is assigned.
 */
const carried = { travelerName: "Kamrul Hasan", travelerPhone: "090-1234-5678" };
/**
 * Needed only from out_for_delivery onward.
 */
const sent = { courierName: "redx", trackingNumber: "RX-4471902" };

type Asked = [
  code: string,
  days: number,
  status: ShopRequestStatus,
  item: [name: string, category: string, yen: number],
  more: Plain,
];

/** One request in each state. Customers type the first letters of its id. */
const ASKED: Asked[] = [
  [
    "K7Q2M9XA",
    1,
    "pending_quote",
    ["Noise-cancelling headphones", "Headphones / Audio", 32_000],
    HOME,
  ],
  ["B4T8W1ZC", 2, "pending_quote", ["Mirrorless camera body", "Camera", 148_000], SYLHET],
  [
    "R9D3H6LE",
    4,
    "quote_sent",
    ["Fountain pen", "Other Items", 9_000],
    { ...HOME, ...quoted(9_000, 900, 120) },
  ],
  [
    "T1N5V8PG",
    6,
    "payment_pending",
    ["Rice cooker", "Other Items", 18_000],
    { ...SYLHET, ...quoted(18_000, 2_500, 250) },
  ],
  [
    "W6F2J4SK",
    9,
    "payment_confirmed",
    ["Running watch", "Smartwatch", 41_000],
    { ...HOME, ...quoted(41_000, 1_500, 120), ...paid },
  ],
  [
    "Y3C7X5NM",
    11,
    "finding_traveler",
    ["Film camera", "Camera", 26_000],
    { ...OFFICE, ...quoted(26_000, 2_500, 0), ...paid },
  ],
  [
    "A8G1Z9RQ",
    14,
    "traveler_assigned",
    ["Tea kettle", "Other Items", 7_000],
    { ...HOME, ...quoted(7_000, 1_200, 120), ...paid, ...carried },
  ],
  [
    "D5L4P2TU",
    18,
    "item_purchased",
    ["Chef’s knife", "Other Items", 15_000],
    { ...HOME, ...quoted(15_000, 1_500, 120), ...paid, ...carried },
  ],
  [
    "F2S9K7VW",
    24,
    "in_transit",
    ["Handheld console", "Other Items", 33_000],
    { ...SYLHET, ...quoted(33_000, 2_500, 250), ...paid, ...carried },
  ],
  [
    "H6U3B8XY",
    29,
    "arrived_at_hub",
    ["Skincare set", "Other Items", 12_000],
    { ...OFFICE, ...quoted(12_000, 1_000, 0), ...paid, ...carried },
  ],
  [
    "J1W5E4ZB",
    33,
    "out_for_delivery",
    ["Model train", "Other Items", 21_000],
    { ...HOME, ...quoted(21_000, 1_800, 120), ...paid, ...carried, ...sent },
  ],
  [
    "L9Y2G6CD",
    41,
    "delivered",
    ["School bag", "Other Items", 24_000],
    { ...HOME, ...quoted(24_000, 2_000, 120), ...paid, ...carried, ...sent },
  ],
  [
    "N4A7I3EF",
    70,
    "completed",
    ["Electric shaver", "Other Items", 13_000],
    { ...SYLHET, ...quoted(13_000, 1_000, 250), ...paid, ...carried, ...sent },
  ],
  ["P8C1M5GH", 52, "cancelled", ["Gaming laptop", "Laptop", 189_000], HOME],
];

/** Requests to travellers from before Zem Proxy. Every other one is from a guest. */
export const olderRequestDocuments: Record<string, Plain> = Object.fromEntries(
  ASKED.map(([code, days, status, [productName, itemCategory, yen], more], at) => {
    // Positions 2, 5, 8 and 11 go to the other customer. Odd positions get no customerId, so
    // position 5 has that customer's name and phone but no link to the account.
    const { uid, name, phone, email } = at % 3 === 2 ? otherCustomer : customer;
    // The code comes first in the document id and must be unique, or a later row would replace an
    // earlier one.
    return [
      `shopOrders/${code}SampleRequest`,
      {
        customerName: name,
        customerPhone: phone,
        customerEmail: email,
        ...(at % 2 === 0 && { customerId: uid }),
        productName,
        itemCategory,
        productDescription: "New, in its box",
        productLink: `https://shop.example/items/${code.toLowerCase()}`,
        estimatedPriceJpy: yen,
        isHighValue: yen > 100_000,
        status,
        estimatedDelivery: { min: 25, max: 30 },
        createdAt: daysAgo(days),
        ...more,
      },
    ];
  }),
);
