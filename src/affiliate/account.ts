import { oneOf, type ReadBy, record, text } from "../lib/record-table";

/** How somebody wants to be paid. */
export const PAYOUT_METHODS = ["wallet", "bkash"] as const;

export type PayoutMethod = (typeof PAYOUT_METHODS)[number];

/** What a member tells about themselves to join, as long as it may be. */
export const APPLICATION = record({
  name: text(60),
  phone: text(20),
  /** Where they share, as they have typed it: show it through `ExternalLink`. */
  channelUrl: text(300),
  audience: text(300),
  payoutMethod: oneOf(...PAYOUT_METHODS),
  /** Kept whatever the method. */
  bkash: text(16),
});

export type AffiliateApplication = ReadBy<typeof APPLICATION>;

/** "paused" by staff: new clicks don't count, and what was earned can be withdrawn. */
export type AffiliateStatus = "pending" | "approved" | "paused" | "rejected";

export type AffiliateAccount = AffiliateApplication & {
  status: AffiliateStatus;
  rejectReason: string;
  /** Given at the approval; empty before. */
  code: string;
  /** They may read the partner API. */
  apiEnabled: boolean;

  clicks: number;
  orders: number;
  /** Earned, and not to be withdrawn yet. */
  pendingBdt: number;
  payableBdt: number;
  requestedBdt: number;
  paidBdt: number;
};

/** They have a code, and a dashboard. */
export const hasJoined = ({ status }: Pick<AffiliateAccount, "status">): boolean =>
  status === "approved" || status === "paused";
