import { PAYOUT } from "../../../src/affiliate/commission";
import { accountPaths } from "../../../src/base/paths";
import { formatTakaRounded } from "../../../src/lib/money";
import type { Outbox } from "../../outbox";
import type { Store, StoredChange } from "../../store";
import { type News, tell } from "../account/tell";
import { toAffiliate } from "./stored-affiliates";

const LETTER = { badge: "Zem Affiliate", button: "Open my dashboard" };

type Told = Pick<News, "type" | "body">;

/** What somebody hears when staff have decided about their account. */
function newsOfAccount({ id, before, data }: StoredChange): Told[] {
  const [now, then] = [toAffiliate({ id, data }), toAffiliate({ id, data: before ?? {} })];
  const news: Told[] = [];
  // Whoever comes back from a pause knows all of it.
  if (now.status === "approved" && ["pending", "rejected"].includes(then.status)) {
    news.push({
      type: "affiliate_approved",
      body: `Welcome, ${now.name}! Your code is ${now.code}. Share any page of Zemora with your link, and earn on what people order.`,
    });
  }
  if (now.status === "rejected" && then.status === "pending") {
    news.push({
      type: "affiliate_rejected",
      body: `${now.rejectReason} You can change your details and apply again.`,
    });
  }
  if (now.apiEnabled && !then.apiEnabled) {
    news.push({
      type: "affiliate_api",
      body: "You can make a key on your dashboard now, and show Zemora’s products on your own website or app.",
    });
  }
  return news;
}

export function notifyOfAccount(change: StoredChange, store: Store, outbox: Outbox): void {
  const to = { userId: change.id, link: accountPaths.affiliate, byLetter: true };
  tell(
    newsOfAccount(change).map((news) => ({ ...to, ...news })),
    LETTER,
    store,
    outbox,
  );
}

export function notifyOfPayout({ before, data }: StoredChange, store: Store, outbox: Outbox): void {
  const { affiliateUid, amountBdt, status, trxId, reason } = PAYOUT(data);
  if (status === before?.status) return;
  const amount = formatTakaRounded(amountBdt);
  const to = { userId: affiliateUid, link: accountPaths.affiliate, byLetter: true };
  const news: Told =
    status === "paid"
      ? {
          type: "affiliate_payout_sent",
          body: `${amount} was sent to your bKash. TrxID ${trxId}`,
        }
      : {
          type: "affiliate_payout_returned",
          body: `${amount} is back in your balance: ${reason}`,
        };
  tell([{ ...to, ...news }], LETTER, store, outbox);
}
