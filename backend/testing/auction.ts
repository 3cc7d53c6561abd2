import { AUCTION_BID, latestBidFirst } from "../../src/auction/auction-bid";
import { HOUR_MS } from "../../src/lib/time";
import { newOrderFields } from "../../src/order/new-order";
import { type Plain, Time } from "../platform/values";
import { openShop, type TestShop } from "./shop";

/** A stored lot of the seller Tanvir: open for one more hour, bids start at ৳1,000. */
export const openLot = (fields: Plain = {}): Plain => ({
  status: "open",
  sellerId: "tanvir",
  title: "Film camera",
  category: "Electronics, AV & Cameras",
  subcategory: "Film Cameras",
  location: "Bangladesh",
  startingBidBdt: 1_000,
  currentBidBdt: fields.startingBidBdt ?? 1_000,
  currentBidderId: null,
  bidCount: 0,
  hasReserve: false,
  autoExtend: false,
  durationDays: 5,
  endHourBst: 22,
  closesAt: new Time(Date.now() + HOUR_MS),
  createdAt: new Time(Date.now()),
  updatedAt: new Time(Date.now()),
  ...fields,
});

/** An auction of a camera by Tanvir has ended, and its winner gets an order. */
export function winCamera({ store }: TestShop, id: string, buyerId: string): void {
  const input = {
    kind: "auction" as const,
    itemId: id,
    itemTitle: "Camera",
    category: "Cameras",
    buyerId,
    buyerName: "Mina Rahman",
    buyerPhone: "01711000001",
    sellerId: "tanvir",
    quantity: 1,
    unitPriceBdt: 3_000,
    subtotalBdt: 3_000,
  };
  const order = newOrderFields(input, id, null, Date.now());
  store.write((batch) =>
    batch.set(`v4Orders/${id}`, { ...order, createdAt: new Time(Date.now()) }),
  );
}

/** The shop with one lot, "camera", and members to bid on it. */
export function openAuction(fields: Plain = {}, more: Record<string, Plain> = {}) {
  const members = Object.fromEntries(
    ["mina", "rafi", "shila"].map((uid) => [`v4Users/${uid}`, { email: `${uid}@example.com` }]),
  );
  const shop = openShop({ ...members, "v4AuctionListings/camera": openLot(fields), ...more });
  return {
    ...shop,
    lot: () => shop.store.get("v4AuctionListings/camera") ?? {},
    bid: (uid: string, maxBidBdt: number) =>
      shop.call(uid, "placeV4AuctionBid", { listingId: "camera", maxBidBdt }),
    /** The visible bids, the oldest first. */
    bids: () =>
      shop.store
        .find({ collection: "v4AuctionBids" })
        .map(({ id, data }) => ({ ...AUCTION_BID(data), id }))
        .sort(latestBidFirst)
        .reverse()
        .map(({ bidderId, amountBdt, auto }) => `${bidderId} ${amountBdt}${auto ? " auto" : ""}`),
  };
}

export type TestAuction = ReturnType<typeof openAuction>;
