type QuestionKind = "product_question" | "auction_question";

/** What staff do about what customers have written or asked for. */
export type ModerationStep = { id: string } & (
  | { kind: QuestionKind; action: "answer"; answer: string }
  | { kind: QuestionKind; action: "delete" }
  | {
      /** By the id of its order. */
      kind: "review";
      action: "hide" | "show" | "feature" | "unfeature" | "delete";
      /** Why it is hidden. */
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
  /** 0 while nothing was found. */
  lastHitAtMs: number;
  active: boolean;
};

/** What customers look for in Japan. */
export type DealAlertsOverview = {
  total: number;
  active: number;
  customers: number;
  /** Offers of which customers were told. */
  hitsSent: number;
  /** The words that most alerts have, first. */
  topKeywords: { keyword: string; alerts: number }[];
  /** The newest first. */
  recent: AlertOfCustomer[];
};
