/*
 * Builds the English and Bengali promise about weighing from the same threshold that
 * compareDelivery applies, so the text and the calculation agree on the amount. Both sentences are
 * put together once, when the module loads.
 */
import { formatTakaRounded } from "../lib/money";
import { toBengaliDigits } from "../lib/numbers";
import { allOf } from "../lib/words";
import type { PricingCategory } from "../pricing/categories";
import { MIN_WEIGHT_DIFFERENCE_BDT } from "./weigh-in";

/** Categories whose delivery price depends on the item's value, as named in sentences. */
export const DELIVERED_BY_VALUE: Partial<Record<PricingCategory, string>> = {
  camera_body: "cameras",
  mobile: "phones",
  laptop: "laptops",
  tablet: "tablets",
  watch: "watches",
  jewelry: "jewelry",
  trading_cards: "trading cards",
  luxury_bags: "luxury bags",
};

/**
 * The threshold itself counts, hence "at least" in the sentence: a difference of 200 Taka is
 * charged or credited, one of 199 is ignored.
 */
const least = formatTakaRounded(MIN_WEIGHT_DIFFERENCE_BDT);

/**
 * Written by hand, unlike the English list, which comes from DELIVERED_BY_VALUE. A category added
 * there must be added here too.
 */
const BY_VALUE_BN = "ক্যামেরা, ফোন, ল্যাপটপ, ট্যাবলেট, ঘড়ি, গয়না, ট্রেডিং কার্ড আর দামি ব্র্যান্ডের ব্যাগের";

/** How the real weight can change an accepted price. */
export const WEIGHT_PROMISE = {
  en: `We weigh every parcel in Japan: if its delivery then costs at least ${least} more than quoted, you pay the difference before it flies, and if it costs at least ${least} less, the difference comes back to you, except for ${allOf(Object.values(DELIVERED_BY_VALUE))}, whose delivery goes by their price.`,
  bn: `জাপানে প্রতিটি পার্সেল ওজন করি: ডেলিভারি যদি কোটেশনের চেয়ে অন্তত ${toBengaliDigits(least)} বেশি হয়, পাঠানোর আগে বাকিটা দেবেন; অন্তত ${toBengaliDigits(least)} কম হলে ফেরত পাবেন। তবে ${BY_VALUE_BN} ডেলিভারি হয় দাম অনুযায়ী, তাই সেখানে ফেরত নেই।`,
};
