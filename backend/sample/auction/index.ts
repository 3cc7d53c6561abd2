/*
 * Expands the short lot descriptions into the documents that a real auction would have stored,
 * keyed by path. For each lot it works out opening and closing times, replays the bids between
 * them, and merges the outcome with defaults and the lot's own fields. Bids, maximums, reserve and
 * orders become documents beside the listing. Everything is built once, on import, with times
 * relative to that moment. Where two entries share a path, the later one wins.
 */
import { ZEM_LOGISTICS_METHOD } from "../../../src/auction/auction-listing";
import { DEFAULT_BIDDER_LIMITS } from "../../../src/auction/bidder-limits";
import { roundUpTo } from "../../../src/lib/money";
import { asRecord, asText } from "../../../src/lib/records";
import { DAY_MS, HOUR_MS, MINUTE_MS } from "../../../src/lib/time";
import { maximumPath } from "../../operations/auction/stored-lots";
import { type Plain, Time } from "../../platform/values";
import { sampleId } from "../order-progress";
import { PEOPLE } from "../people";
import { placeSampleBids } from "./bidding";
import { dealDocuments, secondChanceDocuments } from "./deals";
import { AUCTION_LOTS, type SampleLot } from "./lots";
import { pastRatings } from "./past-ratings";
import { questionDocuments } from "./questions";

/**
 * Read once, so that all lots are placed around the same moment.
 */
const now = Date.now();

/**
 * Questions get this function too, so that they refer to the same ids as the listings.
 */
export const sampleLotId = (name: string): string => sampleId(`lot ${name}`);

const SHIPPING = {
  payer: "buyer",
  fromDistrict: "Dhaka",
  couriers: [
    { name: "Pathao", feeBdt: 120 },
    { name: "RedX", feeBdt: 100 },
  ],
  pickup: true,
  weightKg: 1,
};

/** The seller may pay for shipping. */
function shippingOf(given: unknown): Plain {
  // The merge is shallow: a given `couriers` list would replace the default one as a whole.
  // "manga-set" gives just the payer, so it keeps both couriers, with fees of 0.
  const { couriers, ...shipping } = { ...SHIPPING, ...asRecord(given) };
  const isFree = shipping.payer === "seller";
  return {
    ...shipping,
    couriers: isFree ? couriers.map((courier) => ({ ...courier, feeBdt: 0 })) : couriers,
  };
}

/**
 * Fills either `shipping` or `japan` and sets the other to null.
 */
const placeOf = ({ fromJapan, more }: SampleLot): Plain =>
  fromJapan
    ? {
        location: "Japan",
        shipping: null,
        japan: {
          ...fromJapan,
          rate: 0.82,
          buyNowJpy: null,
          deliveryOffer: "winner",
          sellerCoversJpy: null,
        },
      }
    : { location: "Bangladesh", shipping: shippingOf(more?.shipping), japan: null };

/** The changes that staff have requested. */
function moderationOf(more: Plain): Plain {
  // Lots give `askSeller` as plain text, while the stored form is a request with id and time.
  // Without a text the result is empty, and `moderation` from `more` stays as it was given.
  const { askSeller, ...moderation } = asRecord(more.moderation);
  const request = { id: "sample", text: askSeller, at: new Time(now - 3 * HOUR_MS) };
  return asText(askSeller) ? { moderation: { ...moderation, askSeller: request } } : {};
}

function documentsOf([name, lot]: [string, SampleLot]): [string, Plain][] {
  // Whatever isn't taken out here or in the next line ends up in the listing through `described`.
  // The reserve is taken out so that the listing shows just whether there is one and whether it is
  // met.
  const { closesIn, durationDays = 5, bids: _, photos, reserveBdt, more = {}, ...fields } = lot;
  const { fromJapan: __, sellerId = PEOPLE.seller.uid, ...described } = fields;
  const id = sampleLotId(name);
  // Lots end on the full hour, except those that end within the first hour.
  const end = closesIn > HOUR_MS ? roundUpTo(now + closesIn, HOUR_MS) : now + closesIn;
  // A lot has been open for at least 40 minutes. One that closes in 5 days after a duration of 5
  // days would otherwise open now, or even later once its end is rounded up, and leave no room for
  // bids.
  const openedAt = Math.min(end - durationDays * DAY_MS, now - 40 * MINUTE_MS);
  // Bids end at the closing time or two minutes ago, whichever is earlier, so none lies in the
  // future.
  const { leaderId, priceBdt, visible, maximums } = placeSampleBids(lot, {
    from: openedAt,
    to: Math.min(end, now - 2 * MINUTE_MS),
  });
  // A status in `more` takes precedence: an expired lot also has a negative `closesIn`, but must
  // not count as sold.
  const isSold = closesIn < 0 && !more.status;
  // The order of the spreads matters. `more` replaces the defaults, moderationOf then replaces the
  // raw `askSeller` text, and placeOf comes last so that the full shipping details replace the
  // partial ones from `more`.
  const stored: Plain = {
    ...described,
    sellerId,
    brand: "",
    model: "",
    conditionNotes: "",
    includedItems: "",
    deliveryNotes: "",
    images: photos.map((photo) => `/images/products/${photo}.webp`),
    shippingMethod: ZEM_LOGISTICS_METHOD,
    shipDays: "2-3",
    returnsAccepted: false,
    bidderLimits: DEFAULT_BIDDER_LIMITS,
    currentBidBdt: priceBdt,
    currentBidderId: leaderId,
    bidCount: visible.length,
    buyNowPriceBdt: null,
    hasReserve: reserveBdt !== undefined,
    reserveMet: reserveBdt !== undefined && priceBdt >= reserveBdt,
    durationDays,
    endHourBst: 22,
    autoExtend: false,
    autoRelistTimes: 0,
    status: isSold ? "sold" : "open",
    ...(isSold && { finalPriceBdt: priceBdt, soldAt: new Time(end) }),
    closesAt: new Time(end),
    createdAt: new Time(openedAt),
    updatedAt: new Time(Math.min(now, Math.max(openedAt, end))),
    ...more,
    ...moderationOf(more),
    ...placeOf(lot),
  };
  const seller = { listingId: id, sellerId };
  // The second-chance documents must stay behind the listing, because they contain a new version
  // of it under the same path. Their 3_400 is the customer's own maximum on "speaker".
  return [
    [`v4AuctionListings/${id}`, stored],
    ...visible.map((bid, at): [string, Plain] => [
      `v4AuctionBids/${sampleId(`${name} bid ${at}`)}`,
      { ...bid, listingId: id, createdAt: new Time(bid.createdAt) },
    ]),
    ...maximums.map((maximum): [string, Plain] => [
      maximumPath(id, maximum.bidderId),
      { ...maximum, listingId: id },
    ]),
    ...(reserveBdt
      ? [[`v4AuctionReserves/${id}`, { ...seller, reservePriceBdt: reserveBdt }] as [string, Plain]]
      : []),
    ...dealDocuments(name, id, stored),
    ...(name === "speaker" ? secondChanceDocuments(id, stored, 3_400) : []),
  ];
}

/** Lots in every state, with bids, deals and questions. */
export const auctionDocuments: Record<string, Plain> = Object.fromEntries([
  ...Object.entries(AUCTION_LOTS).flatMap(documentsOf),
  ...questionDocuments(sampleLotId),
  ...pastRatings,
]);
