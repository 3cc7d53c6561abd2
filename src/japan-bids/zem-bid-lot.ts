import { flag, oneOf, orNull, type ReadBy, record, text, texts } from "../lib/record-table";
import { amount, category, id } from "./fields";

/** How the lot stood on its own site when it was last looked at. */
const REAL = record({
  currentPriceJpy: amount,
  bids: amount,
  buyNowJpy: orNull(amount),
  endsAtMs: amount,
  open: (stored) => stored !== false,
  realMinJpy: amount,
  checkedAtMs: amount,
});

/** A lot in Japan for which customers bid against each other, `zemBidLots/{key}`. */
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
  /** From then on Zemora bids in Japan. */
  closeAtMs: amount,
  status: oneOf("hidden", "live", "closed", "ended"),
  zemPriceJpy: amount,
  /** The lowest maximum that a new request may name. */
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

/** Whether customers can still bid on it among themselves: its time may be over before the back end has closed it. */
export const takesBids = ({ status, closeAtMs }: ZemBidLot, now: number): boolean =>
  status === "live" && now < closeAtMs;
