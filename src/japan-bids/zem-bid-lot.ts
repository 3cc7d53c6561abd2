import {
  anyNumber,
  flag,
  oneOf,
  orNull,
  type ReadBy,
  record,
  text,
  textOrNull,
  texts,
} from "../lib/record-table";
import { asText } from "../lib/records";

/** The lot's state on its own site at the last check. */
const REAL = record({
  currentPriceJpy: anyNumber,
  bids: anyNumber,
  buyNowJpy: orNull(anyNumber),
  endsAtMs: anyNumber,
  open: (stored) => stored !== false,
  realMinJpy: anyNumber,
  checkedAtMs: anyNumber,
});

/** A lot in Japan on which customers bid against each other, `zemBidLots/{key}`. */
const ZEM_BID_LOT = record({
  source: oneOf("yahoo-auctions", "mercari"),
  lotId: text(),
  url: text(),
  title: text(),
  images: texts,
  conditionText: text(),
  /** A pricing category. */
  category: (stored) => asText(stored) || "default",
  categoryLabel: text(),
  winnerPaysShipping: flag,
  real: REAL,
  endsAtMs: anyNumber,
  /** The end of the bidding among customers. Zemora then bids in Japan. */
  closeAtMs: anyNumber,
  status: oneOf("hidden", "live", "closed", "ended"),
  zemPriceJpy: anyNumber,
  /** The lowest maximum for a new request. */
  minNextJpy: anyNumber,
  bidders: anyNumber,
  leaderMask: text(),
  winnerMask: text(),
  leaderBidId: textOrNull,
  winnerBidId: textOrNull,
  result: orNull(text()),
  finalPriceJpy: orNull(anyNumber),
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
