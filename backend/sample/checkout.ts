/*
 * Produces the data that surrounds a checkout: delivery addresses, the shop's payment details,
 * coupons and incoming payments. Small builders each return a path with its document, and
 * checkoutDocuments joins the pairs into one record. Because the path is the key, two entries with
 * the same path would leave just the later one. Coupon expiry and payment times move with the
 * current time, whereas creation dates are fixed.
 */
import { DAY_MS, HOUR_MS } from "../../src/lib/time";
import type { ReportMethod } from "../../src/order/payment-methods";
import type { Coupon } from "../../src/shop/coupon";
import { type Plain, Time } from "../platform/values";
import { sampleOrderId } from "./order-progress";
import { PEOPLE } from "./people";

/**
 * Read once, so that coupon expiries and payment ages are measured from the same moment.
 */
const now = Date.now();
/**
 * A fixed date keeps the creation times of addresses, coupons and settings the same from run to
 * run.
 */
const opened = new Time("2026-03-14T04:30:00Z");
const times = { createdAt: opened, updatedAt: opened };

/**
 * The recipient is separate from the owner of the address. The parents' address passes the
 * customer with another name, so it stays under her user id while the parcel goes to somebody
 * else.
 */
const address = (
  id: string,
  { uid, name, phone }: { uid: string; name: string; phone: string },
  fields: { label: string; street: string; area: string; district: string; postalCode?: string },
  isDefault: boolean,
): [string, Plain] => [
  `v4Addresses/${id}`,
  { id, userId: uid, recipientName: name, phone, ...fields, isDefault, ...times },
];

/**
 * The address ids are exported constants, so that other sample data can point at an address
 * without repeating the text of its id.
 */
export const HOME_ADDRESS = "sample-address-home";
export const PARENTS_ADDRESS = "sample-address-parents";
export const RAFIQ_ADDRESS = "sample-address-rafiq";

/**
 * Leaves out what coupon() fills in by itself. The expiry is given as a number of days and stored
 * as a Time in expiresAt, not as expiresAtMs.
 */
type SampleCoupon = Omit<Coupon, "id" | "active" | "createdAt" | "expiresAtMs"> & {
  /** Days from now; negative for an expired coupon. */
  expiresIn?: number;
};

/**
 * The order of the spreads matters. The minimum of 0 comes first, so WELCOME200 replaces it with
 * 2,000 and BEAUTY15 keeps it. "active" comes after the fields, so EID25 is stored as active too,
 * and only its expiry, 30 days in the past, marks it as over. Without expiresIn no expiry is
 * stored; 0 has the same effect, because it is falsy.
 */
const coupon = ({ expiresIn, ...fields }: SampleCoupon): [string, Plain] => {
  // WELCOME200 becomes sample-coupon-welcome200. Codes that differ only in case would share an id
  // and overwrite each other.
  const id = `sample-coupon-${fields.code.toLowerCase()}`;
  return [
    `v4Coupons/${id}`,
    {
      id,
      minSubtotalBdt: 0,
      ...fields,
      active: true,
      ...(expiresIn && { expiresAt: new Time(now + expiresIn * DAY_MS) }),
      ...times,
    },
  ];
};

/** Payments that arrived after their orders had been cancelled or paid. */
export const LATE_PAYMENTS = [
  { checkout: "paid too late", ref: "9BX4T20PWQ", amountBdt: 5_420, daysAgo: 1 },
  { checkout: "paid twice", ref: "9BX7M31KLA", amountBdt: 800, daysAgo: 1.2 },
] as const;

/**
 * A payment counts as matched as soon as it names an order. The two single payments name none and
 * are unmatched; the late ones name the first order of their checkout and are matched. Late
 * payments give their age in days, so 1.2 days arrives here as 28.8 hours. The channel and the
 * transaction id together form the document id and must be unique as a pair.
 */
