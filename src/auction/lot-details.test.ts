/*
 * Tests how stored or typed lot data is checked and made readable: categories, shipping within
 * Bangladesh, lots in Japan, conditions and requests from staff. Most cases start from a small
 * valid object and change what they are about, so an error can be traced to that change. Errors
 * are compared by their English text, which means that rewording a message also requires a change
 * here.
 */
import { expect, test } from "vitest";
import { inBengali, inEnglish } from "../lib/sentence";
import { requestedChange, toAuctionListing } from "./auction-listing";
import { normaliseAuctionCategory } from "./categories";
import {
  bdtToJpy,
  japanDeliveryOfferText,
  splitJapanDelivery,
  validateJapanLot,
} from "./japan-lot";
import { conditionFromJapan } from "./lot-condition";
import { validateLotShipping } from "./lot-shipping";
import { lotShippingSummary } from "./shipping-summary";

// Names must match exactly: "fashion" in lower case ends up under Others. A subcategory that
// doesn't belong to its category is dropped, an older category such as "Watches" moves together
// with a new subcategory, and a missing category stays blank instead of becoming Others.
test.each([
  ["Fashion › Sneakers", "", "Fashion", "Sneakers"],
  ["Fashion", "Laptops", "Fashion", ""],
  ["Watches", "Rings", "Accessories & Watches", "Men's Watches"],
  ["fashion", "Sneakers", "Others", "Everything Else"],
  ["constructor", "", "Others", "Everything Else"],
  [undefined, "Sneakers", "", ""],
])("“%s” with “%s” stands under %s, %s", (stored, storedSub, category, subcategory) => {
  expect(normaliseAuctionCategory(stored, storedSub)).toEqual({ category, subcategory });
});

const couriers = (...fees: [name: string, feeBdt: number][]) =>
  fees.map(([name, feeBdt]) => ({ name, feeBdt }));
/**
 * Complete except for a way to deliver, so each case has to add couriers or pickup.
 */
const FROM_DHAKA = { payer: "buyer", fromDistrict: "Dhaka", pickup: false };
const NO_FEE = "Enter each courier fee (৳1–৳5,000).";

// The fee cases lie on both sides of a rounding step: 5,000.4 rounds to the allowed 5,000, while
// 5,000.5 rounds to 5,001 and is refused. An unknown courier causes no error as long as pickup is
// allowed, and fees aren't held to the limit when the seller pays.
test.each<[string, object, string[]]>([
  [
    "nothing",
    {},
    ["Choose the district the item ships from.", "Add at least one courier, or allow pickup."],
  ],
  ["an unknown courier", { couriers: couriers(["DHL", 90]), pickup: true }, []],
  ["too small a fee", { couriers: couriers(["RedX", 0.4]) }, [NO_FEE]],
  ["the highest fee", { couriers: couriers(["RedX", 5_000.4]) }, []],
  ["a higher one", { couriers: couriers(["RedX", 5_000.5]) }, [NO_FEE]],
  ["free shipping", { payer: "seller", couriers: couriers(["RedX", 9_000]) }, []],
])("shipping with %s", (what, details, errors) => {
  // The first case must stay really empty; with the Dhaka defaults merged in, the message about
  // the missing district could not appear.
  const given = what === "nothing" ? details : { ...FROM_DHAKA, ...details };
  expect(validateLotShipping(given).errors.map(inEnglish)).toEqual(errors);
});

test("bidders read the way to them in one line", () => {
  const fees = couriers(
    ["Pathao", 120],
    ["RedX", 100],
    ["Paperfly", 90],
    ["SA Paribahan", 80],
    ["eCourier", 1],
  );
  // The summary names the lowest fee, ৳100 of 120 and 100, although that courier comes second.
  const given = { ...FROM_DHAKA, couriers: fees.slice(0, 2), pickup: true, weightKg: 600 };
  const { value } = validateLotShipping(given);
  expect(value && lotShippingSummary(value)).toBe(
    "Buyer pays from ৳100 · Pathao, RedX, Pickup · from Dhaka",
  );
  // A weight of 600 is dropped without making the shipping details invalid.
  expect(value?.weightKg).toBeNull();
  expect(validateLotShipping({ ...FROM_DHAKA, couriers: fees }).value?.couriers).toHaveLength(4);
});

/**
 * The weight sits exactly on the limit of 30 kg, and the rate has more decimals than are stored,
 * so the tests below cover both edges.
 */
const IN_JAPAN = { rate: 0.82346, startingBidJpy: 3_000, prefecture: "Osaka", weightKg: 30 };

