/*
 * Checks the rows that lotInformationRows builds for a lot page, in English. Each case passes a
 * partly filled stored lot through toAuctionListing, so the defaults for absent fields are tested
 * along with the texts. The first two tests cover a lot in Bangladesh and the reserve price; the
 * last one runs through the ways a seller in Japan can share the delivery cost.
 */
import { expect, test } from "vitest";
import { ENGLISH } from "../../../backend/testing/english";
import { inEnglish } from "../../lib/sentence";
import { MASTER_PRICING_DEFAULTS } from "../../pricing/master-pricing";
import { toAuctionListing } from "../auction-listing";
import { lotInformationRows } from "./lot-information";

/**
 * Turns the label and value pairs into an object, so that a test can look up a row by its English
 * label. The order of the rows is lost here and isn't tested.
 */
const rowsOf = (stored: object, reserveBdt: number | null = null) =>
  Object.fromEntries(
    lotInformationRows(
      toAuctionListing("lamp", stored),
      MASTER_PRICING_DEFAULTS,
      reserveBdt,
      ENGLISH,
    ).map((row) => row.map(inEnglish)),
  );

// The limit negativeScore isn't stored, yet its text is expected: an absent limit counts as
// switched on, while badRatio is left out because it is stored as false.
test("a lot in Bangladesh tells what its couriers cost, and who may bid", () => {
  const rows = rowsOf({
    category: "Fashion",
    subcategory: "Sneakers",
    location: "Bangladesh",
    condition: "New",
    shipping: {
      payer: "buyer",
      fromDistrict: "Dhaka",
      couriers: [
        { name: "Pathao", feeBdt: 120 },
        { name: "RedX", feeBdt: 100 },
      ],
      pickup: true,
      weightKg: 1.5,
    },
    bidderLimits: { badRatio: false, verifiedOnly: true },
    startingBidBdt: 1_000,
    autoExtend: true,
  });
  expect(rows).toMatchObject({
    Category: "Fashion › Sneakers",
    Condition: "Unused",
    Shipping: "Buyer pays from ৳100 · Pathao, RedX, Pickup · from Dhaka",
    "Courier fees": "Pathao ৳120 · RedX ৳100",
    "Packed weight": "1.5 kg",
    "Who can bid": "no negative rating, verified accounts only",
    "Starting price": "৳1,000",
    "Auto-extension": "Yes — a bid in the last 5 min adds 5 min",
    "Lot ID": "lamp",
  });
  // Rows without a value must be dropped entirely, not shown with an empty value.
  for (const label of ["Brand", "Seller location", "Buy-it-now price", "Reserve price"]) {
    expect(rows).not.toHaveProperty(label);
  }
});

// Without an amount the row tells only whether the reserve is met; the amount appears just when
// the caller passes it.
test("only the seller reads how high the reserve is", () => {
  const lot = { hasReserve: true, reserveMet: false };
  expect(rowsOf(lot)["Reserve price"]).toBe("Not met yet");
  expect(rowsOf(lot, 5_000)["Reserve price"]).toBe("৳5,000 (not met yet)");
});

/**
 * The case's own fields are spread last, so they override these defaults, such as itemKind. At a
 * rate of 0.8 the price of ৳16,000 is ¥20,000.
 */
const inJapan = (japan: object) =>
  rowsOf({
    location: "Japan",
    currentBidBdt: 16_000,
    japan: {
      rate: 0.8,
      startingBidJpy: 3_000,
      prefecture: "Osaka",
      weightKg: 2.5,
      itemKind: "shoes",
      ...japan,
    },
  });

// A cover of ¥1,000 is worth ৳800 at this rate, which leaves ৳4,200 of the estimated ৳5,000 to the
// winner. The "mobile" kind has no estimate, so its texts promise a later confirmation and can
// name the seller's share only as an upper limit.
test.each([
  [{}, "≈ ৳5,000 by Zem Logistics (2.5 kg), added to the winner's order"],
  [{ deliveryOffer: "free" }, "Free — the seller pays Zem Logistics delivery (2.5 kg)"],
  [
    { deliveryOffer: "part", sellerCoversJpy: 1_000 },
    "≈ ৳4,200 by Zem Logistics (2.5 kg), added to the winner's order (the seller pays ৳800 of ৳5,000)",
  ],
  [{ itemKind: "mobile" }, "Confirmed by Zemora after the auction (added to the winner's order)"],
  [
    { itemKind: "mobile", deliveryOffer: "part", sellerCoversJpy: 1_000 },
    "Confirmed by Zemora after the auction (added to the winner's order). The seller pays up to ৳800 of the delivery.",
  ],
])("the way from Japan, when the seller offers %j", (offer, text) => {
  expect(inJapan(offer)).toMatchObject({
    "Delivery to Bangladesh": text,
    "Seller location": "Osaka, Japan",
    "Current price in yen": "¥20,000 (¥1 = ৳0.80)",
    Shipping: "Zem Logistics",
  });
});
