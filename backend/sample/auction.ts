/*
 * Turns a table of lots into auction listings and their latest bids. Both are named after the
 * lot's key, which is how a bid's listingId leads to its listing. Nothing here compares the
 * amounts in the table, so whoever edits a lot has to keep its last bid equal to currentBidBdt.
 */
import { DAY_MS, HOUR_MS } from "../../src/lib/time";
import { type Plain, Time } from "../platform/values";
import { PEOPLE, type SamplePerson } from "./people";

/**
 * Closing, creation and bids all count from this moment, so a lot with five hours left has them
 * whenever the module is loaded.
 */
const now = Date.now();

type SampleLot = {
  title: string;
  category: string;
  subcategory: string;
  photo: string;
  currentBidBdt: number;
  /**
   * Counts all bids, not just the listed ones: the film camera has 9, of which two are listed.
   */
  bidCount: number;
  /** Below 0 for a lot that has been sold. */
  closesIn: number;
  buyNowPriceBdt?: number;
  /** The latest bids, the highest last. */
  bids?: [bidder: SamplePerson, amountBdt: number][];
};

const { customer, otherCustomer } = PEOPLE;

/**
 * The order matters as well as the keys, because a lot's position decides how long ago it was
 * created.
 */
const LOTS: Record<string, SampleLot> = {
  "folding-camera": {
    title: "Rangefinder Film Camera with Leather Case",
    category: "Electronics, AV & Cameras",
    subcategory: "Film Cameras",
    photo: "film-camera",
    currentBidBdt: 12_400,
    bidCount: 9,
    closesIn: 5 * HOUR_MS,
    bids: [
      [customer, 11_800],
      [otherCustomer, 12_400],
    ],
  },
  "field-watch": {
    title: "Automatic Field Watch from the 1970s",
    category: "Accessories & Watches",
    subcategory: "Men's Watches",
    photo: "watch-olive",
    currentBidBdt: 18_900,
    bidCount: 14,
    closesIn: 0.8 * HOUR_MS,
  },
  "studio-microphone": {
    title: "Studio Microphone with Stand, Boxed",
    category: "Electronics, AV & Cameras",
    subcategory: "Audio & Hi-Fi",
    photo: "microphone",
    currentBidBdt: 6_500,
    bidCount: 3,
    closesIn: 2 * DAY_MS,
    buyNowPriceBdt: 11_000,
    bids: [
      [otherCustomer, 6_200],
      [customer, 6_500],
    ],
  },
  "travel-bag": {
    title: "Hand-Sewn Leather Bag, Used Twice",
    category: "Fashion",
    subcategory: "Women's Bags",
    photo: "handbag",
    currentBidBdt: 4_200,
    bidCount: 0,
    closesIn: 4 * DAY_MS,
  },
  telescope: {
    title: "70 mm Telescope with Wooden Tripod",
    category: "Hobbies & Culture",
    subcategory: "Other Hobbies",
    photo: "telescope",
    currentBidBdt: 9_300,
    bidCount: 5,
    closesIn: 3 * DAY_MS,
  },
  "paper-lamp": {
    title: "Washi Paper Lamp on a Cedar Foot",
    category: "Home & Interior",
    subcategory: "Lighting",
    photo: "paper-lamp",
    currentBidBdt: 5_600,
    bidCount: 2,
    closesIn: -20 * HOUR_MS,
    bids: [
      [otherCustomer, 5_400],
      [customer, 5_600],
    ],
  },
};

/**
 * Relies on the highest bid being the last. Without listed bids there is no leader, and null is
 * stored.
 */
const leaderOf = ({ bids = [] }: SampleLot): string | null => bids.at(-1)?.[0].uid ?? null;

const documentOf = ([name, lot]: [string, SampleLot], at: number): [string, Plain] => {
  // The photo and the closing time are stored in another form and the bids in documents of their
  // own, so they are kept out of the remaining fields.
  const { photo, closesIn, buyNowPriceBdt = null, bids, ...fields } = lot;
  // The first lot is 4.8 hours old, and each further one 14.4 hours older. A lot has to be older
  // than its bids, which go back one hour for each listed bid.
  const createdAt = new Time(now - (at * 0.6 + 0.2) * DAY_MS);
  return [
    `v4AuctionListings/${name}-sample`,
    {
      ...fields,
      buyNowPriceBdt,
      sellerId: PEOPLE.seller.uid,
      description: "Tested and cleaned. The photos show the very piece that is sold.",
      brand: "",
      model: "",
      location: "Bangladesh",
      images: [`/images/products/${photo}.webp`],
      startingBidBdt: Math.round(fields.currentBidBdt / 2),
      status: closesIn > 0 ? "open" : "sold",
      currentBidderId: leaderOf(lot),
      closesAt: new Time(now + closesIn),
      createdAt,
      updatedAt: createdAt,
    },
  ];
};

/**
 * The bids are an hour apart, and the last one came an hour before now or before the closing,
 * whichever is earlier. Two bids on a lot that closed 20 hours ago are thus 22 and 21 hours old.
 * Counted from the closing alone, bids on a lot with five hours left would lie in the future.
 */
const bidsOf = ([name, { bids = [], closesIn }]: [string, SampleLot]): [string, Plain][] =>
  bids.map(([bidder, amountBdt], at) => [
    `v4AuctionBids/${name}-sample-${at}`,
    {
      listingId: `${name}-sample`,
      bidderId: bidder.uid,
      amountBdt,
      auto: false,
      seq: at,
      createdAt: new Time(Math.min(now, now + closesIn) - (bids.length - at) * HOUR_MS),
    },
  ]);

/** Lots with their latest bids, keyed by document path. */
export const auctionDocuments: Record<string, Plain> = Object.fromEntries([
  ...Object.entries(LOTS).map(documentOf),
  ...Object.entries(LOTS).flatMap(bidsOf),
]);
