/*
 * Turns an affiliate's ready earnings into one payout record. The caller must have joined, but may
 * be paused. Within a single write, the ready earnings are summed, checked against the withdrawal
 * rules and recorded; a wallet payout also moves the money there, while another method leaves a
 * request open.
 */
import { PAYOUT_METHODS, type PayoutMethod } from "../../../src/affiliate/account";
import { withdrawBlockReason } from "../../../src/affiliate/payouts";
import { sumOf } from "../../../src/lib/numbers";
import { localDigits } from "../../../src/lib/phone";
import type { Bilingual } from "../../../src/lib/sentence";
import { counted } from "../../../src/lib/words";
import { reject } from "../../errors";
import { Time } from "../../platform/values";
import { moveWalletMoney } from "../account/wallet";
import type { OperationContext } from "../handlers";
import { joinedAffiliate, storedConfig } from "./stored-affiliates";
import { AFFILIATE_PAYOUTS, affiliateAccount } from "./stored-earnings";

/** Describes a payout in the wallet's ledger. */
export const payoutNote = (orderCount: number): Bilingual => ({
  en: `${counted(orderCount, "order")} through your links`,
  bn: `আপনার লিংক থেকে ${orderCount}টি অর্ডার`,
});

/** Pays out all available earnings: to the wallet at once, or to bKash through staff. */
export function withdrawEarnings(
  request: { method: PayoutMethod },
  { caller, store, now }: OperationContext,
): { amountBdt: number } {
  const { uid, bkash } = joinedAffiliate(store, caller);
  // An unknown method becomes an empty string, which the check below refuses even if
  // withdrawBlockReason finds no obstacle.
  const method = PAYOUT_METHODS.find((known) => known === request.method) ?? "";
  return store.write((batch) => {
    // Comparing with 0 and not with "greater than 0" keeps negative rests in the sum. Rests of 300
    // and -50 would pay out 250, and both orders would be listed in the payout.
    const ready = affiliateAccount(store, uid, now).earned.filter(
      ({ isReady, restBdt }) => isReady && restBdt !== 0,
    );
    const amountBdt = sumOf(ready, ({ restBdt }) => restBdt);
    const obstacle = withdrawBlockReason(amountBdt, method, bkash, storedConfig(store));
    if (obstacle || !method) reject("failed-precondition", obstacle);
    const isPaid = method === "wallet";
    // orderIds and orderBdt run in parallel: the amount at a position belongs to the order at the
    // same position, and the amounts add up to amountBdt. Both must come from the same filtered
    // list.
    batch.add(AFFILIATE_PAYOUTS, {
      affiliateUid: uid,
      amountBdt,
      method,
      trxId: "",
      reason: "",
      bkash: isPaid ? "" : localDigits(bkash),
      status: isPaid ? "paid" : "requested",
      orderIds: ready.map(({ earning }) => earning.id),
      orderBdt: ready.map(({ restBdt }) => restBdt),
      createdAt: new Time(now),
      ...(isPaid && { doneAt: new Time(now) }),
    });
    // The ledger entry belongs to the same write as the payout that is marked as paid.
    if (isPaid) {
      const note = payoutNote(ready.length);
      moveWalletMoney(batch, uid, { money: amountBdt, type: "affiliate_payout", note, now });
    }
    return { amountBdt };
  });
}
