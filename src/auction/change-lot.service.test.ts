/*
 * Plays sellers, bidders and staff against a test backend and checks the stored records, the
 * returned reasons and the mail sent. The accounts are created once, and the "camera" lot is
 * written anew before each test. The signed-in user decides what is allowed, so the place of each
 * `signInAs` call among the steps matters.
 */
import { signInWithEmailAndPassword } from "firebase/auth";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { openLot } from "../../backend/testing/auction";
import { toMillis } from "../lib/time";
import { toOrder } from "../order/order";
import { auth } from "../platform/handles";
import { ALL_MANAGE_PERMISSIONS } from "../staff/rules";
import { toAuctionListing } from "./auction-listing";
import { auctionClosesAt } from "./auction-schedule";
import { DEFAULT_AUCTION_CATEGORIES } from "./categories";
import {
  approveAuctionListing,
  askSellerToChange,
  cancelAuctionListing,
  createAuctionListing,
  isListingUnseenByStaff,
  markAuctionListingsSeen,
  type NewAuctionLot,
  newAuctionLotId,
  setV4AuctionCategories,
  staffCancelAuctionListing,
} from "./change-lot";
import { acceptAuctionTopBid, placeAuctionBid } from "./place-bid";
import { offerV4AuctionToNextBidder } from "./second-chance";

// tanvir is the one approved seller; sadia becomes staff through the record below, and mina and
// rafi bid.
for (const uid of ["tanvir", "sadia", "mina", "rafi"]) {
  const email = `${uid}@example.com`;
  await backend.accounts.create({ uid, email, password: "secret", emailVerified: true });
  const isSellerApproved = uid === "tanvir";
  backend.store.write((batch) => batch.set(`v4Users/${uid}`, { email, isSellerApproved }));
}
backend.store.write((batch) =>
  batch.set("adminUsers/sadia", {
    name: "Sadia Rahman",
    status: "active",
    permissions: ALL_MANAGE_PERMISSIONS,
  }),
);

const signInAs = (name: string) =>
  signInWithEmailAndPassword(auth, `${name}@example.com`, "secret");

/**
 * Gives the raw stored record, which shows whether a field exists at all; `readLot` gives the
 * converted listing that the app's functions take.
 */
const lot = (id = "camera") => backend.store.get(`v4AuctionListings/${id}`);
const readLot = () => toAuctionListing("camera", lot());
const setLot = (changes = {}) =>
  backend.store.write((batch) => batch.set("v4AuctionListings/camera", openLot(changes)));
const readOrder = (id: string) => toOrder(id, backend.store.get(`v4Orders/${id}`) ?? {});

/** A complete lot except for a photo, so that staff have to review it. */
const NEW_LOT: NewAuctionLot = {
  title: "Lamp",
  category: "Home & Interior",
  subcategory: "Lighting & Lamps",
  images: [],
  description: "It shines.",
  brand: "",
  model: "",
  location: "Bangladesh",
  japan: null,
  condition: "Unused",
  conditionNotes: "",
  includedItems: "",
  deliveryNotes: "",
  shipping: {
    payer: "seller",
    fromDistrict: "Dhaka",
    couriers: [],
    pickup: true,
    weightKg: null,
  },
  shippingMethod: "zem_logistics",
  shipDays: "2-3",
  returnsAccepted: false,
  startingBidBdt: 900,
  buyNowPriceBdt: null,
  hasReserve: true,
  bidderLimits: null,
  autoExtend: true,
  autoRelistTimes: 0,
  durationDays: 3,
  endHourBst: 21,
};

beforeEach(() => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  setLot();
});
afterEach(() => vi.restoreAllMocks());

