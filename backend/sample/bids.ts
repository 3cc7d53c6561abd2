/*
 * Plays through bids on Japanese lots and collects the resulting records. Each sample goes through
 * the same functions that real requests use, then gets its status, history and refund written over
 * the result. The bids are parsed back from those records to work out who leads on the shared live
 * lots, and the leader is marked in the same collection. All of this happens on import, in the
 * order of the constants, so a record must exist before the steps that read it.
 */
import { parseBidRequest } from "../../src/japan-bids/bid-request";
import { finalBill } from "../../src/japan-bids/final-bill";
import { asNumber } from "../../src/lib/records";
import { DAY_MS, HOUR_MS, MINUTE_MS } from "../../src/lib/time";
import type { BidStatus } from "../../src/pricing/bid-pricing";
import { DEFAULT_FX_RATE } from "../../src/pricing/customer-rate";
import { detectCategory } from "../../src/pricing/detect-category";
import { MASTER_PRICING_DEFAULTS } from "../../src/pricing/master-pricing";
import { finalOrder } from "../operations/japan-bids/final-order";
import { newLiveLot } from "../operations/japan-bids/list-live-lot";
import { findLiveLeaderAndPrice } from "../operations/japan-bids/live-leader-and-price";
import { liveLotKey, maskedBuyer } from "../operations/japan-bids/live-lots";
import { newBid } from "../operations/japan-bids/new-bid";
import { type ReadLot, readLot } from "../operations/japan-bids/read-lot";
import { type Plain, Time } from "../platform/values";
import { itemOfLot } from "../pretend-japan/find-item";
import { type Lot, previousLot, runningLots } from "../pretend-japan/lots/lot";
import { advanceSampleOrder, refundedFields, sampleId } from "./order-progress";
import { homeOf, PEOPLE, type SamplePerson } from "./people";

/**
 * One reference time for the whole module, so that lots, bids and histories agree with each other.
 */
const now = Date.now();
const pricing = MASTER_PRICING_DEFAULTS;
const rate = DEFAULT_FX_RATE.effectiveRate;

const { customer, otherCustomer, staff } = PEOPLE;

/**
 * Lots that stay open for a while, ending soonest first. The last two are left for people who try
 * out the site.
 */
const running = runningLots(now)
  .filter(({ endsAtMs }) => endsAtMs - now > 3 * HOUR_MS)
  .slice(0, -2);

/** The latest ended lots, newest first. */
const ended = runningLots(now)
  .flatMap((lot) => previousLot(lot, now) ?? [])
  .sort((a, b) => b.endsAtMs - a.endsAtMs);

/**
 * Describes a bid by its outcome. Status should match the last of the steps, because documentsOf
 * stores both as given and doesn't compare them.
 */
type Sample = {
  who: SamplePerson;
  /**
   * May be undefined because lots are picked by index, and there may be fewer of them than the
   * samples ask for.
   */
  lot: Lot | undefined;
  status: BidStatus;
  /** The customer's maximum as a multiple of the current price. */
  times?: number;
  /** Steps since the deposit was requested. */
  steps?: [status: BidStatus, note?: string][];
  /** For requests that ended without a win. */
  deposit?: "none" | "due" | "sent" | "wallet";
  /**
   * Puts the bid on the lot's shared live record. Without it the bid gets a null key and isn't
   * counted there.
   */
  live?: boolean;
  note?: string;
};

/**
 * The step "active" also means that the deposit is paid, as documentsOf looks for it to decide
 * that.
 */
const TO_BID: Sample["steps"] = [["active"]];
const PLACED: Sample["steps"] = [["active"], ["bid_placed", "Placed a minute before the end"]];

/**
 * Indexes matter here: running[5] to running[9] are also turned into live lots at the end of the
 * module, and ended[2] and ended[7] are left without bids for the ended live lots.
 */
