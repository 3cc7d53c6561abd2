/*
 * Lets an affiliate withdraw the full payable balance to the wallet or to bKash, with all its own
 * wording in English. A click sends the chosen method, waits for the account data to reload, and
 * only then records a failure. While rendering, that failure is compared with the newest payout,
 * so a request that went through without a readable answer still ends in a success message. The
 * success notice and the error exclude each other.
 */
import { Wallet } from "lucide-react";
import { useState } from "react";
import { useBusy } from "../../lib/hooks";
import { formatTakaRounded as taka } from "../../lib/money";
import type { Sentence } from "../../lib/sentence";
import { BusyButton } from "../../widgets/BusyButton";
import { Problem } from "../../widgets/FormError";
import { Notice } from "../../widgets/Notice";
import { Panel } from "../../widgets/Panel";
import { RadioChoice } from "../../widgets/RadioChoice";
import type { AffiliateAccount, PayoutMethod } from "../account";
import { withdrawAffiliate } from "../call-affiliate";
import type { AffiliateMeResult } from "../operations";
import { maskPhone, withdrawBlockReason } from "../payouts";

/**
 * Each text takes an amount that is already formatted. The keys cover every `PayoutMethod`, so a
 * new method fails to compile until it gets a message.
 */
const DONE: Record<PayoutMethod, (amount: string) => string> = {
  wallet: (amount) => `${amount} added to your Zem Wallet.`,
  bkash: (amount) => `${amount} payout asked. Zemora will send it to your bKash and tell you.`,
};

/** Only its answer may have been lost: then there is a payout that wasn't there before. */
type Failure = { reason: Sentence; lastPayout: string | undefined };

type WithdrawPanelProps = {
  /**
   * Needs just the settings for the block check and the payout list for detecting a lost answer.
   */
  me: Pick<AffiliateMeResult, "config" | "payouts">;
  affiliate: AffiliateAccount;
  reload: () => Promise<void>;
};

/** Takes out all that is ready. */
export function WithdrawPanel({ me: { config, payouts }, affiliate, reload }: WithdrawPanelProps) {
  const { payableBdt, requestedBdt, bkash } = affiliate;
  // Later changes to `affiliate.payoutMethod` are ignored, because `useState` reads its argument
  // on the first render alone.
  const [method, setMethod] = useState(affiliate.payoutMethod);
  const [done, setDone] = useState("");
  const [failure, setFailure] = useState<Failure | null>(null);
  const { busy, run } = useBusy();
  // The order of the list matters: the first entry must be the most recent payout.
  const [latest] = payouts;
  // Derived on each render rather than stored, so it also turns true when a later refresh brings
  // the new payout. An unchanged first id, or a list that is still empty, leaves the error in
  // place.
  const isPaidAfterAll =
    failure !== null && latest !== undefined && latest.id !== failure.lastPayout;
  const success = isPaidAfterAll ? DONE[latest.method](taka(latest.amountBdt)) : done;
  // Depends on the selected method, so switching the radio choice can block or unblock the button
  // at once.
  const obstacle = withdrawBlockReason(payableBdt, method, bkash, config);
  const withdraw = () =>
    run(async () => {
      setDone("");
      setFailure(null);
      const answer = await withdrawAffiliate(method);
      // The amount comes from the answer, not from `payableBdt`, which may have changed since the
      // page was loaded.
      if (answer.ok) setDone(DONE[method](taka(answer.data.amountBdt)));
      await reload();
      // The id must be the one from before the request. The closure keeps it: `latest` here
      // doesn't follow the reload. Without it, the new payout would be compared with itself and
      // never be noticed.
      if (!answer.ok) setFailure({ reason: answer.reason, lastPayout: latest?.id });
    });
  // The amount on the button stops at 0 for a negative balance, while the paragraph for
  // `payableBdt < 0` flips the sign to show the excess as a positive number.
  return (
    <Panel title="Withdraw" aside={<Wallet size={20} aria-hidden="true" className="text-accent" />}>
      <RadioChoice
        legend="Pay me by"
        choices={[
          { value: "wallet", label: "Zem Wallet", note: "At once" },
          {
            value: "bkash",
            label: "bKash",
            note: bkash ? maskPhone(bkash) : "Add number in My details",
          },
        ]}
        value={method}
        onChange={setMethod}
      />
      <BusyButton busy={busy} disabled={obstacle !== ""} onClick={withdraw} className="mt-4 w-full">
        Withdraw {taka(Math.max(0, payableBdt))}
      </BusyButton>
      {obstacle && <p className="mt-2 text-muted text-sm">{obstacle}</p>}
      {payableBdt < 0 && (
        <p className="mt-2 text-muted text-sm">
          You were paid {taka(-payableBdt)} more than you have earned, as when an order comes back.
          It comes off your next earnings.
        </p>
      )}
      {requestedBdt > 0 && (
        <Notice tone="info" className="mt-3">
          {taka(requestedBdt)} on the way to your bKash.
        </Notice>
      )}
      {success && (
        <Notice tone="success" role="status" className="mt-3">
          {success}
        </Notice>
      )}
      {!success && <Problem text={failure?.reason ?? ""} className="mt-3" />}
    </Panel>
  );
}
