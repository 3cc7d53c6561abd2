type QuestionKind = "product_question" | "auction_question";

/** A decision on a customer's review, question or price alert. */
export type ModerationStep = { id: string } & (
  | { kind: QuestionKind; action: "answer"; answer: string }
  | { kind: QuestionKind; action: "delete" }
  | {
      /** The id is that of the order. */
      kind: "review";
      action: "hide" | "show" | "feature" | "unfeature" | "delete";
      /** Why the review is hidden. */
      reason: string;
    }
  | { kind: "deal_alert"; action: "pause" | "resume" }
);

export type AlertOfCustomer = {
  id: string;
  keyword: string;
  sources: string[];
  maxPriceJpy: number;
  uid: string;
  /** May be empty. */
  name: string;
  hitsSent: number;
  /** 0 until something is found. */
  lastHitAtMs: number;
  active: boolean;
};

/** Price alerts of all customers, summed up. */
export type DealAlertsOverview = {
  total: number;
  active: number;
  customers: number;
  /** Number of offers that customers were told about. */
  hitsSent: number;
  /** Most frequent first. */
  topKeywords: { keyword: string; alerts: number }[];
  /** Newest first. */
  recent: AlertOfCustomer[];
};