const SAMPLES: Sample[] = [
  { who: customer, lot: running[0], status: "awaiting_deposit" },
  { who: customer, lot: running[1], status: "active", steps: TO_BID, note: "For my father" },
  { who: customer, lot: running[2], status: "bid_placed", steps: [["active"], ["bid_placed"]] },
  {
    who: customer,
    lot: running[3],
    status: "outbid",
    times: 0.8,
    steps: [["active"], ["bid_placed"], ["outbid", "Somebody bids in steps of ¥500"]],
  },
  { who: customer, lot: ended[0], status: "won", steps: [...PLACED, ["won"]] },
  { who: customer, lot: ended[3], status: "lost", steps: [...PLACED, ["lost"]], deposit: "due" },
  { who: customer, lot: ended[6], status: "lost", steps: [...PLACED, ["lost"]], deposit: "wallet" },
  { who: customer, lot: ended[8], status: "expired", steps: [["expired"]], deposit: "none" },

  { who: otherCustomer, lot: running[0], status: "active", steps: TO_BID, times: 1.6 },
  { who: otherCustomer, lot: running[4], status: "awaiting_deposit" },
  { who: otherCustomer, lot: ended[1], status: "won", steps: [...PLACED, ["won"]] },
  {
    who: otherCustomer,
    lot: ended[4],
    status: "cancelled",
    deposit: "due",
    steps: [["active"], ["cancelled", "The seller has taken the lot off"]],
  },
  {
    who: otherCustomer,
    lot: ended[5],
    status: "lost",
    steps: [...PLACED, ["lost"]],
    deposit: "sent",
  },

  // On these, two customers bid against each other.
  { who: customer, lot: running[5], status: "active", steps: TO_BID, times: 1.7, live: true },
  { who: otherCustomer, lot: running[5], status: "active", steps: TO_BID, times: 1.4, live: true },
  { who: customer, lot: running[6], status: "active", steps: TO_BID, times: 1.3, live: true },
  { who: otherCustomer, lot: running[6], status: "active", steps: TO_BID, times: 1.8, live: true },
  { who: otherCustomer, lot: running[7], status: "active", steps: TO_BID, live: true },
];

/** Rounds like a person would. */
const maximumFor = ({ currentPriceJpy }: ReadLot, times = 1.5): number =>
  Math.round((currentPriceJpy * times) / 500) * 500 + 500;

/**
 * Fields added to the bid for each way a deposit can end. "sent" and "wallet" also turn the
 * deposit order into a refunded one, while "due" leaves that order paid.
 */
const BACK = {
  none: {},
  due: { refundDue: true },
  sent: { refundedTo: "bKash" },
  wallet: { refundedTo: "wallet" },
};

/**
 * Returns the records of one sample: the bid and its deposit order, and for a win also the final
 * request and its order.
 */
