/*
 * Follows form values through their whole life: changed by changeListing, shown by
 * listingReviewRows, converted by toNewLot and filled again from an old lot by listingFromLot. The
 * cases guard the rules that cross these modules, such as derived prices and closed price
 * sections. The last one tests how photos are chosen and moved.
 */
import { expect, it } from "vitest";
import { inEnglish } from "../../lib/sentence";
import { choosePictures, moveListingPhoto } from "../../widgets/listing-photos";
import { toAuctionListing } from "../auction-listing";
import { changeListing, LISTING_FORM_DEFAULTS, type ListingFormValues } from "./listing-form";
import { listingReviewRows } from "./listing-review";
import { canRelist, listingFromLot } from "./relist";
import { toNewLot } from "./save-listing";

/**
 * Applies the changes one after the other, as a seller would make them, so each sees the values
 * derived from those before it.
 */
const changeAll = (...changes: Partial<ListingFormValues>[]) =>
  changes.reduce(changeListing, LISTING_FORM_DEFAULTS);

/**
 * At this rate 3000 yen become 2490 Taka and 5000 become 4150. Leaving out the second price clears
 * the one in yen.
 */
const yen = (startingBidJpy: string, buyNowJpy = "") => ({
  japan: { ...LISTING_FORM_DEFAULTS.japan, rate: 0.83, startingBidJpy, buyNowJpy },
});

it("empties the subcategory with another category", () => {
  const fashion = changeAll({ category: "Fashion" }, { subcategory: "Sneakers" });
  expect(fashion.subcategory).toBe("Sneakers");
  expect(changeListing(fashion, { category: "Pets" }).subcategory).toBe("");
});

it("lets prices in Taka follow those in Yen, until the seller changes them", () => {
  const priced = changeAll({ location: "Japan" }, yen("3000", "5000"));
  expect(priced).toMatchObject({
    startingBidBdt: "2490",
    buyNowPriceBdt: "4150",
    hasBuyNow: true,
  });
  // No yen field changes here, so nothing is converted again and the seller's 2500 survives, also
  // through the later change of title.
  const changed = changeListing(priced, { startingBidBdt: "2500" });
  expect(changeListing(changed, { title: "Pen" }).startingBidBdt).toBe("2500");
  // The buy-it-now price in yen goes from 5000 to blank. That counts as a new price, so both
  // prices are converted again and the 2500 is overwritten.
  expect(changeListing(changed, yen("3000"))).toMatchObject({
    startingBidBdt: "2490",
    buyNowPriceBdt: "",
    hasBuyNow: false,
  });
  // Without Japan as the location, the yen are ignored.
  expect(changeAll(yen("3000")).startingBidBdt).toBe("");
});

it("neither shows nor saves a price whose section is closed", () => {
  // Both prices are typed, but the defaults leave their sections closed.
  const values = changeAll({
    startingBidBdt: "100",
    buyNowPriceBdt: "900",
    reservePriceBdt: "500",
  });
  const asStored = (name: string) => name;
  const rows = listingReviewRows(values, { named: asStored, place: asStored });
  expect(rows.map((row) => row.map(inEnglish))).toEqual(
    expect.arrayContaining([
      ["Starting bid", "৳100"],
      ["Buy-it-now price", "None"],
      ["Reserve price", "None — the highest bid wins"],
    ]),
  );
  expect(toNewLot(values, [])).toMatchObject({ buyNowPriceBdt: null, hasReserve: false });
  const open = changeListing(values, { hasBuyNow: true, hasReserve: true });
  expect(toNewLot(open, [])).toMatchObject({ buyNowPriceBdt: 900, hasReserve: true });
});

it("saves a draft that has only a title", () => {
  // The missing bid is stored as 0, and the unfinished details for Japan become null instead of
  // stopping the save.
  const lot = toNewLot(changeAll({ title: " Pen ", location: "Japan" }), []);
  expect(lot).toMatchObject({ title: "Pen", startingBidBdt: 0, japan: null, shipping: null });
});

it("fills the form from an ended lot", () => {
  // Twelve images and a title of 70 letters exceed the form's limits, so both are cut. The lot's
  // two automatic relistings aren't carried over, and the missing duration takes the default.
  const lot = toAuctionListing("old", {
    sellerId: "tanvir",
    status: "cancelled",
    title: "a".repeat(70),
    condition: "Used",
    location: "Bangladesh",
    startingBidBdt: 500,
    autoRelistTimes: 2,
    images: Array.from({ length: 12 }, (_, at) => `/${at}.jpg`),
  });
  const values = listingFromLot(lot, 900);
  expect(values.photos).toHaveLength(10);
  expect(values).toMatchObject({
    title: "a".repeat(65),
    condition: "Some scratches or dirt",
    startingBidBdt: "500",
    hasReserve: true,
    reservePriceBdt: "900",
    autoRelistTimes: 0,
    durationDays: 5,
  });
  expect(canRelist(lot, "tanvir")).toBe(true);
  expect(canRelist(lot, "farzana")).toBe(false);
  expect(canRelist({ ...lot, status: "open" }, "tanvir")).toBe(false);
});

it("takes the pictures for which there is room", () => {
  const file = (name: string, type = "") => new File([], name, { type });
  // The HEIC file has no type, so it can be recognised only by its name, whatever the case of the
  // extension.
  const [photo, heic, text] = [file("a", "image/png"), file("b.HEIC"), file("c.txt")];
  expect(choosePictures([photo, text, heic], 0).pictures).toEqual([photo, heic]);
  // With nine photos already there, one more fits, and the first in the list gets the place.
  expect(choosePictures([photo, heic], 9).pictures).toEqual([photo]);
  expect(inEnglish(choosePictures([photo], 10).problem)).toBe("You can add up to 10 photos.");
  expect(inEnglish(choosePictures([text], 0).problem)).toBe("Those files are not pictures.");
  expect(moveListingPhoto(["first", "second", "third"], 2, 0)).toEqual([
    "third",
    "first",
    "second",
  ]);
});
