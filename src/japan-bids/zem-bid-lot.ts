import { flag, oneOf, orNull, type ReadBy, record, text, texts } from "../lib/record-table";
import { amount, category, id } from "./fields";

/** The lot's state on its own site at the last check. */
const REAL = record({
  currentPriceJpy: amount,
  bids: amount,
  buyNowJpy: orNull(amount),
  endsAtMs: amount,
  open: (stored) => stored !== false,
  realMinJpy: amount,
  checkedAtMs: amount,
});

/** A lot in Japan on which customers bid against each other, `zemBidLots/{key}`. */
const ZEM_BID_LOT = record({
  source: oneOf("yahoo-auctions", "mercari"),
  lotId: text(),
  url: text(),
  title: text(),
  images: texts,
  conditionText: text(),
  category,
  categoryLabel: text(),
  winnerPaysShipping: flag,
  real: REAL,
  endsAtMs: amount,
  /** The end of the bidding among customers. Zemora then bids in Japan. */
  closeAtMs: amount,
  status: oneOf("hidden", "live", "closed", "ended"),
  zemPriceJpy: amount,
  /** The lowest maximum for a new request. */
  minNextJpy: amount,
  bidders: amount,
  leaderMask: text(),
  winnerMask: text(),
  leaderBidId: id,
  winnerBidId: id,
  result: orNull(text()),
  finalPriceJpy: orNull(amount),
});

export type ZemBidLot = ReadBy<typeof ZEM_BID_LOT> & { key: string };

export const parseZemBidLot = (key: string, stored: unknown): ZemBidLot => ({
  key,
  ...ZEM_BID_LOT(stored),
});

/**
 * Whether customers can still bid against each other. Checks the time too, because the back end
 * may close a lot late.
 */
export const isOpenForBids = ({ status, closeAtMs }: ZemBidLot, now: number): boolean =>
  status === "live" && now < closeAtMs;