function documentsOf({ who, lot, status, steps = [], ...sample }: Sample): [string, Plain][] {
  // A sample whose lot doesn't exist is dropped without an error.
  if (!lot) return [];
  const { deposit, live, note = "" } = sample;
  // Both customers bid on running[5], so the text names the customer as well as the lot to keep
  // the two bids apart.
  const id = sampleId(`bid ${who.uid} ${lot.id}`);
  const [depositOrderId, finalOrderId] = [sampleId(`${id} deposit`), sampleId(`${id} final`)];
  const read = readLot(itemOfLot(lot).url, now);
  // The latest moment in this bid's story. A lot still running gives now, and one that ended an
  // hour ago gives 40 minutes ago.
  const last = Math.min(now, read.endsAtMs + 20 * MINUTE_MS);
  // Counts back far enough for every step. With three steps the bid is made 160 minutes before the
  // last moment, and the steps follow 40, 80 and 120 minutes after it, so none lies in the future.
  const createdAt = last - (steps.length + 1) * 40 * MINUTE_MS;
  const category = detectCategory(pricing, read.title, read.categoryPath.join(" "));
  // At a current price of ¥10,000 the usual factor of 1.5 gives ¥15,500. The factor 0.8 of the
  // outbid sample gives ¥8,500, which is below the price.
  const maxBidJpy = maximumFor(read, sample.times);
  // Gets the time of creation as its now, so that the bid begins in the past along with its
  // history.
  const { bid, order } = newBid(
    read,
    { maxBidJpy, category, name: who.name, phone: who.phone, address: homeOf(who.uid), note },
    {
      id,
      buyerId: who.uid,
      depositOrderId,
      pricing,
      rate,
      now: createdAt,
      liveLotKey: live ? liveLotKey(read) : null,
    },
  );
  // An expired sample has no "active" step, so it counts as unpaid and its deposit order is
  // cancelled below.
  const isPaid = steps.some(([step]) => step === "active");
  const paidOrder = advanceSampleOrder(order, "confirmed", { confirmed: 30 * MINUTE_MS });
  // Starts from the new bid and overwrites what has happened since. The history keeps the entries
  // newBid made and appends the steps. maxSince is set to the time of the first step, so "active"
  // has to come first wherever it occurs.
  const stored: Plain = {
    ...bid,
    status,
    lastCheckedAt: new Time(Math.min(now, read.endsAtMs)),
    ...(isPaid && { depositPaid: true, depositPaidFrom: `bKash ${paidOrder.bkashTrxId}` }),
    ...(isPaid && { maxSince: new Time(createdAt + 40 * MINUTE_MS) }),
    ...(deposit && BACK[deposit]),
    history: [
      ...(bid.history as Plain[]),
      ...steps.map(([step, text = ""], at) => ({
        at: new Time(createdAt + (at + 1) * 40 * MINUTE_MS),
        status: step,
        by: step === "active" || step === "expired" ? "system" : staff.name,
        note: text,
      })),
    ],
  };
  // Only these two mean that the money has gone back already.
  const isBack = deposit === "sent" || deposit === "wallet";
  const back = refundedFields(asNumber(bid.depositBdt), new Time(last), "Deposit back");
  const refunded = { status: "refunded", ...back };
  // The bid must stay the first entry, because a won sample replaces it by slicing it off.
  const documents: [string, Plain][] = [
    [`v4BidRequests/${id}`, stored],
    [
      `v4Orders/${depositOrderId}`,
      isPaid
        ? { ...paidOrder, ...(isBack && refunded) }
        : { ...order, ...(status === "expired" && { status: "cancelled" }) },
    ],
  ];
  // Every other outcome is complete here; the rest bills a win.
  if (status !== "won") return documents;

  // The bill and the final order work on the parsed request, so the stored fields have to be
  // complete before this line.
  const request = parseBidRequest(id, stored);
  // Samples win at the price the lot stands at, however high the customer's maximum was.
  const wonPriceJpy = read.currentPriceJpy;
  const won = { wonPriceJpy, jpShippingJpy: 0, deliveryBdt: 1_800 };
  const bill = finalBill(pricing, request, won);
  // Stops the import, since samples are built while the module loads.
  if (!bill) throw new Error(`"${read.title}" can't be billed`);
  const final = finalOrder(request, { id: finalOrderId, wonPriceJpy, bill, pricing }, last);
  const outcome = { finalTotalBdt: bill.totalBdt, finalDueBdt: bill.dueBdt, finalOrderId };
  // The bid is written again with its price and totals. The first customer's final order stays as
  // it was created, and the other customer's is moved on to confirmed, so that both states can be
  // seen.
  return [
    ...documents.slice(1),
    [`v4BidRequests/${id}`, { ...stored, wonPriceJpy, ...outcome }],
    [`v4ProxyRequests/${finalOrderId}`, final.request],
    [
      `v4Orders/${finalOrderId}`,
      who === customer
        ? final.order
        : advanceSampleOrder(final.order, "confirmed", { confirmed: 0 }),
    ],
  ];
}

