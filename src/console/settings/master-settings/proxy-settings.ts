/*
 * Describes number settings of the proxy prices as plain data: the path of each value, its label,
 * and the note and units drawn around its field. NumberRows and FeePairRows turn such lists into
 * form rows. setting-names.ts takes in every export of this module to find labels by path, so each
 * export must be a list of items with a path and a label.
 */
import type { FeePairSetting, NumberSetting } from "./SettingRow";

/**
 * The first value is the price limit that the fields of FEE_PAIRS mean by "up to the limit" and
 * "over the limit". It is in Yen, while the minimum fee is in Taka.
 */
export const FEE_LIMITS: NumberSetting[] = [
  {
    path: "proxy.highValueJpy",
    label: "Expensive item limit",
    note: "One unit above this counts as expensive.",
    before: "¥",
  },
  { path: "proxy.minFeeBdt", label: "Minimum fee", before: "৳" },
];

/**
 * Each path leads to a pair of percentages and not to one number, so these need FeePairRows. The
 * pairs come from two groups in the prices, feePct and specialFeePct.
 */
export const FEE_PAIRS: FeePairSetting[] = [
  {
    path: "proxy.feePct.everyday",
    label: "Everyday items",
    note: "Fashion, toys, books, kitchen…",
  },
  {
    path: "proxy.feePct.electronics",
    label: "Electronics",
    note: "Phones, cameras, headphones, appliances",
  },
  { path: "proxy.feePct.value", label: "Cards, jewellery, luxury bags" },
  { path: "proxy.specialFeePct.cosmetics", label: "Cosmetics" },
  { path: "proxy.specialFeePct.watch", label: "Watches" },
  { path: "proxy.specialFeePct.laptop", label: "Laptops / Macs" },
  {
    path: "proxy.specialFeePct.default",
    label: "Other items",
    note: "Anything that fits no category.",
  },
];

/**
 * One number instead of a pair, as the percentage doesn't depend on the price limit.
 */
export const AUCTION_FEE: NumberSetting[] = [
  {
    path: "proxy.auctionFeePct",
    label: "Auction & flea-market links",
    note: "Yahoo! Auctions, Mercari, Rakuma, PayPay Flea Market and every Zem Bid. One % at any price.",
    after: "%",
  },
];

/**
 * The divisor turns a box size into kg, so a bigger divisor makes large boxes cheaper. With 5000,
 * a box of 50 × 40 × 30 cm counts as 60,000 ÷ 5000 = 12 kg, and that is charged if the packed
 * weight is only 8 kg.
 */
export const DELIVERY: NumberSetting[] = [
  { path: "proxy.minDeliveryBdt", label: "Minimum delivery", before: "৳" },
  {
    path: "proxy.deliveryPerKgBdt",
    label: "Per kg",
    note: "Home appliances, and any item whose packed kg (or box size) is bigger than its usual band.",
    before: "৳",
    after: "/kg",
  },
  {
    path: "proxy.volumetricDivisor",
    label: "Box size divisor",
    note: "Box size kg = length × width × height (cm) ÷ this. The bigger of packed kg and box kg is charged.",
    before: "÷",
  },
  {
    path: "proxy.perKgBdt.gaming_console",
    label: "Gaming consoles",
    note: "By weight only — Buy now once the kg is on the pick.",
    before: "৳",
    after: "/kg",
  },
  {
    path: "proxy.perKgBdt.drone",
    label: "Drones",
    note: "By weight only.",
    before: "৳",
    after: "/kg",
  },
  {
    path: "proxy.perKgBdt.junk_lot",
    label: "Junk lots",
    note: "Many junk items in one lot, by weight only.",
    before: "৳",
    after: "/kg",
  },
];

export const JUNK_CAMERAS: NumberSetting[] = [
  {
    path: "proxy.junkCameraBdt",
    label: "Junk camera",
    note: "Small junk / for-parts camera (Junk ticked on the pick).",
    before: "৳",
    after: "without box",
  },
  {
    path: "proxy.junkCameraBoxBdt",
    label: "Junk camera with box",
    before: "৳",
    after: "with box",
  },
];

/**
 * The two values work together and are both in Yen, unlike the other delivery settings here. With
 * a step of ¥10,000 and ¥300 per step, a unit of ¥25,000 has 2 full steps and adds ¥600.
 */
export const PRICE_EXTRA: NumberSetting[] = [
  {
    path: "proxy.priceStepJpy",
    label: "For every full",
    note: "Of one unit's price. ¥10,000 → ¥19,999 = 1 step, ¥20,000 = 2 steps…",
    before: "¥",
  },
  {
    path: "proxy.priceExtraJpy",
    label: "Add to delivery",
    note: "0 turns it off.",
    before: "¥",
    after: "per step",
  },
];

/**
 * The first value is an amount in Taka for each unit, the second a percentage that serves only as
 * an estimate. 0 turns either of them off.
 */
export const ELECTRONICS: NumberSetting[] = [
  {
    path: "proxy.electronicsDeliveryExtraBdt",
    label: "Extra delivery",
    note: "Per unit, for electronics priced by weight band (headphones, lenses, beauty devices…). 0 = off.",
    before: "৳",
  },
  {
    path: "proxy.electronicsCustomsPct",
    label: "Customs estimate",
    note: "% of the item. Shown to the customer as a note and suggested to the team — never added to the total by itself. Use only a verified %; 0 = off.",
    after: "%",
  },
];

/**
 * These are discounts and not the share to pay: 10 means that delivery costs 10% less, so a higher
 * value makes it cheaper.
 */
export const SEVERAL_ITEMS: NumberSetting[] = [
  { path: "proxy.multiDeliveryPct2to3", label: "2–3 units", after: "% off delivery" },
  { path: "proxy.multiDeliveryPct4plus", label: "4 or more units", after: "% off delivery" },
];