// The values lie at or just beyond a limit. Rates of 0.3 and 3 are themselves excluded, and a
// buy-it-now price equal to the starting bid of 3,000 is not high enough.
test.each<[object, string]>([
  [{ rate: 0.3 }, "Today's rate could not be loaded — reload the page."],
  [{ rate: 3 }, "Today's rate could not be loaded — reload the page."],
  [{ startingBidJpy: 99 }, "Enter the starting price in yen (¥100 or more)."],
  [{ buyNowJpy: 3_000 }, "The buy-it-now price must be higher than the starting price."],
  [{ prefecture: "osaka" }, "Choose the prefecture the item is in."],
  [{ weightKg: 30.01 }, "Enter the packed weight in kg (up to 30 kg)."],
  [
    { deliveryOffer: "part", sellerCoversJpy: 99 },
    "Enter how much of the delivery you pay, in yen (¥100–¥100,000).",
  ],
])("a lot in Japan isn't taken with %o", (changes, error) => {
  const { value, errors } = validateJapanLot({ ...IN_JAPAN, ...changes });
  // Comparing the value and the whole list of errors at once proves that nothing is returned and
  // that the change causes exactly one message.
  expect([value, ...errors.map(inEnglish)]).toEqual([null, error]);
});

test("a lot in Japan is stored as it was checked, and shared delivery is capped", () => {
  // The emptied price field becomes null, the rate 0.82346 is rounded to 0.8235, and the fields
  // left out get their defaults.
  expect(validateJapanLot({ ...IN_JAPAN, buyNowJpy: "" }).value).toEqual({
    ...IN_JAPAN,
    rate: 0.8235,
    buyNowJpy: null,
    itemKind: "default",
    deliveryOffer: "winner",
    sellerCoversJpy: null,
  });
  // ¥5,000 at 0.8 is ৳4,000, more than the delivery cost of ৳2,000, so the seller's part stops at
  // 2,000 and the winner pays 0.
  const part = { rate: 0.8, deliveryOffer: "part", sellerCoversJpy: 5_000 } as const;
  expect(splitJapanDelivery(2_000, part)).toEqual({ winnerBdt: 0, sellerBdt: 2_000 });
  expect(splitJapanDelivery(null, part)).toEqual({ winnerBdt: null, sellerBdt: null });
  expect(japanDeliveryOfferText(part)).toBe("The seller pays up to ৳4,000 of the delivery");
  expect(bdtToJpy(900, 0)).toBe(0);
});

test("the conditions of Japanese shops have names that people in Bangladesh can read", () => {
  expect(conditionFromJapan("目立った傷や汚れなし")).toBe("No noticeable scratches or dirt");
  // A phrase that isn't in the table comes back unchanged, so the seller's own words aren't lost.
  expect(conditionFromJapan("箱なし")).toBe("箱なし");
});

test("whatever is stored, a lot can be read", () => {
  // Nearly every field is unusable in some way. The Japan details are complete, but the lot is in
  // Bangladesh, so they are expected to be null. An hour of 24 is out of range, and only the
  // addendum with a real text survives, its time turned from "12" into 12.
  const lot = toAuctionListing("lamp", {
    category: "Watches",
    location: "Bangladesh",
    japan: IN_JAPAN,
    shipping: { payer: "buyer" },
    durationDays: "5",
    endHourBst: 24,
    buyNowPriceBdt: 0,
    staffSeenAt: null,
    updatedAt: 7,
    addenda: [{ text: "A dent", atMs: "12" }, { text: 5 }, null],
    moderation: { flags: ["Photo", 3], ai: { verdict: "unsure" }, askSeller: { text: "" } },
  });
  // The creation time falls back to `updatedAt`, which is 7, and a null `staffSeenAt` reads as
  // infinity rather than as a time in the past.
  expect(lot).toMatchObject({
    subcategory: "Men's Watches",
    japan: null,
    shipping: null,
    shippingMethod: "zem_logistics",
    durationDays: null,
    endHourBst: null,
    buyNowPriceBdt: null,
    shipDays: "2-3",
    addenda: [{ text: "A dent", atMs: 12 }],
    currentBidderId: null,
    createdAt: 7,
    moderationFlags: ["Photo"],
    moderationAi: { verdict: "no_answer" },
    askSeller: null,
    staffSeenAtMs: Number.POSITIVE_INFINITY,
  });
  // A document without data must still give a lot with an empty list of images, so that callers
  // can loop over it without a check.
  expect(toAuctionListing("gone", undefined).images).toEqual([]);
});

// The first text is the standard opening followed by the stored flag, so its Bengali version comes
// from `flagsBn`. The second matches no flag and is shown as written in both languages.
test.each([
  ["Please fix this and send the lot again: Take the link out.", "লিংক বাদ দিন।"],
  ["Show the back.", "Show the back."],
])("translates what staff ask for, unless they wrote it themselves: %s", (text, bengali) => {
  const moderation = {
    flags: ["Take the link out."],
    flagsBn: ["লিংক বাদ দিন।"],
    askSeller: { text },
  };
  const change = requestedChange(toAuctionListing("lamp", { moderation }));
  expect([inEnglish(change), inBengali(change)]).toEqual([text, bengali]);
});
