import { oneOf, type ReadBy, record, text } from "../lib/record-table";

/** How affiliates can be paid. */
export const PAYOUT_METHODS = ["wallet", "bkash"] as const;

export type PayoutMethod = (typeof PAYOUT_METHODS)[number];

/** The details of an application, with their maximum lengths. */
export const APPLICATION = record({
  name: text(60),
  phone: text(20),
  /**
   * The address where the affiliate posts links, as typed: show it only through `ExternalLink`.
   */
  channelUrl: text(300),
  audience: text(300),
  payoutMethod: oneOf(...PAYOUT_METHODS),
  /** Kept even when another method is selected. */
  bkash: text(16),
});

export type AffiliateApplication = ReadBy<typeof APPLICATION>;

/** "paused" is set by staff: new clicks don't count, but earnings can still be withdrawn. */
export type AffiliateStatus = "pending" | "approved" | "paused" | "rejected";

export type AffiliateAccount = AffiliateApplication & {
  status: AffiliateStatus;
  rejectReason: string;
  /** Assigned at the approval; empty before. */
  code: string;
  /** The affiliate can use the partner API. */
  apiEnabled: boolean;

  clicks: number;
  orders: number;
  /** Earned, but not yet available for withdrawal. */
  pendingBdt: number;
  payableBdt: number;
  requestedBdt: number;
  paidBdt: number;
};

/** True for affiliates with a code and a dashboard. */
export const hasJoined = ({ status }: Pick<AffiliateAccount, "status">): boolean =>
  status === "approved" || status === "paused";
