/*
 * Lists the steps at which orders and money are held up, each with a hint and the console page
 * where staff can act on it. The figures come ready from the funnel's total; this code only picks,
 * words and sorts them.
 */
import { consolePaths } from "../../../base/paths";
import type { FunnelCounts } from "./funnel";

type MoneyLeak = {
  label: string;
  count: number;
  /** Null if unknown. */
  amountBdt: number | null;
  hint: string;
  to: string;
};

/** Steps where customers drop out, largest amounts first. */
export function moneyLeaks(total: FunnelCounts, hasChats: boolean): MoneyLeak[] {
  // Without chats the last entry gets a count of 0, which the filter below removes. Its amount is
  // null because a chat has no price.
  const leaks: MoneyLeak[] = [
    {
      label: "Quotations not ordered yet",
      count: total.quotesOpen,
      amountBdt: total.quotesOpenBdt,
      hint: "Call or message them — most say yes after one friendly reminder.",
      to: consolePaths.quoteLeads,
    },
    {
      label: "Orders waiting for payment",
      count: total.unpaid,
      amountBdt: total.unpaidBdt,
      hint: "Remind them to pay, or confirm the payment if it already came.",
      to: consolePaths.orders,
    },
    {
      label: "Cancelled or refunded orders",
      count: total.lost,
      amountBdt: total.lostBdt,
      hint: "See the reasons below — fix the most common one first.",
      to: consolePaths.orders,
    },
    {
      label: "Chats that never became an order",
      count: hasChats ? total.chats - total.chatsOrdered : 0,
      amountBdt: null,
      hint: "Many are only questions. Open the inbox and follow up the ones that asked a price.",
      to: consolePaths.inbox,
    },
  ];
  // Null sorts as -1, below a known amount of 0, so the chats come after every step that has an
  // amount.
  return leaks
    .filter(({ count }) => count > 0)
    .sort((a, b) => (b.amountBdt ?? -1) - (a.amountBdt ?? -1));
}