/**
 * Changed later by liveLotOf, so it has to be complete before the live lots are built and must be
 * copied into the result only after them.
 */
const documents = Object.fromEntries(SAMPLES.flatMap(documentsOf));

/**
 * A snapshot from before any leader is marked. The path without its collection is the bid's id.
 */
const requests = Object.entries(documents)
  .filter(([path]) => path.startsWith("v4BidRequests/"))
  .map(([path, data]) => parseBidRequest(path.slice("v4BidRequests/".length), data));

/** A live lot, on which several customers bid against each other. Marks the bid that leads. */
function liveLotOf(lot: Lot): [string, Plain] {
  const read = readLot(itemOfLot(lot).url, now);
  const key = liveLotKey(read);
  // Bids belong to a live lot only through the key stored in them.
  const own = requests.filter(({ liveLotKey: wanted }) => wanted === key);
  const { leader, ...prices } = findLiveLeaderAndPrice(
    read,
    own.map((bid) => ({ ...bid, since: bid.createdAt })),
  );
  // Replaces the record by a copy with the mark. That is why bidDocuments spreads the live lots
  // before the bids: the other way round, it would still hold the unmarked record.
  if (leader)
    documents[`v4BidRequests/${leader.id}`] = {
      ...documents[`v4BidRequests/${leader.id}`],
      liveLeading: true,
    };
  // The lot is created as of yesterday, and the prices worked out from the bids then overwrite its
  // first values.
  return [
    `zemBidLots/${key}`,
    {
      ...newLiveLot(read, "", { pricing, now: now - DAY_MS }),
      ...prices,
      leaderBidId: leader?.id ?? null,
      leaderMask: leader ? maskedBuyer(leader) : "",
    },
  ];
}

/**
 * Builds on the live record and closes it. No sample bids on these lots, so the number of bidders
 * and the winner are set by hand, and a lot that wasn't won gets neither winner nor final price.
 */
function endedLotOf(lot: Lot, result: "won" | "not_won"): [string, Plain] {
  const [path, live] = liveLotOf(lot);
  const won = {
    winnerMask: maskedBuyer({ buyerName: otherCustomer.name }),
    finalPriceJpy: lot.priceJpy,
  };
  return [path, { ...live, status: "ended", result, bidders: 3, ...(result === "won" && won) }];
}

/**
 * The fields come last and so can replace the defaults: the lens alert changes its owner and sets
 * lastHitAt to null because it has had no hits.
 */
const alert = (
  name: string,
  fields: Plain & { keyword: string; maxPriceJpy: number; sources: string[]; hitsSent: number },
  active = true,
): [string, Plain] => [
  `v4DealAlerts/${sampleId(name)}`,
  {
    uid: customer.uid,
    active,
    seen: [],
    lastRunAt: new Time(now),
    lastHitAt: new Time(now - 5 * HOUR_MS),
    createdAt: new Time(now - 9 * DAY_MS),
    ...fields,
  },
];

/** Bids on lots in Japan in every state, live lots that customers share, and deal alerts. */
export const bidDocuments: Record<string, Plain> = {
  ...Object.fromEntries([
    ...running.slice(5, 10).map(liveLotOf),
    ...(ended[2] ? [endedLotOf(ended[2], "won")] : []),
    ...(ended[7] ? [endedLotOf(ended[7], "not_won")] : []),
    alert("lens alert", {
      uid: otherCustomer.uid,
      keyword: "Camera",
      maxPriceJpy: 8_000,
      sources: ["yahoo"],
      hitsSent: 0,
      lastHitAt: null,
    }),
    alert("watch alert", {
      keyword: "腕時計",
      maxPriceJpy: 30_000,
      sources: ["yahoo", "mercari"],
      hitsSent: 7,
    }),
    alert(
      "camera alert",
      { keyword: "camera", maxPriceJpy: 12_000, sources: ["mercari"], hitsSent: 2 },
      false,
    ),
  ]),
  ...documents,
};
