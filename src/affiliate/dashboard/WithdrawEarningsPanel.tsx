/*
 * Shows an affiliate what can be withdrawn, lets them pick a payout method, and sends the request
 * for the whole payable amount. `withdrawBlockReason` decides whether the button works, and its
 * text doubles as the explanation below it. The withdrawal, the reload and the recording of a
 * failure run in that order, because a failed answer is judged against the reloaded payout list.
 * If a new payout turns up there, the panel reports success instead of the error. Messages are
 * kept as English and Bangla pairs and turned into text by `say` while rendering.
 */
import { Wallet } from "lucide-react";
import { useState } from "react";
import { useLang } from "../../base/lang";
import { useBusy } from "../../lib/hooks";
import { formatTakaRounded as taka } from "../../lib/money";
import type { Sentence } from "../../lib/sentence";
import { BusyButton } from "../../widgets/BusyButton";
import { Problem } from "../../widgets/FormError";
import { Notice } from "../../widgets/Notice";
import { Panel } from "../../widgets/Panel";
import { RadioGroup } from "../../widgets/RadioGroup";
import type { AffiliateAccount, PayoutMethod } from "../account";
import { withdrawAffiliate } from "../call-affiliate";
import type { AffiliateMeResult } from "../operations";
import { maskPhone, withdrawBlockReason } from "../payouts";

/**
 * Success messages by payout method. The wallet text reports a finished transfer, the bKash text
 * only a request, so the two must not be swapped.
 */
const DONE: Record<PayoutMethod, (amount: string) => Sentence> = {
  wallet: (amount) => ({
    en: `${amount} added to your Zem Wallet.`,
    bn: `${amount} আপনার Zem Wallet-এ জমা হয়েছে।`,
  }),
  bkash: (amount) => ({
    en: `${amount} payout asked. Zemora will send it to your bKash and tell you.`,
    bn: `${amount} তোলার রিকোয়েস্ট পেয়েছি। Zemora আপনার বিকাশে পাঠিয়ে জানাবে।`,
  }),
};

/** If a new payout appears after a failure, only the answer was lost. */
type Failure = { reason: Sentence; lastPayout: string | undefined };

type WithdrawEarningsPanelProps = {
  me: Pick<AffiliateMeResult, "config" | "payouts">;
  affiliate: AffiliateAccount;
  reload: () => Promise<void>;
};

/** Withdraws all available earnings. */
export function WithdrawEarningsPanel({
  me: { config, payouts },
  affiliate,
  reload,
}: WithdrawEarningsPanelProps) {
  // `t` picks between two texts given on the spot; `say` shows a `Sentence` that was stored or
  // returned earlier.
  const { t, say } = useLang();
  const { payableBdt, requestedBdt, bkash } = affiliate;
  // The saved method is only the starting choice. A reload that brings another `payoutMethod`
  // doesn't change what the user has selected here.
  const [method, setMethod] = useState(affiliate.payoutMethod);
  const [done, setDone] = useState<Sentence>("");
  const [failure, setFailure] = useState<Failure | null>(null);
  const { busy, run } = useBusy();
  // Takes the first payout as the newest, so the check below depends on `payouts` being sorted
  // newest first. It is undefined for an empty list.
  const [latest] = payouts;
  // With "p1" on top before the attempt and "p2" after the reload, the ids differ and the payout
  // counts as made. If there was none before, `lastPayout` is undefined and a first payout counts
  // too.
  const isPaidAfterAll =
    failure !== null && latest !== undefined && latest.id !== failure.lastPayout;
  // After a lost answer, the method and amount come from the payout itself, since the radio choice
  // may have changed since.
  const success = isPaidAfterAll ? DONE[latest.method](taka(latest.amountBdt)) : done;
  // An empty string means that nothing blocks the withdrawal.
  const obstacle = withdrawBlockReason(payableBdt, method, bkash, config);
  const withdraw = () =>
    run(async () => {
      // Both messages are cleared first, so that what appears later belongs to this attempt alone.
      setDone("");
      setFailure(null);
      const answer = await withdrawAffiliate(method);
      if (answer.ok) setDone(DONE[method](taka(answer.data.amountBdt)));
      await reload();
      // `latest` is still the payout from the render in which the button was clicked, even after
      // the reload, which is what makes the comparison work. Setting the failure before the reload
      // would show an error that the new list may disprove.
      if (!answer.ok) setFailure({ reason: answer.reason, lastPayout: latest?.id });
    });
  // `payableBdt` can be negative. At -350 the button shows an amount of 0, and the paragraph below
  // tells of 350 paid in excess.
  return (
    <Panel
      title={t("Withdraw", "টাকা তুলুন")}
      aside={<Wallet size={20} aria-hidden="true" className="text-accent" />}
    >
      <RadioGroup
        label={t("Pay me by", "কোথায় নেবেন")}
        options={[
          ["wallet", "Zem Wallet", t("At once", "সাথে সাথে")],
          [
            "bkash",
            t("bKash", "বিকাশ"),
            bkash ? maskPhone(bkash) : t("Add number in My details", "“আমার তথ্য”-এ নম্বর দিন"),
          ],
        ]}
        value={method}
        onChange={setMethod}
      />
      <BusyButton busy={busy} disabled={obstacle !== ""} onClick={withdraw} className="mt-4 w-full">
        {t(`Withdraw ${taka(Math.max(0, payableBdt))}`, `${taka(Math.max(0, payableBdt))} তুলুন`)}
      </BusyButton>
      {obstacle && <p className="mt-2 text-muted text-sm">{say(obstacle)}</p>}
      {payableBdt < 0 && (
        <p className="mt-2 text-muted text-sm">
          {t(
            `You were paid ${taka(-payableBdt)} more than you have earned, as when an order comes back. It comes off your next earnings.`,
            `আয়ের চেয়ে ${taka(-payableBdt)} বেশি পেয়েছেন, যেমন কোনো অর্ডার ফেরত এলে হয়। পরের আয় থেকে এটি বাদ যাবে।`,
          )}
        </p>
      )}
      {requestedBdt > 0 && (
        <Notice tone="info" className="mt-3">
          {t(
            `${taka(requestedBdt)} on the way to your bKash.`,
            `${taka(requestedBdt)} আপনার বিকাশে পাঠানো হচ্ছে।`,
          )}
        </Notice>
      )}
      {success && (
        <Notice tone="success" role="status" className="mt-3">
          {say(success)}
        </Notice>
      )}
      {!success && <Problem text={failure?.reason ?? ""} className="mt-3" />}
    </Panel>
  );
}