test("a lot is listed once with its hidden reserve, seen and approved by staff", async () => {
  await signInAs("tanvir");
  // Made before the first save, so that the second `create` finds the document and returns its id
  // without writing again.
  const id = newAuctionLotId();
  const create = () => createAuctionListing("tanvir", NEW_LOT, true, 2_000, { id, earlierIds: [] });
  expect([await create(), await create()]).toEqual([id, id]);
  expect(lot(id)).toMatchObject({ status: "pending_review", currentBidBdt: 900, bidCount: 0 });
  // The lot says that a reserve exists, but its amount is kept in a separate document, out of
  // reach for those who read the lot.
  expect(lot(id)).not.toHaveProperty("reservePriceBdt");
  expect(backend.store.get(`v4AuctionReserves/${id}`)).toMatchObject({ reservePriceBdt: 2_000 });
  // The seller is still signed in, and sellers can't approve.
  expect(await approveAuctionListing(id)).toMatchObject({ ok: false });

  await signInAs("sadia");
  const isNew = () => isListingUnseenByStaff(toAuctionListing(id, lot(id)));
  expect(isNew()).toBe(true);
  await markAuctionListingsSeen([id]);
  expect(isNew()).toBe(false);
  // Trimmed, "why" has 3 characters, below the minimum of 5.
  expect(await askSellerToChange(id, "  why ")).toMatchObject({
    reason: "Write what the seller should change.",
  });
  expect(await approveAuctionListing(id)).toEqual({ ok: true });
  expect(lot(id)?.status).toBe("open");
  // Time runs from the approval: 3 days, ending at hour 21.
  expect(toMillis(lot(id)?.closesAt)).toBe(auctionClosesAt(Date.now(), 3, 21));
  expect(await askSellerToChange(id, "Show the back.")).toMatchObject({
    reason: "You have already put it live.",
  });
});

test("a lot that is changed after its answer was lost takes the place of the first one", async () => {
  await signInAs("tanvir");
  const [first, second] = [newAuctionLotId(), newAuctionLotId()];
  await createAuctionListing("tanvir", NEW_LOT, false, 2_000, { id: first, earlierIds: [] });
  const changed = { ...NEW_LOT, title: "Desk lamp" };
  // The second earlier id was never saved. Its snapshot has no status, so it is skipped rather
  // than failing the whole save.
  const place = { id: second, earlierIds: [first, newAuctionLotId()] };
  expect(await createAuctionListing("tanvir", changed, true, 2_000, place)).toBe(second);
  // The first lot was a draft without bids, so the transaction that created the second one
  // cancelled it.
  expect([lot(first)?.status, lot(second)?.status]).toEqual(["cancelled", "pending_review"]);
});

test("staff send a lot back with a request, which its seller hears of", async () => {
  setLot({ status: "pending_review" });
  await signInAs("sadia");
  // The leading space is trimmed before the cut, so 700 of the 800 letters remain.
  expect(await askSellerToChange("camera", ` ${"x".repeat(800)}`)).toEqual({ ok: true });
  // The request is written to the path "moderation.askSeller", which leaves the other fields of
  // `moderation` in place.
  expect(readLot()).toMatchObject({ status: "draft", askSeller: { text: "x".repeat(700) } });
  // The findings of the automatic check are kept.
  expect(readLot().moderationFlags).not.toEqual([]);
  expect(backend.outbox.list()[0]?.subject).toBe("Please change your lot | Zemora");
});

test("a seller takes a lot back until somebody has bid; then only staff can", async () => {
  // Read before the bid, so this copy still says that there are none.
  const seen = readLot();
  await signInAs("mina");
  expect(await placeAuctionBid("camera", 1.5)).toMatchObject({
    reason: "Enter your bid as a whole number of Taka.",
  });
  expect(await placeAuctionBid("camera", 3_000)).toMatchObject({ data: { outcome: "leading" } });
  await signInAs("tanvir");
  // The old copy passes the check for bids, and the write itself is what fails. With a fresh copy,
  // below, the check refuses before any write.
  expect(await cancelAuctionListing(seen, "")).toMatchObject({
    reason: "Could not cancel — someone may have just placed a bid. Refresh and try again.",
  });
  expect(await cancelAuctionListing(readLot(), "")).toMatchObject({
    reason: "This lot already has bids, so only Zemora can cancel it. Contact support.",
  });
  // tanvir owns the lot but isn't staff.
  expect(await staffCancelAuctionListing("camera", "Mine")).toMatchObject({
    reason: "Could not cancel this lot (staff access required).",
  });
  await signInAs("sadia");
  expect(await staffCancelAuctionListing("camera", " Not as shown ")).toEqual({ ok: true });
  expect(readLot()).toMatchObject({ cancelledBy: "admin", cancelReason: "Not as shown" });
});

