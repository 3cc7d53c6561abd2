import { createHash } from "node:crypto";
import { DAY_MS } from "../../src/lib/time";
import type { OrderStatus } from "../../src/order/status";
import type { Plain } from "../platform/values";
import type { Checkout } from "./order-progress";

/** Shoppers without a sample account. */
export const SHOPPERS: Plain[] = [
  ["Ayesha Siddika", "01711000101", "House 12, Road 5, Dhanmondi", "Dhanmondi", "Dhaka"],
  ["Imran Kabir", "01811000102", "Flat 4B, 27 Station Road", "Kotwali", "Chittagong"],
  ["Shathi Das", "01911000103", "15 Zindabazar Point", "Zindabazar", "Sylhet"],
  ["Mizanur Rahman", "01711000104", "House 8, Sector 11", "Uttara", "Dhaka"],
  ["Tahmina Haque", "01611000105", "44 Shaheb Bazar", "Boalia", "Rajshahi"],
  ["Arif Chowdhury", "01511000106", "9 KDA Avenue", "Sonadanga", "Khulna"],
  ["Rumana Islam", "01711000107", "House 31, Block C", "Bashundhara", "Dhaka"],
].map(([recipientName = "", phone = "", street = "", area = "", district = ""], at) => ({
  recipientName,
  phone,
  street,
  area,
  district,
  userId: `sample-shopper-${at + 1}`,
  label: "Home",
}));

/** Products of the sample seller's shop. Popular ones appear several times. */
const FAVOURITES = [
  ..."headphones headphones headphones mouse mouse mouse keyboard keyboard charger charger".split(
    " ",
  ),
  ..."phone-case phone-case colour-film colour-film car-wax engine-oil dash-cam watch".split(" "),
  ..."game-controller telescope solar-watch tablet camera-lens".split(" "),
];

const DAYS = 90;

/**
 * A number from 0 to 1 that depends only on the text, so that every start gives the same data.
 */
export const hashedChance = (words: string): number =>
  createHash("sha256").update(words).digest().readUInt32BE() / 2 ** 32;

const pick = <T>(choices: readonly T[], words: string): T =>
  choices[Math.floor(hashedChance(words) * choices.length)] as T;

/** The status of an order after this many days. A few orders end differently. */
function statusAfter(days: number, name: string): OrderStatus {
  const luck = hashedChance(`${name} luck`);
  if (days > 10) return luck < 0.04 ? "refunded" : luck < 0.1 ? "cancelled" : "completed";
  if (days > 3) return "delivered";
  if (days > 1.6) return "in_transit";
  return days > 1.2 ? "shipped" : "confirmed";
}

/** Three months of a growing shop: more orders each month, and most at weekends. */
export const SALE_CHECKOUTS: Checkout[] = Array.from({ length: DAYS }, (_, ago) => {
  const isWeekend = new Date(Date.now() - ago * DAY_MS).getDay() >= 5;
  const busy = (DAYS - ago) / DAYS + (isWeekend ? 1 : 0);
  const count = Math.floor(hashedChance(`day ${ago}`) * (1 + 1.6 * busy));
  return Array.from({ length: count }, (_, at) => {
    const name = `sale ${ago} ${at}`;
    const daysAgo = ago + 0.1 + 0.8 * hashedChance(`${name} hour`);
    return {
      name,
      pieces: [[pick(FAVOURITES, name), hashedChance(`${name} pieces`) < 0.2 ? 2 : 1]],
      daysAgo,
      status: statusAfter(daysAgo, name),
      address: pick(SHOPPERS, `${name} shopper`),
    } satisfies Checkout;
  });
}).flat();