const payment = (
  channel: ReportMethod,
  trxId: string,
  amountBdt: number,
  hoursAgo: number,
  sender: string,
  orderIds: string[] = [],
): [string, Plain] => [
  `incomingPayments/${channel}-${trxId}`,
  {
    channel,
    trxId,
    amountBdt,
    sender,
    atMs: now - hoursAgo * HOUR_MS,
    matched: orderIds.length > 0,
    orderIds,
    createdAt: new Time(now - hoursAgo * HOUR_MS),
  },
];

/** Addresses, payment methods, coupons, and payments without a matching report. */
export const checkoutDocuments: Record<string, Plain> = Object.fromEntries([
  address(
    HOME_ADDRESS,
    PEOPLE.customer,
    {
      label: "Home",
      street: "House 12, Road 5",
      area: "Dhanmondi",
      district: "Dhaka",
      postalCode: "1205",
    },
    true,
  ),
  address(
    PARENTS_ADDRESS,
    { ...PEOPLE.customer, name: "মোছাঃ রোকেয়া বেগম" },
    {
      label: "Parents",
      street: "স্টেশন রোড, পুরোনো পোস্ট অফিসের পাশে",
      area: "শ্রীমঙ্গল",
      district: "Sylhet",
    },
    false,
  ),
  address(
    RAFIQ_ADDRESS,
    PEOPLE.otherCustomer,
    {
      label: "Office",
      street: "Agrabad Commercial Area, 4th floor",
      area: "Double Mooring",
      district: "Chittagong",
      postalCode: "4100",
    },
    true,
  ),

  [
    "config/orderSettings",
    {
      bkashNumber: "01811555010",
      bankDetails: {
        bankName: "Padma Meghna Bank",
        accountName: "Zemora Trading",
        accountNumber: "1051 2200 4471",
        branch: "Uttara",
      },
      updatedAt: opened,
    },
  ],

  coupon({
    code: "WELCOME200",
    sellerId: null,
    scope: "platform",
    title: "৳200 off your order",
    discountType: "fixed",
    value: 200,
    minSubtotalBdt: 2_000,
    perUserLimit: 1,
    isPublic: true,
    usedCount: 214,
  }),
  coupon({
    code: "BEAUTY15",
    sellerId: null,
    scope: "category",
    title: "Beauty week — 15% off",
    discountType: "percent",
    value: 15,
    maxDiscountBdt: 500,
    categories: ["Health & Beauty"],
    isPublic: true,
    usedCount: 61,
    expiresIn: 12,
  }),
  coupon({
    code: "TANVIR10",
    sellerId: PEOPLE.seller.uid,
    scope: "seller",
    title: "10% off everything in the store",
    discountType: "percent",
    value: 10,
    maxDiscountBdt: 1_000,
    isPublic: true,
    usedCount: 18,
  }),
  coupon({
    code: "TEATIME",
    sellerId: PEOPLE.homeSeller.uid,
    scope: "seller",
    title: "Buy 3, save ৳150",
    discountType: "fixed",
    value: 150,
    minQuantity: 3,
    isPublic: true,
    usedCount: 7,
  }),
  coupon({
    code: "FRIENDS500",
    sellerId: null,
    scope: "platform",
    title: "",
    discountType: "fixed",
    value: 500,
    minSubtotalBdt: 5_000,
    isPublic: false,
    usedCount: 3,
  }),
  coupon({
    code: "EID25",
    sellerId: null,
    scope: "platform",
    title: "Eid sale",
    discountType: "percent",
    value: 25,
    isPublic: true,
    usedCount: 940,
    expiresIn: -30,
  }),

  payment("bkash", "9BXA5RN2CD", 1_450, 2, PEOPLE.customer.phone),
  payment("nagad", "73QK2M9P", 980, 5, "01911778899"),
  ...LATE_PAYMENTS.map(({ checkout, ref, amountBdt, daysAgo }) =>
    payment("bkash", ref, amountBdt, 24 * daysAgo, PEOPLE.otherCustomer.phone, [
      sampleOrderId(checkout, 0),
    ]),
  ),
]);