test("a lot whose winner doesn't pay goes to the next bidder, but never after the payment", async () => {
  await signInAs("rafi");
  await placeAuctionBid("camera", 2_000);
  await signInAs("mina");
  await placeAuctionBid("camera", 3_000);
  await signInAs("tanvir");
  // The order takes the id of its lot.
  expect(await acceptAuctionTopBid(readLot())).toEqual({ ok: true, data: { orderId: "camera" } });

  await signInAs("sadia");
  // Kept as staff would have loaded it, and passed again after the stored order has changed.
  const unpaid = readOrder("camera");
  // Stands for a payment that arrives after staff loaded the order. The offer has to go by the
  // stored status, not by the copy.
  backend.store.write((batch) => batch.update("v4Orders/camera", { status: "confirmed" }));
  expect(await offerV4AuctionToNextBidder(unpaid)).toMatchObject({
    reason: "This order has already been paid, so it cannot be passed to another bidder.",
  });
  expect(readOrder("camera").status).toBe("confirmed");

  backend.store.write((batch) => batch.update("v4Orders/camera", { status: unpaid.status }));
  // 2,000 is rafi's own bid, not the 3,000 that mina won with.
  const offer = { orderId: "camera_offer2", nextBidderAmountBdt: 2_000 };
  // Two offers start from the same copy and one may succeed. Either can come first, so the checks
  // below don't depend on the order of the results.
  const offers = await Promise.all([unpaid, unpaid].map(offerV4AuctionToNextBidder));
  expect(offers).toContainEqual({ ok: true, data: offer });
  expect(offers).toContainEqual(
    expect.objectContaining({ reason: "This lot has already been offered to someone else." }),
  );
  expect(readOrder("camera")).toMatchObject({
    status: "cancelled",
    cancelReason: "payment_overdue",
  });
  // The history may be written after the offer has returned, hence the wait.
  await vi.waitFor(() =>
    expect(readOrder("camera").fulfillmentHistory).toMatchObject([
      { previousStatus: unpaid.status, newStatus: "cancelled", byName: "Sadia Rahman" },
    ]),
  );
  expect(readOrder("camera_offer2")).toMatchObject({
    buyerId: "rafi",
    totalBdt: 2_000,
    secondChanceOf: "camera",
  });
  // The lot stays sold and changes its winner; mina is recorded as passed over, so she isn't asked
  // again.
  expect(readLot()).toMatchObject({
    status: "sold",
    currentBidderId: "rafi",
    finalPriceBdt: 2_000,
    passedOverBidderIds: ["mina"],
  });
  const toNext = backend.outbox.list().find(({ subject }) => subject.startsWith("Second-chance"));
  expect(toNext?.to).toBe("rafi@example.com");
  // mina was passed over and rafi holds this order, so nobody remains.
  expect(await offerV4AuctionToNextBidder(readOrder("camera_offer2"))).toMatchObject({
    reason: "There is no other bidder left to offer this lot to.",
  });
});

test("staff choose categories, each once", async () => {
  await signInAs("sadia");
  expect(await setV4AuctionCategories([" ", ""], [])).toMatchObject({
    reason: "Enter at least one category.",
  });
  const stored = () => backend.store.get("config/rudEzizuzeCategories")?.categories;
  const categories = [" A ", "A", "", "B"];
  // The defaults count as the list that staff saw. None of them is chosen again, so they all go,
  // and "A" and "B" remain.
  const offered = DEFAULT_AUCTION_CATEGORIES;
  expect(await setV4AuctionCategories(categories, offered)).toEqual({ ok: true });
  expect(stored()).toEqual(["A", "B"]);
  // A colleague also started from "A" and "B", without seeing "C".
  await setV4AuctionCategories(["A", "B", "C"], ["A", "B"]);
  // Compared with the list seen, this drops "A" and adds "D". "C" was never seen, so its absence
  // isn't taken as a removal.
  await setV4AuctionCategories(["D", "B"], ["A", "B"]);
  expect(stored()).toEqual(["B", "C", "D"]);
});
